/*
 * Draws the pictures for lists and carts without content, plus the wide introduction picture.
 * Those made through `picture` use a grid of 200 × 200 whatever their final size; the ones of size
 * 200 also stand on `spot`, the smaller ones go without. Parts such as `emptyCrate`, `person` and
 * `basket` are drawn around the origin and placed with `at`. `emptyStates` is built while the
 * module loads, so the constants it uses must stand above it; `greyLeaf` and `greyBasket` may
 * follow only because function declarations are hoisted.
 */
import type { Picture } from '../types';
import { who } from './cast';
import { at, box, c, dot, line, oval, path, svg, times } from './kit';
import { text } from './lettering';
import { cabbage, carrot, crate, eggplant, mixedCrate, tomato } from './produce';
import { abacus, bill, cloud, magnifier, phone, scale, sparkle, stall } from './props';

const images = 'app/common/resources/img';

/** The soft spot that every large empty state stands on. */
const spot = (body: string) =>
  [
    path(
      'M24 100C18 52 60 22 104 28C150 22 186 58 178 104C184 146 148 164 100 162C52 166 18 142 24 100Z',
      '#EAF7EE',
    ),
    oval(100, 161, 64, 6, '#CFEBD8'),
    body,
  ].join('');

/**
 * `size` sets only the record's measures; the drawing stays on the grid of 200. At size 48 one
 * drawn unit is 0.24 points, so a basket handle of width 6, scaled by 1.6, comes out about 2.3
 * points thick. Check thin strokes against the smallest size that uses them. Sizes above 100 list
 * two densities, the others three.
 */
function picture(key: string, file: string, size: number, drawing: string): Picture {
  // `file` may hold a subfolder, as `card/shop_cart_empty` does, but no extension, since that is
  // added here.
  return {
    key,
    file: `${images}/${file}.png`,
    width: size,
    height: size,
    densities: size > 100 ? [1, 2] : [1, 2, 3],
    svg: svg(200, 200, drawing),
  };
}

/**
 * Both leaves start at the origin, so `at` places the point where they join the stem.
 */
const sprout =
  path('M0 0C-14-4-18-16-14-28C-2-24 4-14 0 0Z', c.leaf) +
  path('M0 0C0-12 8-20 20-20C20-8 12 0 0 0Z', c.green2);

/** A crate with nothing in it. */
const emptyCrate = [
  path('M-54 6L-44-12H44L54 6Z', '#B97F47'),
  path('M-48 6L-40-8H40L48 6Z', '#8F5F33'),
  crate(''),
].join('');

/** The crate in greys, for places where a coloured picture would shout. */
const greyCrate = (wood: string, dark: string, inner: string) =>
  [
    path('M-54 6L-44-12H44L54 6Z', dark),
    path('M-48 6L-40-8H40L48 6Z', inner),
    box(-62, 4, 124, 46, 5, wood),
    box(-62, 19, 124, 3.5, 0, dark),
    box(-62, 34, 124, 3.5, 0, dark),
    box(-62, 4, 11, 46, 4, dark),
    box(51, 4, 11, 46, 4, dark),
  ].join('');

/**
 * The hair comes last to cover the top of the head, and the neck runs up into the head so that no
 * gap shows. All three arguments are plain strings, so the compiler won't notice colours passed in
 * the wrong order.
 */
const person = (shirt: string, skin: string, hair: string) =>
  [
    path('M-30 44C-30 20-18 10 0 10C18 10 30 20 30 44Z', shirt),
    path('M-7 2H7V13Q0 20-7 13Z', skin),
    dot(0, -10, 17, skin),
    path('M-18-8C-20-28-8-32 0-32C10-32 20-26 18-8C14-18 6-20-2-20C-10-20-15-16-18-8Z', hair),
  ].join('');

/** A shopping basket; its foot at y = 50. */
const basket = (goods: string) =>
  [
    line('M-34 4Q-30-46 0-46Q30-46 34 4', c.deep, 6),
    goods,
    path('M-50 2H50L40 44Q39 50 32 50H-32Q-39 50-40 44Z', c.green2),
    times(5, (i) => line(`M${-30 + i * 15} 14L${-25 + i * 12.5} 40`, '#fff', 4, 'opacity=".55"')),
    box(-56, -3, 112, 11, 5.5, c.green),
  ].join('');

