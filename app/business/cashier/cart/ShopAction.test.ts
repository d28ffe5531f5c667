/*
 * Exercises the cart actions on a real store and the local cart storage, while requests are
 * answered by the backend's own pricing function. Tests change a cart, wait for the priced reply
 * and read the store, or start the counter again and read what was stored. Before each test the
 * storage is emptied, the stall set up and a new store made, in that order. Some tests hold a
 * reply back to show that a late one does not get into another cart.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { CashGoodsUnit } from '@/core/api/cashierApi';
import { CashType } from '@/core/CashType';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { setUpStall } from '@/testing/setUpStall';
import { type Answer, spyOnRequests } from '@/testing/spyOnRequests';
import { priceCart } from '../../../../backend/orders/pricing';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { initTemporaryBuyerData } from './buyerData';
import type { BaseBuyerModel } from './buyerModel';
import { changeGoodsEditItemModelListItemValue } from './goodsEditItemUtil';
import { createAddGoodsInputItemList, type EnteredGoods } from './goodsInputItems';
import { ShopAction } from './ShopAction';
import { ShopDataHandle } from './ShopDataHandle';
import { shopDB } from './shopDB';
import { SHOP_ACTION_TYPES, type ShopGoodsModel } from './state';

type Body = Parameters<typeof priceCart>[0] & { cartId?: number; calculationItemList: { id?: number }[] };

let store: AppStore;
/**
 * Not reset between tests, so no two priced lines ever share an id.
 */
let lastId = 0;
const send = spyOnRequests<Body>();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
/**
 * No dialog opens; tests confirm by calling pressConfirm of the recorded options.
 */
const dialog = jest.spyOn(Modal, 'showSquareConfirmModal').mockImplementation();
const shop = () => store.getState().shop;
const cash = () => store.getState().cash;

/** The backend prices and numbers the lines anew each time. */
const price = (body: Body): Answer => {
  const priced = priceCart(body, (rule) => (['101', '701'].includes(rule) ? '2' : '1'));
  // Ids are given anew even to lines that came with one, which the tests on outdated ids rely on.
  const calculationItemList = priced.calculationItemList.map(({ expression: _, ...item }) => {
    lastId += 1;
    return { ...item, id: lastId };
  });
  // The trip through JSON copies everything and drops undefined fields, so the reply shares no
  // objects with the request.
  return { code: 200, data: JSON.parse(JSON.stringify({ ...priced, calculationItemList })) };
};

/** Keeps the next pricing waiting until the function that this gives is called. */
function holdPricing(): () => Promise<void> {
  // Does nothing until the request has been made, so the change has to be dispatched before the
  // answer is given.
  let answer = () => {};
  send.mockImplementationOnce(
    (_url, _method, body) =>
      new Promise((resolve) => {
        // Priced when answered, not when asked, so the line ids follow the order of the answers.
        answer = () => resolve(price(body));
      }),
  );
  return async () => {
    answer();
    // Lets the waiting promise callbacks run before the test goes on.
    await new Promise(process.nextTick);
  };
}

/**
 * Carries no fees, so a count of 1 comes to an order total of 10.
 */
const cabbage: EnteredGoods = {
  productName: '白菜',
  packKind: 1,
  packWeight: 20,
  numberUnit: '件',
  mapId: 7,
  batchId: 7,
  batchItemId: 70,
  unitPrice: 10,
};
/**
 * The batchItemId differs too, and that is what refusals and batch deletion go by.
 */
const potatoes: EnteredGoods = { ...cabbage, productName: '土豆', batchItemId: 71 };

/** Types into the cells as a cashier would, and confirms. */
function add(
  goods: EnteredGoods,
  entries: Record<string, string>,
  unit?: CashGoodsUnit,
  onSuccess?: () => void,
) {
  // The constants are shared by the tests, so the action gets a copy.
  const copy = { ...goods };
  const items = createAddGoodsInputItemList(copy, unit, '', goods.packKind !== 3, false);
  for (const [key, newValue] of Object.entries(entries)) {
    // Gives -1 for a key without a cell, so the entries may only name cells that this pack kind
    // has.
    const index = items.findIndex((item) => item.key === key);
    changeGoodsEditItemModelListItemValue(items, index, { newValue }, {}, goods.packKind === 3, false);
  }
  return store.dispatch(ShopAction.addGoods(copy, items, '', onSuccess));
}

