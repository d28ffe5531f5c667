const SECOND = 1000;

/** How far the backend's clock is ahead of the device's, in ms. */
let ahead = 0;

/** For each answer. `date` is its header; browsers keep it from pages of another host. */
export function noteServerTime(date: string | null): void {
  const time = Date.parse(date ?? '');
  // The header leaves out what has passed of its second: what was booked then must not lie in the future.
  if (!Number.isNaN(time)) ahead = time + SECOND - Date.now();
}

/** Now, by the backend's clock: a phone's may be minutes slow. Never before anything that the backend has told of. */
export const serverNow = (): number => Date.now() + ahead;
