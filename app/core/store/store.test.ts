/*
 * Checks the store from outside: actions go in through `dispatch` and the result is read from
 * `getState`, so middleware, root reducer and slices run together. Every test starts with a store
 * of its own. The permission codes are the exception, as they are kept outside the store and have
 * to be set by the test that reads them.
 */
import { CASH_ACTION_TYPES } from '@/business/cashier/actionTypes';
import { initialBaseBuyerModel } from '@/business/cashier/cart/buyerModel';
import { SHOP_ACTION_TYPES, type ShopModel } from '@/business/cashier/cart/state';
import { HIDDEN_TAB, homeActionTypes, SWITCH_TAB } from '@/business/home/state';
import { appActionTypes } from '@/login/appActionTypes';
import { getPermissionList, resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { REFRESH_PERMISSION } from '@/login/state';
import type { UserInfo } from '@/login/UserInfo';
import { createAppStore } from './createAppStore';
import {
  ACTION_CLEAN_NO_PERMISSION,
  ACTION_NET_NO_INTERNET_ERROR,
  ACTION_NET_WORK_ERROR,
} from './netWorkError';
import type { AppStore } from './types';

let store: AppStore;
// The parentheses are needed: a statement that starts with a brace would be read as a block, not
// as an assignment to `store`.
beforeEach(async () => {
  ({ store } = await createAppStore());
});

const person = { personId: 7, name: '老李' } as UserInfo;

it('holds the slices that screens ask for', () => {
  // Comparing arrays also fixes the order, which is that of the record in `rootReducer`. A slice
  // that is added, renamed or moved has to be changed here too.
  expect(Object.keys(store.getState())).toEqual([
    'navigation',
    'user',
    'shop',
    'cash',
    'audioCash',
    'config',
    'idempotentToken',
    'orderMode',
    'novice',
    'buyerList',
    'orderDetailForCode',
    'addBatch',
    'home',
    'supplierManage',
    'employeeManage',
    'myReducer',
    'repayListReducer',
    'netWorkErrorReducer',
    'creditBuyer',
    'refreshPermissionReducer',
    'miniWhiteOrder',
    'miniNormalOrder',
    'miniProduct',
  ]);
});

it('starts empty each time', async () => {
  const empty = store.getState();
  store.dispatch([
    { type: appActionTypes.LOGGED_IN, userInfo: person },
    { type: SHOP_ACTION_TYPES.SHOP_UPDATE, data: { contentMap: new Map(), isEmpty: false, remark: '急' } },
    { type: homeActionTypes.RESERVE_ORDER_COUNT, data: { reserveOrderCount: 3 } },
  ]);
  // Proves that the actions left a trace in the first store; otherwise the next line could not
  // show that nothing of it carries over into a second one.
  expect(store.getState()).not.toEqual(empty);
  expect((await createAppStore()).store.getState()).toEqual(empty);
});

it('applies a list of actions in order and gives their results', () => {
  const actions = [
    { type: SWITCH_TAB, tab: 'person' },
    { type: SWITCH_TAB, tab: 'discovery' },
  ] as const;
  // The list comes back because the end of the middleware chain returns each action it was given.
  // Both actions set the same field, so the last one shows in which order they ran.
  expect(store.dispatch(actions)).toEqual(actions);
  expect(store.getState().navigation.tab).toBe('discovery');
});

it('hands back what an asynchronous action returns', async () => {
  // An async function runs at once up to its first `await`. There is none here, so the tab is
  // hidden before `dispatch` returns, and the answer is a promise of what was read.
  const answer = store.dispatch(async (dispatch, getState) => {
    dispatch({ type: HIDDEN_TAB });
    return getState().navigation.tabHidden;
  });
  await expect(answer).resolves.toBe(true);
});

describe('user', () => {
  const user = () => store.getState().user;
  // Runs after the outer `beforeEach`, which has made the store. `LOGGED_IN` has to come first: it
  // replaces the whole slice and would take the printer and scale switches with it.
  beforeEach(() => {
    store.dispatch([
      { type: appActionTypes.LOGGED_IN, userInfo: person },
      { type: appActionTypes.USER_PRINTER_STATUS_CHANGE, enable: true },
      { type: appActionTypes.USER_SCALE_STATUS_CHANGE, enable: true, isDeviceConnected: false },
    ]);
  });
  const switches = { printerEnable: true, scaleEnable: true, scaleDeviceConnected: false };

  it.each([
    [
      { type: appActionTypes.LOGGED_IN, userInfo: person },
      { isLoggedIn: true, userInfo: person },
    ],
    [{ type: appActionTypes.LOGGED_STATE_LOGIN }, { loginState: true }],
    [{ type: appActionTypes.LOGGED_STATE_SHOW }, { loginState: false, dialogState: true }],
    [{ type: appActionTypes.LOGGED_OUT }, { loginState: false, isLoggedIn: false }],
    [{ type: appActionTypes.NOT_CODE_POWER, res: {} }, { notCodePowerRes: { code: 0, msg: '' } }],
  ])('is replaced by %j', (action, next) => {
    store.dispatch(action);
    // `toEqual` compares the whole slice, so the switches set beforehand must be gone.
    // `LOGGED_STATE_LOGIN`, for one, leaves nothing but `loginState: true`.
    expect(user()).toEqual(next);
  });

  it('keeps the rest when one thing changes', () => {
    const renamed = { ...person, stallName: '新' };
    store.dispatch({ type: appActionTypes.USER_UPDATE, userInfo: renamed });
    store.dispatch({ type: appActionTypes.LOGINED_NO_PERMISSION, msg: '无权限' });
    // In contrast to the table above, these two actions merge into the slice: the switches and the
    // login outlast both.
    expect(user()).toEqual({
      isLoggedIn: true,
      userInfo: renamed,
      ...switches,
      noPermissionRemindContent: '无权限',
      showNoPermissionRemind: true,
    });
  });
});

describe('checkout', () => {
  const cash = () => store.getState().cash;
  // The timestamp tells the tabs apart, not the buyer, who may change while the tab stays.
  const tab = (buyerId: number, timestamp: number) => ({ buyerId, buyerName: `买家${buyerId}`, timestamp });

  it('changes the buyer of a tab and keeps the tab', () => {
    const buyerList = [tab(1, 100), tab(2, 200)];
    store.dispatch({
      type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA,
      data: buyerList[1],
      buyerList,
    });
    // Timestamp 100 is that of the first tab, so buyer 3 takes the place of buyer 1 there,
    // although the second tab was the open one.
    store.dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_BUYER, data: tab(3, 100) });
    expect(cash()).toEqual({ buyer: tab(3, 100), buyerList: [tab(3, 100), tab(2, 200)], saleManager: null });
    // No tab has timestamp 999: the current buyer changes, but the list stays as it was and gains
    // no entry.
    store.dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_BUYER, data: tab(4, 999) });
    expect(cash()).toMatchObject({ buyer: tab(4, 999), buyerList: [tab(3, 100), tab(2, 200)] });
  });

  it('drops the paid orders alone, and everything with a new start', () => {
    store.dispatch({
      type: CASH_ACTION_TYPES.CASH_UPDATE_DATA,
      data: { orderNoList: ['A1'], memoNo: '0007' },
    });
    // Removes `orderNoList` and leaves `memoNo`, which came with the same update.
    store.dispatch({ type: CASH_ACTION_TYPES.CASH_CLEAN_CACHE_DATA });
    expect(cash()).toEqual({
      buyer: initialBaseBuyerModel,
      buyerList: [],
      saleManager: null,
      memoNo: '0007',
    });
    // Without a buyer or a list, the slice starts again with one tab for the initial buyer, and
    // `memoNo` is gone too.
    store.dispatch({ type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA });
    expect(cash()).toEqual({
      buyer: initialBaseBuyerModel,
      buyerList: [initialBaseBuyerModel],
      saleManager: null,
    });
  });
});

