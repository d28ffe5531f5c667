import { act, renderHook, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { UserInfoManager } from './login/UserInfoManager';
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

test('the counter that stayed open overnight has the truck that a colleague has entered', async () => {
  const { store, settled, books } = await openCounter();
  // Its trucks are in a column of their own.
  jest.spyOn(UserInfoManager.getInstance(), 'getStallSaleType').mockReturnValue(4);
  renderHook(useFreshPages);
  await openScreen({ store, settled }, 'CashHome', {});
  act(() => jest.advanceTimersByTime(10));
  const [truck] = books.batches;
  books.batches.push({ ...truck, id: 9001, uuid: 'night', supplierName: '夜里来的' });
  expect(screen.queryByText(/夜里来的/)).toBeNull();
  await act(async () => {
    for (const state of ['background', 'active'] as const) change(state);
    await settled();
  });
  screen.getByText(/夜里来的/);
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
