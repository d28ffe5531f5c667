/*
 * Feeds the three push listeners with made-up messages and looks at what they do: log out, leave a
 * note, emit an event, open a page or set the badge. One set of listeners serves all tests. This
 * works because the login state and the platform are read at the time of a message, so each test
 * can change them beforehand. Navigation, dialogs, the logout and the push service are mocked.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { AppStore } from '@/core/store/types';
import { appActionTypes } from '@/login/appActionTypes';
import { logOut } from '@/login/logOut';
import { UserInfoManager } from '@/login/UserInfoManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { notes } from '@/platform/notes';
import { AliyunPush } from '@/platform/push';
import { createPushListeners } from './createPushListeners';

jest.mock('@/login/logOut', () => ({ logOut: jest.fn(() => ({ type: 'logOut' })) }));
const platform = { isiOS: false, isAndroid: true };
// Getters, so that a change to `platform` is seen at the next reading. Plain values would be fixed
// when the mock is made.
jest.mock('@/platform/flags', () => ({
  get isiOS() {
    return platform.isiOS;
  },
  get isAndroid() {
    return platform.isAndroid;
  },
}));
jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

const { STORAGE_KEY_RELOGIN, STORAGE_KEY_STAFF_OPERATION_CHANGED } = appActionTypes;
const PHONE = '13800000001';

const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const showTip = jest.spyOn(Modal, 'showTip').mockImplementation();
const areShown = jest.spyOn(AliyunPush, 'isNotificationEnabled').mockResolvedValue(true);
let isLoggedIn: boolean;
/**
 * Only the parts of the store that the listeners use. `getState` looks at `isLoggedIn` afresh each
 * time.
 */
const store = { dispatch: jest.fn(), getState: () => ({ user: { isLoggedIn } }) } as unknown as AppStore;
const listeners = createPushListeners({ navigation: { dispatch: jest.fn() } }, store);

/**
 * `data` is JSON text inside the JSON text of `extra`, so it has to be parsed twice.
 */
const notification = (type: string, data?: object) => ({
  title: '提醒',
  extra: JSON.stringify({ type, data: data && JSON.stringify(data) }),
});

beforeEach(() => {
  // Forgets the calls but keeps the mocked behaviour, so notifications still count as enabled in
  // the next test.
  jest.clearAllMocks();
  Object.assign(platform, { isiOS: false, isAndroid: true });
  isLoggedIn = true;
  // Notes outlast a test, and a text left by an earlier one could pass for a new result.
  notes.remove(STORAGE_KEY_RELOGIN);
  notes.remove(STORAGE_KEY_STAFF_OPERATION_CHANGED);
  UserInfoManager.getInstance().setUserInfo({ phone: PHONE });
});

it('logs out when the account is changed or used elsewhere, and leaves the reason for the login screen', () => {
  listeners.receivePushListener({ type: 'OFFLINE', data: '员工信息已变更' });
  expect(notes.getText(STORAGE_KEY_STAFF_OPERATION_CHANGED)).toBe('员工信息已变更');
  // Made from local parts, so it reads 04:05 in any time zone.
  const lastLoginTime = new Date(2027, 0, 2, 4, 5).getTime();
  listeners.receivePushListener({ code: '6011', phone: PHONE, lastLoginTime });
  expect(notes.getText(STORAGE_KEY_RELOGIN)).toBe('04:05');
  // Without a time the present moment is used, so only the form of the text can be checked. The
  // code is a number here and text above; both must match.
  listeners.receivePushListener({ code: 6011, phone: PHONE });
  expect(notes.getText(STORAGE_KEY_RELOGIN)).toMatch(/^\d\d:\d\d$/);
  expect(logOut).toHaveBeenCalledTimes(3);
});

it('asks to log in again when the fees have changed, whatever the code', () => {
  // Code and phone would also fit the logout at once. That it waits for the dialog shows that
  // `type` is looked at first.
  listeners.receivePushListener({ type: 'finishConfig', code: 6011, phone: PHONE });
  expect(logOut).not.toHaveBeenCalled();
  showTip.mock.calls[0][0].pressConfirm?.();
  expect(logOut).toHaveBeenCalled();
});

it('keeps the login of whom a message does not concern', () => {
  // Another phone number, an empty message and an ended login are the three cases in which nothing
  // may happen.
  listeners.receivePushListener({ code: 6011, phone: '13900000000' });
  listeners.receivePushListener({});
  isLoggedIn = false;
  listeners.receivePushListener({ type: 'finishConfig' });
  listeners.receivePushListener({ code: 6011, phone: PHONE });
  expect(logOut).not.toHaveBeenCalled();
  expect(showTip).not.toHaveBeenCalled();
});

it('tells the home page of repayments and shop orders, while notifications may show', async () => {
  const emit = jest.spyOn(deviceEvents, 'emit');
  const told = () =>
    emit.mock.calls.filter(([name]) => name === 'PUSH_MESSAGE').map(([, payload]) => payload);
  await listeners.notificationPushListener(notification('messageCenter_repay'));
  await listeners.notificationPushListener(notification('messageCenter_reserveOrder'));
  await listeners.notificationPushListener(notification('messageCenter_systemNotice'));
  await listeners.notificationPushListener(notification('other'));
  // Holds for the next question only. The repayment that follows is like the first one, but isn't
  // told.
  areShown.mockResolvedValueOnce(false);
  await listeners.notificationPushListener(notification('messageCenter_repay'));
  expect(told()).toEqual([{ type: 1 }, { type: 2 }]);
});

it('opens what a notification is about, but never over a buyer', () => {
  const isAtBuyer = jest.spyOn(navigatorTool, 'lastPageIsBuyerDetail').mockReturnValue(true);
  listeners.onNotificationOpened(notification('messageCenter_repay'));
  listeners.onNotificationOpened(notification('messageCenter_systemNotice'));
  listeners.onNotificationOpened(notification('other'));
  // Nothing was pushed for three different reasons: a buyer's page, a notice without an id and a
  // type that isn't handled.
  expect(push).not.toHaveBeenCalled();
  isAtBuyer.mockReturnValue(false);
  listeners.onNotificationOpened(notification('messageCenter_repay'));
  // The `&` in the id must become `%26`, or the address would end the id at 7.
  listeners.onNotificationOpened(notification('messageCenter_systemNotice', { id: '7&8' }));
  expect(push.mock.calls).toEqual([
    ['Message'],
    ['PublicWeb', { title: '系统公告', url: 'app-notice-detail?id=7%268' }],
  ]);
});

// The second column lists the numbers set: one less than the badge, never below zero, and none at
// all without a badge.
it.each([
  [3, [2]],
  ['1', [0]],
  [0, [0]],
  [undefined, []],
])('an opened notification with the badge %s sets that of the app on an iPhone to %j', (badge, set) => {
  Object.assign(platform, { isiOS: true, isAndroid: false });
  const setBadge = jest.spyOn(AliyunPush, 'setIOSBadgeNumber').mockResolvedValue({ isSuccess: true });
  const sync = jest.spyOn(AliyunPush, 'syncIOSBadgeNumber').mockResolvedValue({ isSuccess: true });
  listeners.onNotificationOpened({ type: 'other', aps: { badge } });
  expect(setBadge.mock.calls.flat()).toEqual(set);
  expect(sync.mock.calls.flat()).toEqual(set);
});
