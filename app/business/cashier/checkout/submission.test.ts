/*
 * Submits carts as orders and as memo orders and checks that each cart is booked once, whatever
 * happens to the answer. `counter.books` holds what the test backend has made, `counter.requests`
 * what was sent to it. `counter.disturb` changes or delays the answer to one request and is spent
 * by it, so a repetition in the same test meets the normal backend. Most cases follow the
 * idempotency token: a repetition goes out under the same one, and a fresh one is taken only where
 * the earlier order must give way.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { allGoods } from '../../../../backend/goods/findGoods';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { ShopAction } from '../cart/ShopAction';
import { shopDB } from '../cart/shopDB';
import { SHOP_ACTION_TYPES } from '../cart/state';
import { switchBuyer } from '../home/buyerTabs';
import { CashAction } from './CashAction';
import { settledOrderOf } from './createCashOrder';

let counter: Counter;
/**
 * The spies are set up once: `jest.clearAllMocks` empties their calls before each test but keeps
 * the empty implementations, so no dialog or toast is ever really shown.
 */
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const dialog = jest.spyOn(Modal, 'showSquareConfirmModal').mockImplementation();
const tip = jest.spyOn(Modal, 'showTip').mockImplementation();

/**
 * The tip for a cart that still holds goods from an order that was paid before the cart changed.
 */
const paidBefore = { message: '购物车改动前的订单已收银，请移除已收银的货品后再提交' };
/**
 * Orders call it with success, reply and code; memo orders with the order number, the amount and a
 * third value. The number is undefined when the cart could not be ended.
 */
const onResult = jest.fn();

const shop = () => counter.store.getState().shop;
const cash = () => counter.store.getState().cash;
const lines = () => counter.lines().map((line) => line.productName);
const heldGoods = (name: string) =>
  counter.lines().find(({ productName }) => productName === name)?.batchItemId ?? 0;
const order = (token: string, callback: jest.Mock = onResult) =>
  counter.store.dispatch(CashAction.createCashOrder(token, callback));
const memo = (token: string, callback: jest.Mock = onResult) =>
  counter.store.dispatch(CashAction.memoCreate(token, callback));
/**
 * In the order of sending, so that a repetition under the same token shows as two equal entries.
 */
const tokensSentTo = (path: string) =>
  counter.requests.filter((request) => request.path === path).map(({ token }) => token);
const madeOrders = () => [...counter.books.orders.values()];

/** A second buyer comes to the counter; the first cart is parked. */
function openTab() {
  const { buyer: old, buyerList } = cash();
  // Carts and buyers are told apart by `timestamp`; one more than the old one is enough to make a
  // tab of its own.
  const buyer = CashAction.initTemporaryBuyerData((old.timestamp ?? 0) + 1, buyerList);
  const { dispatch } = counter.store;
  dispatch({ type: SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA });
  dispatch({
    type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA,
    data: buyer,
    buyerList: [...buyerList, buyer],
  });
  // The store holds the new buyer by now, so the first cart has to be named by the timestamp that
  // was read at the start.
  dispatch(ShopAction.updateLocalShopDataActive(false, old.timestamp));
  dispatch(ShopAction.updateLocalShopDataBuyerData(buyer, buyer.timestamp));
}

beforeEach(async () => {
  jest.clearAllMocks();
  counter = await openCounter();
  await counter.add('苹果', 3);
});

