/*
 * Checks which goods a spoken order can find and how often the list is requested for it. Both
 * tests run real thunks against a counter from openCounter; the first looks at what ends up in the
 * voice order, the second counts requests.
 */
import { CashType } from '@/core/CashType';
import { openCounter } from '@/testing/openCounter';
import { allGoods } from '../../../../backend/goods/findGoods';
import { ShopAction } from '../cart/ShopAction';
import { openOrderCart } from '../checkout/openOrderCart';
import { addOrderText } from '../quickOrder/actions';
import { ALL_BATCHES } from './columnEntries';
import { fetchGridGoods, refreshAllGoods } from './fetchGridGoods';

test('nobody orders goods of a sold-out truck by voice, though some have come back from a buyer', async () => {
  const { store, books, settled } = await openCounter();
  const cucumbers = allGoods(books).find(({ productName }) => productName === '黄瓜');
  Object.assign(cucumbers ?? {}, { closed: true });
  const orderCucumbers = async () => {
    await store.dispatch(addOrderText('黄瓜5筐'));
    return store.getState().audioCash.audioGoodsList.at(-1)?.batchItemId;
  };
  await store.dispatch(fetchGridGoods(ALL_BATCHES));
  expect(await orderCucumbers()).toBeUndefined();

  // A return asks for sold-out goods too, so the cucumbers are in this answer. They must not get
  // into the list that spoken orders are compared with, which the last expectation proves once the
  // cart is a sale again.
  store.dispatch(openOrderCart({ order: {}, kind: CashType.returnGood }));
  const { data } = (await store.dispatch(fetchGridGoods(ALL_BATCHES))) as { data?: object[] };
  expect(data).toContainEqual(expect.objectContaining({ productName: '黄瓜' }));
  store.dispatch(ShopAction.cleanShop());
  await settled();
  expect(await orderCucumbers()).toBeUndefined();
});

test('a spoken order waits for the goods that the counter has asked for, and asks for none itself', async () => {
  const { store, requests } = await openCounter();
  const lists = () => requests.filter(({ path }) => path === 'cashier/product/list').length;
  // Deliberately not awaited: the request has to be still on its way when refreshAllGoods looks
  // for one to join.
  void store.dispatch(fetchGridGoods(ALL_BATCHES));
  await store.dispatch(refreshAllGoods());
  expect(store.getState().audioCash.allGoodsList).not.toHaveLength(0);
  expect(lists()).toBe(1);
  await store.dispatch(refreshAllGoods());
  expect(lists()).toBe(1);
});
