// Time passes only when the test says so: what a day brings must not depend on how fast the machine is.

const MINUTE = 60_000;

/** Each day is a later one: the app may remember when something was tapped last. */
export function startClock(day: number): void {
  jest.useFakeTimers({
    now: new Date(2027, 0, 2 + day, 4),
    doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask', 'performance'],
  });
}

export const passTime = (milliseconds: number): void => jest.advanceTimersByTime(milliseconds);

/** What the app still means to do must not reach into the next day. */
export function endClock(): void {
  passTime(MINUTE);
  jest.useRealTimers();
}
