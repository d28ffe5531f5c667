import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { CashType } from '@/core/CashType';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { shopDB } from '../cart/shopDB';
import { SHOP_ACTION_TYPES } from '../cart/state';
import { CashAction } from './CashAction';
import { settledOrderOf } from './createCashOrder';

let counter: Counter;
const cash = () => counter.store.getState().cash;
const parked = () => shopDB.loadLocalShopModelBuyer();

beforeEach(async () => {
  counter = await openCounter();
});

it('gives the cart its buyer at once, and the credit figures when they come', async () => {
  const { personId, name, creditAmount } = counter.books.buyers[0];
  const { timestamp } = cash().buyer;
  for (let tries = 0; tries < 3; tries += 1) counter.disturb('vrnUser/custom/buyer', loseAnswer);
  await counter.store.dispatch(CashAction.changeBuyer(name, personId));
  expect(parked()).toEqual({ buyerName: name, buyerId: personId, timestamp });
  await counter.store.dispatch(CashAction.changeBuyer(name, personId));
  expect(parked()).toMatchObject({ buyerId: personId, creditAmount, timestamp });
  expect(cash().buyer).toMatchObject({ buyerId: personId, creditAmount });
});

it('leaves the buyer who is at the counter when late credit figures come', async () => {
  const { personId, name, creditAmount } = counter.books.buyers[0];
  const next = CashAction.initTemporaryBuyerData(7, []);
  counter.disturb('vrnUser/custom/buyer', (answer) => {
    counter.store.dispatch({
      type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA,
      data: next,
      buyerList: [cash().buyer, next],
    });
    return answer();
  });
  await counter.store.dispatch(CashAction.changeBuyer(name, personId));
  expect(cash().buyer).toEqual(next);
  expect(cash().buyerList).toEqual([expect.objectContaining({ buyerId: personId, creditAmount }), next]);
});

it('makes the order anew when the buyer is changed at the pay screen', async () => {
  await counter.add('苹果', 3);
  const token = await counter.token();
  await counter.store.dispatch(CashAction.createCashOrder(token));
  const { personId, name } = counter.books.buyers[1];
  const onOrder = jest.fn();
  await counter.store.dispatch(
    CashAction.changeBuyer(name, personId, CashType.changeBuyerCash, undefined, onOrder),
  );
  expect(onOrder).toHaveBeenCalledWith(true, expect.anything(), 200);
  const orders = [...counter.books.orders.values()];
  expect(orders).toEqual([expect.objectContaining({ buyerUid: personId, idempotentToken: token })]);
  expect(cash()).toMatchObject({ buyerUid: personId, orderNoList: [orders[0].orderNo] });
});

it('a sale that was paid already, though its answer was lost, is not asked for again by another buyer', async () => {
  await counter.add('苹果', 3);
  const token = await counter.token();
  await counter.store.dispatch(CashAction.createCashOrder(token));
  const [{ orderNo, orderSaleAmount }] = counter.books.orders.values();
  const payMethodAmountList = [{ payMethod: 1, amount: orderSaleAmount }];
  await counter.ask('POST saas order/v640/normalCashier', { orderNo, payMethodAmountList }, token);
  const { personId, name } = counter.books.buyers[1];
  const onOrder = jest.fn();
  await counter.store.dispatch(
    CashAction.changeBuyer(name, personId, CashType.changeBuyerCash, undefined, onOrder),
  );
  const [isReady, reply] = onOrder.mock.calls[0];
  expect([isReady, settledOrderOf(reply)]).toEqual([
    false,
    expect.objectContaining({ orderNo, payStatus: 5 }),
  ]);
});

it('keeps a known credit limit while the figures can’t be had', async () => {
  const [buyer] = counter.books.buyers;
  buyer.creditAlarm = 500;
  await counter.store.dispatch(CashAction.changeBuyer(buyer.name, buyer.personId));
  for (let tries = 0; tries < 3; tries += 1) counter.disturb('vrnUser/custom/buyer', loseAnswer);
  await counter.store.dispatch(CashAction.changeBuyer(buyer.name, buyer.personId));
  expect(cash().buyer.creditAlarm).toBe(500);
});

it('numbers temporary buyers by the lowest free number, and keeps the number of a tab', async () => {
  const tabs = (...numbers: number[]) =>
    numbers.map((buyerIndex) => ({ buyerName: '', buyerId: 0, buyerIndex, timestamp: buyerIndex + 1 }));
  const taken = [[], [0, 2], [0, 1, 2]];
  expect(taken.map((numbers) => CashAction.getBuyerIndex(tabs(...numbers)))).toEqual([0, 1, 0]);
  const buyerList = tabs(0, 1, 2);
  const type = CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA;
  counter.store.dispatch({ type, data: buyerList[2], buyerList });
  await counter.store.dispatch(CashAction.changeBuyer('', 0));
  expect(cash().buyer).toMatchObject({ buyerName: '临时客户', buyerIndex: 2, timestamp: 3 });
});

it('lets a buyer have one parked cart only', () => {
  const dialog = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();
  const buyerList = [5, 6].map((buyerId) => ({ buyerName: '', buyerId, timestamp: buyerId }));
  const { dispatch } = counter.store;
  const type = CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA;
  dispatch({ type, data: buyerList[0], buyerList });
  const canChangeTo = (buyerId: number) => {
    const proceed = jest.fn();
    dispatch(CashAction.canChangeBuyer(buyerId, proceed));
    return proceed.mock.calls.length === 1;
  };
  expect([0, 5, 6, 7].map(canChangeTo)).toEqual([true, true, false, true]);
  expect(dialog.mock.calls).toEqual([[{ message: '请先处理购物车内相同买家订单' }]]);
  dispatch({ type: SHOP_ACTION_TYPES.SHOP_CASH_TYPE, data: CashType.orderChange });
  expect(canChangeTo(6)).toBe(true);
});

it('whoever looks after a sale is known after a restart, also if he was named before the first goods', async () => {
  counter.store.dispatch(CashAction.changeSaleManager('钱销售', 7));
  await counter.restart();
  expect(cash().saleManager).toEqual({ name: '钱销售', saleId: 7 });
  await counter.add('苹果', 3);
  await counter.restart();
  expect([cash().saleManager?.name, counter.lines().length]).toEqual(['钱销售', 1]);
});
