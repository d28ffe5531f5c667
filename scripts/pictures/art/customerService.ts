/*
 * Composes a round button with a cabbage wearing a headset and a speech bubble at its upper right.
 * The parts are drawn around their own origins and placed on a canvas of 102 × 99, the later ones
 * on top.
 */
import type { Picture } from '../types';
import { at, c, dot, line, oval, path, svg } from './kit';
import { cabbage, face } from './produce';

/**
 * Sized to the cabbage's own coordinates and scaled with it by 0.6, so the ear pads reach 48 × 0.6
 * = 28.8 from the centre and stay within the green disc of radius 37.
 */
const headset = [
  line('M-40 0V-8C-40-54 40-54 40-8V0', '#37423C', 6),
  path('M-48-6Q-48-11-43-11H-38Q-33-11-33-6V14Q-33 19-38 19H-43Q-48 19-48 14Z', '#37423C'),
  path('M48-6Q48-11 43-11H38Q33-11 33-6V14Q33 19 38 19H43Q48 19 48 14Z', '#37423C'),
  line('M-41 18C-40 33-30 38-16 37', '#37423C', 4),
  dot(-14, 37, 5, c.orange),
].join('');

/**
 * The bubble's outline is written out again for the green stroke in the picture below; edit both
 * paths alike.
 */
const answer = [
  path('M-15-11H15Q21-11 21-5V5Q21 11 15 11H-6L-15 18L-13 11H-15Q-21 11-21 5V-5Q-21-11-15-11Z', c.white),
  dot(-9, 0, 2.8, c.green),
  dot(0, 0, 2.8, c.green),
  dot(9, 0, 2.8, c.green),
].join('');

/** Floats over the mine tab and leads to the chat with the makers of the app. */
export const customerService: Picture = {
  key: 'kf_icon',
  file: 'app/common/resources/img/kf_icon.png',
  width: 102,
  height: 99,
  densities: [1, 2, 3],
  svg: svg(
    102,
    99,
    [
      oval(48, 91, 30, 4, '#000', 'opacity=".1"'),
      dot(48, 50, 40, c.white),
      dot(48, 50, 37, c.green),
      dot(48, 50, 37, c.white, 'opacity=".12"'),
      at(48, 54, cabbage() + at(0, 10, face('happy', 11)) + headset, 0.6),
      at(78, 19, path('M-24-14H24V22H-24Z', 'none') + answer),
      at(
        78,
        19,
        line(
          'M-15-11H15Q21-11 21-5V5Q21 11 15 11H-6L-15 18L-13 11H-15Q-21 11-21 5V-5Q-21-11-15-11Z',
          c.green,
          2,
        ),
      ),
    ].join(''),
  ),
};
