/*
 * Sends the same collection three times from one screen: the first answer gets lost, the second
 * arrives, and the third comes too late to count. It runs once from the cart and once from a
 * buyer's debt, with a notification lying on top, and checks which pages remain.
 */
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { pageStack } from '@/core/navigation/pageEntries';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openTestPages } from '@/testing/openTestPages';
import { BasketCollection } from './BasketCollection';
import type { ReturnBasketPage, ReturnBasketParams } from './ReturnBasketParams';

jest.mock('@/printing/startPrinter');
jest.mock('@/common/component/business/share/showToastOrPicShare');

// Both cases count the calls of the shared mock, so each has to start from zero.
beforeEach(() => jest.clearAllMocks());

const buyer = { buyerId: 0, buyerName: '临时客户' };
const owing = { ...buyer, buyerCreditAmount: 15, orderCreditAmount: 15 };

it.each<[ReturnBasketParams, string, string]>([
  [{ from: 'CashHome' }, 'CashHome', 'CashHome Message'],
  [owing, 'BuyerManage BuyerDetail PublicWeb', 'BuyerManage BuyerDetail Message'],
])('ends below a notification, sent once whatever got lost: %j', async (params, below, left) => {
  const counter = await openCounter();
  const pages = openTestPages(...below.split(' '), 'ReturnBasket');
  const page = pages.topProps(params);
  // Opened above the basket page, so that ending the collection has to remove a page that isn't on
  // top.
  pages.open('Message');
  const collection = new BasketCollection(page as unknown as ReturnBasketPage, counter.store.dispatch);
  const basketVoList = [
    { basketName: '蓝筐', basketType: 1, basketCount: 1, basketUnitPrice: 15, basketAmount: 15 },
  ];
  const refund = { refundAmount: 15, refundPayMethod: 1 };
  const send = () =>
    collection.send({ buyerUid: 0, creditAmount: 0, totalBasketAmount: 15, basketVoList, ...refund }, buyer);
  const open = () => pageStack().map(({ routeName }) => routeName);
  counter.disturb('basket/receive/add', loseAnswer);
  await send();
  // After a lost answer the keys work again and the screen stays, which makes the repeat possible.
  expect([collection.isUnderWay, open().includes('ReturnBasket')]).toEqual([false, true]);
  await send();
  expect(open()).toEqual(left.split(' '));
  await send();
  expect(showToastOrPicShare).toHaveBeenCalledTimes(1);
  // The lost request and its repeat. The third send returns before it requests anything.
  expect(counter.requests.filter(({ path }) => path === 'basket/receive/add')).toHaveLength(2);
});