/**
 * Order within a drawing is depth. In the first picture the stem starts at y = 108 and the crate,
 * drawn after it, hides it up to about y = 96, so the sprout seems to grow out of the crate. Among
 * the buyers the two pale figures come first and the larger one stands before them. The stacked
 * crates put the upper one at x = 102, midway between 70 and 134. Both carts use the same place
 * and scale, so the basket does not jump when one picture replaces the other.
 */
export const emptyStates: readonly Picture[] = [
  picture(
    'imgDefaultEmptyData',
    'img_default_empty_data',
    200,
    spot(
      [
        at(142, 62, cloud('#fff'), 0.56),
        at(62, 74, cloud('#fff'), 0.42),
        line('M100 108Q100 92 101 80', c.green2, 3.4),
        at(101, 82, sprout),
        at(100, 108, emptyCrate, 1.02),
      ].join(''),
    ),
  ),
  picture(
    'emptyImgBySearch',
    'img_empty_data_by_search',
    200,
    spot(
      [
        at(82, 104, bill(), 1.1, -5),
        at(126, 116, magnifier(), 0.98),
        text(126, 130, 38, '?', { fill: c.green }),
        at(42, 84, sparkle('#9ADDB0'), 0.8),
        at(146, 58, sparkle(), 0.8),
      ].join(''),
    ),
  ),
  picture(
    'buyerListEmptyImg',
    'img_buyer_list_empty',
    200,
    spot(
      [
        at(62, 118, person('#A9E3BC', '#FBE0C8', '#A9B7AF'), 0.82),
        at(138, 118, person('#A9E3BC', '#FBE0C8', '#A9B7AF'), 0.82),
        at(100, 112, person(c.green2, '#FFD9B8', '#4A3A33'), 1.12),
        at(146, 64, dot(0, 0, 14, c.orange) + line('M-6 0H6M0-6V6', '#fff', 3.6)),
      ].join(''),
    ),
  ),
  picture(
    'iconSupplierEmpty',
    'icon_supplier_empty',
    200,
    spot(
      [
        at(
          100,
          112,
          [
            box(-70, -28, 92, 62, 6, '#fff'),
            box(-70, -28, 92, 12, 5, c.leaf),
            text(-24, 19, 26, '货', { fill: c.green2 }),
            path('M26 34V-10Q26-16 32-16H48Q54-16 57-10L68 8Q70 10 70 14V34Z', c.green2),
            path('M34-8H47Q50-8 52-4L58 8H34Z', '#E3F6FF'),
            box(-72, 30, 144, 7, 3, '#5E6E66'),
            dot(-42, 38, 12, '#46534C'),
            dot(-42, 38, 5, '#D5DDD8'),
            dot(44, 38, 12, '#46534C'),
            dot(44, 38, 5, '#D5DDD8'),
          ].join(''),
        ),
        at(60, 52, cloud('#fff'), 0.55),
        at(150, 64, sparkle(), 0.8),
      ].join(''),
    ),
  ),
  picture(
    'iconBatchEmpty',
    'icon_batch_empty',
    200,
    spot(
      [
        at(70, 128, emptyCrate, 0.62),
        at(134, 128, emptyCrate, 0.62),
        at(102, 86, emptyCrate, 0.62),
        at(146, 60, sparkle(), 0.9),
        at(52, 70, sparkle('#9ADDB0'), 0.8),
      ].join(''),
    ),
  ),
  picture(
    'iconEmpty',
    'icon-empty',
    64,
    at(100, 116, greyCrate('#E3E8E5', '#CDD5D0', '#B9C3BD'), 1.32) + greyLeaf('#CDD5D0'),
  ),
  picture(
    'iconEmptyGray',
    'icon_empty_gray',
    64,
    at(100, 116, greyCrate('#D0D5D2', '#B5BCB8', '#9FA8A3'), 1.32) + greyLeaf('#B5BCB8'),
  ),
  picture('shopCartEmpty', 'card/shop_cart_empty', 48, at(100, 110, greyBasket(), 1.6)),
  picture(
    'shopCartHave',
    'card/shop_cart_have',
    48,
    at(
      100,
      110,
      basket(
        at(-22, -10, carrot(), 0.52, -16) + at(22, -10, eggplant(), 0.5, 12) + at(0, -14, cabbage(), 0.62),
      ),
      1.6,
    ),
  ),
  picture(
    'iconDefaultImage',
    'icon_default_image',
    96,
    [
      box(0, 0, 200, 200, 16, '#F0F4F1'),
      at(
        100,
        104,
        [
          path(
            'M-24 44C-44 30-50 0-42-18C-50-30-38-46-26-42C-24-56-6-60 0-50C8-60 26-56 27-42C40-46 50-30 42-17C50 2 44 30 24 44C10 53-10 53-24 44Z',
            '#CBD8D0',
          ),
          path(
            'M-17 46C-34 34-38 6-31-12C-36-24-24-34-15-29C-12-40 10-41 14-29C24-34 36-24 31-12C38 8 34 34 17 46C7 52-7 52-17 46Z',
            '#DCE6E0',
          ),
          path(
            'M-15 47C-27 34-25 8-13-5C-9-12-4-18 0-24C4-18 9-12 13-5C25 8 27 34 15 47C6 52-6 52-15 47Z',
            '#F6F9F7',
          ),
        ].join(''),
        1.24,
      ),
    ].join(''),
  ),
];

