import { pressedAt, SECOND_TAP } from './lastPress';

/**
 * For buttons that take their own row away: the second tap of a double tap would meet the next row's button, so all rows
 * share one guard. It drops that tap.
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
