/*
 * Runs login, logout, change of stall, configuration and base data against a real store, with a
 * table of answers in place of the backend. A test sets the answer for a path, dispatches an
 * action and reads what is left in the store, the app context, the singletons and the storage.
 * Much of that outlives a test, so each one begins with a logout and ends by emptying the storage.
 * Fake timers drive the repeated requests, and held answers let a logout or another login come
 * between a request and its reply.
 */
import { Toast } from '../base/common/components/VRNToast/Toast';
import { CASH_ACTION_TYPES } from '../business/cashier/actionTypes';
import { ConfigData } from '../business/cashier/cart/ConfigData';
import {
  getLastGoodsGrossWeight,
  setLastGoodsGrossWeight,
} from '../business/cashier/cart/lastGoodsGrossWeight';
import { SHOP_ACTION_TYPES } from '../business/cashier/cart/state';
import { getBasketConfigList } from '../business/cashier/goodsEntry/basketTypes';
import { getBusinessDetail } from '../business/home/homeFigures';
import { AliyunPushManager } from '../common/service/AliyunPushManager';
import { appContext } from '../core/context/appContext';
import { formDB } from '../core/form/FormDB';
import { createAppStore } from '../core/store/createAppStore';
import type { AppStore } from '../core/store/types';
import { deviceEvents } from '../platform/deviceEvents';
import { storage } from '../platform/storage';
import { type Answer, spyOnRequests } from '../testing/spyOnRequests';
import { fetchStallInfo, refreshAdvertiseList } from './accountActions';
import { refreshBaseData } from './baseDataActions';
import { changeStall } from './changeStall';
import { configManager } from './config/configManager';
import { fetchConfig } from './configActions';
import { formatConfig } from './formatConfig';
import { fetchLoginData } from './loginData';
import { logOut } from './logOut';
import { getPermissionList } from './permissions/heldPermissionCodes';
import { getDeviceInfo, logIn, updateToken } from './sessionActions';
import { UserInfoManager } from './UserInfoManager';

const OFFLINE = { code: 100001, msg: '网络未连接，请检查网络' };
const NO_ANSWER = { code: 100002, msg: '网络异常,请稍后重试' };

/**
 * The number runs through the token, the stall and the permission code, so an assertion can tell
 * whose data is left: loginOf(2) gives token-2, 商行2 and 02.004.002. The person stays the same.
 */
const loginOf = (stall: number) => ({
  accessToken: `token-${stall}`,
  personId: 5,
  phone: '13800000000',
  name: '老李',
  roles: ['stall_owner'],
  permissionCodeList: [`02.004.00${stall}`],
  accountType: 1,
  existAccounts: true,
  vrnStall: { id: stall, name: `商行${stall}`, type: 2 },
});

let store: AppStore;
/** What the backend answers, by the end of the path; a promise keeps the request waiting. */
let answers: Record<string, Answer | Promise<Answer>>;
/**
 * The addresses in the order of sending; a test empties it to count from that point on.
 */
let asked: string[];
const send = spyOnRequests();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const removeAlias = jest.spyOn(AliyunPushManager.getInstance(), 'removeAlias').mockResolvedValue();

const login = { phone: '13800000000', code: '1234', loginMode: 2, mac: 'mac', address: '' };
/**
 * Moves the clock by nothing: replies that are ready get handled, but repeats that wait for a
 * later time don't run.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(async () => {
  jest.useFakeTimers();
  appContext.appBaseConfigInfo.envName = 'dev';
  asked = [];
  // One payment method is enough to tell a loaded configuration from a cleared one.
  answers = { 'config/app': { code: 200, data: { payMethodConfigList: [{ payMethod: 1 }] } } };
  send.mockImplementation(async (url) => {
    asked.push(url);
    // The answer is looked up when the request is sent, and a later change of the table doesn't
    // reach it. A path without an entry gets a bare success with no data.
    const path = Object.keys(answers).find((end) => url.endsWith(end));
    return path ? answers[path] : { code: 200 };
  });
  store = (await createAppStore()).store;
  // A fresh store isn't enough: the token, the user record and the permission codes live in
  // modules, and the logout clears them.
  store.dispatch(logOut());
  // Forgets the calls that the logout made but keeps the mocks' implementations, so requests are
  // still answered from the table.
  jest.clearAllMocks();
});

afterEach(() => {
  // A saved login or a note that a phone was reported would otherwise carry over into the next
  // test.
  for (const key of storage.keys()) {
    storage.remove(key);
  }
  jest.useRealTimers();
});

/** Keeps requests to the path waiting until the returned function answers them. */
function hold(path: string): (answer: Answer) => Promise<void> {
  // The promise's executor runs at once, so the real resolver has replaced this placeholder before
  // the function returns.
  let answer: (value: Answer) => void = () => undefined;
  answers[path] = new Promise((resolve) => {
    answer = resolve;
  });
  return async (value) => {
    answer(value);
    await settle();
  };
}

