import { useState } from 'react';
import { pressedAt } from './lastPress';

/** Milliseconds in which nobody can have meant what has just appeared. */
const REACTION = 300;

/**
 * Tells whether a press can be meant for what is shown: one that comes at once was on its way to what lay there
 * before, or is the second tap of whoever opened it.
 */
export function useIsSettled(): () => boolean {
  const [shownAt] = useState(() => performance.now());
  return () => pressedAt() - shownAt > REACTION;
}
