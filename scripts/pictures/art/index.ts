/*
 * Gathers the pictures of the neighbouring modules into one flat list, in the order written. A new
 * group appears in `art` only once it is imported and spread here; `introduction` and
 * `customerService` are single pictures and go in without a spread.
 */
import type { AnimatedPicture, Picture } from '../types';
import { adverts } from './adverts';
import { movingPictures } from './animations';
import { backgrounds } from './backgrounds';
import { brandPictures } from './brand';
import { covers } from './covers';
import { customerService } from './customerService';
import { editionBadges } from './editions';
import { emptyStates, introduction } from './empty';
import { goodsPhotos } from './goodsPhotos';
import { guides } from './guides';
import { posters } from './posters';
import { shifts } from './shifts';
import { stamps } from './stamps';
import { tutorials } from './tutorials';

/** The drawn pictures: brands, posters, empty states, guides, backgrounds and stamps. */
export const art: readonly Picture[] = [
  ...brandPictures,
  ...emptyStates,
  introduction,
  ...shifts,
  ...stamps,
  ...backgrounds,
  ...guides,
  ...covers,
  ...adverts,
  customerService,
  ...editionBadges,
  ...goodsPhotos,
  ...tutorials,
  ...posters,
];

/**
 * Kept apart from `art` because its entries have a type of their own.
 */
export const animations: readonly AnimatedPicture[] = movingPictures;
