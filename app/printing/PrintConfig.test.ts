/*
 * Tests the stored print settings and the rules for connecting a Bluetooth printer. Each test
 * starts with empty storage, person 5 at stall 9, fake time and a printer status of false. The
 * steps change the login, the settings or the clock, and the spies on `LocalPrintManage` show
 * which connections were asked for. A printer is kept for the stall logged in at that moment, so
 * `logIn` has to come before `updatePrinter`.
 */
import { printerTypeConst } from '../core/constants';
import { UserInfoManager } from '../login/UserInfoManager';
import { LocalPrintManage } from '../platform/printers';
import { storage } from '../platform/storage';
import { PrintConfig } from './PrintConfig';
import { checkBlueToothPrinterHeartBreak, checkBlueToothPrinterStatus } from './printerConnection';

const connect = jest.spyOn(LocalPrintManage, 'connect');
const disconnect = jest.spyOn(LocalPrintManage, 'disconnect');
const status = jest.spyOn(LocalPrintManage, 'getPrintStatus');

const bluetoothPrinter = {
  printerType: printerTypeConst.bluetoothPrinter,
  printerTarget: { id: 'AA:01', name: 'Printer' },
};

const logIn = (stallId: number) => UserInfoManager.getInstance().setUserInfo({ personId: 5, stallId });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // `clearAllMocks` forgets calls but keeps what a mock returns, so without this line a true set
  // by one test would reach the next.
  status.mockResolvedValue(false);
  for (const key of storage.keys()) storage.remove(key);
  logIn(9);
});

afterEach(() => jest.useRealTimers());

test('a person who has never opened the settings gets one copy of each document', () => {
  expect(PrintConfig.getPrinterDisable()).toBe(false);
  expect(PrintConfig.getSalePrintConfig()).toEqual({ salePrintCount: 1, salePrintType: 'wenBenDaYin' });
  expect(PrintConfig.getMemoPrintConfig()).toEqual({
    memoPrintCount: 1,
    memoPricePrintCount: 0,
    memoTotalAmountCount: 0,
    memoGoodsPrintCount: 0,
    memoGoodsDistributionPrintCount: 0,
  });
  expect(Object.values(PrintConfig.getCashMemoPrintConfig())).toEqual([0, 0, 0, 0, 0]);
  expect(PrintConfig.getA4PageTypeKey()).toBe('A5');
});

test('stored entries are read under the keys and in the forms that earlier versions wrote', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // The first three keys end in the person, 5, the page type's in the stall, 9, and only some have
  // a hyphen. A changed key would no longer find what is stored.
  storage.setText('printerEnable-5', 'true');
  storage.setText('memoPrintConfig5', '{"memoGoodsPrintCount":"2"}');
  storage.setText('salePrintConfig5', 'damaged');
  storage.setText('a4PageTypeKey-9', '4x6');
  expect(PrintConfig.getPrinterDisable()).toBe(true);
  // A stored entry isn't filled up with the defaults: the absent `memoPrintCount` is 0 here, not
  // 1. The text "2" becomes a number.
  expect(PrintConfig.getMemoPrintConfig()).toMatchObject({ memoPrintCount: 0, memoGoodsPrintCount: 2 });
  // Text that isn't JSON counts as no entry, which gives the default of 1.
  expect(PrintConfig.getSalePrintConfig().salePrintCount).toBe(1);
  expect(PrintConfig.getA4PageTypeKey()).toBe('4x6');
});

test('a printer that never answers is asked four times', async () => {
  PrintConfig.updatePrinter(bluetoothPrinter);
  PrintConfig.init();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(connect.mock.calls).toEqual([['AA:01'], ['AA:01'], ['AA:01'], ['AA:01']]);
});

test('the attempts end once it answers, and with a change of stall', async () => {
  PrintConfig.updatePrinter(bluetoothPrinter);
  PrintConfig.init();
  status.mockResolvedValue(true);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(connect).toHaveBeenCalledTimes(1);

  status.mockResolvedValue(false);
  PrintConfig.init();
  logIn(10);
  // Stall 10 gets the same printer, so a round of attempts left running would still have something
  // to connect to. The first round made one attempt and the second adds one; with all four of its
  // attempts the total would be 5.
  PrintConfig.updatePrinter(bluetoothPrinter);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(connect).toHaveBeenCalledTimes(2);
});

test('switching printing off lets the printer go, and nothing connects it until it is on again', async () => {
  PrintConfig.updatePrinter(bluetoothPrinter);
  PrintConfig.setPrinterDisable(true);
  expect(disconnect).toHaveBeenCalledTimes(1);
  PrintConfig.init();
  await checkBlueToothPrinterStatus(true, true);
  expect(connect).not.toHaveBeenCalled();

  PrintConfig.setPrinterDisable(false);
  // Switching printing on connects by itself, without another `init`.
  expect(connect).toHaveBeenCalledWith('AA:01');
});

test('a lost printer is asked back at most once a minute', async () => {
  PrintConfig.updatePrinter(bluetoothPrinter);
  const beatAfter = async (ms: number) => {
    await jest.advanceTimersByTimeAsync(ms);
    checkBlueToothPrinterHeartBreak();
    // Advancing by 0 lets pending promises go on before the calls are counted.
    await jest.advanceTimersByTimeAsync(0);
    return connect.mock.calls.length;
  };
  expect(await beatAfter(61_000)).toBe(1);
  expect(await beatAfter(30_000)).toBe(1);
  // The beats come at 61, 91 and 122 seconds: the second is only 30 seconds after the attempt at
  // 61, the third is 61 seconds after it.
  expect(await beatAfter(31_000)).toBe(2);
});

test("after a change of stall the old one's printer doesn't pass for the new one's", async () => {
  // One list for both calls keeps their order, which separate counts wouldn't show: the old
  // printer has to be let go before the new one is connected.
  const calls: string[] = [];
  connect.mockImplementation(async (id) => void calls.push(`connect ${id}`));
  disconnect.mockImplementation(async () => void calls.push('disconnect'));
  status.mockResolvedValue(true);
  const open = async (stallId: number) => {
    logIn(stallId);
    PrintConfig.init();
    await jest.advanceTimersByTimeAsync(10_000);
    return calls.splice(0);
  };
  PrintConfig.updatePrinter(bluetoothPrinter);
  expect(await open(9)).toEqual(['connect AA:01']);
  logIn(10);
  PrintConfig.updatePrinter({ ...bluetoothPrinter, printerTarget: { id: 'BB:02' } });
  expect(await open(10)).toEqual(['disconnect', 'connect BB:02']);
  // A stall without a printer of its own needs none; and one that shares the printer keeps it.
  expect(await open(11)).toEqual(['disconnect']);
  // The visit to stall 11 left nothing connected, so no disconnect comes first.
  expect(await open(10)).toEqual(['connect BB:02']);
});