async function enterStall(stall: number) {
  answers['v720/login'] = { code: 200, data: loginOf(stall) };
  await store.dispatch(logIn(login));
  await store.dispatch(fetchConfig());
}

test('a login is in force and saved at once', async () => {
  const callback = jest.fn();
  answers['v720/login'] = { code: 200, data: loginOf(1) };
  await store.dispatch(logIn(login, callback));
  expect(callback).toHaveBeenCalledWith(expect.objectContaining({ stallId: 1, adminFlag: true, orgId: 1 }));
  expect(store.getState().user).toMatchObject({ isLoggedIn: true, userInfo: { stallName: '商行1' } });
  expect(appContext).toMatchObject({ accessToken: 'token-1', personId: 5, stallId: 1 });
  expect(storage.getText('STORAGE_KEY_PHONE')).toBe('13800000000');

  // A second store stands for the next start of the app: it gets the login from what was saved,
  // with no request.
  const nextStart = (await createAppStore()).store;
  nextStart.dispatch(fetchLoginData());
  expect(nextStart.getState().user).toMatchObject({ isLoggedIn: true, userInfo: { stallId: 1 } });
});

test('a login that the device has no room to keep is in force until the app ends', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const write = jest.spyOn(storage, 'setText').mockImplementation(() => {
    throw new Error('full');
  });
  answers['v720/login'] = { code: 200, data: loginOf(1) };
  // Restored even if the login fails, because clearing the mocks between tests would leave the
  // throwing write in place.
  await store.dispatch(logIn(login)).finally(() => write.mockRestore());
  expect(store.getState().user).toMatchObject({ isLoggedIn: true, userInfo: { stallId: 1 } });
});

test('a reply without a stall still logs in', async () => {
  answers['v720/login'] = { code: 200, data: { accessToken: 'token', personId: 5 } };
  await store.dispatch(logIn(login));
  // A missing stall becomes the id 0 and an empty name, not undefined.
  expect(store.getState().user).toMatchObject({ isLoggedIn: true, userInfo: { stallId: 0, stallName: '' } });
  expect(UserInfoManager.getInstance().fetch().getAccessToken()).toBe('token');
});

// Only the fields named in the second column are compared. Without a stall in the reply orgId is
// 0, where the login to stall 1 above has 1.
test.each<[unknown, object]>([
  [undefined, { adminFlag: false, orgId: 0 }],
  [
    { accountType: '1', existAccounts: false },
    { adminFlag: false, orgId: 0 },
  ],
  [
    { accountType: 1, vrnStall: { nickname: '李记' } },
    { adminFlag: true, shortStallName: '李记' },
  ],
])('the reply %j becomes the record %j', (reply, record) => {
  expect(formatConfig(reply as Parameters<typeof formatConfig>[0])).toMatchObject(record);
});

// The first three codes are shown through the store's state and bring no toast, hence undefined in
// the last column. The other two show their message as a toast.
test.each<[Answer, object, string | undefined]>([
  [{ code: 6001, msg: 'x' }, { dialogState: true }, undefined],
  [{ code: 7006, msg: '验证码错误' }, { notCodePowerRes: { code: 7006, msg: '验证码错误' } }, undefined],
  [
    { code: 9005, msg: '无权限' },
    { showNoPermissionRemind: true, noPermissionRemindContent: '无权限' },
    undefined,
  ],
  [{ code: 5000, msg: '稍后再试' }, { loginState: false }, '稍后再试'],
  [OFFLINE, { loginState: false }, OFFLINE.msg],
])('a login refused with %j tells the person why', async (answer, state, message) => {
  const callback = jest.fn();
  answers['v720/login'] = answer;
  await store.dispatch(logIn(login, callback));
  // A failed login calls back with false; a successful one passes the user's record.
  expect(callback).toHaveBeenCalledWith(false);
  expect(store.getState().user).toMatchObject(state);
  expect(store.getState().user.isLoggedIn).toBeFalsy();
  expect(toast.mock.calls[0]?.[0]).toBe(message);
});

