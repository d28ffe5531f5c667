/*
 * Follows print jobs from startPrinter and startPrint4Memo to the place where they leave the app:
 * a backend request, the cloud printer module, the Bluetooth manager or a printed page. Those
 * exits are mocked, and outcome gathers the calls to all of them along with the toasts. The tests
 * set the saved printer, the edition, the copies and the backend's answer first, because a job
 * reads them as it runs. Some change them while a request is on its way, to see which of them the
 * job still goes by.
 */
import { Toast } from '../base/common/components/VRNToast/Toast';
import { printerTypeConst, STALL_TYPE } from '../core/constants';
import { appContext } from '../core/context/appContext';
import { configManager } from '../login/config/configManager';
import { UserInfoManager } from '../login/UserInfoManager';
import { ownFiles } from '../platform/ownFiles';
import * as printers from '../platform/printers';
import { storage } from '../platform/storage';
import { spyOnRequests } from '../testing/spyOnRequests';
import { BlueToothPrinterManager } from './bluetooth/BlueToothPrinterManager';
import { printer } from './cloud/printer';
import { PrintConfig } from './PrintConfig';
import { type PrintedDocument, PrinterType } from './PrinterType';
import type { PrintJobOptions } from './PrintRequest';
import { startPrint4Memo, startPrinter } from './startPrinter';

jest.mock('./cloud/printer');
// Only printDocument is replaced; phonePrinters stays real so that findReady can be spied on
// below.
jest.mock('../platform/printers', () => ({
  ...jest.requireActual('../platform/printers'),
  printDocument: jest.fn(),
}));

const { cloudPrinter, desktopPrinter, huangshengPrinter, jiaboPrinter, bluetoothPrinter } = printerTypeConst;
const { cash, major_cash, major_order_again, major_repayment, memo, memoAgain, cashMemo } = PrinterType;
const { buyer_collect_basket, buyer_collect_basket_again, memo_statistics } = PrinterType;

const send = spyOnRequests();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
// Kept toasts are passed on to show, so a single mock sees both sorts in order.
jest.spyOn(Toast, 'showKept').mockImplementation((text) => Toast.show(text));
const bluetooth = jest.spyOn(BlueToothPrinterManager, 'preparePrinter').mockImplementation();
const findPhonePrinter = jest.spyOn(printers.phonePrinters, 'findReady');

/**
 * The id is that of the stall's printer in beforeEach. Only the kind differs from test to test.
 */
const save = (printerType: number) => PrintConfig.updatePrinter({ printerType, printerTarget: { id: 1 } });
const setEdition = (type: number) =>
  UserInfoManager.getInstance().setUserInfo({ personId: 5, stallId: 9, stallName: '青禾', type });