/**
 * Reads the store at each call; a line kept from before a pricing still has its old id.
 */
const held = () => ShopDataHandle.fetch.fetchGoodsArrayFromContentMap(shop().contentMap);
const cells = (line: ShopGoodsModel) =>
  Object.fromEntries(line.productInputInfoList.map(({ key, value }) => [key, value]));
/** The lines as "name count". */
const lines = () => held().map((line) => `${line.productName} ${cells(line).saleNumber}`);

// Carts are known by when they began, and a test begins several within a millisecond.
let clock = Date.now();
jest.spyOn(Date, 'now').mockImplementation(() => {
  clock += 1;
  return clock;
});

// The steps of the buyer tabs.
const openTab = (buyer: BaseBuyerModel) => {
  store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA });
  // The former buyer is still in the store here; only the last dispatch replaces him.
  store.dispatch(ShopAction.updateLocalShopDataActive(false, cash().buyer.timestamp));
  store.dispatch(ShopAction.updateLocalShopDataActive(true, buyer.timestamp));
  // A tab may have nothing stored yet; it then opens with an empty object.
  const cart = shopDB.loadLocalShopModelByTimestamp(buyer.timestamp);
  store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_INITIALIZATION_LOCAL_DATA, data: cart ?? {} });
  store.dispatch({
    type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA,
    data: buyer,
    buyerList: cash().buyerList,
    saleManager: cart?.saleManager,
  });
};
const addTab = () => {
  const now = Date.now();
  // Read before the new buyer is dispatched, as the old tab's timestamp is needed below to set it
  // inactive.
  const { buyer: old, buyerList } = cash();
  const buyer = initTemporaryBuyerData(now, buyerList);
  store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA });
  store.dispatch({
    type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA,
    data: buyer,
    buyerList: [...buyerList, buyer],
  });
  store.dispatch(ShopAction.updateLocalShopDataActive(false, old.timestamp));
  store.dispatch(ShopAction.updateLocalShopDataBuyerData(buyer, now));
};

/** The app starts, and the cashier opens the counter. */
async function start() {
  // The new store holds no lines yet, so carts that are found after a second start come from the
  // local storage.
  store = (await createAppStore()).store;
  store.dispatch(ShopAction.initShopFromLocal());
}

beforeEach(async () => {
  // Forgets the recorded calls but keeps the implementations, so the clock goes on rising from
  // test to test.
  jest.clearAllMocks();
  send.mockImplementation(async (_url, _method, body) => price(body));
  // The storage outlives the store, and start would open the cart of the test before.
  await shopDB.removeAllData();
  // Has to precede start, because carts belong to a person in a stall. Equal lines merge unless a
  // test sets up the stall again.
  setUpStall({ enableMergeProcess: 'true' });
  await start();
});

