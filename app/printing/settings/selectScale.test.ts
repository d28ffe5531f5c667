/*
 * Runs selectScale and switchScale on a real store, with the scale's connection mocked. The status
 * mock decides when the scale seems connected, and fake timers move connectDevice from one check
 * to the next. Each test then compares the saved device, the two flags in the store and the
 * toasts, which only a tap may cause.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { refreshLoginData } from '@/login/loginData';
import { ScaleModule } from '@/platform/scale';
import { ScaleConfig } from '../ScaleConfig';
import { selectScale, switchScale } from './selectScale';

const toast = jest.spyOn(Toast, 'show').mockImplementation();
const connect = jest.spyOn(ScaleModule, 'connect').mockImplementation();
const status = jest.spyOn(ScaleModule, 'getConnectStatus');

const device = { id: 'BB:02', name: 'ZZB-2', type: 1 };
let store: AppStore;

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // clearAllMocks keeps implementations, so an answer of true from the last test would still stand
  // without this.
  status.mockResolvedValue(false);
  store = (await createAppStore()).store;
  store.dispatch(refreshLoginData({ personId: 5, stallId: 9 }));
  // switchScale connects whatever is saved, so each test has to start with nothing.
  ScaleConfig.clearDevice();
});
afterEach(() => jest.useRealTimers());

/**
 * The switch and the connection, in this order. They are separate: a scale can be switched on and
 * out of reach.
 */
const inStore = () => {
  const { scaleEnable, scaleDeviceConnected } = store.getState().user;
  return [scaleEnable, scaleDeviceConnected];
};

test('a scale that is chosen comes back with the switch, without a word', async () => {
  // With no scale saved, the switch has nothing to connect.
  store.dispatch(switchScale(true));
  expect(connect).not.toHaveBeenCalled();
  // The first false is for hangUp, which asks because the device isn't the saved one. The second
  // is the check right after connect, and true comes with the next check at 2 seconds.
  status.mockResolvedValueOnce(false).mockResolvedValueOnce(false).mockResolvedValue(true);
  void store.dispatch(selectScale(device, true));
  await jest.advanceTimersByTimeAsync(2100);
  expect(toast.mock.calls).toEqual([['切换蓝牙秤成功']]);
  expect([ScaleConfig.getDevice(), ...inStore()]).toEqual([device, true, true]);

  store.dispatch(switchScale(false));
  expect(inStore()).toEqual([false, false]);
  // The device is now the saved one, so hangUp is skipped and the first check succeeds at once.
  // The toast count stays at 1 because switchScale passes showMsg as false.
  store.dispatch(switchScale(true));
  await jest.advanceTimersByTimeAsync(100);
  expect(inStore()).toEqual([true, true]);
  expect(toast).toHaveBeenCalledTimes(1);
});

test.each([
  ['tapped', true, 1],
  ['switched on', false, 0],
])('a scale that never answers is asked for ten seconds; %s, %s', async (_how, showMsg, toasts) => {
  // Being saved, the device needs no hangUp, whose question would make seven status calls instead
  // of six.
  ScaleConfig.updateDevice(device);
  void store.dispatch(showMsg ? selectScale(device, true) : switchScale(true));
  await jest.advanceTimersByTimeAsync(60_000);
  // Six checks have five waits of 2 seconds between them, so the last is at 10 seconds. The rest
  // of the minute adds no call.
  expect([connect.mock.calls.length, status.mock.calls.length]).toEqual([1, 6]);
  expect(toast.mock.calls).toEqual(Array(toasts).fill(['请检查蓝牙秤设备']));
  // The failure leaves the switch on; only the connection is false.
  expect(inStore()).toEqual([true, false]);
});

test('a scale that is switched off while it connects stays off', async () => {
  ScaleConfig.updateDevice(device);
  store.dispatch(switchScale(true));
  await jest.advanceTimersByTimeAsync(1000);
  // This takes the turn while connectDevice waits for its check at 2 seconds. That check gets
  // true, but the turn is gone, so the result is undefined and nothing is dispatched.
  store.dispatch(switchScale(false));
  status.mockResolvedValue(true);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(inStore()).toEqual([false, false]);
});
