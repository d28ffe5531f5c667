import { act } from '@testing-library/react-native';
import type { Counter } from './openCounter';

const STEP = 500;

/**
 * Time passes only when the test says so: timers of the app wait for `pass`, however busy the machine is. Answers come
 * in between. Call it before any counter is opened.
 */
export function fakeTime() {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask'] });
  const start = Date.now();
  return {
    async pass({ settled }: Pick<Counter, 'settled'>, milliseconds: number): Promise<void> {
      for (let left = milliseconds; left > 0; left -= STEP) {
        await act(async () => {
          jest.advanceTimersByTime(Math.min(left, STEP));
          await settled();
        });
      }
    },
    /** It is as early as at the beginning: what is done twice is done at the same time. */
    rewind: () => void jest.setSystemTime(start),
  };
}
