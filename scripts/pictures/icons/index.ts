/*
 * Joins the icon lists into one that collect.ts looks up by key; of kit.ts only `update` belongs
 * here.
 */
import { editing } from './editing';
import { home } from './home';
import { update } from './kit';
import { menus } from './menus';
import { navigation } from './navigation';
import { orders } from './orders';
import { selection } from './selection';
import { sharing } from './sharing';
import { voice } from './voice';

export const icons = [
  ...navigation,
  ...editing,
  ...selection,
  ...voice,
  ...orders,
  ...menus,
  ...home,
  ...sharing,
  ...update,
];
