/*
 * Dispatches the cashier actions that reopen an order, begin a return, or take out or pay a memo
 * order, and checks the cart, the checkout state, the callbacks and the requests sent. Before each
 * test a sale with a remark and a charge is set up at a new counter, which shows whether opening
 * something else parks that sale, brings it back or leaves it alone. Replies are replaced for a
 * path where a test needs a certain answer; otherwise the counter's own books tell who holds a
 * memo order. The later tests follow that hold through lost answers, giving back, a restart and
 * another stall.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { Loading } from '@/common/component/loading.screen/Loading';
import { CashType } from '@/core/CashType';
import { followPages } from '@/core/navigation/pageEntries';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { logIn } from '../../../../backend/testing/testClient';
import { cellValue } from '../cart/cells';
import { ShopAction } from '../cart/ShopAction';
import { CashAction } from './CashAction';
import { getLocalMemoCashNo } from './memoCashNo';
import { forgetMemo, leaveMemo } from './memoLocks';
import { ShopLocalAction } from './ShopLocalAction';

/**
 * Replaced before each test, so the helpers below are functions that read it when called; a value
 * taken from it once would belong to an earlier counter.
 */
let counter: Counter;
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const [onReady, onAbnormal] = [jest.fn(), jest.fn()];

const shop = () => counter.store.getState().shop;
const cash = () => counter.store.getState().cash;
/**
 * Each line becomes its name and its saleNumber cell, such as "黄瓜 5", so one comparison covers
 * goods, quantity and order.
 */
const lines = () =>
  counter.lines().map((line) => `${line.productName} ${cellValue(line.productInputInfoList, 'saleNumber')}`);
const answer = (path: string, reply: object) => counter.disturb(path, () => Response.json(reply));
/**
 * Matches by prefix: 'cartMemo/unlock' counts the unlocking of whichever memo order,
 * 'cartMemo/unlock/M1' only that of M1.
 */
const sentTo = (path: string) => counter.requests.filter((request) => request.path.startsWith(path)).length;
/** The prices and the buyer's figures come after the cart has opened. */
const settle = () => counter.settled();

/** The lines of a cart, as a record of an order has them. */
const recordOf = async (productName: string, saleNumber: number) => {
  // The cart must be empty here, because the record is built from its first line.
  await counter.add(productName, saleNumber);
  const [{ productInputInfoList: cells, ...line }] = counter.lines();
  // The cells become plain fields, so the one with the key saleNumber ends up as the field
  // saleNumber of the record.
  const values = Object.fromEntries(cells.map(({ key, value }) => [key, value]));
  // Without this the goods of the record would stay in the cart and mix with the sale that is set
  // up next.
  counter.store.dispatch(ShopAction.cleanShop());
  return { ...line, ...values, salerUid: 7, salerName: '李强' };
};

let sold: Awaited<ReturnType<typeof recordOf>>;
const buyer = () => counter.books.buyers[0];

// The order counts: recordOf empties the cart, so it has to run before the sale of 苹果 is entered.
// The mocks are cleared last, so that calls made during the set-up don't count in a test; clearing
// keeps their implementations.
beforeEach(async () => {
  forgetMemo('M1');
  counter = await openCounter();
  sold = await recordOf('黄瓜', 5);
  await counter.add('苹果', 3);
  await counter.store.dispatch(ShopAction.chargeOrderFreeChange(15, '送货'));
  counter.store.dispatch(ShopAction.remarkChange('急'));
  jest.clearAllMocks();
});

/**
 * A function, since the buyer comes from the books of the current counter. The month index 4 is
 * May, and the amount is a string, as the test of the minimal edition relies on getting the number
 * 12.5 from it.
 */
const order = () => ({
  orderNo: 'A1',
  buyerUid: buyer().personId,
  buyerName: buyer().name,
  remark: null,
  createTime: new Date(2024, 4, 1, 13).getTime(),
  paymentAmount: '12.5',
});
/**
 * With handId 0 the order is asked for at REOPEN; with 1 the request goes to the path for hand
 * orders.
 */
const change = (handId = 0) =>
  counter.store.dispatch(CashAction.changeOrder('A1', handId, onReady, onAbnormal));
const returnOrder = () => counter.store.dispatch(CashAction.returnGood({ orderNo: 'A1' }, onReady));
const fetchMemo = () => counter.store.dispatch(CashAction.memoFetch('M1', onReady));
const payMemo = () =>
  counter.store.dispatch(CashAction.createMemoOrder(buyer().personId, buyer().name, 'M1', onReady));