test('a logout leaves nothing of the stall and may be repeated', async () => {
  const rebuilt = jest.fn();
  const listener = deviceEvents.addListener('resetVrnStore', rebuilt);
  await enterStall(1);
  expect(configManager.getPayMethodConfigList()).toHaveLength(1);
  store.dispatch({ type: 'REFRESH_PERMISSION.LOAD_USER_PERMISSION', payload: {} });
  store.dispatch(logOut('cancelAccount'));
  store.dispatch(logOut());
  listener.remove();

  // Each logout sends the event, but the alias is removed only while there is a token. The first
  // call empties the token, so the second finds none; it also has no cause, so there is one toast.
  expect(rebuilt).toHaveBeenCalledTimes(2);
  expect(removeAlias).toHaveBeenCalledTimes(1);
  expect(toast.mock.calls).toEqual([['账号已注销']]);
  expect(appContext.accessToken).toBe('');
  expect(getPermissionList()).toEqual([]);
  expect(configManager.getPayMethodConfigList()).toEqual([]);
  const { user, config, refreshPermissionReducer } = store.getState();
  expect([user.isLoggedIn, user.userInfo, config.haveConfig]).toEqual([false, undefined, false]);
  expect(refreshPermissionReducer.refreshPermission.refreshTime).toBe(0);
  expect(UserInfoManager.getInstance().fetch().getUserInfo()).toBeUndefined();
});

test('a refused configuration logs out; without an answer of the backend it is asked for until it comes', async () => {
  await enterStall(1);
  store.dispatch({ type: 'DELETE_CONFIG' });
  answers['config/app'] = NO_ANSWER;
  await store.dispatch(fetchConfig());
  // Two repeats fit into these 250 ms, and the next one falls within the 100 ms that pass further
  // down.
  await jest.advanceTimersByTimeAsync(250);
  // The first request belongs to enterStall and is cut off. Of the rest, only those sent by the
  // timer are marked as repeats.
  const tries = send.mock.calls.filter(([url]) => url.endsWith('config/app')).slice(1);
  expect(tries.map(([, , , options]) => options)).toMatchObject([
    { isRepeat: false },
    { isRepeat: true },
    { isRepeat: true },
  ]);
  expect(store.getState().user.isLoggedIn).toBe(true);
  answers['config/app'] = { code: 200, data: {} };
  const reloadHome = jest.fn();
  const listener = deviceEvents.addListener('HomeDataRefresh', reloadHome);
  await jest.advanceTimersByTimeAsync(100);
  listener.remove();
  expect(store.getState().config.haveConfig).toBe(true);
  // Its figures got no answer either.
  expect(reloadHome).toHaveBeenCalledTimes(1);

  // With a configuration in hand, being offline leads to no further request, and the old
  // configuration stays in force.
  asked = [];
  answers['config/app'] = OFFLINE;
  await store.dispatch(fetchConfig());
  await jest.advanceTimersByTimeAsync(1000);
  expect(asked).toHaveLength(1);
  expect(store.getState().config.haveConfig).toBe(true);

  // A 504 is handled like a missing answer: the login stays, and the configuration is asked for
  // again within the three seconds below.
  store.dispatch({ type: 'DELETE_CONFIG' });
  answers['config/app'] = { code: 504, msg: '系统繁忙，请稍后再试' };
  await store.dispatch(fetchConfig());
  answers['config/app'] = { code: 200, data: {} };
  await jest.advanceTimersByTimeAsync(3000);
  expect(store.getState()).toMatchObject({ user: { isLoggedIn: true }, config: { haveConfig: true } });

  // This is a real refusal, so it ends the login. The single toast also shows that the failures
  // before it stayed silent.
  answers['config/app'] = { code: 5000, msg: '商行已到期' };
  await store.dispatch(fetchConfig());
  expect(toast.mock.calls).toEqual([['商行已到期']]);
  expect(store.getState()).toMatchObject({ user: { isLoggedIn: false }, config: { haveConfig: false } });
});

