/*
 * Draws the app's moving pictures as lists of SVG frames. `frames` calls a drawing function with
 * the part of the round that has passed, and each picture works out its shapes from that number
 * alone.
 */
import type { AnimatedPicture } from '../types';
import { at, box, c, dot, svg, times } from './kit';
import { type Brand, mark, onColour } from './marks';

/**
 * `turn` starts at 0 and stops short of 1: the last of 24 frames gets 23/24. The next round begins
 * at 0, so a drawing that is the same at 0 and 1 loops without a jump.
 */
function frames(count: number, draw: (turn: number) => string): string[] {
  return Array.from({ length: count }, (_, index) => draw(index / count));
}

/** The brand's mark on its colour, with the rows of a bill running through it. */
function loading(key: string, file: string, brand: Brand): AnimatedPicture {
  const size = 240;
  const { tile, colours } = onColour[brand];
  return {
    key,
    file: `app/common/component/loading.screen/${file}.gif`,
    width: size,
    height: size,
    delay: 60,
    frames: frames(24, (turn) =>
      svg(
        size,
        size,
        dot(120, 120, 114, tile) + at(120, brand === 'varno' ? 126 : 121, mark(brand, colours, turn), 1.42),
      ),
    ),
  };
}

const speaking: AnimatedPicture = {
  key: 'speakingGif',
  file: 'app/common/resources/img/speaking.gif',
  width: 144,
  height: 96,
  delay: 50,
  frames: frames(20, (turn) =>
    svg(
      144,
      96,
      times(7, (i) => {
        const reach = [20, 34, 54, 72, 54, 34, 20][i] ?? 20;
        // Swings between 0.24 and 1, each bar 0.31 of a round ahead of the one to its left.
        const wave = 0.62 + 0.38 * Math.sin((turn + i * 0.31) * 2 * Math.PI);
        // The middle bar goes from 17.3 to 72; the outer ones would shrink to 4.8 but stop at 10.
        const height = Math.round(Math.max(10, reach * wave) * 10) / 10;
        return box(9 + i * 19, 48 - height / 2, 12, height, 6, i % 2 === 0 ? c.green2 : c.green);
      }),
    ),
  ),
};

/** Twelve dots in a ring; the brightest runs round. */
const publicLoading: AnimatedPicture = {
  key: 'icon_public_loading',
  file: 'app/common/resources/img/icon_public_loading.gif',
  width: 120,
  height: 120,
  delay: 70,
  frames: frames(12, (turn) =>
    svg(
      120,
      120,
      times(12, (i) => {
        // Places behind the brightest dot. The second remainder lifts negatives: in frame 2, dot 5
        // gives -3, so 9, and a strength of 0.25.
        const behind = (((turn * 12 - i) % 12) + 12) % 12;
        const strength = 1 - behind / 12;
        // Sine across and minus cosine down put dot 0 at the top and go clockwise.
        const angle = (i / 12) * 2 * Math.PI;
        const tint = (full: number) => Math.round(226 + (full - 226) * strength);
        const radius = (5.4 + 3.8 * strength).toFixed(2);
        return `<circle cx="${(60 + 44 * Math.sin(angle)).toFixed(2)}" cy="${(60 - 44 * Math.cos(angle)).toFixed(2)}" r="${radius}" fill="rgb(${tint(1)} ${tint(183)} ${tint(85)})"/>`;
      }),
    ),
  ),
};

export const movingPictures: readonly AnimatedPicture[] = [
  loading('loadingGif', 'icon_listView_loading', 'varno'),
  loading('loadingGifBellquin', 'bellquin_loading', 'bellquin'),
  speaking,
  publicLoading,
];
