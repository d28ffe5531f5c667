import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { openCounter } from './testing/openCounter';
import { openScreen } from './testing/openScreen';
import { useFreshPages } from './useFreshPages';

const DAY = 86_400_000;

let change: (state: AppStateStatus) => void;
jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
  change = listener;
  return { remove: () => undefined } as never;
});
// Only the date and the timers of the watch: answers come as always.
beforeEach(() =>
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'performance'] }),
);
afterEach(() => jest.useRealTimers());

async function openShifts() {
  const counter = await openCounter();
  const network = jest.mocked(fetch).mockClear();
  await openScreen(counter, 'ChooseClasses', {});
  // By then the page knows that it is on show.
  act(() => jest.advanceTimersByTime(10));
  renderHook(useFreshPages);
  const endsAsked = () =>
    network.mock.calls
      .filter(([url]) => String(url).includes('duty'))
      .map(([, init]) => JSON.parse(String(init?.body)).endTime as number);
  return { ...counter, endsAsked };
}

test('what is on show loads again when the app comes back to the front', async () => {
  const { settled, endsAsked } = await openShifts();
  const states: [AppStateStatus[], number][] = [
    // A sheet of the system lay over the app.
    [['inactive', 'active'], 1],
    [['background', 'active'], 2],
  ];
  for (const [passed, loads] of states) {
    await act(async () => {
      passed.forEach(change);
      await settled();
    });
    expect(endsAsked()).toHaveLength(loads);
  }
});

test('a phone that stays awake shows the new day when it begins', async () => {
  const { settled, endsAsked } = await openShifts();
  jest.setSystemTime(Date.now() + DAY);
  await act(async () => {
    jest.advanceTimersByTime(60_000);
    await settled();
  });
  const [before, after] = endsAsked();
  expect(after - before).toBe(DAY);
});
