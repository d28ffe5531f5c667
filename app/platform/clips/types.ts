import type { soundClips } from '../../common/resources/sounds';

export type ClipName = keyof typeof soundClips;

/**
 * Plays a sound of the app. Every call has a player of its own, so that quick calls sound over one another. A clip
 * that can't be played is written to the console and nothing else.
 */
export type PlayClip = (name: ClipName) => void;
