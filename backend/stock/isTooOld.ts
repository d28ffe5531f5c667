import type { Call } from '../call';

const MONTHS = 3;

/** What the books of the last months don't hold any more stays as it is. */
export function isTooOld({ now }: Pick<Call, 'now'>, time: number): boolean {
  const day = new Date(now);
  return time < new Date(day.getFullYear(), day.getMonth() - MONTHS, day.getDate()).getTime();
}