it('leads the keyboard through the cells that a spoken line has', () => {
  const line = { productName: '白菜', saleNumber: 0, saleWeight: 5 };
  const matched = { ...line, batchItemId: 9, saleWeightFlag: true, unitPriceFlag: true };
  const add = (count: number) =>
    store.dispatch({ type: CASH_ACTION_TYPES.ADD_AUDIO_GOODS_LIST, data: Array(count).fill(line) });
  store.dispatch({
    type: CASH_ACTION_TYPES.AUDIO_GOODS_LIST,
    data: [{ ...line, saleNumberFlag: true }, matched],
  });
  store.dispatch({ type: CASH_ACTION_TYPES.ADD_AUDIO_GOODS_LIST, data: [{ ...line, isMiniGood: true }] });
  const name = 'AUDIO_ORDER_KEYBOARD_TYPE';
  // Three cells for each line, named by row and column from 0. The first line has no `batchItemId`
  // and gets no cell, the matched one gets the two that its flags name, and the mini good gets all
  // three. Its row is 2 because added lines count on from those already there.
  expect(store.getState().audioCash.touchList).toEqual([
    ...['disable', 'disable', 'disable'],
    ...['disable', `${name}-1-1`, `${name}-1-2`],
    ...[`${name}-2-0`, `${name}-2-1`, `${name}-2-2`],
  ]);

  // Three lines and four make seven. The eighth puts the scroll index back to 0, while the ninth
  // leaves it at 5.
  add(4);
  store.dispatch({ type: CASH_ACTION_TYPES.UPDATE_AUDIO_GOODS_LIST_SCROLL_INDEX, data: 5 });
  add(1);
  expect(store.getState().audioCash.scrollIndex).toBe(0);
  store.dispatch({ type: CASH_ACTION_TYPES.UPDATE_AUDIO_GOODS_LIST_SCROLL_INDEX, data: 5 });
  add(1);
  expect(store.getState().audioCash.scrollIndex).toBe(5);
});

