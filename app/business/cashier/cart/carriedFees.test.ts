/*
 * Checks that a trade fee stays with the goods it was charged on after the stall has switched the
 * fee off. Each test starts from a cart with three 苹果 entered while the fee was on, and switches
 * it off at some later point. The open cart, a changed order, a memo order and a return then have
 * to show the old amount. The helpers go through the same actions and backend calls as a sale, so
 * their order matters: an order is made from the open cart, and only then paid.
 */
import { configManager } from '@/login/config/configManager';
import { type Counter, openCounter } from '@/testing/openCounter';
import { CashAction } from '../checkout/CashAction';
import { GoodsEntry, unitOf } from '../goodsEntry/GoodsEntry';
import { fetchItemWithKey } from './cells';
import { ShopAction } from './ShopAction';
import type { ShopGoodsModel } from './state';

// 苹果 costs 85.5 a box, and 0.5 of 交易费: three of them come to 258.

let counter: Counter;
const shop = () => counter.store.getState().shop;

/**
 * The backend is told first and its configuration fetched afterwards, since the app goes by its
 * own copy until that is loaded again.
 */
async function switchFeeOff() {
  await counter.ask('POST main vrnUser/stall/v340/tradeFee', { open: false });
  const { data } = await counter.ask('GET saas config/app');
  configManager.init(data);
}

async function order() {
  await counter.store.dispatch(CashAction.createCashOrder(await counter.token()));
  const { orderNoList = [], orderDynamicShowAmount } = counter.store.getState().cash;
  return { orderNo: String(orderNoList[0]), amount: orderDynamicShowAmount };
}

async function sell() {
  const { orderNo, amount } = await order();
  const payMethodAmountList = [{ payMethod: 1, amount }];
  await counter.ask(
    'POST saas order/v640/normalCashier',
    { orderNo, payMethodAmountList },
    await counter.token(),
  );
  // Clears the counter, so that the order has to be opened from the backend and not from what is
  // left in the cart.
  counter.store.dispatch(ShopAction.cleanShop());
  return orderNo;
}

beforeEach(async () => {
  counter = await openCounter();
  await counter.add('苹果', 3);
});

/** Opens a line as goods entry does, and hands it back. */
async function enterAgain(line: ShopGoodsModel, saleNumber?: number) {
  // The entry gets a copy of the line, so that changing its fields does not write into the cart
  // before updateGoods does.
  const entry = new GoodsEntry({ ...line }, unitOf(line), {}, shop().cashType);
  entry.restore(line.productInputInfoList, line.calculationKey, {});
  entry.changeRule(entry.ruleId);
  // The look-up gives back the cell itself, so the count lands in the entry's cells. Without a
  // count the line keeps its own.
  if (saleNumber) fetchItemWithKey(entry.cells, 'saleNumber').value = saleNumber;
  await counter.store.dispatch(ShopAction.updateGoods(entry.goods, entry.cells, entry.ruleId));
}

it('an open cart is paid as it says, also after more goods and a line that is entered again', async () => {
  await switchFeeOff();
  await counter.add('黄瓜', 1);
  await enterAgain(counter.lines()[0]);
  // Three 苹果 at 0.5 keep their 1.5, while 黄瓜, added after the switch, carries none.
  expect(counter.lines().map(({ tradeFee }) => Number(tradeFee ?? 0))).toEqual([1.5, 0]);
  expect((await order()).amount).toBe(shop().orderSaleAmount);
});

it('an order costs what it did when it is opened to be changed', async () => {
  const orderNo = await sell();
  await switchFeeOff();
  await counter.store.dispatch(CashAction.changeOrder(orderNo, 0, jest.fn(), jest.fn()));
  await counter.settled();
  // The goods make 256.5 and the fee 1.5; a total of 256.5 would mean that the fee was lost on the
  // way.
  expect([shop().orderSaleAmount, (await order()).amount]).toEqual([258, 258]);
});

it('so does a memo order', async () => {
  let memoNo = '';
  await counter.store.dispatch(
    CashAction.memoCreate(await counter.token(), (made) => {
      memoNo = made ?? '';
    }),
  );
  await switchFeeOff();
  await counter.store.dispatch(CashAction.memoFetch(memoNo, jest.fn()));
  await counter.settled();
  expect([shop().orderSaleAmount, (await order()).amount]).toEqual([258, 258]);
});

it('whoever brings all of it back gets all of it', async () => {
  const orderNo = await sell();
  await switchFeeOff();
  await counter.store.dispatch(CashAction.returnGood({ orderNo }, jest.fn()));
  await counter.settled();
  await enterAgain(counter.lines()[0], 3);
  expect(shop().orderSaleAmount).toBe(258);
});
