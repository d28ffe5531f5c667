import { Toast } from '@/base/common/components/VRNToast/Toast';
import { printerTypeConst } from '@/core/constants';
import { UserInfoManager } from '@/login/UserInfoManager';
import { LocalPrintManage } from '@/platform/printers';
import { cabbage, setUpIssuer } from '@/testing/receipts';
import { PrintConfig } from '../PrintConfig';
import { PrinterType } from '../PrinterType';
import { BlueToothPrinterManager } from './BlueToothPrinterManager';

const mockPrinted: string[] = [];
jest.mock('@/platform/printers', () => {
  const { PaperReceiptPrinter } = jest.requireActual('@/platform/printers/paper/PaperReceiptPrinter');
  const { drawPaper } = jest.requireActual('@/testing/drawPaper');
  const printer = new PaperReceiptPrinter((piece: never) => {
    mockPrinted.push(
      drawPaper(piece)
        .match(/票号：\d+/g)
        .join(),
    );
  });
  printer.catchUp = () => new Promise((resolve) => setTimeout(resolve, 1000));
  return { ...jest.requireActual('@/platform/printers'), LocalPrintControl: printer };
});

const isConnected = jest.spyOn(LocalPrintManage, 'getPrintStatus');
const connect = jest.spyOn(LocalPrintManage, 'connect').mockResolvedValue();
const toast = jest.spyOn(Toast, 'showKept').mockImplementation();

const print = (todayNo: number, lines = 1) => {
  const orderItemLst = Array.from({ length: lines }, () => cabbage);
  const data = { todayNo, orderItemLst };
  void BlueToothPrinterManager.preparePrinter({ printerType: PrinterType.major_cash, data }, false);
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockPrinted.length = 0;
  setUpIssuer();
  const { bluetoothPrinter } = printerTypeConst;
  PrintConfig.updatePrinter({ printerType: bluetoothPrinter, printerTarget: { id: 'BT1' } });
});
afterEach(() => jest.useRealTimers());

test('a lost printer is asked back once, and what is printed meanwhile waits for it', async () => {
  isConnected.mockResolvedValue(false);
  print(1);
  await jest.advanceTimersByTimeAsync(3000);
  print(2);
  await jest.advanceTimersByTimeAsync(1999);
  isConnected.mockResolvedValue(true);
  expect(mockPrinted).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(mockPrinted).toEqual(['票号：0001', '票号：0002']);
  expect(connect.mock.calls).toEqual([['BT1']]);
  expect(toast).not.toHaveBeenCalled();
});

test('what waits for a lost printer does not come out of the next stall’s', async () => {
  isConnected.mockResolvedValue(false);
  print(1);
  await jest.advanceTimersByTimeAsync(1000);
  UserInfoManager.getInstance().setUserInfo({ personId: 5, stallId: 10 });
  isConnected.mockResolvedValue(true);
  await jest.advanceTimersByTimeAsync(5000);
  expect(mockPrinted).toEqual([]);
  expect(toast).not.toHaveBeenCalled();
});

test('while a printer stays away, only the first document waits for it; once it is back, it may get lost again', async () => {
  isConnected.mockResolvedValue(false);
  print(1);
  await jest.advanceTimersByTimeAsync(5000);
  expect(toast.mock.calls).toEqual([['票号0001的小票未打印：请检查蓝牙连接']]);
  print(2);
  await jest.advanceTimersByTimeAsync(0);
  expect(toast).toHaveBeenCalledTimes(2);

  isConnected.mockResolvedValue(true);
  print(3);
  await jest.advanceTimersByTimeAsync(0);
  expect(mockPrinted).toEqual(['票号：0003']);

  isConnected.mockResolvedValue(false);
  print(4);
  await jest.advanceTimersByTimeAsync(5000);
  expect(connect).toHaveBeenCalledTimes(2);
});

test('a receipt that pauses holds back the next one', async () => {
  isConnected.mockResolvedValue(true);
  print(1, 31);
  print(2);
  await jest.advanceTimersByTimeAsync(999);
  expect(mockPrinted).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  expect(mockPrinted).toEqual(['票号：0001', '票号：0002']);
});

test('a printer that is lost within a long receipt loses neither its rest nor the next one without a word', async () => {
  isConnected.mockResolvedValue(true);
  print(1, 31);
  print(2);
  await jest.advanceTimersByTimeAsync(500);
  isConnected.mockResolvedValue(false);
  await jest.advanceTimersByTimeAsync(500);
  expect(toast.mock.calls).toEqual([['票号0001的小票可能未打完，请检查蓝牙连接']]);
  isConnected.mockResolvedValue(true);
  await jest.advanceTimersByTimeAsync(5000);
  expect(mockPrinted).toEqual(['票号：0001', '票号：0002']);
});