describe('adding goods', () => {
  it('costs what the backend says, for every pack kind', async () => {
    // A count of 3 gives 3 × 85.5 = 256.5 for the goods, 3 × 0.5 = 1.5 trade fee and 3 × 15 = 45
    // deposit.
    const apples = { tradeFee: 0.5, unitPrice: 85.5, basketType: 3, basketUnitPrice: 15 };
    await add({ ...cabbage, ...apples }, { saleNumber: '3' });
    // The ice comes off per piece: 455.5 − 10 × 0.5 = 450.5, and 450.5 × 2.35 = 1058.675 is
    // rounded to 1058.68. The pack fee adds 10 × 1.
    await add(
      { ...potatoes, packKind: 2, packWeight: 0, unitPrice: 2.35, iceWeight: 0.5, packFee: 1 },
      { saleNumber: '10', saleWeight: '455.5' },
    );
    await add({ ...cabbage, packKind: 3, unitPrice: 1.15 }, { tareWeight: '30', grossWeight: '150.25' });
    // The price of the chosen unit counts, not the 10 of the goods: 2 × 8 = 16.
    await add(
      { ...cabbage, packKind: 7 },
      { saleNumber: '2' },
      { key: 'K2', unitName: '盒', price: 8, type: 2 },
    );
    // 3 × 0.1 is slightly more than 0.3 in floating point, so a missing rounding would show.
    await add({ ...cabbage, packKind: 5, unitPrice: 0.1 }, { saleWeight: '3' });
    await store.dispatch(ShopAction.chargeOrderFreeChange(15, '送货'));
    expect(held().map(({ goodsAmount }) => goodsAmount)).toEqual([256.5, 1058.68, 276.58, 16, 0.3]);
    // The five amounts add up to 1608.06; with 1.5, 10, 45 and the order's own fee of 15 the total
    // is 1679.56.
    expect(shop()).toMatchObject({
      orderGoodsAmount: 1608.06,
      orderTradeFee: 1.5,
      orderPackFee: 10,
      orderDepositAmount: 45,
      orderSaleAmount: 1679.56,
      goodsKindNumber: 5,
    });
    // Priced again, the deductions don't come off a second time.
    expect(cells(held()[1]).saleWeight).toBe(455.5);
  });

  it('makes equal lines one, in the place of the first, and keeps every remark', async () => {
    await add(cabbage, { saleNumber: '3', remark: '不要烂叶' });
    await add(potatoes, { saleNumber: '1' });
    await add(cabbage, { saleNumber: '5.5' });
    await add(cabbage, { saleNumber: '1', remark: '要大的' });
    await add(cabbage, { saleNumber: '1', unitPrice: '9' });
    // 3 + 5.5 + 1 = 9.5 at the price of 10, while the cabbage at 9 stays a line of its own.
    expect(lines()).toEqual(['白菜 9.5', '土豆 1', '白菜 1']);
    expect(cells(held()[0]).remark).toBe('不要烂叶；要大的');
  });

  it('keeps them apart where the stall does not merge, and always for split packs', async () => {
    const unit = { key: 'K2', unitName: '盒', price: 8 };
    await add({ ...cabbage, packKind: 7 }, { saleNumber: '1' }, unit);
    await add({ ...cabbage, packKind: 7 }, { saleNumber: '2' }, unit);
    // From here on the merge setting is absent, so even equal potatoes stay apart. The split packs
    // above did so while it was on.
    setUpStall();
    await add(potatoes, { saleNumber: '3' });
    await add(potatoes, { saleNumber: '4' });
    expect(lines()).toEqual(['白菜 1', '白菜 2', '土豆 3', '土豆 4']);
  });

  it('sends the cart’s name, new lines with id 0 and priced ones without', async () => {
    await add(cabbage, { saleNumber: '1' });
    // Goods of some lists carry an id, which is not that of a line.
    const listed = { ...potatoes, id: held()[0].id };
    await add(listed, { saleNumber: '1' });
    // The second request, with the body as its third argument.
    const body = send.mock.calls[1][2];
    expect(body.cartId).toBe(cash().buyer.timestamp);
    expect(body.calculationItemList.map(({ id }) => id)).toEqual([undefined, 0]);
  });

  it('takes the lines of a spoken order in one pricing, and gives a refusal back', async () => {
    const onFailure = jest.fn();
    const spoken = (productName: string) => ({
      productName,
      packKind: 1,
      mapId: 7,
      batchId: 7,
      batchItemId: 70,
      saleNumber: 2,
      saleWeight: 0,
      goodsInputItemModelList: [{ key: 'saleNumber', value: 2 }],
    });
    await store.dispatch(ShopAction.addAudioGoods([spoken('白菜'), spoken('土豆')], undefined, onFailure));
    expect([lines(), send.mock.calls.length]).toEqual([['白菜 2', '土豆 2'], 1]);
    send.mockResolvedValueOnce({ code: 7002, msg: '库存不足' });
    // With a callback for failures the refusal goes there, and no toast appears.
    await store.dispatch(ShopAction.addAudioGoods([spoken('茄子')], undefined, onFailure));
    expect(onFailure).toHaveBeenCalledWith({ code: 7002, msg: '库存不足' });
    expect([lines().length, toast.mock.calls]).toEqual([2, []]);
  });
});

