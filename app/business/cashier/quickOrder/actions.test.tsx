/*
 * Runs the order actions against a test counter and reads the outcome from its store, its cart
 * lines and its recorded requests. Orders go in as text through addOrderText, which refreshes the
 * goods, matches them and appends lines; replaceLine then swaps the goods of a line by its row.
 */
import { act } from '@testing-library/react-native';
import { Loading } from '@/common/component/loading.screen/Loading';
import { noteBooksChange } from '@/core/http/booksRevision';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';
import { ShopAction } from '../cart/ShopAction';
import { addOrderText, replaceLine } from './actions';

// Jest hoists these mocks above the imports, so modules that load clips or speech get the empty
// functions.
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
  // An unchanged set of books must not cost another request for the goods list. The second order
  // still becomes a line of its own, though it names the same goods.
  await act(() => counter.store.dispatch(addOrderText('小白菜1斤')));
  expect(prices()).toEqual([2, 2]);
  expect(counter.requests.map(({ path }) => path)).not.toContain('cashier/product/list');
});

test('who has ordered sees that his order is on its way while the goods are', async () => {
  const counter = await openCounter();
  let answerNow = () => {};
  counter.disturb('cashier/product/list', async (answer) => {
    // The list's answer is held back until the test calls answerNow, which does nothing before the
    // request has arrived here.
    await new Promise<void>((resolve) => {
      answerNow = resolve;
    });
    return answer();
  });
  // Not awaited yet: the loading sign has to be checked while the order is still waiting for the
  // goods.
  const ordered = counter.store.dispatch(addOrderText('小白菜5斤'));
  // Gives the pending promises a turn, so that the request is under way and answerNow has its real
  // function.
  await new Promise(setImmediate);
  expect(Loading.isShown()).toBe(true);
  answerNow();
  await ordered;
  expect(Loading.isShown()).toBe(false);
  expect(counter.store.getState().audioCash.audioGoodsList).toMatchObject([{ productName: '小白菜' }]);
});

// What was said is carried over to the goods that are picked: 3公斤 becomes 6 for a unit of 斤, and 3
// bags bring a weight of 150, thus 50 a bag. A plain weight leaves the count at 0.
it.each([
  ['大白菜3袋', '包菜', undefined, { saleNumber: 3, saleWeight: 150 }],
  ['大白菜160斤', '包菜', undefined, { saleNumber: 0, saleWeight: 160 }],
  ['蘑菇3斤', '香菇', '斤', { saleNumber: 3 }],
  ['香菇3公斤', '香菇', '斤', { saleNumber: 6 }],
  ['香菇3斤', '大白菜', undefined, { saleNumber: 0, saleWeight: 3 }],
])('%s that turns out to be %s is sold as if it had been said so', async (text, name, unitName, amounts) => {
  const counter = await openCounter();
  const goods = await counter.findGoods(name);
  const unit = goods.unitList?.find((one) => one.unitName === unitName);
  const { dispatch, getState } = counter.store;
  await act(() => dispatch(addOrderText(text)));
  // Row 0 is the line just added. Its amounts are laid over the picked goods, so they win over
  // fields of the same name.
  await dispatch(replaceLine({ ...goods, productName: name }, unit, 0));
  await dispatch(ShopAction.addAudioGoods(getState().audioCash.audioGoodsList));
  expect(counter.lines()).toEqual([expect.objectContaining(amounts)]);
});

// While matching, fitUnit writes the spoken 5 into saleNumber for goods sold in parts of a pack,
// even if a second match then leaves the line untied. The picked goods must get it as a weight
// instead.
test('a weight that several goods were meant with is no count of the one that is picked', async () => {
  const counter = await openCounter();
  const chosen = await counter.findGoods('大白菜');
  for (const goods of counter.books.goods.values())
    if (goods.productName === '香菇') goods.productName = '小米辣';
  const { dispatch, getState } = counter.store;
  await act(() => dispatch(addOrderText('小米辣5斤')));
  expect(getState().audioCash.audioGoodsList[0].batchItemId).toBeUndefined();
  await dispatch(replaceLine({ ...chosen, productName: '大白菜' }, undefined, 0));
  expect(getState().audioCash.audioGoodsList).toMatchObject([{ saleNumber: 0, saleWeight: 5 }]);
});