const REOPEN = 'vrnOrder/sale/402/orderReopenInfo';
const RETURN = 'order/returnOrderRelation';
const TAKE_OUT = 'cartMemo/takeOutMemo';
const FOR_PAY = 'cartMemo/forPay';

test('an order that is being priced can’t be sent yet, also when the buyer’s figures have come', async () => {
  answer(REOPEN, { code: 200, data: { ...order(), productVOList: [sold] } });
  // Does nothing until the pricing request arrives, which puts the function that releases its
  // reply here.
  let price = () => {};
  counter.disturb('cashier/calculate', async (reply) => {
    await new Promise<void>((resolve) => (price = resolve));
    return reply();
  });
  await change();
  const figures = () => cash().buyer.creditAmount;
  // Waits in turns of the event loop until the buyer's figures are in the store, while the pricing
  // is still held back.
  while (figures() === undefined) await new Promise(setImmediate);
  // One more turn lets whatever follows the figures run, so a loading screen that they closed too
  // early would be noticed.
  await new Promise(setImmediate);
  expect(Loading.isShown()).toBe(true);
  price();
  await settle();
  expect(Loading.isShown()).toBe(false);
});

/** The sale is at the counter again, as it was left. */
const expectSale = () => {
  expect(lines()).toEqual(['苹果 3']);
  expect(shop()).toMatchObject({ remark: '急', chargeOrderFree: 15 });
  // A sale may have no cashType or CashType.cash; both count as the plain sale. The buyerId 0
  // means that nobody was chosen.
  expect([shop().cashType ?? CashType.cash, cash().buyer.buyerId]).toEqual([CashType.cash, 0]);
};

it.each([
  ['an order that is changed', REOPEN, change, CashType.orderChange, '黄瓜 5'],
  ['a return', RETURN, returnOrder, CashType.returnGood, '黄瓜 0'],
  ['a memo order that is changed', TAKE_OUT, fetchMemo, undefined, '黄瓜 5'],
])('%s takes the counter, and the sale comes back after it', async (_name, path, open, cashType, line) => {
  jest.spyOn(configManager, 'getSalesManagerIsMust').mockReturnValueOnce(true);
  // The answer for a changed order carries its goods in productVOList, the other two in
  // calculationItemList.
  const list = path === REOPEN ? 'productVOList' : 'calculationItemList';
  answer(path, { code: 200, data: { ...order(), [list]: [sold] } });
  await open();
  expect(onReady).toHaveBeenCalledTimes(1);
  await settle();
  const { remark, chargeOrderFree, isEditMemo = false, orderNo, returnOrderNo } = shop();
  // The remark 急 and the charge of 15 belong to the parked sale and must not show up in what was
  // opened over it.
  expect([lines(), remark, chargeOrderFree, shop().cashType]).toEqual([
    [line],
    undefined,
    undefined,
    cashType,
  ]);
  // A return keeps the number as returnOrderNo and has no orderNo of its own; a changed order
  // keeps it as orderNo. Only the memo order sets isEditMemo.
  expect([isEditMemo, orderNo, returnOrderNo]).toEqual(
    cashType === CashType.returnGood ? [false, undefined, 'A1'] : [path === TAKE_OUT, 'A1', undefined],
  );
  // The replaced answer has no creditAmount, so finding it here proves that the buyer's figures
  // were loaded separately.
  const { personId, creditAmount } = buyer();
  expect(cash().buyer).toMatchObject({ buyerId: personId, creditAmount });
  // The record names 李强 with salerUid 7. A changed order and a return take the sale manager from
  // it, a memo order doesn't.
  expect(cash().saleManager).toEqual(path === TAKE_OUT ? null : { name: '李强', saleId: 7 });
  // Emptying the cart ends what was opened, and that brings the parked sale back.
  counter.store.dispatch(ShopAction.cleanShop());
  expectSale();
});