/**
 * Brings its own place on the grid of 200, unlike the parts above, so callers append it without
 * `at`. Its base is at y = 84, over the middle of the crate. The right leaf is the same colour at
 * 70 percent, which sets the two apart without a second shade.
 */
function greyLeaf(fill: string): string {
  return at(
    100,
    84,
    path('M0 0C-18-5-24-21-18-37C-3-32 5-18 0 0Z', fill) +
      path('M0 0C0-16 11-27 27-27C27-11 16 0 0 0Z', fill, 'opacity=".7"'),
  );
}

/**
 * Repeats the shapes of `basket` in greys and without goods; a change of outline belongs in both.
 * The slats lean inwards like the sides: they start 15 apart at the top and end 12.5 apart, so the
 * first runs from x = -30 to -25 and the last from 30 to 25.
 */
function greyBasket(): string {
  return [
    line('M-34 4Q-30-46 0-46Q30-46 34 4', '#B5BCB8', 6),
    path('M-50 2H50L40 44Q39 50 32 50H-32Q-39 50-40 44Z', '#D0D5D2'),
    times(5, (i) => line(`M${-30 + i * 15} 14L${-25 + i * 12.5} 40`, '#fff', 4, 'opacity=".7"')),
    box(-56, -3, 112, 11, 5.5, '#B5BCB8'),
  ].join('');
}

/** What the app can do, shown where it introduces itself. */
export const introduction: Picture = {
  key: 'introducePng',
  file: `${images}/introduce.png`,
  width: 343,
  height: 200,
  densities: [1, 2],
  svg: svg(
    343,
    200,
    [
      box(0, 0, 343, 200, 12, '#E6F7EA'),
      dot(171, 130, 96, '#D2F0DB'),
      path('M0 168Q171 148 343 168V188Q343 200 331 200H12Q0 200 0 188Z', '#8EDBA5'),
      at(
        171,
        100,
        stall(at(-48, 8, mixedCrate(), 0.62) + at(46, 8, scale(at(0, -30, tomato(), 0.6)), 0.64)),
        0.78,
      ),
      at(44, 138, phone(at(0, -20, bill(c.mint), 0.62) + box(-20, 26, 40, 10, 5, c.green)), 0.66, -8),
      at(300, 142, who('corn', 'happy', 'up', 'up'), 0.62),
      at(300, 54, abacus(), 0.44, 8),
      at(52, 46, bill(), 0.5, -8),
    ].join(''),
  ),
};
