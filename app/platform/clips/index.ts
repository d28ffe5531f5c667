import { type AudioPlayer, createAudioPlayer } from 'expo-audio';
import { soundClips } from '@/common/resources/sounds';
import type { ClipName, PlayClip } from './types';

export type { ClipName } from './types';

/** Players that have played their clip and stand at its beginning again. To make one takes longer than a key may. */
const ready: Partial<Record<ClipName, AudioPlayer[]>> = {};

function createPlayer(name: ClipName): AudioPlayer {
  const player = createAudioPlayer(soundClips[name]);
  const rewind = async () => {
    // Some phones would start the clip again as soon as it is rewound.
    player.pause();
    await player.seekTo(0);
    ready[name] = [...(ready[name] ?? []), player];
  };
  player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
    if (error) console.warn(`The clip ${name} was not played`, error);
    if (error) player.remove();
    else if (didJustFinish) rewind().catch(() => player.remove());
  });
  return player;
}

export const playClip: PlayClip = (name) => {
  try {
    const player = ready[name]?.pop() ?? createPlayer(name);
    player.play();
  } catch (error) {
    console.warn(`The clip ${name} was not played`, error);
  }
};
