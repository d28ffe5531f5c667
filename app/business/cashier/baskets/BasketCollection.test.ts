import { openCounter } from '@/testing/openCounter';
import { openTestPages } from '@/testing/openTestPages';
import { BasketCollection } from './BasketCollection';
import type { ReturnBasketPage } from './ReturnBasketParams';

jest.mock('@/printing/startPrinter');

it('can be left, but not sent again, when another page lay above it as the answer came', async () => {
  const counter = await openCounter();
  openTestPages('CashHome', 'ReturnBasket', 'Message');
  const page = { navigation: { isFocused: () => false }, route: { params: { from: 'CashHome' } } };
  const collection = new BasketCollection(page as ReturnBasketPage);
  const basketVoList = [
    { basketName: '蓝筐', basketType: 1, basketCount: 1, basketUnitPrice: 15, basketAmount: 15 },
  ];
  const refund = { refundAmount: 15, refundPayMethod: 1 };
  const send = () =>
    collection.send(
      { buyerUid: 0, creditAmount: 0, totalBasketAmount: 15, basketVoList, ...refund },
      { buyerId: 0, buyerName: '临时客户' },
    );
  await send();
  expect(collection.isUnderWay).toBe(false);
  await send();
  expect(counter.requests.filter(({ path }) => path === 'basket/receive/add')).toHaveLength(1);
});