describe('changing lines', () => {
  beforeEach(async () => {
    await add(cabbage, { saleNumber: '1' });
    await add(potatoes, { saleNumber: '2' });
    // Differs from the first line in price and count only, so setting the price to 10 makes the
    // two equal.
    await add(cabbage, { saleNumber: '3', unitPrice: '9' });
  });
  // Copies the cells instead of writing into the store's line. A value whose key has no cell is
  // silently ignored.
  const withCells = (line: ShopGoodsModel, values: Record<string, string>) =>
    line.productInputInfoList.map((item) => ({ ...item, value: values[item.key] ?? item.value }));
  const edit = (line: ShopGoodsModel, values: Record<string, string>) =>
    store.dispatch(ShopAction.updateGoods(line, withCells(line, values), '101'));

  it('replaces the edited line where it stands, with the unit that was chosen for it', async () => {
    // The unit is changed on the line itself, not through a cell, and has to survive the pricing.
    await edit({ ...held()[0], numberUnit: '箱' }, { saleNumber: '7' });
    expect(lines()).toEqual(['白菜 7', '土豆 2', '白菜 3']);
    expect(held().map(({ numberUnit }) => numberUnit)).toEqual(['箱', '件', '件']);
  });

  it('merges an edited line that now equals another', async () => {
    await edit(held()[2], { unitPrice: '10' });
    // 1 + 3 = 4, in the place of the first line.
    expect(lines()).toEqual(['白菜 4', '土豆 2']);
  });

  it('finds the line though another pricing has given it a new id', async () => {
    // Taken before the fee is priced, so it carries an id that the store no longer has.
    const opened = held()[2];
    await store.dispatch(ShopAction.chargeOrderFreeChange(5));
    await edit(opened, { saleNumber: '4' });
    expect(lines()).toEqual(['白菜 1', '土豆 2', '白菜 4']);
    // By now the held line also has a count of 4 where this one says 3, so it matches nothing and
    // nothing may be deleted.
    await store.dispatch(ShopAction.deleteShopGoods(opened));
    expect(lines()).toHaveLength(3);
  });

  it('does not spread the return cost of one line to another', async () => {
    store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA });
    store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_CASH_TYPE, data: CashType.returnGood });
    // Two lines alike but for id and count, both with a return cost of 5.
    const order = [1, 2].map((id) => ({
      productName: '白菜',
      packKind: 1,
      batchId: 7,
      batchItemId: 70,
      calculationKey: '101',
      id,
      saleNumber: id,
      returnPurchaseUnitPrice: 5,
      returnPurchaseUnitType: '0',
      returnUnitKey: '',
      isIncludeTrade: false,
    }));
    await store.dispatch(ShopAction.updateCalculateShopModelWithData({ productVOList: order }));
    const line = held()[0];
    const cost = (value: number) => [...line.productInputInfoList, { key: 'returnGood', value, unitType: 0 }];
    await store.dispatch(ShopAction.updateGoods(line, cost(6), '101'));
    expect(held().map(({ returnPurchaseUnitPrice }) => returnPurchaseUnitPrice)).toEqual([6, 5]);
    // Back at a cost of 5 the two are equal again and merge: 1 + 2 = 3.
    await store.dispatch(ShopAction.updateGoods(held()[0], cost(5), '101'));
    expect(lines()).toEqual(['白菜 3']);
  });

  it('moves a line to another batch', async () => {
    await store.dispatch(ShopAction.updateGoodsBatchInfo(held()[0], { id: 8, personName: '老王', carNo: 3 }));
    expect(lines()).toEqual(['白菜 1', '土豆 2', '白菜 3']);
    // The id of the batch info becomes both mapId and batchId, and the person's name the
    // supplierName.
    expect(held()[0]).toMatchObject({ mapId: 8, batchId: 8, supplierName: '老王', carNo: 3 });
  });

  it('takes a deleted line and its price away at once, with or without the backend', async () => {
    await store.dispatch(ShopAction.chargeOrderFreeChange(5));
    const before = shop().orderSaleAmount;
    // This one request fails, so the amounts have to be reckoned without the backend.
    send.mockResolvedValueOnce({ code: 100001, msg: '网络未连接，请检查网络' });
    await store.dispatch(ShopAction.deleteShopGoods(held()[1]));
    expect(lines()).toEqual(['白菜 1', '白菜 3']);
    expect(toast).toHaveBeenCalledWith('网络未连接，请检查网络');
    // The amounts found locally, kept to compare them with the backend's.
    const { orderGoodsAmount, orderSaleAmount } = shop();
    expect(orderSaleAmount).toBeLessThan(Number(before));
    // The same fee again changes nothing but has the backend price the cart, which must come to
    // the same amounts.
    await store.dispatch(ShopAction.chargeOrderFreeChange(5));
    expect(shop()).toMatchObject({ orderGoodsAmount, orderSaleAmount });
    // The deletion has reached the local storage too, although its request failed.
    await start();
    expect(lines()).toEqual(['白菜 1', '白菜 3']);
  });

  it('counts the order’s own fee into the total, with or without the backend', async () => {
    const total = Number(shop().orderSaleAmount);
    await store.dispatch(ShopAction.chargeOrderFreeChange(5));
    send.mockResolvedValueOnce({ code: 100002, msg: '网络异常,请稍后重试' });
    await store.dispatch(ShopAction.chargeOrderFreeChange(15));
    // The new fee replaces the 5 instead of adding to it, so the total rises by 15, not by 20.
    expect(shop()).toMatchObject({ chargeOrderFree: 15, orderSaleAmount: total + 15 });
  });

  it('empties the cart without a request, but for the order’s own fee', async () => {
    await store.dispatch(ShopAction.chargeOrderFreeChange(5));
    // Both cabbage lines have the batchItemId 70, so one call removes them and leaves the potatoes
    // as the only line.
    await store.dispatch(ShopAction.batchDeleteShopGoods([70]));
    send.mockClear();
    const onSuccess = jest.fn();
    await store.dispatch(ShopAction.deleteShopGoods(held()[0], onSuccess));
    expect(shop()).toMatchObject({
      isEmpty: true,
      goodsKindNumber: 0,
      orderGoodsAmount: 0,
      orderSaleAmount: 5,
    });
    // Emptying the cart this way does not call onSuccess either.
    expect([send.mock.calls, onSuccess.mock.calls]).toEqual([[], []]);
    expect(shopDB.loadLocalShopModel()).toMatchObject({ isEmpty: true, orderSaleAmount: 5 });

    const fee = { ...configManager.getChargeOrderFreeName(), chargeOrderFeeProvideByBuyer: false };
    const paidByStall = jest.spyOn(configManager, 'getChargeOrderFreeName').mockReturnValue(fee);
    await store.dispatch(ShopAction.chargeOrderFreeChange(15));
    // With the setting off the fee is still recorded, but it stays out of the total.
    expect(shop()).toMatchObject({ chargeOrderFree: 15, orderSaleAmount: 0 });
    // Clearing the mocks would leave the changed setting in place for the tests that follow.
    paidByStall.mockRestore();
  });
});

