import { soundClips } from '@/common/resources/sounds';
import type { ClipName, PlayClip } from './types';

export type { ClipName } from './types';

/** All players made so far. To make one is as much work as all else that a key does. */
const players: Partial<Record<ClipName, HTMLAudioElement[]>> = {};

function takePlayer(name: ClipName): HTMLAudioElement {
  players[name] ??= [];
  const silent = players[name].find(({ paused }) => paused);
  if (silent) return silent;
  // To a browser, a required file is its address.
  const player = new Audio(String(soundClips[name]));
  players[name].push(player);
  return player;
}

export const playClip: PlayClip = (name) => {
  const player = takePlayer(name);
  player.play().catch((error) => {
    console.warn(`The clip ${name} was not played`, error);
    // What failed is fetched again for the next time.
    player.load();
  });
};
