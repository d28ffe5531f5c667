/*
 * Runs the stall services hook over a test counter with a faked clock. The test takes a memo
 * order, lets its return fail as a bad network would, and then passes time to see the hook's
 * interval give the order back.
 */
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { fakeTime } from '@/testing/fakeTime';
import { openCounter } from '@/testing/openCounter';
import { useStallServices } from './useStallServices';

afterEach(() => jest.useRealTimers());

it('a memo order that couldn’t be given back is free for others a minute after the network is', async () => {
  const time = fakeTime();
  const counter = await openCounter();
  const { store, settled, token, books } = counter;
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  renderHook(() => useStallServices(), { wrapper });
  await counter.add('苹果', 3);
  await store.dispatch(CashAction.memoCreate(await token()));
  // Looks the newest memo up afresh at each call, so later checks see what the books hold by then.
  const memo = () => [...books.memos.values()].at(-1);
  await store.dispatch(CashAction.memoFetch(memo()?.orderNo ?? '', () => {}));
  await settled();
  const isTaken = () => memo()?.takenOutBy !== undefined;

  counter.disturb('cartMemo/unlock', () => Promise.reject(new TypeError('Network request failed')));
  await store.dispatch(CashAction.cancelMemo());
  expect(isTaken()).toBe(true);
  await time.pass(counter, 60_000);
  expect(isTaken()).toBe(false);

  // Taken again with no failed return behind it, the memo must outlast the next retry.
  await store.dispatch(CashAction.memoFetch(memo()?.orderNo ?? '', () => {}));
  await time.pass(counter, 60_000);
  expect(isTaken()).toBe(true);
});
