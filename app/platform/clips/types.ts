import type { soundClips } from '@/common/resources/sounds';

export type ClipName = keyof typeof soundClips;

/**
 * Plays a sound of the app. Quick calls have players of their own, so that they sound over one another. A clip
 * that can't be played is written to the console and nothing else.
 */
export type PlayClip = (name: ClipName) => void;
