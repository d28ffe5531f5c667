import { steadyNow } from '../steadyNow';

const SECOND = 1000;

/** How far the backend's clock is ahead of `steadyNow`, in ms. */
let ahead = 0;

/**
 * For each answer. `date` is its header; browsers keep it from pages of another host. When the answer was read says
 * nothing, as the device may have slept before: only that it was written after the request had gone out, at `sentAt` of
 * `steadyNow`.
 */
export function noteServerTime(date: string | null, sentAt: number): void {
  const time = Date.parse(date ?? '');
  // The header leaves out what has passed of its second: what was booked then must not lie in the future.
  if (!Number.isNaN(time)) ahead = time + SECOND - sentAt;
}

/**
 * Now, by the backend's clock: a phone's may be minutes slow, and somebody may put it to another time. Never before
 * anything that the backend has told of, and in whole milliseconds, as the backend reads them.
 */
export const serverNow = (): number => Math.ceil(steadyNow() + ahead);
