/*
 * Fake timers move the clock by hand to check when a guarded function runs and when its call is
 * dropped and gives undefined.
 */
import { executeOnce, executeOnceDecorator } from './executeOnce';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The call dropped at 1500 ms must not restart the interval, or the one at 2000 ms would be
// dropped too.
test('drops calls within the interval, which dropped calls do not prolong', () => {
  const submit = jest.fn((order: number) => order);
  const guarded = executeOnce(submit, 2000);
  expect(guarded(1)).toBe(1);
  jest.advanceTimersByTime(1500);
  expect(guarded(2)).toBeUndefined();
  jest.advanceTimersByTime(500);
  expect(guarded(3)).toBe(3);
  expect(submit).toHaveBeenCalledTimes(2);
});

test('a clock that is set back does not lock the handler', () => {
  const guarded = executeOnce(() => 'ran');
  guarded();
  // This moves the clock back an hour without letting any time pass for timers.
  jest.setSystemTime(Date.now() - 3_600_000);
  expect(guarded()).toBe('ran');
});

test('a decorated method keeps its object and counts for each object apart', () => {
  class Screen {
    constructor(private readonly name: string) {}

    @executeOnceDecorator(300)
    open(page: string) {
      return `${this.name} opens ${page}`;
    }
  }
  const home = new Screen('home');
  expect(home.open('cart')).toBe('home opens cart');
  expect(home.open('cart')).toBeUndefined();
  // No time has passed, so `home` is still blocked while the new object runs.
  expect(new Screen('mine').open('about')).toBe('mine opens about');
  jest.advanceTimersByTime(300);
  expect(home.open('cart')).toBe('home opens cart');
});
