/*
 * Runs the account actions against a real store with faked replies and checks what each reply does
 * to the state, the toasts and the calls that leave the app. Before each test a new store gets
 * person 5 of stall 9 as the login. A test sets the reply first and then dispatches, and several
 * read the login back with `fetch` to see what the next start would find.
 */
import { Alert, Linking } from 'react-native';
import { Toast } from '../base/common/components/VRNToast/Toast';
import { appContext } from '../core/context/appContext';
import { createAppStore } from '../core/store/createAppStore';
import type { AppStore } from '../core/store/types';
import { vrnEnv } from '../platform/vrnEnv';
import { spyOnRequests } from '../testing/spyOnRequests';
import {
  checkVersion,
  downloadApk,
  fetchStallInfo,
  refreshAdvertiseList,
  updateStallNameAndPhone,
} from './accountActions';
import { refreshLoginData } from './loginData';
import { logOut } from './logOut';
import { UserInfoManager } from './UserInfoManager';

const send = spyOnRequests();
const toast = jest.spyOn(Toast, 'show').mockImplementation();

let store: AppStore;

beforeEach(async () => {
  // The stall record is asked for again after a delay, so the tests need to move the clock
  // themselves.
  jest.useFakeTimers();
  // This clears the recorded calls but keeps the implementations: toasts stay mocked, and a reply
  // set by an earlier test stays until it is replaced.
  jest.clearAllMocks();
  store = (await createAppStore()).store;
  store.dispatch(refreshLoginData({ personId: 5, stallId: 9, stallName: '旧名' }));
});

afterEach(() => jest.useRealTimers());

// An automatic check reports through `showIndexModal`, one the person asked for through
// `showMyModal`. Result 0 brings a toast only to the person who asked, and result 1 is offered
// only then. Result 2 is offered in both cases, and 3 also sets `force`.
test.each([
  // result, own check: dialog of the home pages, dialog of the settings, forced, toasts
  [0, true, false, false, false, 0],
  [0, false, false, false, false, 1],
  [1, true, false, false, false, 0],
  [1, false, false, true, false, 0],
  [2, true, true, false, false, 0],
  [2, false, false, true, false, 0],
  [3, true, true, false, true, 0],
  [3, false, false, true, true, 0],
  [4, false, false, false, false, 0],
])(
  'version check %d, automatic %s',
  async (checkResult, auto, showIndexModal, showMyModal, force, toasts) => {
    send.mockResolvedValue({ code: 200, data: { checkResult, url: 'https://host/app.apk', version: '9' } });
    await store.dispatch(checkVersion(auto));
    expect(store.getState().myReducer).toMatchObject({ showIndexModal, showMyModal, force, version: '9' });
    expect(toast).toHaveBeenCalledTimes(toasts);
  },
);

// Channel 2, as number or text, opens the address through `Linking` and leaves the dialog open.
// With channel 1 the native side downloads the package and the dialog closes.
test.each([
  [2, false],
  ['2', false],
  [1, true],
])('a package of channel %j is downloaded by the app: %s', async (channel, byApp) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const download = jest.spyOn(vrnEnv, 'downloadApk').mockImplementation();
  appContext.appBaseConfigInfo.channel = channel;
  send.mockResolvedValue({ code: 200, data: { checkResult: 3, url: 'https://host/app.apk' } });
  await store.dispatch(checkVersion(true));
  await store.dispatch(downloadApk());
  expect(download.mock.calls).toEqual(byApp ? [['https://host/app.apk', true]] : []);
  expect(open.mock.calls).toEqual(byApp ? [] : [['https://host/app.apk']]);
  expect(store.getState().myReducer.showIndexModal).toBe(!byApp);
  download.mockRestore();
});

