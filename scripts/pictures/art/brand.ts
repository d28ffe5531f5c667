/*
 * Draws what each brand shows of itself: launch screen, poster strip, app icon and logos, all as
 * SVG text wrapped in `Picture` records. `launch` and `posterStrip` compose the two larger scenes
 * from shared props, while `logo` only fills in a record around a finished drawing. Everything
 * runs once, when the module loads, and ends up in `brandPictures`. Sizes are stated twice, in the
 * SVG and in the record, and nothing compares them, so change both together.
 */
import type { Picture } from '../types';
import { who } from './cast';
import { at, box, c, path, svg } from './kit';
import { text } from './lettering';
import { type Brand, mark, tile } from './marks';
import { cabbage, carrot, corn, eggplant, mixedCrate, pumpkin, tomato } from './produce';
import { cloud, scale, stall } from './props';

const images = 'app/common/resources/img';
const names: Record<Brand, string> = { varno: 'Varno', bellquin: 'Bellquin' };
const slogan = '让农批更简单';

/**
 * `rows` has the same green as the ground in `launch`, so whatever `mark` paints with it blends
 * into that ground. Change the two together.
 */
const white = { body: '#fff', rows: c.green2, leaf: '#C9F3D5', leafDark: '#EAFBEF' };

/** The launch picture: it fills the window on a ground of the same green. */
function launch(brand: Brand): string {
  const width = 390;
  const height = 844;
  // Later entries paint over earlier ones. The back hill crests at y = 605, and the stall's back
  // wall spans about 555 to 671 (622 - 58 × 1.16 to 622 + 42 × 1.16), so the stall has to follow
  // the hills or its lower part would vanish behind them.
  return svg(
    width,
    height,
    [
      `<rect width="${width}" height="${height}" fill="${c.green2}"/>`,
      at(66, 150, cloud('#43C872'), 1),
      at(330, 96, cloud('#43C872'), 0.8),
      at(195, 262, mark(brand, white), 1.36),
      text(195, 396, 46, names[brand], { fill: '#fff', soft: 26, spacing: 30 }),
      text(195, 436, 18, slogan, { fill: '#E3F8E9', spacing: 260 }),
      path('M0 640Q195 570 390 640V844H0Z', '#25AE55'),
      path('M0 716Q195 664 390 716V844H0Z', '#1D9A49'),
      at(
        195,
        622,
        stall(
          box(-96, -58, 192, 100, 0, '#FFF3D6') +
            at(-56, 8, mixedCrate(), 0.62) +
            at(40, 8, scale(at(0, -26, cabbage(), 0.5)), 0.62),
          brand === 'varno' ? c.green : '#FF9A3D',
        ),
        1.16,
      ),
      at(50, 728, who('carrot', 'happy', 'up', 'down'), 0.86),
      at(334, 740, who('tomato', 'happy', 'down', 'up'), 0.8),
    ].join(''),
  );
}

/** The strip that goes under a shared poster. */
function posterStrip(brand: Brand): string {
  const width = 780;
  const height = 178;
  // The produce is not listed from left to right because the order decides who is in front: the
  // tomato at x = 622 comes after the corn at 598 and the cabbage at 654, so it lies over both
  // where they meet.
  return svg(
    width,
    height,
    [
      `<rect width="${width}" height="${height}" fill="#fff"/>`,
      at(40, 37, tile(brand, 104, 26, 0.68)),
      text(172, 88, 44, names[brand], { fill: c.ink, anchor: 'start', soft: 14, spacing: 20 }),
      text(173, 130, 25, slogan, { fill: c.grey, anchor: 'start', spacing: 90 }),
      at(542, 126, eggplant(), 0.7, -8),
      at(598, 124, corn(), 0.76, -4),
      at(708, 130, pumpkin(), 0.66),
      at(654, 118, cabbage(), 0.92),
      at(622, 146, tomato(), 0.42),
      at(744, 128, carrot(), 0.72, 10),
      box(0, 166, 780, 12, 0, '#DDF5E4'),
    ].join(''),
  );
}

function logo(key: string, file: string, svgText: string): Picture {
  return { key, file: `${images}/${file}`, width: 96, height: 96, densities: [1, 2, 3], svg: svgText };
}

/**
 * Corner 22 and scale 0.68 repeat the numbers handed to `tile` for the coloured logos.
 */
const greyLogo = svg(
  96,
  96,
  box(0, 0, 96, 96, 22, '#E4E8E6') +
    at(48, 49, mark('varno', { body: '#fff', rows: '#C9D0CC', leaf: '#B9C2BD', leafDark: '#A9B3AD' }), 0.68),
);

export const brandPictures: readonly Picture[] = [
  logo('logo', 'logo.png', svg(96, 96, tile('varno', 96, 22, 0.68))),
  logo('logoBellquin', 'logo_bellquin.png', svg(96, 96, tile('bellquin', 96, 22, 0.68))),
  logo('logoGray', 'logo-gray.png', greyLogo),
  ...(['varno', 'bellquin'] as const).flatMap((brand): Picture[] => {
    // The first brand keeps the bare names, the other gets one ending for files and another for
    // keys: `launchscreen_bellquin.png` goes with `launchScreenImgBellquin`.
    const end = brand === 'varno' ? '' : '_bellquin';
    const suffix = brand === 'varno' ? '' : 'Bellquin';
    return [
      {
        key: `launchScreenImg${suffix}`,
        file: `${images}/launch/launchscreen${end}.png`,
        width: 390,
        height: 844,
        densities: [1, 2, 3],
        svg: launch(brand),
      },
      {
        key: `shareWechatCircleLogo${suffix}`,
        file: `${images}/share_wechat_circle/share_log${end}.png`,
        width: 780,
        height: 178,
        densities: [1],
        svg: posterStrip(brand),
      },
      {
        key: `appIcon${suffix}`,
        file: `${images}/launch/icon${end}.png`,
        width: 1024,
        height: 1024,
        densities: [1],
        svg: svg(1024, 1024, tile(brand, 1024, 0, 0.6)),
        table: 'other',
      },
    ];
  }),
];
