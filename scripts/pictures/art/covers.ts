/*
 * Draws the covers for shared pages on a canvas of 500 × 400. `cover` adds the record around a
 * body of SVG fragments, and each body begins with a box over the whole canvas, since neither
 * `cover` nor `svg` paints a ground.
 */
import type { Picture } from '../types';
import { at, box, c, dot, line, path, svg, times } from './kit';
import { title } from './poster-parts';
import { mixedCrate } from './produce';
import { abacus, bill, cloud, coin, sparkle, tick, truck } from './props';

/** A cover as chats show it above the title of a shared page. */
function cover(key: string, name: string, body: string): Picture {
  return {
    key,
    file: `app/common/resources/img/share/${name}.png`,
    width: 500,
    height: 400,
    densities: [1],
    svg: svg(500, 400, body),
    table: 'other',
  };
}

/**
 * The titles share one position and size, so keep them aligned when editing one cover. The bars of
 * the first cover all stand on y = 360, because what `y` loses `height` gains: bar 0 is 300 + 60,
 * bar 3 is 210 + 150. Four bars meet four colours, so the fallback colour is needed only if the
 * count grows.
 */
export const covers: readonly Picture[] = [
  cover(
    'shareSale',
    'share_batch_sales',
    [
      box(0, 0, 500, 400, 0, '#DDF5E4'),
      dot(250, 290, 190, '#C8EED4'),
      title(250, 92, 64, ['批次销售'], '#0B7A40'),
      path('M0 344Q250 322 500 344V400H0Z', '#8EDBA5'),
      times(4, (i) =>
        box(
          330 + i * 34,
          300 - i * 30,
          22,
          60 + i * 30,
          5,
          [c.leaf, c.green2, c.green, c.orange][i] ?? c.green,
        ),
      ),
      line('M338 268L374 240L408 214L446 170', '#0B7A40', 5),
      path('M452 158L454 182L434 172Z', '#0B7A40'),
      at(168, 276, mixedCrate(), 1.72),
    ].join(''),
  ),
  cover(
    'shareSettle',
    'share_batch_statements',
    [
      box(0, 0, 500, 400, 0, '#FFF1D6'),
      dot(250, 290, 190, '#FFE3B0'),
      title(250, 92, 64, ['批次结算单'], '#B5501B'),
      path('M0 344Q250 322 500 344V400H0Z', '#F7C876'),
      at(250, 244, bill(), 2.2),
      at(310, 312, tick(), 1.5),
      at(102, 300, abacus(), 1.3),
      at(398, 322, coin(), 1.5),
      at(444, 324, coin(), 1.3),
      at(420, 288, coin(), 1.5),
      at(398, 190, sparkle(), 1.5),
      at(110, 196, sparkle(c.orange), 1.2),
    ].join(''),
  ),
  cover(
    'shareSupplier',
    'share_supplier_image',
    [
      box(0, 0, 500, 400, 0, '#CFEBFB'),
      at(84, 140, cloud(), 1.1),
      at(428, 158, cloud(), 0.9),
      title(250, 92, 64, ['货主对账'], '#0B5F8F'),
      path('M0 300Q120 250 260 290Q390 244 500 286V400H0Z', '#A5E2B6'),
      path('M0 346H500V400H0Z', '#7C8C84'),
      line('M20 374H480', '#fff', 5, 'stroke-dasharray="34 28" opacity=".7"'),
      at(250, 274, truck(), 1.5),
    ].join(''),
  ),
];
