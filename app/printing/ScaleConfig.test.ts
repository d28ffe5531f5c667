import { createAppStore } from '../core/store/createAppStore';
import type { AppStore } from '../core/store/types';
import { refreshLoginData } from '../login/loginData';
import { ScaleModule } from '../platform/scale';
import { vrnEnv } from '../platform/vrnEnv';
import { changeScaleOpenStatus } from './deviceSwitches';
import { ScaleConfig } from './ScaleConfig';

const connect = jest.spyOn(ScaleModule, 'connect').mockImplementation();
const status = jest.spyOn(ScaleModule, 'getConnectStatus');
const bluetooth = jest.spyOn(vrnEnv, 'getBtStatus');

let store: AppStore;

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  status.mockResolvedValue(false);
  bluetooth.mockResolvedValue(1);
  store = (await createAppStore()).store;
  store.dispatch(refreshLoginData({ personId: 5, stallId: 9 }));
  ScaleConfig.updateDevice({ id: 'BB:02', name: 'ZZB-1' });
  ScaleConfig.updateDeviceStatus(true);
});

afterEach(() => jest.useRealTimers());

const start = async () => {
  store.dispatch(ScaleConfig.init());
  await jest.advanceTimersByTimeAsync(30_000);
  const { scaleEnable, scaleDeviceConnected } = store.getState().user;
  return { connects: connect.mock.calls.length, scaleEnable, scaleDeviceConnected };
};

test('a scale that never answers is asked three times', async () => {
  expect(await start()).toEqual({ connects: 3, scaleEnable: true, scaleDeviceConnected: false });
});

test('a scale that answers the second time is in use', async () => {
  status.mockResolvedValueOnce(false).mockResolvedValue(true);
  expect(await start()).toEqual({ connects: 2, scaleEnable: true, scaleDeviceConnected: true });
});

test('nothing is connected while the switch or Bluetooth is off, or without a scale', async () => {
  bluetooth.mockResolvedValueOnce(0);
  expect(await start()).toMatchObject({ connects: 0, scaleEnable: true });
  ScaleConfig.clearDevice();
  expect(await start()).toMatchObject({ connects: 0, scaleEnable: true });
  ScaleConfig.updateDevice({ id: 'BB:02' });
  store.dispatch(changeScaleOpenStatus(false, false));
  expect(await start()).toMatchObject({ connects: 0, scaleEnable: false });
});

test('a scale that is switched off while it connects stays off', async () => {
  status.mockResolvedValue(true);
  store.dispatch(ScaleConfig.init());
  store.dispatch(changeScaleOpenStatus(false, false));
  expect(await start()).toMatchObject({ scaleEnable: false, scaleDeviceConnected: false });
  expect(ScaleConfig.isScaleEnabled()).toBe(false);
});

test("after a change of stall the old one's scale is let go, unless they share it", async () => {
  const disconnect = jest.spyOn(ScaleModule, 'disconnect').mockImplementation();
  const move = async (stallId: number, id: string) => {
    store.dispatch(refreshLoginData({ personId: 5, stallId }));
    ScaleConfig.updateDevice({ id });
    disconnect.mockClear();
    await start();
    return disconnect.mock.calls.length;
  };
  await start();
  expect(await move(10, 'BB:02')).toBe(0);
  expect(await move(11, 'CC:03')).toBe(1);
});