it('asks about goods that can’t be sold like this any more above the cart that opens with them', async () => {
  const ask = jest.spyOn(Modal, 'showSquareConfirmModal').mockImplementation();
  const pages = [{ key: 'detail', name: 'OrderDetail' }];
  const unfollow = followPages(() => pages);
  // Opening the cart page is left to onReady, as a screen would do it, so the question has to find
  // the cart on top of the detail page.
  onReady.mockImplementationOnce(() => pages.push({ key: 'cart', name: 'ShopCar' }));
  answer(REOPEN, { code: 200, data: { ...order(), productVOList: [sold] } });
  // The pricing, not the reopening, refuses the goods, and names the line by its batchItemId.
  answer('cashier/calculate', { code: 4002, msg: '黄瓜的包装已变更', data: [sold.batchItemId] });
  await change();
  await settle();
  unfollow();
  expect(ask.mock.calls).toMatchObject([[{ confirmTitle: '继续下单' }]]);
});

describe('what can’t be opened', () => {
  const refusal = { code: 4001, msg: '单据已作废' };
  it.each([
    ['a changed order', REOPEN, change],
    ['a return', RETURN, returnOrder],
    ['a memo order', TAKE_OUT, fetchMemo],
    ['the payment of a memo order', FOR_PAY, payMemo],
  ])('leaves the sale alone and says why: %s', async (_name, path, open) => {
    answer(path, refusal);
    await open();
    expectSale();
    expect(toast.mock.calls).toEqual([['单据已作废']]);
    // Only a call with true would mean that something was opened, so other calls are allowed.
    expect(onReady).not.toHaveBeenCalledWith(true);
  });

  it('is explained in a dialog where the order itself is the reason', async () => {
    answer(REOPEN, { code: 4002, msg: '订单已退货' });
    await change();
    expect([onAbnormal.mock.calls, toast.mock.calls]).toEqual([[['订单已退货']], []]);
    answer('vrnOrder/sale/402/handOrderReopenInfo', { code: 4002, msg: '订单已退货' });
    // The same code for a hand order goes to the toast: onAbnormal stays at the one call from
    // before.
    await change(1);
    expect([onAbnormal.mock.calls.length, toast.mock.calls]).toEqual([1, [['订单已退货']]]);
  });

  // The last column is the number of unlock requests. A memo order was taken at the backend by the
  // request and must be given back, while a changed order has nothing to unlock.
  it.each([
    ['changed order', REOPEN, change, 0],
    ['memo order', TAKE_OUT, fetchMemo, 1],
    ['memo order to be paid', FOR_PAY, payMemo, 1],
  ])(
    'a %s that comes when the page has been left stays out of the cart',
    async (_name, path, open, unlocks) => {
      let top = 'detail';
      const unfollow = followPages(() => [{ key: top, name: 'OrderDetail' }]);
      // The page changes while the request is under way, so the answer arrives with another page
      // on top than the one that asked.
      counter.disturb(path, () => {
        top = 'home';
        return Response.json({ code: 200, data: { ...order(), productVOList: [sold] } });
      });
      await open();
      unfollow();
      await settle();
      expectSale();
      expect(onReady).not.toHaveBeenCalledWith(true);
      expect(sentTo('cartMemo/unlock/M1')).toBe(unlocks);
    },
  );
});

it('two taps take a memo order out once', async () => {
  answer(TAKE_OUT, { code: 200, data: { ...order(), calculationItemList: [sold] } });
  // Both start before an answer is there; the second must cause neither another request nor
  // another onReady.
  await Promise.all([fetchMemo(), fetchMemo()]);
  expect([sentTo(TAKE_OUT), onReady.mock.calls.length]).toEqual([1, 1]);
});

it.each([
  ['taken out', TAKE_OUT, (memoNo: string) => CashAction.memoFetch(memoNo, onReady)],
  ['to be paid', FOR_PAY, (memoNo: string) => CashAction.createMemoOrder(0, '', memoNo, onReady)],
])('a memo order %s without an answer is free for others once its page has gone', async (_, path, take) => {
  await counter.store.dispatch(CashAction.memoCreate(await counter.token()));
  const [memo] = counter.books.memos.values();
  // A GET is repeated.
  for (let tries = 0; tries < (path === TAKE_OUT ? 3 : 1); tries++) counter.disturb(path, loseAnswer);
  await counter.store.dispatch(take(memo.orderNo));
  // The answer was lost, but the backend had carried the request out, so the memo order is held
  // although nothing opened here.
  expect(memo.takenOutBy).toBe(1);
  await leaveMemo(memo.orderNo);
  expect(memo.takenOutBy).toBeUndefined();

  // This time the answer arrives and the memo order is at the counter. Leaving the page must then
  // neither free it nor forget its number.
  await counter.store.dispatch(take(memo.orderNo));
  expect(memo.takenOutBy).toBe(1);
  // Whatever holds it now gives it back itself.
  await leaveMemo(memo.orderNo);
  expect([memo.takenOutBy, await getLocalMemoCashNo()]).toEqual([1, memo.orderNo]);
});

