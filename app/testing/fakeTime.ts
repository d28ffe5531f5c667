import { act } from '@testing-library/react-native';
import type { Counter } from './openCounter';

const STEP = 500;
const MINUTE = 60_000;

/**
 * Time passes only when the test says so: timers of the app wait for `pass`, however busy the machine is. Answers come
 * in between. It is morning, whenever the test runs: no day ends before the last page has been opened. Call it before any
 * counter is opened.
 */
export function fakeTime() {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask'] });
  jest.setSystemTime(new Date().setHours(6, 0, 0, 0));
  let start = 0;
  const beginMinute = () => {
    start = Math.ceil(Date.now() / MINUTE) * MINUTE;
    jest.setSystemTime(start);
  };
  beginMinute();
  return {
    async pass({ settled }: Pick<Counter, 'settled'>, milliseconds: number): Promise<void> {
      for (let left = milliseconds; left > 0; left -= STEP) {
        await act(async () => {
          jest.advanceTimersByTime(Math.min(left, STEP));
          await settled();
        });
      }
    },
    beginMinute,
    /** Back to the beginning of that minute: what is done twice is done at the same time. */
    rewind: () => void jest.setSystemTime(start),
  };
}
