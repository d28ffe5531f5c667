/*
 * Draws the tutorial covers and one handwritten note as pictures of the backend. `cover` stacks
 * ground, shade, props and title into one body, and `picture` wraps any body into a record. The
 * note has its own size and goes to `picture` directly.
 */
import { text } from '../shapes';
import type { Picture } from '../types';
import { at, box, c, dot, oval, path, svg } from './kit';
import { bill, coin, phone, sparkle, tick } from './props';

/**
 * Ground, shade and title are laid out from these two, but the props' places are plain numbers and
 * have to be moved by hand.
 */
const WIDTH = 702;
const HEIGHT = 440;

/**
 * Being of table 'other' keeps these pictures out of the key lookup in collect.ts, so they need no
 * entry among the keys.
 */
const picture = (name: string, width: number, height: number, body: string): Picture => ({
  key: name,
  file: `backend/pages/tutorials/${name}.png`,
  width,
  height,
  densities: [1],
  svg: svg(width, height, body),
  table: 'other',
});

/**
 * The props come after the shade and before the title, so the title stays readable where they
 * meet.
 */
const cover = (name: string, ground: string, words: string, props: string): Picture =>
  picture(
    `cover-${name}`,
    WIDTH,
    HEIGHT,
    [
      box(0, 0, WIDTH, HEIGHT, 0, ground),
      path(`M0 ${HEIGHT}Q220 250 ${WIDTH} 330V${HEIGHT}Z`, 'rgba(0, 0, 0, 0.12)'),
      props,
      text(words, '#fff', 44, WIDTH / 2, 396),
    ].join(''),
  );

/** What somebody has written down by hand: the photo of a credit slip. */
const note = picture(
  'note',
  480,
  640,
  [
    box(0, 0, 480, 640, 0, '#B98E63'),
    at(
      240,
      320,
      [
        box(-170, -240, 340, 480, 6, '#FFFDF4'),
        text('西红柿 三筐', c.ink, 34, 0, -150, 400),
        text('黄瓜 两筐', c.ink, 34, 0, -70, 400),
        box(-130, -21, 260, 2, 0, '#C9C2AE'),
        text('下周一结', c.ink, 38, 0, 70, 400),
        oval(96, 170, 40, 26, 'rgba(242, 23, 23, 0.16)'),
      ].join(''),
      1,
      -4,
    ),
  ].join(''),
);

/** Of the stand-in backend's films and credit slips. */
export const tutorials: readonly Picture[] = [
  cover('credit', c.green, '记一笔赊欠', at(300, 180, bill(), 1.6, -6) + at(440, 210, coin(), 1.7)),
  cover('change', '#3662EC', '给买家改单', at(351, 180, phone(tick()), 1.5, 6) + dot(500, 110, 10, c.amber)),
  cover(
    'repay',
    '#0E9F8E',
    '收回赊欠',
    at(290, 190, coin(), 2.2) + at(430, 180, phone(tick()), 1.4) + at(540, 90, sparkle(), 1.6),
  ),
  note,
];