describe('a refusal', () => {
  // The data names the refused goods by batchItemId; 71 is the potatoes.
  const refusal = { code: 4002, msg: '土豆已下架', data: [71] };

  it('of some goods lets the cashier go on without them', async () => {
    await add(cabbage, { saleNumber: '1' });
    const onSuccess = jest.fn();
    send.mockResolvedValueOnce(refusal);
    await add(potatoes, { saleNumber: '2' }, undefined, onSuccess);
    // The refused line is not in the cart, and onSuccess waits until the cashier has decided.
    expect([lines(), onSuccess.mock.calls]).toEqual([['白菜 1'], []]);
    dialog.mock.calls[0][0].pressConfirm?.();
    // The confirmation isn't awaited, so its request gets time to be answered here.
    await new Promise(process.nextTick);
    // The third request, after those of the two adds; the match also demands that it holds just
    // one line.
    expect(send.mock.calls[2][2].calculationItemList).toMatchObject([{ productName: '白菜' }]);
    expect(onSuccess).toHaveBeenCalledTimes(1);
  });

  it('answered after another cart has come changes neither', async () => {
    send.mockResolvedValueOnce(refusal);
    await add(cabbage, { saleNumber: '1' });
    addTab();
    send.mockClear();
    // The dialog belongs to the cart before, so confirming it now must neither send nor change
    // anything.
    dialog.mock.calls[0][0].pressConfirm?.();
    expect([send.mock.calls, lines()]).toEqual([[], []]);
  });
});