it('lays a parked cart over the open one as a sale', () => {
  const open: ShopModel = {
    contentMap: new Map([['1', new Map()]]),
    isEmpty: false,
    orderNo: 'A1',
    cashType: 8,
  };
  // Fills the amount and the timestamp as well, so that their reset can be seen below.
  store.dispatch({
    type: SHOP_ACTION_TYPES.SHOP_UPDATE,
    data: { ...open, orderSaleAmount: 12, timestamp: 5 },
  });
  // A parked cart without any fields: what it lacks falls back to an empty value instead of being
  // kept from the open cart, so order number `A1` becomes 0.
  store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_INITIALIZATION_LOCAL_DATA, data: {} });
  expect(store.getState().shop).toMatchObject({
    contentMap: null,
    isEmpty: true,
    orderNo: 0,
    cashType: 0,
    orderSaleAmount: 0,
    timestamp: undefined,
  });
});

it('shows one network notice at a time', () => {
  const shown = () =>
    Object.entries(store.getState().netWorkErrorReducer).flatMap(([name, on]) => (on ? name : []));
  store.dispatch({ type: ACTION_NET_WORK_ERROR });
  store.dispatch({ type: ACTION_NET_NO_INTERNET_ERROR });
  expect(shown()).toEqual(['isShowNoInternetError']);
  // Clears the connection notice too, since the reducer treats both clearing actions alike.
  store.dispatch({ type: ACTION_CLEAN_NO_PERMISSION });
  expect(shown()).toEqual([]);
});

it('takes over the permission codes of new base data', () => {
  resetPermissionList(['old']);
  // A payload with neither codes nor a stall leaves the held codes alone, yet the refresh time is
  // still set.
  store.dispatch({ type: REFRESH_PERMISSION.LOAD_USER_PERMISSION, payload: {} });
  expect(getPermissionList()).toEqual(['old']);
  expect(store.getState().refreshPermissionReducer.refreshPermission.refreshTime).toBeGreaterThan(0);
  store.dispatch({ type: REFRESH_PERMISSION.LOAD_USER_PERMISSION, payload: { permissionCodeList: ['new'] } });
  expect(getPermissionList()).toEqual(['new']);
  // With a stall but no code list, the held codes are emptied rather than kept.
  store.dispatch({ type: REFRESH_PERMISSION.LOAD_USER_PERMISSION, payload: { stallVO: {} } });
  expect(getPermissionList()).toEqual([]);
});

it('shows no earnings of an earlier reply', () => {
  const load = (data: object) =>
    store.dispatch({ type: homeActionTypes.SALEAMOUNT_AND_SALERECEIPTAMOUNT, data });
  load({ totalEarningsAmount: 5, todaySaleAmount: 9 });
  // The missing earnings fall back to 0 instead of staying 5, whereas `todaySaleAmount` keeps its
  // 9 from the first reply.
  load({ totalProfitAmount: 2 });
  expect(store.getState().home.figures).toEqual({
    totalEarningsAmount: 0,
    totalProfitAmount: 2,
    todaySaleAmount: 9,
  });
});
