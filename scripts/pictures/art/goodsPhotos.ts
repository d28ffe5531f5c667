/*
 * Makes square photos of goods by drawing one kind of produce three times over a plain ground and
 * a shadow.
 */
import type { Picture } from '../types';
import { at, box, c, oval, svg } from './kit';
import { carrot, corn, eggplant, melon, mushroom, tomato } from './produce';

const SIDE = 400;

/**
 * `draw` is passed uncalled and run once per copy. The two tilted copies at 2.2 come first, so the
 * upright one at 2.8 stands in front of them.
 */
const photo = (name: string, ground: string, draw: () => string): Picture => ({
  key: `goods-${name}`,
  file: `backend/pages/goods/${name}.png`,
  width: SIDE,
  height: SIDE,
  densities: [1],
  svg: svg(
    SIDE,
    SIDE,
    [
      box(0, 0, SIDE, SIDE, 0, ground),
      oval(200, 318, 150, 26, 'rgba(0, 0, 0, 0.08)'),
      at(112, 232, draw(), 2.2, -8),
      at(288, 238, draw(), 2.2, 10),
      at(200, 214, draw(), 2.8),
    ].join(''),
  ),
  table: 'other',
});

/** Of the stand-in backend's goods, as its stalls show them in their online shops. */
export const goodsPhotos: readonly Picture[] = [
  photo('tomato', c.mint, tomato),
  photo('eggplant', c.cream, eggplant),
  photo('carrot', c.sky, carrot),
  photo('corn', c.mint, corn),
  photo('mushroom', c.cream, mushroom),
  photo('melon', c.sky, melon),
];