describe('while the backend prices', () => {
  it('no second change is taken, and none is shown', async () => {
    await add(cabbage, { saleNumber: '1' });
    const answer = holdPricing();
    // Not awaited, as it can't finish before the answer is given.
    const pending = add(potatoes, { saleNumber: '2' });
    const before = shop();
    await add(cabbage, { saleNumber: '9' });
    await store.dispatch(ShopAction.deleteShopGoods(held()[0]));
    await store.dispatch(ShopAction.chargeOrderFreeChange(5));
    // The two requests are the first cabbage and the held potatoes; the three changes in between
    // were sent nowhere and left the state untouched.
    expect([shop(), send.mock.calls.length]).toEqual([before, 2]);
    await answer();
    await pending;
    // The changes were dropped rather than queued, or they would show now.
    expect(lines()).toEqual(['白菜 1', '土豆 2']);
  });

  it('the reply stays out of a cart that was opened meanwhile', async () => {
    await add(cabbage, { saleNumber: '1' });
    const [first] = cash().buyerList;
    const onSuccess = jest.fn();
    const answer = holdPricing();
    const pending = add(cabbage, { saleNumber: '5' }, undefined, onSuccess);
    addTab();
    await answer();
    await pending;
    // An undefined isEmpty shows that the reply was not stored for the new tab either.
    expect([lines(), shopDB.loadLocalShopModel()?.isEmpty, onSuccess.mock.calls]).toEqual([
      [],
      undefined,
      [],
    ]);
    await add(potatoes, { saleNumber: '2' });
    openTab(first);
    // The first cart doesn't get the late 5 either, or it would read 6.
    expect(lines()).toEqual(['白菜 1']);
  });

  it('a reply to an order that is no longer edited leaves the sale alone', async () => {
    await add(cabbage, { saleNumber: '1' });
    store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA });
    store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_CASH_TYPE, data: CashType.orderChange });
    const answer = holdPricing();
    const order = {
      orderNo: 'D1',
      remark: '急',
      chargeOrderFree: 8,
      productVOList: [{ productName: '茄子', id: 1 }],
    };
    const pending = store.dispatch(ShopAction.updateCalculateShopModelWithData(order));
    // The order's lines show before they are priced, and this one has no saleNumber yet.
    expect(lines()).toEqual(['茄子 undefined']);
    // Returns to the parked sale while the order's pricing is still unanswered.
    store.dispatch(ShopAction.initShopFromLocal());
    await answer();
    await pending;
    expect(lines()).toEqual(['白菜 1']);
    expect(shop()).toMatchObject({ cashType: CashType.cash, orderNo: 0, orderSaleAmount: 10 });
    // The order's remark and fee must not stay behind in the sale.
    expect([shop().remark, shop().chargeOrderFree]).toEqual([undefined, undefined]);
  });

  it('a crash in handling the reply does not block the next change', async () => {
    // A success without data makes the handling of the reply throw.
    send.mockResolvedValueOnce({ code: 200, data: null });
    await expect(add(cabbage, { saleNumber: '1' })).rejects.toThrow();
    // A pricing that ended in an error must no longer count as running, or this add would be
    // dropped.
    await add(cabbage, { saleNumber: '2' });
    expect(lines()).toEqual(['白菜 2']);
  });
});

