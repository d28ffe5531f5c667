/*
 * Fills a store with a memo order of 100 lines and checks that the list draws a few at first and
 * the rest over the following frames. Fake timers let the test move those frames on by hand.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/core/store/createAppStore';
import { setUpStall } from '@/testing/setUpStall';
import { MemoGoodsList } from './MemoGoodsList';

test('a long memo order opens with the lines on show, and the others follow', async () => {
  jest.useFakeTimers();
  setUpStall();
  // The lines are alike, so each card shows the same subtotal and counting that text counts the
  // cards.
  const productVOList = Array.from({ length: 100 }, () => ({ packKind: 1, saleAmount: 86 }));
  const { store } = await createAppStore({
    orderDetailForCode: { orderNo: 'A1', orderDetailForCodeData: { productVOList } },
  });
  render(
    <Provider store={store}>
      <MemoGoodsList />
    </Provider>,
  );
  expect(screen.getAllByText('小计：86元').length).toBeLessThan(20);
  // Fifty steps of 16 ms make 800 ms. Each step has its own `act`, so React applies one batch
  // before the next frame is due.
  for (let frame = 0; frame < 50; frame += 1) act(() => jest.advanceTimersByTime(16));
  expect(screen.getAllByText('小计：86元')).toHaveLength(100);
  jest.useRealTimers();
});
