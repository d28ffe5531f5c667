import { pressedAt, SECOND_TAP } from './lastPress';

/**
 * Drops the second tap of a double tap on a button that means something else by then, as one that switches there and back
 * does. Rows whose keys are their places share one guard: the next row gets the button of one that goes.
 */
export function createTapGuard(): (answer: () => void) => void {
  let blockedUntil = 0;
  return (answer) => {
    const at = pressedAt();
    if (at < blockedUntil) return;
    blockedUntil = at + SECOND_TAP;
    answer();
  };
}