/** Two memo orders of the stall, and what holds them. */
const makeMemos = async () => {
  for (const name of ['苹果', '黄瓜']) {
    // The first round uses the sale from the set-up. Creating a memo order empties the cart, so
    // the second round has to add 黄瓜 first.
    if (lines().length === 0) await counter.add(name, 3);
    await counter.store.dispatch(CashAction.memoCreate(await counter.token()));
  }
  return [...counter.books.memos.values()];
};
const takeOut = ({ orderNo }: { orderNo: string }) =>
  counter.store.dispatch(CashAction.memoFetch(orderNo, onReady));

it('a memo order keeps who looks after it when it is taken out', async () => {
  jest.spyOn(configManager, 'getSalesManagerIsMust').mockReturnValue(true);
  counter.store.dispatch(CashAction.changeSaleManager('李强', 4));
  await counter.store.dispatch(CashAction.memoCreate(await counter.token()));
  const [memo] = counter.books.memos.values();
  await takeOut(memo);
  expect(cash().saleManager).toEqual({ name: '李强', saleId: 4 });
  // Clearing mocks between tests doesn't undo mockReturnValue, so without this the later tests
  // would also run with a required sale manager.
  jest.mocked(configManager.getSalesManagerIsMust).mockRestore();
});

it.each([
  ['changed', TAKE_OUT, (memoNo: string) => counter.store.dispatch(CashAction.memoFetch(memoNo, onReady))],
  [
    'paid',
    FOR_PAY,
    (memoNo: string) => counter.store.dispatch(CashAction.createMemoOrder(0, '', memoNo, onReady)),
  ],
])('a memo order is %s once it has been given back', async (_, path, take) => {
  const [memo] = await makeMemos();
  await takeOut(memo);
  let unlock = () => {};
  // Holds back the reply to the unlocking until the test calls unlock.
  counter.disturb('cartMemo/unlock', async (reply) => {
    await new Promise<void>((resolve) => {
      unlock = resolve;
    });
    return reply();
  });
  const givenBack = counter.store.dispatch(CashAction.cancelMemo());
  // makeMemos and takeOut may have sent requests to the same path already, so only the difference
  // counts.
  const before = sentTo(path);
  const taken = take(memo.orderNo);
  // Time enough for a request that didn't wait for the unlocking to show up.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(sentTo(path)).toBe(before);
  unlock();
  await Promise.all([givenBack, taken]);
  // Had the taking overtaken the giving back, the late unlocking would have freed the memo order
  // again.
  expect(memo.takenOutBy).toBe(1);
});

it('memo orders that were taken out when the app ended are free after the next start, but for those taken since', async () => {
  const [lost, open] = await makeMemos();
  await takeOut(lost);
  const { accessToken } = await logIn(counter.backend, '13800000001');
  UserInfoManager.getInstance().setUserInfo({ ...UserInfoManager.getInstance().getUserInfo(), accessToken });
  await counter.restart();
  // Taken before the clean-up runs, so the clean-up has to tell this one from the one left by the
  // earlier run.
  await takeOut(open);
  await counter.store.dispatch(ShopLocalAction.resetLocalMemoData());
  expect([lost.takenOutBy, open.takenOutBy, await getLocalMemoCashNo()]).toEqual([
    undefined,
    1,
    open.orderNo,
  ]);

  // Storing the cart as a memo order again ends the hold, so no number is left to give back at the
  // next start.
  await counter.store.dispatch(CashAction.memoCreate(await counter.token()));
  expect(await getLocalMemoCashNo()).toBeNull();
});

it('a memo order of another stall is given back there, not forgotten here', async () => {
  const [memo] = await makeMemos();
  await takeOut(memo);
  const user = UserInfoManager.getInstance();
  const login = user.getUserInfo() ?? {};
  user.setUserInfo({ ...login, stallId: 105 });
  await counter.store.dispatch(ShopLocalAction.resetLocalMemoData());
  // At the other stall nothing is sent, yet the number must be kept, or the memo order would stay
  // locked at its own.
  expect(sentTo('cartMemo/unlock')).toBe(0);

  // Spreading the earlier login brings its stallId back, and now the clean-up can unlock the memo
  // order.
  user.setUserInfo({ ...login, accessToken: (await logIn(counter.backend, '13800000001')).accessToken });
  await counter.store.dispatch(ShopLocalAction.resetLocalMemoData());
  expect([memo.takenOutBy, await getLocalMemoCashNo()]).toEqual([undefined, null]);
});