test.each<[string, Answer, object]>([
  ['refused', { code: 5000, msg: 'x' }, { isLoggedIn: true, userInfo: { stallId: 1 } }],
  ['offline', OFFLINE, { isLoggedIn: false }],
  ['without an answer', NO_ANSWER, { isLoggedIn: false }],
])('a change of stall %s', async (_, answer, user) => {
  await enterStall(1);
  store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_REMARK_CHANGE, data: { remark: 'open cart' } });
  formDB.formUpdateValue('buyer', 'name', 'half a buyer');
  answers['switchover/stall'] = answer;
  // Only the refusal keeps the login. Being offline or getting no answer ends it, although the
  // stall hasn't changed on the device.
  await store.dispatch(changeStall(2));
  expect(store.getState().user).toMatchObject(user);
  // Who stays in the stall goes on with the form.
  expect(formDB.formGetValue('buyer', 'name')).toBe('userInfo' in user ? 'half a buyer' : undefined);
  // The cart is still here even where the login has ended: the logout only announces a fresh
  // store, and nothing in this test builds one.
  expect(store.getState().shop).toMatchObject({ remark: 'open cart' });
  expect(toast.mock.calls).toEqual([[answer.msg]]);
});

test('a change of stall empties the cart, tells the home page and loads the new configuration', async () => {
  const events: unknown[] = [];
  const listeners = (['HomeDataRefresh', 'SWITCH_STALL_NOTICE'] as const).map((name) =>
    deviceEvents.addListener(name, (payload) => events.push([name, payload])),
  );
  await enterStall(1);
  store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_REMARK_CHANGE, data: { remark: 'open cart' } });
  answers['switchover/stall'] = { code: 200, data: loginOf(2) };
  asked = [];
  await store.dispatch(changeStall(2));
  // The change of stall is done before its configuration has arrived, so the reply needs this
  // extra turn.
  await settle();
  for (const listener of listeners) {
    listener.remove();
  }
  expect(events).toEqual([
    ['HomeDataRefresh', { loading: true }],
    ['SWITCH_STALL_NOTICE', undefined],
  ]);
  // The configuration is asked for only after the switch, so that it is the new stall's.
  expect(asked.map((url) => url.split('vrn-saas-api/')[1])).toEqual(['v720/switchover/stall', 'config/app']);
  expect(store.getState()).toMatchObject({
    user: { userInfo: { stallId: 2 } },
    config: { haveConfig: true },
  });
  expect(store.getState().shop).not.toHaveProperty('remark');
  expect(getPermissionList()).toEqual(['02.004.002']);
});

test('while the new stall is loading, nothing of the old one passes for its', async () => {
  await enterStall(1);
  answers['stall/view'] = { code: 200, data: { address: '3 号门' } };
  answers['api/index'] = { code: 200, data: { todaySaleAmount: 80 } };
  await store.dispatch(fetchStallInfo());
  await store.dispatch(getBusinessDetail());
  expect(store.getState().home.figures?.todaySaleAmount).toBe(80);

  // Three requests of stall 1 are left waiting here and answered only after the change. Their
  // replies have to be dropped, along with the values set below, some of which live outside the
  // store.
  const answerFigures = hold('api/index');
  store.dispatch(getBusinessDetail());
  const answerBaskets = hold('basket/basketList');
  void getBasketConfigList();
  const answerAdverts = hold('list/APP_INDEX');
  store.dispatch(refreshAdvertiseList('APP_INDEX'));
  store.dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_DATA, data: { discountAmount: 5 } });
  setLastGoodsGrossWeight(1500);
  ConfigData.getIntance().bookInfo = { reserverPersonName: '王霞', reserverPersonPhone: '13900000000' };
  // Holds back the new configuration, so that the assertions see the time in which stall 2 is
  // entered but not yet configured.
  hold('config/app');
  answers['switchover/stall'] = { code: 200, data: loginOf(2) };
  await store.dispatch(changeStall(2));
  await answerFigures({ code: 200, data: { todaySaleAmount: 90 } });
  await answerBaskets({ code: 200, data: [{ basketType: 1, basketUnitPrice: 15 }] });
  await answerAdverts({ code: 200, data: [{ id: 1 }] });
  const { cash, config, home, myReducer } = store.getState();
  expect(ConfigData.getIntance()).toEqual(new ConfigData());
  expect(myReducer.adList).toEqual([]);
  expect(cash).not.toHaveProperty('discountAmount');
  // The figures must be neither the 80 loaded before the change nor the 90 that came after it.
  expect([config.haveConfig, home.figures?.todaySaleAmount, myReducer.stallInfo]).toEqual([
    false,
    undefined,
    undefined,
  ]);
  expect([configManager.havConfig(), appContext.stallInfo]).toEqual([false, {}]);
  expect(getLastGoodsGrossWeight()).toBe(0);
});

