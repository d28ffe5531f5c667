import { soundClips } from '../../common/resources/sounds';
import type { PlayClip } from './types';

export type { ClipName } from './types';

export const playClip: PlayClip = (name) => {
  // To a browser, a required file is its address.
  new Audio(String(soundClips[name]))
    .play()
    .catch((error) => console.warn(`The clip ${name} was not played`, error));
};