it('a memo order is paid as itself, whatever was to be paid before, and given back when it is not', async () => {
  // Leaves a sale ready to be paid, with its token in the state. Paying the memo order must drop
  // that token, or it would be sent as the sale.
  await counter.store.dispatch(CashAction.createCashOrder(await counter.token()));
  expect(cash().idempotentToken).toBeTruthy();
  answer(FOR_PAY, { code: 200, data: { orderNo: 'M1', orderSaleAmount: 36, buyerName: buyer().name } });
  await payMemo();
  await settle();
  expect(cash()).toMatchObject({ memoNo: 'M1', orderNoList: ['M1'], orderDynamicShowAmount: 36 });
  expect([cash().idempotentToken, await getLocalMemoCashNo()]).toEqual([undefined, 'M1']);
  expect(cash().buyer).toMatchObject({ buyerId: buyer().personId, creditAmount: buyer().creditAmount });
  const givenBack = counter.store.dispatch(CashAction.cancelMemo());
  // Checked before the unlocking is awaited: the sale returns at once and doesn't depend on the
  // backend's answer.
  expectSale();
  await givenBack;
  expect([sentTo('cartMemo/unlock/M1'), await getLocalMemoCashNo()]).toEqual([1, null]);
});

it('nothing comes back before the cashier has entered it', async () => {
  // The record is full of figures that could slip into a return: weights, and 5 baskets that at 15
  // each would make a deposit of 75. The weight is also repeated in goodsFieldsList. All amounts
  // must still start at 0.
  const weighed = { ...sold, originSaleWeight: 50, grossWeight: 60, tareWeight: 10, basketCount: 5 };
  const goodsFieldsList = [{ key: 'saleWeight', value: 50 }];
  const data = { ...order(), calculationItemList: [{ ...weighed, goodsFieldsList, basketUnitPrice: 15 }] };
  answer(RETURN, { code: 200, data });
  await returnOrder();
  await settle();
  expect([lines(), shop().orderSaleAmount, shop().orderDepositAmount]).toEqual([['黄瓜 0'], 0, 0]);
});

it('a return begins without goods where the stall wants it so, and for a buyer alone', async () => {
  const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
  jest.spyOn(configManager, 'getReturnWithoutItem').mockReturnValueOnce(false);
  const data = { ...order(), calculationItemList: [sold], checkMessage: '已超过退货期限' };
  answer(RETURN, { code: 200, data });
  await returnOrder();
  expect([lines(), shop().returnOrderNo]).toEqual([[], 'A1']);
  // The message about the return period appears with a delay, so real time has to pass.
  await new Promise((resolve) => setTimeout(resolve, 550));
  expect(tip).toHaveBeenCalledWith({ message: '已超过退货期限' });
  // Without an orderNo the return belongs to the buyer alone: no goods and no returnOrderNo, also
  // none left from the return before.
  const source = { buyerUid: buyer().personId, buyerName: buyer().name };
  await counter.store.dispatch(CashAction.returnGood(source, onReady));
  expect([lines(), shop().returnOrderNo, shop().cashType]).toEqual([[], undefined, CashType.returnGood]);
  expect(cash().buyer.buyerId).toBe(buyer().personId);
});

it('the phone minimal edition changes an order with its buyer, remark and payment', async () => {
  answer(REOPEN, { code: 200, data: { ...order(), productVOList: [sold] } });
  await counter.store.dispatch(CashAction.changeBasicOrder('A1', onReady, onAbnormal));
  await settle();
  const { personId, name } = buyer();
  // The values are converted on the way: the remark null becomes an empty string, '12.5' a number,
  // and the time a text to the minute.
  expect(counter.store.getState().miniNormalOrder).toMatchObject({
    buyerInfo: { personId, name },
    remark: '',
    paymentAmount: 12.5,
    replenishCreateTime: '2024年05月01日13:00',
  });
  expect([lines(), shop().orderNo, onReady.mock.calls.length]).toEqual([['黄瓜 5'], 'A1', 1]);
});
