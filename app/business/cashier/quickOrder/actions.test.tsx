import { act } from '@testing-library/react-native';
import { noteBooksChange } from '@/core/http/booksRevision';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { addOrderText } from './actions';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/platform/speech', () => ({ speak: jest.fn() }));

test('a spoken order has today’s prices, also of goods that the counter doesn’t show', async () => {
  const counter = await openCounter();
  const counterPage = await openScreen(counter, 'CashHome', {});
  const prices = () => counter.store.getState().audioCash.audioGoodsList.map(({ unitPrice }) => unitPrice);
  await pressText(counter, '李国强');
  for (const goods of counter.books.goods.values()) if (goods.productName === '小白菜') goods.unitPrice = 2;
  noteBooksChange();
  await counterPage.comeBack();

  await act(() => counter.store.dispatch(addOrderText('小白菜5斤')));
  expect(prices()).toEqual([2]);
  // Nothing has changed since: the queue doesn't wait for thousands of goods once more.
  counter.requests.length = 0;
  await act(() => counter.store.dispatch(addOrderText('小白菜1斤')));
  expect(prices()).toEqual([2, 2]);
  expect(counter.requests.map(({ path }) => path)).not.toContain('cashier/product/list');
});
