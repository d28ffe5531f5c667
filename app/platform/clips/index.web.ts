import { Asset } from 'expo-asset';
import { soundClips } from '../../common/resources/sounds';
import type { PlayClip } from './types';

export type { ClipName } from './types';

export const playClip: PlayClip = (name) => {
  new Audio(Asset.fromModule(soundClips[name]).uri)
    .play()
    .catch((error) => console.warn(`The clip ${name} was not played`, error));
};