describe('parked carts', () => {
  it('come back after a restart as they were left', async () => {
    await add(cabbage, { saleNumber: '1' });
    store.dispatch(ShopAction.remarkChange('急', ['a.png']));
    store.dispatch(ShopAction.deliveryTimeChange('2024年05月01日'));
    const left = { ...shop(), saleManager: null, timestamp: cash().buyer.timestamp };
    await start();
    expect(shop()).toMatchObject({ ...left, isEditMemo: false, orderNo: 0 });
    await add(cabbage, { saleNumber: '2' });
    // The restored line still merges with a new one: 1 + 2 = 3.
    expect(lines()).toEqual(['白菜 3']);
  });

  it('stay with their tabs, and closing one opens the last of the others', async () => {
    await add(cabbage, { saleNumber: '1' });
    addTab();
    await add(cabbage, { saleNumber: '2' });
    addTab();
    await add(cabbage, { saleNumber: '3' });
    const [first, second, third] = cash().buyerList;
    openTab(second);
    expect(lines()).toEqual(['白菜 2']);
    // Closes the open tab, here the second, and the third opens as the last one left.
    store.dispatch(ShopAction.cleanShop());
    expect([lines(), cash().buyer, cash().buyerList]).toEqual([['白菜 3'], third, [first, third]]);
    await start();
    expect([lines(), cash().buyer.timestamp]).toEqual([['白菜 3'], third.timestamp]);
    store.dispatch(ShopAction.cleanShop());
    expect(lines()).toEqual(['白菜 1']);
    store.dispatch(ShopAction.cleanShop());
    // Closing the last tab still leaves one buyer, but no stored cart.
    expect([lines(), cash().buyerList.length, shopDB.loadAll()]).toEqual([[], 1, []]);
  });

  it('are not lost when the counter was left on a tab that was never used', async () => {
    const [unused] = cash().buyerList;
    addTab();
    const { timestamp } = cash().buyer;
    await add(cabbage, { saleNumber: '2' });
    openTab(unused);
    await start();
    // Only the tab with a stored cart comes back; the unused one is gone.
    expect([lines(), cash().buyerList.map((buyer) => buyer.timestamp)]).toEqual([['白菜 2'], [timestamp]]);
    store.dispatch(ShopAction.cleanShop());
    // A second start shows that the closed cart was removed from the storage as well.
    await start();
    expect(lines()).toEqual([]);
  });

  it('are not taken along by a buyer who has none', async () => {
    await add(cabbage, { saleNumber: '1' });
    // This buyer is not in the list and has no stored cart, so closing his must not remove that of
    // the first.
    const buyer = initTemporaryBuyerData(5, []);
    const { buyerList } = cash();
    store.dispatch({ type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA, data: buyer, buyerList });
    store.dispatch(ShopAction.cleanShop());
    expect(lines()).toEqual(['白菜 1']);
  });

  it('belong to one person in one stall, also within a run of the app', async () => {
    await add(cabbage, { saleNumber: '1' });
    // Another stall within the same run: what was loaded for the first one must not show up here.
    setUpStall({}, { stallId: 10 });
    await start();
    expect(lines()).toEqual([]);
    await add(potatoes, { saleNumber: '2' });
    await start();
    expect(lines()).toEqual(['土豆 2']);
    setUpStall();
    await start();
    expect(lines()).toEqual(['白菜 1']);
  });

  it('rest while an order is edited, and come back after it', async () => {
    await add(cabbage, { saleNumber: '1' });
    // What is stored for the sale before the edit, to show that the edit writes nothing there.
    const parked = shopDB.loadAll();
    store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA });
    store.dispatch(ShopAction.beginEditMemo());
    await add(potatoes, { saleNumber: '2' });
    store.dispatch(ShopAction.remarkChange('急'));
    store.dispatch(ShopAction.updateLocalShopDataActive(false, cash().buyer.timestamp));
    // An edited order is priced under its own newTimestamp, not under the buyer's.
    expect(send.mock.lastCall?.[2].cartId).toBe(shop().newTimestamp);
    expect(shopDB.loadAll()).toEqual(parked);
    // Ends the edit and brings the parked sale back, without closing its tab.
    store.dispatch(ShopAction.cleanShop());
    expect([lines(), shop().remark, shop().isEditMemo]).toEqual([['白菜 1'], undefined, false]);
  });
});
