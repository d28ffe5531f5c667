import { createAudioPlayer } from 'expo-audio';
import { soundClips } from '../../common/resources/sounds';
import type { PlayClip } from './types';

export type { ClipName } from './types';

export const playClip: PlayClip = (name) => {
  try {
    const player = createAudioPlayer(soundClips[name]);
    player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
      if (error) console.warn(`The clip ${name} was not played`, error);
      if (didJustFinish || error) player.remove();
    });
    player.play();
  } catch (error) {
    console.warn(`The clip ${name} was not played`, error);
  }
};