test('of two logins under way the first one to be answered counts', async () => {
  const answerFirst = hold('v720/login');
  store.dispatch(logIn(login));
  // Lets the first request go out before enterStall puts another answer under the same path.
  await settle();
  await enterStall(2);
  await answerFirst({ code: 200, data: loginOf(1) });
  expect(store.getState().user.userInfo?.stallId).toBe(2);
  expect(appContext.accessToken).toBe('token-2');
});

// Each reply would succeed if it came in time, so only the logout in between can keep its data
// out.
test.each([
  ['v720/loginByToken', () => updateToken({ selectStallId: 1, mac: 'mac' }), loginOf(1)],
  ['v720/switchover/stall', () => changeStall(2), loginOf(2)],
  ['config/app', fetchConfig, { config: {} }],
  ['user/baseData', () => refreshBaseData({ refreshTime: 0 }, true), { permissionCodeList: ['02.001.002'] }],
])('an answer to %s that comes after the logout brings nothing back', async (path, action, data) => {
  await enterStall(1);
  const answer = hold(path);
  store.dispatch(action());
  await settle();
  // Proves that the request was already under way; without it the test could pass with nothing
  // sent.
  expect(asked.at(-1)).toContain(path);
  store.dispatch(logOut());
  await answer({ code: 200, data });
  expect(store.getState()).toMatchObject({ user: { isLoggedIn: false }, config: { haveConfig: false } });
  expect([appContext.accessToken, getPermissionList()]).toEqual(['', []]);
  expect(UserInfoManager.getInstance().fetch().getUserInfo()).toBeUndefined();
});

test('a refusal meant for an ended login doesn’t end the same person’s next one', async () => {
  await enterStall(1);
  const answer = hold('config/app');
  store.dispatch(fetchConfig());
  await settle();
  store.dispatch(logOut());
  // Person and stall are the same as before, and only the token differs. The refusal below belongs
  // to token-1, so it must not end the login that holds "newer".
  answers['v720/login'] = { code: 200, data: { ...loginOf(1), accessToken: 'newer' } };
  await store.dispatch(logIn(login));
  await answer({ code: 5000, msg: '登录已失效' });
  expect(store.getState().user.isLoggedIn).toBe(true);
});

test('base data is asked for once a day, or when forced', async () => {
  // Months count from 0, so this is 10 May at 23:00, one hour before the day changes.
  jest.setSystemTime(new Date(2026, 4, 10, 23));
  await enterStall(1);
  answers['user/baseData'] = {
    code: 200,
    data: { permissionCodeList: ['02.001.002'], stallVO: { type: 5 } },
  };
  const refresh = async (force: boolean) => {
    asked = [];
    store.dispatch(refreshBaseData(store.getState().refreshPermissionReducer.refreshPermission, force));
    await settle();
    return asked.length;
  };
  // The first call asks, the second finds the day's data already there, and the third is forced.
  expect([await refresh(false), await refresh(false), await refresh(true)]).toEqual([1, 0, 1]);
  expect([getPermissionList(), appContext.type]).toEqual([['02.001.002'], 5]);
  jest.setSystemTime(new Date(2026, 4, 11, 1));
  // Only two hours have passed, but the date is another one: the calendar day decides, not a span
  // of 24 hours.
  expect(await refresh(false)).toBe(1);

  // Overwritten so that the 5 has to come back. The reply below carries no data, so it comes from
  // the base data loaded earlier; the login itself gave 2.
  appContext.type = 1;
  answers['user/baseData'] = NO_ANSWER;
  await refresh(true);
  expect(appContext.type).toBe(5);
});

test('a phone is reported until it succeeds, then never again for this person and stall', async () => {
  await enterStall(1);
  asked = [];
  answers['buried/point'] = NO_ANSWER;
  await getDeviceInfo();
  answers['buried/point'] = { code: 200 };
  await getDeviceInfo();
  await getDeviceInfo();
  // Three calls make two requests: the first gets no answer, the second succeeds, and the third
  // has nothing left to report.
  expect(asked).toHaveLength(2);
});
