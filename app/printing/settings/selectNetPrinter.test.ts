/*
 * Runs selectNetPrinter on a real store against simulated Bluetooth printers and a mocked backend.
 * The mocks of LocalPrintManage share reach, connected and attempt, which stand for the radio:
 * connect starts a timer, getPrintStatus reads the result and disconnect ends it after a delay.
 * Fake timers drive both the printers and the waits in connectDevice, so each test picks a
 * printer, moves the clock on and then looks at what is saved, what is connected and what was
 * said.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { printerTypeConst } from '@/core/constants';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import type { PrinterEntry } from '@/login/config/savedPrinter';
import { refreshLoginData } from '@/login/loginData';
import { LocalPrintManage } from '@/platform/printers';
import { storage } from '@/platform/storage';
import { spyOnRequests } from '@/testing/spyOnRequests';
import { PrintConfig } from '../PrintConfig';
import { selectNetPrinter } from './selectNetPrinter';

const send = spyOnRequests();
const toast = jest.spyOn(Toast, 'show').mockImplementation();

const createPrinter = (id: string): PrinterEntry => ({
  printerType: printerTypeConst.bluetoothPrinter,
  printerTarget: { id, name: id },
});
const cloudPrinter = { printerType: printerTypeConst.cloudPrinter, printerTarget: { id: 31, type: 3 } };

/** Printers near the phone: after how many seconds each answers. */
let reach: Record<string, number | undefined>;
let connected: string | undefined;
/**
 * The connection that is still being made. There is one at most, because connect drops the one
 * before it.
 */
let attempt: ReturnType<typeof setTimeout> | undefined;

/**
 * It returns before the printer has answered, so success can be seen only by asking for the
 * status.
 */
const connect = jest.spyOn(LocalPrintManage, 'connect').mockImplementation(async (id) => {
  const seconds = reach[id];
  clearTimeout(attempt);
  if (seconds === undefined) return;
  attempt = setTimeout(() => {
    connected = id;
  }, seconds * 1000);
});
jest.spyOn(LocalPrintManage, 'getPrintStatus').mockImplementation(async () => connected !== undefined);
jest.spyOn(LocalPrintManage, 'disconnect').mockImplementation(async () => {
  clearTimeout(attempt);
  // Phones answer before the connection has really ended.
  setTimeout(() => {
    connected = undefined;
  }, 300);
});

let store: AppStore;

beforeEach(async () => {
  jest.useFakeTimers();
  // This forgets the calls but keeps the mocked implementations above.
  jest.clearAllMocks();
  // A printer saved by the test before would otherwise count as the saved one here.
  for (const key of storage.keys()) storage.remove(key);
  // Four checks two seconds apart end 6 seconds after connect, so 3 is in time and 9 is not.
  reach = { near: 0, slow: 3, late: 9 };
  connected = undefined;
  store = (await createAppStore()).store;
  store.dispatch(refreshLoginData({ personId: 5, stallId: 9 }));
});
afterEach(() => jest.useRealTimers());

/**
 * The thunk isn't awaited, as it waits for timers that move only on the next line. The default of
 * 30 seconds outlasts a full hangUp of 2 seconds and the 6 seconds of checks.
 */
async function select(printer: PrinterEntry, seconds = 30): Promise<void> {
  void store.dispatch(selectNetPrinter(printer));
  await jest.advanceTimersByTimeAsync(seconds * 1000);
}

/**
 * Reads the id from the saved configuration and not from the store.
 */
const saved = () => PrintConfig.getPrinter()?.printerTarget.id;

// The checks come at 0, 2 and 4 seconds. The printer answers at 3, so at 3.9 nothing is saved yet,
// and at 4.1 it is.
test('a printer that answers in time is saved', async () => {
  await select(createPrinter('slow'), 3.9);
  expect(saved()).toBeUndefined();
  await jest.advanceTimersByTimeAsync(200);
  expect([saved(), connected]).toEqual(['slow', 'slow']);
  expect(connect).toHaveBeenCalledTimes(1);
  expect(toast.mock.calls).toEqual([['切换打印机成功']]);
});

// 'away' never answers and 'late' would after 9 seconds, when disconnect has already dropped its
// attempt. Either way PrintConfig.init has to bring 'near' back, and the failure is told once.
test.each(['away', 'late'])('a printer that is %s costs nobody the one that works', async (id) => {
  await select(createPrinter('near'));
  toast.mockClear();
  await select(createPrinter(id));
  expect([saved(), connected]).toEqual(['near', 'near']);
  expect(toast.mock.calls).toEqual([['请检查打印机']]);
});

// init starts on the saved printer that is lost. The exact list of calls shows that 'away' isn't
// tried again during the 30 seconds in which 'slow' is connected.
test('attempts to get a lost printer back end when another one is chosen', async () => {
  PrintConfig.updatePrinter(createPrinter('away'));
  PrintConfig.init();
  await select(createPrinter('slow'));
  expect([saved(), connected]).toEqual(['slow', 'slow']);
  expect(connect.mock.calls).toEqual([['away'], ['slow']]);
});

test('whoever has left the stall meanwhile gets no printer of it', async () => {
  // One second in, 'slow' is still two seconds from its answer, so the stall changes in the middle
  // of the choice.
  await select(createPrinter('slow'), 1);
  store.dispatch(refreshLoginData({ personId: 5, stallId: 10 }));
  await jest.advanceTimersByTimeAsync(30_000);
  expect(saved()).toBeUndefined();
  // Neither success nor failure is told, which is the undefined result of connectDevice.
  expect(toast).not.toHaveBeenCalled();

  // The same for a cloud printer: the backend agrees, but the stall changes before its answer
  // arrives, so the agreement is for a stall that is no longer open.
  send.mockImplementation(async () => {
    store.dispatch(refreshLoginData({ personId: 5, stallId: 11 }));
    return { code: 200 };
  });
  await select(cloudPrinter);
  expect(saved()).toBeUndefined();
});

// The Bluetooth printer is let go before the backend is asked. After each of the two refusals it
// is still the saved one, and after the first it is seen to be connected again; only the 200
// replaces it and leaves nothing connected.
test('a cloud printer takes the place of a Bluetooth one only if the backend agrees', async () => {
  await select(createPrinter('near'));
  send.mockResolvedValueOnce({ code: 500, msg: '' });
  await select(cloudPrinter);
  expect([saved(), connected]).toEqual(['near', 'near']);
  send.mockResolvedValueOnce({ code: 100002, msg: '网络异常' });
  await select(cloudPrinter);
  expect([saved(), toast.mock.lastCall]).toEqual(['near', ['网络异常']]);
  send.mockResolvedValueOnce({ code: 200 });
  await select(cloudPrinter);
  expect([PrintConfig.getPrinter(), connected]).toEqual([cloudPrinter, undefined]);
});