/** Lets a job run to its end and tells what was asked of the backend and what came out. */
async function outcome() {
  // A job can't be awaited, since startPrinter gives nothing back here. Real timers run, and 20 ms
  // are enough because the mocks answer without delay.
  await new Promise((resolve) => setTimeout(resolve, 20));
  return {
    asked: send.mock.calls.map(([url]) => url.replace(/^.*?\/vrn-[^/]*\//, '')),
    queries: send.mock.calls.map(([, , query]) => query),
    cloud: jest.mocked(printer).mock.calls.map(([data, machine]) => [data.printerType, machine]),
    bluetooth: bluetooth.mock.calls.map(([{ printerType }, force]) => [printerType, force]),
    pages: jest
      .mocked(printers.printDocument)
      .mock.calls.map(([{ filePath }]) => filePath.split('?')[0].split('/print/')[1]),
    toasts: toast.mock.calls.map(([text]) => text),
  };
}

/**
 * force stands for a pressed button; false is a print that starts on its own.
 */
const print = (type: PrintedDocument, force: boolean, options: PrintJobOptions = {}) => {
  startPrinter('A1', options, type, force);
  return outcome();
};

beforeEach(() => {
  // The calls are forgotten but the implementations stay, so the standing answers are set again at
  // the end.
  jest.clearAllMocks();
  for (const key of storage.keys()) storage.remove(key);
  setEdition(STALL_TYPE.QiJianBan);
  // The token turns up in the address of a printed page, which the A4 test compares in full.
  appContext.accessToken = 'token';
  appContext.appBaseConfigInfo.envName = 'dev';
  // One printer is selected for the stall. Its machineCode M1 is what the server-driven printer is
  // addressed by later.
  configManager.init({
    config: {},
    stallPrinterVOS: [{ id: 1, type: 9, selected: true, machineCode: 'M1' }],
  });
  // Each test starts with no printer saved on this device and saves the kind it needs.
  PrintConfig.clearPrinter();
  // One body answers each request, be it for the record or for the count, so it carries fields of
  // both.
  send.mockResolvedValue({ code: 200, data: { orderNo: 'A1', payStatus: 5, printerCount: 3 } });
  // No printer in the phone is ready unless a test says so.
  findPhonePrinter.mockResolvedValue(undefined);
});

/**
 * Read once while the file loads, before a test changes any copies.
 */
const slips = { ...PrintConfig.getCashMemoPrintConfig(), memoPrintCount: 1 };
/**
 * toMatchObject compares arrays in full, so an empty one means that nothing at all went that way.
 * Toasts are left out, as tests differ in them.
 */
const nothing = { asked: [], cloud: [], bluetooth: [], pages: [] };

// The toasts add up: the last line repeats the one from the pressed button and adds just one. So
// of the two memo prints with printing off, only one is answered.
test('an automatic print without a printer, or with printing off, says nothing; a pressed button is answered', async () => {
  expect(await print(major_cash, false)).toMatchObject({ ...nothing, toasts: [] });
  expect(await print(major_cash, true)).toMatchObject({ ...nothing, toasts: ['请连接打印机'] });
  save(cloudPrinter);
  PrintConfig.setPrinterDisable(true);
  startPrint4Memo('A1', memo);
  startPrint4Memo('A1', memoAgain);
  expect(await outcome()).toMatchObject({ ...nothing, toasts: ['请连接打印机', '打印机已关闭'] });
});

describe('each document on each printer', () => {
  // Cloud and Bluetooth printers need the record and the count in the app. The server-driven kinds
  // get a print request instead, and the desktop printer loads a page without asking the backend.
  const sale = 'orderPrint/orderPay/A1';
  const count = 'orderPrinter/getSaleBillPrintCount';
  // Each row has the document, the kind of printer, the type, the options and the part of the
  // outcome that matters; keys that a row omits aren't checked. The second value in a cloud pair
  // is the machine: 2 for the saved net printer here, and 1 or 3 for those in the phone further
  // down.
  test.each<[string, number, PrintedDocument, PrintJobOptions, object]>([
    ['a sale', cloudPrinter, major_cash, {}, { asked: [sale, count], cloud: [[major_cash, 2]] }],
    ['a sale', bluetoothPrinter, major_cash, {}, { asked: [sale, count], bluetooth: [[major_cash, false]] }],
    ['a sale', desktopPrinter, major_cash, {}, { asked: [], pages: ['v640/order'] }],
    ['a sale', huangshengPrinter, major_cash, {}, { asked: [count, 'mqtt/print/v640/order'] }],
    ['a sale', jiaboPrinter, major_cash, {}, { asked: ['poscom/print/v640/order'] }],
    [
      'a reprint',
      bluetoothPrinter,
      major_order_again,
      {},
      { asked: [count, 'orderPrinter/v408/orderInfoReprint'], bluetooth: [[major_order_again, false]] },
    ],
    [
      'a repayment',
      cloudPrinter,
      major_repayment,
      { uuid: 'u7' },
      { asked: ['orderPrinter/v330/orderRepay/u7'], cloud: [[major_repayment, 2]] },
    ],
    [
      'a repayment',
      huangshengPrinter,
      major_repayment,
      { uuid: 'u7' },
      { asked: ['mqtt/print/v640/repay/u7/M1'] },
    ],
    ['a repayment', desktopPrinter, major_repayment, {}, { toasts: ['此单据暂不支持打印，请联系客服人员'] }],
    [
      'a basket collection',
      cloudPrinter,
      buyer_collect_basket,
      { uuid: 'u7' },
      { asked: [], cloud: [[buyer_collect_basket, 2]] },
    ],
    ['a basket collection', jiaboPrinter, buyer_collect_basket, {}, { asked: ['poscom/print/v640/basket'] }],
    [
      'memo statistics',
      desktopPrinter,
      memo_statistics,
      { printType: 'buyer' },
      { pages: ['memo/stat/buyer/sum'] },
    ],
    ['memo statistics', jiaboPrinter, memo_statistics, {}, { asked: ['poscom/print/memo/stat/product/sum'] }],
    [
      'memo statistics',
      bluetoothPrinter,
      memo_statistics,
      {},
      { toasts: ['此单据暂不支持打印，请联系客服人员'] },
    ],
  ])('%s on printer %d', async (_document, kind, type, options, expected) => {
    save(kind);
    // All rows run without force, so the toast about a document that can't be printed appears even
    // when nobody has pressed a button.
    expect(await print(type, false, options)).toMatchObject(expected);
  });
});

// First the sale has 0 copies and nothing is even asked. With one slip set, the slip comes out
// alone. A pressed button prints the sale in spite of its 0 and the slip after it, and
// enablePrintCashMemo: false holds the slip back again.
test('copies decide what follows a sale', async () => {
  save(bluetoothPrinter);
  PrintConfig.setSalePrintConfig({ salePrintCount: 0, salePrintType: 'wenBenDaYin' });
  expect(await print(major_cash, false)).toMatchObject(nothing);
  PrintConfig.setCashMemoPrintConfig(slips);
  expect(await print(major_cash, false)).toMatchObject({ bluetooth: [[cashMemo, false]] });
  bluetooth.mockClear();
  expect(await print(major_cash, true)).toMatchObject({
    bluetooth: [
      [major_cash, true],
      [cashMemo, false],
    ],
  });
  bluetooth.mockClear();
  expect(await print(major_cash, false, { enablePrintCashMemo: false })).toMatchObject({ bluetooth: [] });
});

// Here force doesn't help against 0 copies, unlike with a sale. What gets past them is the type
// made for printing again.
test('baskets print on their own unless their copies are 0, and always again', async () => {
  save(cloudPrinter);
  PrintConfig.setBasketPrintConfig({ basketPrintCount: 0 });
  expect(await print(buyer_collect_basket, true)).toMatchObject({ cloud: [] });
  expect(await print(buyer_collect_basket_again, true)).toMatchObject({
    cloud: [[buyer_collect_basket_again, 2]],
  });
});

test('two quick sales print one receipt each', async () => {
  save(bluetoothPrinter);
  // The address of a record ends in its order number, so each job gets a record of its own. The
  // count's address ends in a 't', and that orderNo must not replace the one from the record.
  send.mockImplementation(async (url) => ({ code: 200, data: { orderNo: url.at(-1), printerCount: 1 } }));
  for (const orderNo of ['1', '2']) startPrinter(orderNo, {}, major_cash, false);
  await outcome();
  expect(bluetooth.mock.calls.map(([{ data }]) => data)).toMatchObject([{ orderNo: '1' }, { orderNo: '2' }]);
});

// The stall changes inside the mocked request, so the job started in stall 9 and finds itself in
// stall 10 when the record arrives.
test('a record that comes after a change of stall is not printed there', async () => {
  save(bluetoothPrinter);
  send.mockImplementation(async () => {
    UserInfoManager.getInstance().setUserInfo({ personId: 5, stallId: 10, stallName: '南山' });
    return { code: 200, data: { orderNo: 'A1' } };
  });
  expect(await print(major_cash, false)).toMatchObject({ bluetooth: [] });
});

// One refusal is a network failure and the other comes from the backend. Both are told with the
// backend's text, even though nobody pressed a button, because a receipt that was due is missing.
test.each([[{ code: 100002, msg: '网络异常,请稍后重试' }], [{ code: 4001, msg: '订单不存在' }]])(
  'whoever sells on learns whose receipt has no record: %j',
  async (refusal) => {
    save(cloudPrinter);
    send.mockResolvedValue(refusal);
    // The number is padded to four digits, 12 to 0012. A memo takes its number from extend5
    // instead, so 7 becomes 0007.
    const toasts = [`票号0012的小票未打印：${refusal.msg}`];
    expect(await print(major_cash, false, { todayNo: 12 })).toMatchObject({ cloud: [], toasts });
    startPrint4Memo('A1', memo, { extend5: 7 });
    expect((await outcome()).toasts.at(-1)).toBe(`码单0007的小票未打印：${refusal.msg}`);
  },
);

test('whoever prints from files that a new build has replaced learns what to do', async () => {
  save(bluetoothPrinter);
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(ownFiles, 'areReplaced').mockResolvedValue(true);
  // A rejected preparePrinter stands in for a part of the app that couldn't be loaded. As
  // areReplaced answers true, the toast asks for a restart instead of showing the error's text.
  bluetooth.mockRejectedValueOnce(Object.assign(new Error('Loading failed'), { name: 'AsyncRequireError' }));
  const { toasts } = await print(major_cash, false, { todayNo: 12 });
  expect(toasts).toEqual(['票号0012的小票未打印：应用已更新，请重新打开']);
});

// From cloud to Bluetooth the record serves both, so it is printed on the new printer. From cloud
// to a kind that the server prints on, the record is of no use, and the person is asked to print
// again.
test('a receipt comes out of the printer that was chosen while its record was on the way', async () => {
  save(cloudPrinter);
  send.mockImplementation(async () => {
    save(bluetoothPrinter);
    return { code: 200, data: { orderNo: 'A1' } };
  });
  expect(await print(major_cash, false)).toMatchObject({ cloud: [], bluetooth: [[major_cash, false]] });
  save(cloudPrinter);
  send.mockImplementation(async () => {
    save(jiaboPrinter);
    return { code: 200, data: { orderNo: 'A1', todayNo: 12 } };
  });
  const { toasts } = await print(major_cash, false);
  // No number was passed in the options, so 12 comes from the record. The list is complete, which
  // shows that the first change caused no toast.
  expect(toasts).toEqual(['票号0012的小票未打印：打印机已更换，请重新打印']);
});

test('a sale that could not be counted is the first print; a reprint is refused, with the reason', async () => {
  save(bluetoothPrinter);
  // Only the count fails; the record arrives.
  send.mockImplementation(async (url) =>
    url.includes('Count') ? { code: 100002, msg: '网络异常' } : { code: 200, data: { orderNo: 'A1' } },
  );
  await print(major_cash, false);
  // Without a count the sale passes as print number 1. The stall's name isn't in the record and is
  // added from the user's data.
  expect(bluetooth.mock.calls.map(([{ data }]) => data)).toMatchObject([
    { printerCount: 1, stallName: '青禾' },
  ]);
  bluetooth.mockClear();
  // A reprint can't pass as the first print, so it stops at the failed count and gives its reason.
  expect(await print(major_order_again, true)).toMatchObject({ bluetooth: [], toasts: ['网络异常'] });
});

// Unlike a failed request, an answer of 200 without a number doesn't stop the reprint; it goes out
// with a count of 1.
test.each([[null], [{ printerCount: null }]])('a count of %j loses no reprint', async (data) => {
  save(bluetoothPrinter);
  send.mockImplementation(async (url) => ({ code: 200, data: url.includes('Count') ? data : {} }));
  expect(await print(major_order_again, true)).toMatchObject({ bluetooth: [[major_order_again, true]] });
  expect(bluetooth.mock.calls[0][0].data).toMatchObject({ printerCount: 1 });
});

describe('a printer that the server drives', () => {
  // Runs after the outer beforeEach, whose clearPrinter would otherwise remove it again.
  beforeEach(() => save(huangshengPrinter));

  // The request may have reached the printer although its answer is lost, and asking twice could
  // print twice. So there is one request, and the toast says only that the receipt may be missing.
  // It goes by the buyer's name, as no number was given.
  test('is asked once, though the answer is lost', async () => {
    send.mockResolvedValue({ code: 100002, msg: '网络异常,请稍后重试' });
    expect(await print(major_repayment, false, { uuid: 'u7', buyerName: '王建军' })).toMatchObject({
      asked: ['mqtt/print/v640/repay/u7/M1'],
      toasts: ['“王建军”的小票可能未打印，请查看打印机'],
    });
  });

  // Two copies are split into one for the buyer and one for the stall. printNum is 3 because the
  // count's answer says so, and has nothing to do with copies. The third request is for the slips
  // that follow the sale.
  test('gets a copy for the buyer and one for the stall', async () => {
    PrintConfig.setSalePrintConfig({ salePrintCount: 2, salePrintType: 'jianBanWenBenDaYin' });
    PrintConfig.setCashMemoPrintConfig(slips);
    const { queries } = await print(major_cash, false, { payStatus: 5 });
    expect(queries).toEqual([
      { orderNo: 'A1', roleName: 'stall_cashier', payStatus: 5 },
      {
        topic: 'M1',
        orderNo: 'A1',
        printNum: 3,
        reprintFlag: false,
        simpleFlag: true,
        buyerPrintNum: 1,
        stallPrintNum: 1,
      },
      expect.objectContaining({ printPriceAndTotalNum: 1, printDeliverNum: 0, orderPrintFlag: true }),
    ]);
  });

  // With 0 copies a memo isn't sent, and the toast tells why. Printing it again sends exactly one
  // request, with one slip that has prices and a total.
  test('prints memo slips again though the stall prints none on its own', async () => {
    PrintConfig.setMemoPrintConfig({ ...slips, memoPrintCount: 0 });
    startPrint4Memo('A1', memo);
    expect(await outcome()).toMatchObject({ asked: [], toasts: ['打印张数为0'] });
    startPrint4Memo('A1', memoAgain);
    expect(await outcome()).toMatchObject({ queries: [{ printPriceAndTotalNum: 1, printPriceNum: 0 }] });
  });

  test('must be selected', async () => {
    // The printer is still saved on this device, but the stall's list is now empty, so there is no
    // machine to address and the pressed button is answered as if none were connected.
    configManager.init({ config: {} });
    expect(await print(major_cash, true)).toMatchObject({ asked: [], toasts: ['请连接打印机'] });
  });
});

test('the switch for A4 holds back what prints on its own, and no empty filter is sent', async () => {
  save(desktopPrinter);
  // The setting is the text 'false', not a boolean.
  configManager.init({ config: { a4PrintOrder: 'false' } });
  expect(await print(memo_statistics, false)).toMatchObject({ pages: [] });
  await print(memo_statistics, true, { printType: 'product', buyerUidList: [4, 5], productIdList: [] });
  // This is the first call to printDocument, as the print without force made none.
  const [[page]] = jest.mocked(printers.printDocument).mock.calls;
  expect(page.pageTypeKey).toBe('A5');
  // The pattern runs to the end of the address, so it also shows that the empty productIdList is
  // left out. The two buyers are joined by a comma, which is encoded as %2C.
  expect(page.filePath).toMatch(
    /\?accessToken=token&appType=INTEGRATIONAPP&versionCode=1&boxSize=\{model}&reprintFlag=false&buyerUidList=4%2C5$/,
  );
});

describe('the phone minimal edition', () => {
  // Runs after the outer beforeEach and replaces the edition set there.
  beforeEach(() => setEdition(STALL_TYPE.ShouJiJiJianBan));

  // Everything that stops a print in the other edition is set at once: printing off, no saved
  // printer and none selected for the stall. The printer in the phone still gets the document, as
  // machine 3 for 'sprt'.
  test('prints on the phone, with or without a saved printer and though printing is off', async () => {
    findPhonePrinter.mockResolvedValue('sprt');
    PrintConfig.setPrinterDisable(true);
    PrintConfig.clearPrinter();
    configManager.init({ config: {} });
    expect(await print(cash, false)).toMatchObject({
      asked: ['vrnOrder/sale/v3140/view/A1'],
      cloud: [[cash, 3]],
    });
  });

  // Both print the same document, the net printer first as machine 2 and then the phone's own as
  // machine 1 for 'handPos'.
  test('prints on a net printer and on the phone', async () => {
    save(cloudPrinter);
    findPhonePrinter.mockResolvedValue('handPos');
    expect(await print(cash, false)).toMatchObject({
      cloud: [
        [cash, 2],
        [cash, 1],
      ],
    });
  });
});