describe('an order', () => {
  it('is made once and ready to be paid, though the answer was lost and the app closed', async () => {
    const first = await counter.token();
    // The backend books the order, but its answer never arrives: to the app this looks like a
    // failed connection, code 100002.
    counter.disturb('order/add', loseAnswer);
    await order(first);
    expect(toast).toHaveBeenCalledWith('网络异常,请稍后重试');
    expect(onResult).toHaveBeenLastCalledWith(false, expect.anything(), 100002);

    // The token has to outlast the restart. With a new one the backend could not recognise the
    // cart and would book it a second time.
    await counter.restart();
    await order(await counter.token());
    expect(tokensSentTo('order/add')).toEqual([first, first]);
    const [{ orderNo, orderSaleAmount }, ...others] = madeOrders();
    expect(others).toEqual([]);
    expect(onResult).toHaveBeenLastCalledWith(true, expect.anything(), 200);
    // The pay screen works on these values; the amount due is the one that the backend has booked.
    expect(cash()).toMatchObject({
      orderNoList: [orderNo],
      orderDynamicShowAmount: orderSaleAmount,
      idempotentToken: first,
    });
    expect(lines()).toEqual(['苹果']);
  });

  it('answers two taps once', async () => {
    const token = await counter.token();
    const second = jest.fn();
    // Both taps share one request, and the callback of the later tap takes the place of the
    // earlier one.
    await Promise.all([order(token), order(token, second)]);
    expect(tokensSentTo('order/add')).toEqual([token]);
    expect([onResult.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  });

  it('gives way to what the cart has become', async () => {
    await order(await counter.token());
    await counter.add('黄瓜', 1);
    await order(await counter.token());
    // One order with two lines: the unpaid order with the apples alone is gone from the books, not
    // left beside the new one.
    expect(madeOrders().map(({ calculationItemList }) => calculationItemList.length)).toEqual([2]);
  });

  it('does not go out without a token: a repetition would make a second one', async () => {
    const refuse = () => Response.json({}, { status: 503 });
    for (const submit of [order, memo]) {
      // Set anew for each kind of submission, since the first one spends it.
      counter.disturb('system/idempotent/get', refuse);
      await submit('');
    }
    expect(toast.mock.calls.map(([text]) => text)).toContain('系统繁忙，请稍后再试');
    expect([madeOrders(), counter.books.memos.size, lines()]).toEqual([[], 0, ['苹果']]);
  });

  it('is not made of a cart that another tab of the browser has sold or closed', async () => {
    const { timestamp } = cash().buyer;
    // What another tab leaves behind when it ends a cart: the timestamp of the cart's buyer in the
    // shared notes.
    notes.setRecord(getLocalStorageKey('endedCarts'), [timestamp]);
    for (const submit of [order, memo]) await submit(await counter.token());
    expect([madeOrders(), counter.books.memos.size, tip.mock.calls.length]).toEqual([[], 0, 2]);

    // Confirming the tip empties the cart that is still at the counter. Goods added afterwards
    // belong to a new sale, which must go through.
    tip.mock.lastCall?.[0].pressConfirm?.();
    expect(lines()).toEqual([]);
    await counter.add('黄瓜', 1);
    await order(await counter.token());
    expect(madeOrders()).toHaveLength(1);
  });

  it('that was paid already keeps the cart and comes back with the reply', async () => {
    const token = await counter.token();
    await order(token);
    const [{ orderNo, orderSaleAmount }] = madeOrders();
    const payMethodAmountList = [{ payMethod: 1, amount: orderSaleAmount }];
    // Pays the order in full past the app, as if the answer to the payment had been lost.
    await counter.ask('POST saas order/v640/normalCashier', { orderNo, payMethodAmountList }, token);
    await order(await counter.token());
    // The refusal carries the paid order, so that whoever submitted can finish the sale with it
    // instead of asking for money again.
    const reply = { code: 1001, data: expect.objectContaining({ orderNo, payStatus: 5 }) };
    expect(onResult).toHaveBeenLastCalledWith(false, expect.objectContaining(reply), 1001);
    expect([madeOrders().length, lines()]).toEqual([1, ['苹果']]);
    expect(toast).not.toHaveBeenCalled();

    expect(tip).not.toHaveBeenCalled();
    // Goods and amount still match the paid order, so it is accepted as this sale; only the remark
    // came too late to be booked, and the cashier is told so.
    counter.store.dispatch(ShopAction.remarkChange('送到3号门'));
    await order(await counter.token());
    expect(tip.mock.calls).toEqual([[{ message: '这笔订单此前已收银，备注未更新，请核对' }]]);
  });

  it('that was paid already does not take goods along that were added since', async () => {
    const token = await counter.token();
    await order(token);
    const [{ orderNo, orderSaleAmount }] = madeOrders();
    const payMethodAmountList = [{ payMethod: 1, amount: orderSaleAmount }];
    await counter.ask('POST saas order/v640/normalCashier', { orderNo, payMethodAmountList }, token);
    await counter.add('黄瓜', 1);
    // In the first round the earlier order can't be looked up, so only the general refusal is
    // shown. In the second the lookup works and the tip names the reason; the toast count stays at
    // one.
    counter.disturb('order/getOrderNoByIdempotentToken', () =>
      Response.json({ code: 4001, msg: '稍后再试' }),
    );
    for (const tips of [[], [[paidBefore]]]) {
      await order(token);
      expect([toast.mock.calls, tip.mock.calls]).toEqual([[['订单已存在，请勿重复提交']], tips]);
      // The reply must not pass for a settled sale: the paid order has one line, the cart two, and
      // the cucumber would leave unpaid.
      expect(settledOrderOf(onResult.mock.lastCall?.[1])).toBeUndefined();
    }
    // Without the paid apples the cart holds only what is still to be sold. It becomes a second
    // order, so the books end with two orders of one line each.
    await counter.store.dispatch(ShopAction.batchDeleteShopGoods([heldGoods('苹果')]));
    await order(token);
    expect(madeOrders().map(({ calculationItemList }) => calculationItemList.length)).toEqual([1, 1]);
    expect(onResult).toHaveBeenLastCalledWith(true, expect.anything(), 200);
  });

  it('that nobody has paid for gives way to the cart under a fresh token', async () => {
    const token = await counter.token();
    await order(token);
    // The order exists but is unpaid. The refused repetition is therefore followed by a third
    // request under another token, and the checkout goes on with that one.
    counter.disturb('order/add', () => Response.json({ code: 1001, msg: '订单已存在' }));
    await order(token);
    const sent = tokensSentTo('order/add');
    expect([sent.length, sent[1], sent[2] === token]).toEqual([3, token, false]);
    expect(cash().idempotentToken).toBe(sent[2]);
    expect([onResult.mock.lastCall?.[0], toast.mock.calls]).toEqual([true, []]);
  });

  it.each([
    ['order', order, 'order/add'],
    ['memo order', memo, 'order/memo/add'],
  ])(
    'is made once where the backend refuses a repetition before there is an %s',
    async (_kind, submit, path) => {
      const token = await counter.token();
      // The same code as for an existing order, but nothing was booked. Taking a fresh token here
      // could make two orders if the first request were still under way, so the refusal is only
      // shown.
      counter.disturb(path, () => Response.json({ code: 1001, msg: '请勿重复提交' }));
      await submit(token);
      expect([tokensSentTo(path), toast.mock.calls]).toEqual([[token], [['请勿重复提交']]]);
      await submit(token);
      expect(tokensSentTo(path)).toEqual([token, token]);
      // One of the two counts is zero in each row, so the sum serves orders and memo orders alike.
      expect(madeOrders().length + counter.books.memos.size).toBe(1);
    },
  );

  it('goes on without abnormal goods when the cashier wants that', async () => {
    await counter.add('黄瓜', 1);
    // Closes the apples and opens all other goods, so exactly one of the two lines in the cart is
    // refused.
    for (const goods of allGoods(counter.books)) goods.closed = goods.productName === '苹果';
    const token = await counter.token();
    await order(token);
    expect(onResult).toHaveBeenLastCalledWith(false, expect.anything(), 4002);
    const [{ title, cancelTitle, confirmTitle, pressConfirm }] = dialog.mock.calls[0];
    expect([title, cancelTitle, confirmTitle]).toEqual(['提示', '返回检查', '继续下单']);
    // Set before the button is pressed, so that the answer can't be missed. The promise takes the
    // callback's first argument, which tells success.
    const submitted = new Promise((resolve) => onResult.mockImplementationOnce(resolve));
    pressConfirm?.();
    expect(await submitted).toBe(true);
    // The refused request booked nothing, so the smaller cart may go out under the same token.
    expect([lines(), tokensSentTo('order/add')]).toEqual([['黄瓜'], [token, token]]);
  });

  it('is not sent again when only abnormal goods were in the cart', async () => {
    for (const goods of allGoods(counter.books)) goods.closed = true;
    await order(await counter.token());
    dialog.mock.calls[0][0].pressConfirm?.();
    // Lets pending work run first; a second request that was wrongly sent would be counted below.
    await new Promise(setImmediate);
    expect([lines(), tokensSentTo('order/add').length]).toEqual([[], 1]);
  });

  it('leaves it to the cart screen to list what is short', async () => {
    const reply = { code: 7002, msg: '苹果库存仅剩1件;梨库存仅剩2件' };
    counter.disturb('order/add', () => Response.json(reply));
    await order(await counter.token());
    // The callback gets the whole reply to list the goods from; a toast on top would tell the same
    // twice.
    expect([onResult.mock.calls, toast.mock.calls]).toEqual([[[false, reply, 7002]], []]);
  });

  it('that the cart has outgrown meanwhile is not paid, and the cashier is told', async () => {
    // The goods arrive after the cart was sent and before the answer is handed on, so the order is
    // one line short of the cart.
    counter.disturb('order/add', async (answer) => {
      await counter.add('黄瓜', 1);
      return answer();
    });
    await order(await counter.token());
    // Code 200 with `false`: the backend took the order, but it must not be paid as it stands.
    expect(onResult).toHaveBeenCalledWith(false, expect.anything(), 200);
    expect(toast).toHaveBeenCalledWith('购物车有变动，请核对后重新提交');
  });

  it('does not touch the cart that is open when its answer comes', async () => {
    // The checkout data belongs to the new buyer by the time the answer comes. Merging the order
    // number into it would let him pay for the first cart.
    counter.disturb('order/add', async (answer) => {
      openTab();
      return answer();
    });
    await order(await counter.token());
    expect(onResult).toHaveBeenCalledWith(false, expect.anything(), 200);
    expect(cash().orderNoList).toBeUndefined();
  });
});

describe('a memo order', () => {
  it('is made once, though the answer was lost and the cart left, and ends the cart', async () => {
    const first = await counter.token();
    // Read now, because a successful memo order empties the cart and its amount with it.
    const { orderSaleAmount } = shop();
    counter.disturb('order/memo/add', loseAnswer);
    await memo(first);
    expect([lines(), toast.mock.calls]).toEqual([['苹果'], [['网络异常,请稍后重试']]]);
    await memo(await counter.token());
    const memos = [...counter.books.memos.keys()];
    expect(memos.length).toBe(1);
    expect(onResult).toHaveBeenLastCalledWith(memos[0], orderSaleAmount, expect.anything());
    // The saved copy must go as well, or a restart would bring the sold goods back.
    expect([lines(), shopDB.loadLocalShopModel()]).toEqual([[], null]);
  });

  it('is made once also where the backend refuses what it has made before', async () => {
    // The memo order with the apples is booked without the app knowing its number.
    counter.disturb('order/memo/add', loseAnswer);
    await memo(await counter.token());
    await counter.add('黄瓜', 1);
    counter.disturb('order/memo/add', () => Response.json({ code: 1001, msg: '码单已存在' }));
    await memo(await counter.token());
    const [{ orderNo, calculationItemList }, ...others] = counter.books.memos.values();
    // The refusal does not end the matter: the books hold a single memo order that has both lines,
    // and its number reaches the callback.
    expect([calculationItemList.length, others, lines()]).toEqual([2, [], []]);
    expect(onResult).toHaveBeenLastCalledWith(orderNo, expect.anything(), expect.anything());
  });

  it('whose answer was lost becomes the order that the cashier makes instead', async () => {
    const token = await counter.token();
    counter.disturb('order/memo/add', loseAnswer);
    await memo(token);
    await order(token);
    expect(onResult).toHaveBeenLastCalledWith(true, expect.anything(), 200);
    const [{ orderNo, orderSaleAmount, memoOrderNo }] = madeOrders();
    // The order names the memo order it came from, and that stays in the books until the order is
    // paid; otherwise the same goods would be open twice.
    expect([...counter.books.memos.keys()]).toEqual([memoOrderNo]);
    const payMethodAmountList = [{ payMethod: 1, amount: orderSaleAmount }];
    await counter.ask('POST saas order/v640/normalCashier', { orderNo, payMethodAmountList }, token);
    expect(counter.books.memos.size).toBe(0);
  });

  it('whose answer was lost is not forgotten for a refusal that has nothing to do with it', async () => {
    const token = await counter.token();
    counter.disturb('order/memo/add', loseAnswer);
    await memo(token);
    // The lost memo order has to be taken out before an order can replace it. This refusal says
    // nothing about whether it exists, so no order is made and the link to it is kept for the next
    // try.
    counter.disturb('cartMemo/takeOutMemo', () => Response.json({ code: 4001, msg: '系统维护中' }));
    await order(token);
    expect([toast.mock.lastCall, madeOrders()]).toEqual([['系统维护中'], []]);
    await order(token);
    expect(madeOrders().map(({ memoOrderNo }) => memoOrderNo)).toEqual([...counter.books.memos.keys()]);
  });

  it('whose answer was lost is not sold again when a colleague has taken the money for it', async () => {
    const token = await counter.token();
    counter.disturb('order/memo/add', loseAnswer);
    await memo(token);
    const [{ orderNo, orderSaleAmount }] = counter.books.memos.values();
    // The colleague turns the memo order into an order and pays it, all without the token of this
    // cart.
    await counter.ask('POST saas cartMemo/forPay', { orderNoList: [orderNo] });
    const payMethodAmountList = [{ payMethod: 1, amount: orderSaleAmount }];
    await counter.ask('POST saas order/v640/normalCashier', { orderNo, payMethodAmountList });
    await order(token);
    expect(tip).toHaveBeenLastCalledWith(paidBefore);
    // The one order is the colleague's; the cart has added none.
    expect(madeOrders().length).toBe(1);
  });

  it('whose answer was lost is written anew when the cart has changed since', async () => {
    counter.disturb('order/memo/add', loseAnswer);
    await memo(await counter.token());
    await counter.add('黄瓜', 1);
    await memo(await counter.token());
    // One memo order with two lines: the lost one was replaced, not joined by another.
    const memos = [...counter.books.memos.values()];
    expect(memos.map(({ calculationItemList }) => calculationItemList.length)).toEqual([2]);
  });

  // The last column is what the cashier does while the answer is under way: stay, or open a second
  // tab.
  it.each([
    ['at the counter', () => {}],
    ['parked', openTab],
  ])('leaves goods alone that were added while it was made (%s)', async (_where, leave) => {
    const { buyer } = cash();
    counter.disturb('order/memo/add', async (answer) => {
      await counter.add('黄瓜', 1);
      leave();
      return answer();
    });
    await memo(await counter.token());
    // A memo order was made, but without the cucumber. No number is reported, since the cart is
    // not done with.
    expect(onResult).toHaveBeenLastCalledWith(undefined, expect.anything(), expect.anything());
    // Whoever looks at another cart already is left in peace.
    expect(toast.mock.calls.length).toBe(cash().buyer === buyer ? 1 : 0);
    // `lines` reads the open cart only, so the parked one has to come back to the counter first.
    if (cash().buyer !== buyer) counter.store.dispatch(switchBuyer(buyer, cash().buyerList));
    expect(lines()).toEqual(['苹果', '黄瓜']);
    await memo(await counter.token());
    const memos = [...counter.books.memos.values()];
    // The next submission replaces the memo order of one line with one of both, and only now does
    // the cart end.
    expect(memos.map(({ calculationItemList }) => calculationItemList.length)).toEqual([2]);
    expect(lines()).toEqual([]);
  });

  it('drops a second tap', async () => {
    const token = await counter.token();
    await Promise.all([memo(token), memo(token)]);
    // Unlike with orders, the first tap keeps its request and its callback; the second one does
    // nothing.
    expect([tokensSentTo('order/memo/add').length, onResult.mock.calls.length]).toEqual([1, 1]);
  });

  it('ends its own cart only, when another one is open by then', async () => {
    const submitted = cash().buyer;
    counter.disturb('order/memo/add', async (answer) => {
      openTab();
      await counter.add('黄瓜', 1);
      return answer();
    });
    await memo(await counter.token());
    expect(lines()).toEqual(['黄瓜']);
    expect(cash().buyerList).toEqual([cash().buyer]);
    // The buyer's tab and the saved cart both disappear, though neither was open when the answer
    // came.
    expect(shopDB.loadLocalShopModelByTimestamp(submitted.timestamp)).toBeNull();
    await counter.restart();
    expect(lines()).toEqual(['黄瓜']);
  });

  it('whose change is given up does not take the sale along that has come back to the counter', async () => {
    const { dispatch } = counter.store;
    // Clears the store only: the apples remain in the saved cart, from which they are brought back
    // below.
    dispatch({ type: SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA });
    dispatch(ShopAction.beginEditMemo());
    const data = { ...shop(), orderNo: 'M1' };
    dispatch({ type: SHOP_ACTION_TYPES.SHOP_UPDATE, data });
    // While the memo order is being unlocked, the saved sale returns to the counter. Cleaning up
    // after the change must then leave the cart alone.
    counter.disturb('cartMemo/unlock/M1', (answer) => {
      dispatch(ShopAction.initShopFromLocal());
      return answer();
    });
    const onDone = jest.fn();
    await dispatch(CashAction.cancelMemo(onDone));
    expect(onDone).toHaveBeenCalled();
    expect(lines()).toEqual(['苹果']);
    // The restart reads the saved cart, which must have survived along with the one on the screen.
    await counter.restart();
    expect(lines()).toEqual(['苹果']);
  });
});

it.each([
  ['an order', order],
  ['a memo order', memo],
])('%s that waits for its token is not sold by somebody who has logged in since', async (_, submit) => {
  // The login changes between the request for a token and its answer. The submission must stop
  // there, or the goods of one person would be booked under the other's account.
  counter.disturb('system/idempotent/get', async (answer) => {
    await counter.takeOver('13800000002');
    return answer();
  });
  await submit('');
  expect([madeOrders(), [...counter.books.memos.values()]]).toEqual([[], []]);
});
