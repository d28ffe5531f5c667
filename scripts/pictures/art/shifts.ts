/*
 * Draws round icons for choosing a shift, each scene once in colour and once in grey. A scene gets
 * its colours as a `Look` and does not know which state it is in, so one drawing serves both.
 * `draw` picks the look, clips the scene to a circle and adds number, ring and, when chosen, a
 * badge. `shifts` then turns six scenes into twelve pictures.
 */
import type { Picture } from '../types';
import { at, box, c, dot, line, path, svg, times } from './kit';
import { text } from './lettering';

interface Look {
  sky: string;
  low: string;
  light: string;
  /**
   * Not for clouds alone: it also colours the moon and star of `allShift`, and the rim and hands
   * of the clock in `userShift`.
   */
  cloud: string;
  ring: string;
}

/**
 * The scenes use fixed coordinates for a square of 64, so another value here would change the
 * canvas without scaling what is on it.
 */
const size = 64;
const plain: Look = { sky: '#EEF1EF', low: '#DDE3DF', light: '#BCC6C0', cloud: '#FFFFFF', ring: '#D5DBD7' };

const sun = (x: number, y: number, radius: number, fill: string) =>
  dot(x, y, radius, fill) +
  times(8, (i) =>
    line(
      `M0-${radius + 3.4}V-${radius + 6}`,
      fill,
      2.4,
      `transform="translate(${x} ${y}) rotate(${i * 45})"`,
    ),
  );
const moon = (x: number, y: number, fill: string, scale = 1) =>
  at(x, y, path('M3-12A12 12 0 1 0 12 4A9.6 9.6 0 0 1 3-12Z', fill), scale);
const star = (x: number, y: number, fill: string, scale = 1) =>
  at(x, y, path('M0-4Q.6-.6 4 0Q.6.6 0 4Q-.6.6-4 0Q-.6-.6 0-4Z', fill), scale);
const cloud = (x: number, y: number, fill: string) =>
  at(x, y, path('M-10 5C-15 5-15-2-10-2C-9-8-1-9 1-4C5-7 10-4 9 0C14 0 14 5 10 5Z', fill));

/**
 * The order counts: the place in this list, from 1, becomes the file name, so `allShift` gives
 * 1_true.png and 1_false.png. Inserting a scene renumbers the ones after it.
 */
const scenes: readonly {
  key: string;
  look: Look;
  draw: (look: Look) => string;
}[] = [
  {
    key: 'allShift',
    look: { sky: '#FFE2A3', low: '#33508F', light: '#FF9F2E', cloud: '#FFE9B8', ring: c.green },
    draw: ({ low, light, cloud: pale }) =>
      path('M64 0L0 64H64Z', low) +
      sun(22, 24, 7.5, light) +
      moon(43, 42, pale, 0.78) +
      star(51, 25, pale, 0.8),
  },
  {
    key: 'dayShiftOne',
    look: { sky: '#FFE9BF', low: '#7ED89C', light: '#FFA43A', cloud: '#FFFFFF', ring: c.green },
    // The colour is renamed because `cloud` has to stay the helper called below. The hill comes
    // after the sun and crests at y = 35.5, so it hides the lower half of a sun centred at 36.
    draw: ({ low, light, cloud: white }) =>
      sun(32, 36, 10, light) + path('M0 40Q32 31 64 40V64H0Z', low) + cloud(17, 21, white),
  },
  {
    key: 'dayShiftTwo',
    look: { sky: '#BFE6FB', low: '#7ED89C', light: '#FFB52E', cloud: '#FFFFFF', ring: c.green },
    draw: ({ low, light, cloud: white }) =>
      sun(32, 23, 8.5, light) +
      path('M0 47Q32 39 64 47V64H0Z', low) +
      cloud(46, 35, white) +
      cloud(17, 37, white),
  },
  {
    key: 'nightShiftOne',
    look: { sky: '#5A6FB5', low: '#3C4F8F', light: '#FFE08A', cloud: '#8FA0D8', ring: c.green },
    draw: ({ low, light, cloud: pale }) =>
      moon(31, 24, light) + star(48, 18, light) + path('M0 45Q32 37 64 45V64H0Z', low) + cloud(46, 37, pale),
  },
  {
    key: 'nightShiftTwo',
    look: { sky: '#2F3F78', low: '#1F2B59', light: '#FFE08A', cloud: '#5468A8', ring: c.green },
    draw: ({ low, light, cloud: pale }) =>
      [
        moon(42, 24, light, 0.8),
        star(20, 17, light),
        star(28, 29, light, 0.7),
        star(13, 31, light, 0.6),
        path('M0 45Q32 37 64 45V64H0Z', low),
        cloud(22, 40, pale),
      ].join(''),
  },
  {
    key: 'userShift',
    look: { sky: '#D5F3DE', low: '#2DBE60', light: '#0B8F48', cloud: '#FFFFFF', ring: c.green },
    draw: ({ low, light, cloud: white }) =>
      [
        dot(28, 25, 8.5, light),
        path('M9 64V54C9 42 17 37 28 37C39 37 47 42 47 54V64Z', low),
        dot(46, 24, 9.6, white),
        dot(46, 24, 7.4, low),
        line('M46 19.8V24.4L49 26.2', white, 2),
      ].join(''),
  },
];

/**
 * Scenes without an entry here, `allShift` and `userShift`, get no number.
 */
const numbers: Readonly<Record<string, string>> = {
  dayShiftOne: '1',
  dayShiftTwo: '2',
  nightShiftOne: '1',
  nightShiftTwo: '2',
};

function draw({ key, look, draw: scene }: (typeof scenes)[number], chosen: boolean): string {
  const colours = chosen ? look : plain;
  const number = numbers[key];
  const clip = `shift-${key}`;
  // Ring and badge stay outside the clipped group. The clip ends at radius 27, while the ring lies
  // at 29 and the badge's centre almost 30 from the middle, so inside it the ring would vanish and
  // most of the badge be cut off.
  return svg(
    size,
    size,
    [
      `<clipPath id="${clip}"><circle cx="32" cy="32" r="27"/></clipPath>`,
      `<g clip-path="url(#${clip})">`,
      box(0, 0, size, size, 0, colours.sky),
      scene(colours),
      number === undefined
        ? ''
        : text(32, 56, 12, number, {
            fill: chosen && key.startsWith('day') ? '#0B6B3A' : chosen ? '#fff' : '#98A39D',
          }),
      '</g>',
      `<circle cx="32" cy="32" r="29" fill="none" stroke="${colours.ring}" stroke-width="${chosen ? 3 : 2}"/>`,
      chosen
        ? dot(53, 53, 10, '#fff') + dot(53, 53, 8.4, c.green) + line('M49.2 53.2L52 56L57 50.6', '#fff', 2.2)
        : '',
    ].join(''),
  );
}

/** What a shift can be chosen by, selected and not. */
export const shifts: readonly Picture[] = scenes.flatMap((scene, place) =>
  [true, false].map(
    (chosen): Picture => ({
      key: `${scene.key}${chosen ? 'True' : 'False'}`,
      file: `app/common/resources/img/${place + 1}_${chosen}.png`,
      width: size,
      height: size,
      densities: [1, 2, 3],
      svg: draw(scene, chosen),
    }),
  ),
);
