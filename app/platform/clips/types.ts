/**
 * Plays a sound of the app by its name, "num3" for one. Every call has a player of its own, so that quick calls
 * sound over one another. A clip that can't be played is written to the console and nothing else.
 */
export type PlayClip = (name: string) => void;