test('an update from an unsafe address is refused with a reason, and the dialog stays', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  appContext.appBaseConfigInfo.channel = 1;
  // Apart from the scheme, this is the address that was accepted in the test before.
  send.mockResolvedValue({ code: 200, data: { checkResult: 3, url: 'http://host/app.apk' } });
  await store.dispatch(checkVersion(true));
  await store.dispatch(downloadApk());
  expect(alert.mock.calls).toEqual([[expect.stringContaining('更新包地址无效')]]);
  expect(store.getState().myReducer.showIndexModal).toBe(true);
});

test('the stall record is asked for until it comes, but not after the login has ended', async () => {
  send.mockResolvedValue({ code: 100002, msg: '' });
  await store.dispatch(fetchStallInfo());
  await jest.advanceTimersByTimeAsync(2000);
  // One request goes out at once and one more within two seconds. Only the later one is marked as
  // a repeat.
  expect(send.mock.calls.map(([, , , options]) => options)).toMatchObject([
    { isRepeat: false },
    { isRepeat: true },
  ]);
  send.mockResolvedValue({ code: 200, data: { address: '3 号门' } });
  await jest.advanceTimersByTimeAsync(10000);
  // Ten more seconds bring just the third request: its reply holds the record, which ends the
  // asking.
  expect(send).toHaveBeenCalledTimes(3);
  expect([store.getState().myReducer.stallInfo, appContext.stallInfo]).toEqual([
    { address: '3 号门' },
    { address: '3 号门' },
  ]);

  // A new login for the second half. The calls are not cleared, so counting goes on from three.
  store = (await createAppStore()).store;
  store.dispatch(refreshLoginData({ personId: 5, stallId: 9 }));
  send.mockResolvedValue({ code: 500, msg: '' });
  await store.dispatch(fetchStallInfo());
  store.dispatch(logOut());
  await jest.advanceTimersByTimeAsync(10000);
  // The fourth request was refused, and the logout came before it could be repeated.
  expect(send).toHaveBeenCalledTimes(4);
});

test('a name that the stall has got on another phone holds here, too, also after the next start', async () => {
  send.mockResolvedValue({ code: 200, data: { stallName: '青禾' } });
  await store.dispatch(fetchStallInfo());
  expect(store.getState().user.userInfo?.stallName).toBe('青禾');
  // `fetch` replaces the person in memory with the saved login, so this passes only if the new
  // name was saved as well.
  expect(UserInfoManager.getInstance().fetch().getStallName()).toBe('青禾');
});

test('an empty list of banners replaces the old one quietly, a refused one keeps it', async () => {
  const callback = jest.fn();
  // The rounds share one store, so their order matters: the refusal in the second must keep the
  // banner from the first, and the third, accepted but without data, empties the list.
  for (const [answer, held] of [
    [{ code: 200, data: [{ id: 1 }] }, [{ id: 1 }]],
    [{ code: 500 }, [{ id: 1 }]],
    [{ code: 200 }, []],
  ] as const) {
    send.mockResolvedValue(answer);
    await store.dispatch(refreshAdvertiseList('APP_INDEX', callback));
    expect(store.getState().myReducer.adList).toEqual(held);
  }
  // Two of the three answers were accepted, yet the callback ran once.
  expect(callback).toHaveBeenCalledTimes(1);
});

// A refusal shows the message of the reply, or a fixed text if that is empty. In both cases the
// old name stays.
test.each([
  [{ code: 200 }, '新名', '修改成功'],
  [{ code: 500, msg: '' }, '旧名', '修改失败'],
  [{ code: 500, msg: '名称重复' }, '旧名', '名称重复'],
])('a new stall name answered with %j', async (answer, stallName, message) => {
  send.mockResolvedValue(answer);
  await store.dispatch(updateStallNameAndPhone('新名', '1'));
  expect(toast.mock.calls).toEqual([[message]]);
  expect(store.getState().user.userInfo?.stallName).toBe(stallName);
  // For the refused names this reads the login saved during setup, which must still hold the old
  // name.
  expect(UserInfoManager.getInstance().fetch().getStallName()).toBe(stallName);
});
