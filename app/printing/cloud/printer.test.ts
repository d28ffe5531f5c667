/*
 * Runs print jobs through createPrinterData and printer for a net printer and checks what leaves
 * the app and what the user is told. Two outlets are faked: global fetch stands for the print
 * service, and the spied requests stand for the backend, which prints distribution slips. Each
 * test sets the counts or replies it needs, calls print, and compares the receipts and toasts that
 * come back. The replies are used up in order, the first by the question for the printer.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { appContext } from '@/core/context/appContext';
import { settings } from '@/core/settings';
import { UserInfoManager } from '@/login/UserInfoManager';
import { storage } from '@/platform/storage';
import { spyOnRequests } from '@/testing/spyOnRequests';
import { MachineType } from '../MachineType';
import { PrintConfig } from '../PrintConfig';
import { PrinterType } from '../PrinterType';
import type { PrintJob } from '../PrintJob';
import { createPrinterData } from './createPrinterData';
import { printer } from './printer';

const { cash, major_cash, major_order_again, major_repayment, major_repayment_again } = PrinterType;
const { memo, memoAgain, cashMemo, buyer_collect_basket } = PrinterType;

const backend = spyOnRequests();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
// Kept toasts are passed on to show, so that toast.mock.calls holds both sorts in the order they
// came.
jest.spyOn(Toast, 'showKept').mockImplementation((text) => Toast.show(text));
const service = jest.fn<Promise<Response>, [string, { headers: object; body: string }]>();
/**
 * The setters take a whole config, so a test spreads its own counts over these zeros.
 */
const noSlips = {
  memoPrintCount: 0,
  memoPricePrintCount: 0,
  memoTotalAmountCount: 0,
  memoGoodsPrintCount: 0,
  memoGoodsDistributionPrintCount: 0,
};

/** What the service says to the question for the printer, and then to each receipt. */
const answer = (...replies: object[]) =>
  service.mockImplementation(
    async () => new Response(JSON.stringify(replies.length > 1 ? replies.shift() : replies[0])),
  );

/**
 * Prints one job and returns the template code and copies of each receipt sent, with the texts of
 * the toasts. Both are read from the mocks, so a second call within a test would also return what
 * the first one left there.
 */
async function print(printerType: PrinterType, data: object = {}) {
  // Each kind gets only what its test needs.
  const job = { printerType, data: { orderNo: 'A1', ...data } } as PrintJob;
  await printer(createPrinterData(job), MachineType.vrn, {
    type: MachineType.vrn,
    id: 1,
    name: '',
    machineCode: 'M1',
  });
  // The question for the printer goes through the same fetch but has no tmpcode, which is how it
  // is kept out of the receipts.
  return {
    receipts: service.mock.calls
      .map(([, { body }]) => JSON.parse(body).content)
      .filter(({ tmpcode }) => tmpcode)
      .map(({ tmpcode, copies }) => [tmpcode, copies]),
    toasts: toast.mock.calls.map(([text]) => text),
  };
}

// clearAllMocks forgets the calls but keeps the implementations, so the replies have to be set
// again here. Storage is emptied so that nothing one test stores reaches the next.
beforeEach(() => {
  jest.clearAllMocks();
  global.fetch = service as unknown as typeof fetch;
  for (const key of storage.keys()) storage.remove(key);
  UserInfoManager.getInstance().setUserInfo({ personId: 5, stallId: 9 });
  backend.mockResolvedValue({ code: 200 });
  // The printer is ready, and the last reply stays for every further receipt, however many slips a
  // test prints.
  answer({ state: '0200' }, { state: '0000' });
});

test('a receipt travels signed, after the printer was asked for', async () => {
  // The clock stands 100.9 seconds into 2010 and the expected timestamp is 100: whole seconds
  // counted from there, with the fraction dropped.
  jest.useFakeTimers({ now: new Date(2010, 0, 1, 0, 1, 40, 900) });
  const replaced = jest.replaceProperty(settings, 'cloudPrint', {
    production: {
      tavoCloudServer: 'https://print/',
      tavoCloudAppid: '0123456789abcdef',
      tavoCloudAppKey: 'key',
    },
    test: settings.cloudPrint.test,
  });
  // In this environment the production settings apply, as the expected addresses and appid show.
  appContext.appBaseConfigInfo.envName = 'prep';
  await print(cash, { todayNo: 7, remark: null });
  // Clock and settings are put back before the first expectation, so that one that fails doesn't
  // leave them changed for later tests.
  jest.useRealTimers();
  replaced.restore();
  appContext.appBaseConfigInfo.envName = 'dev';

  const [[checkAddress, check], [address, { headers, body }]] = service.mock.calls;
  expect(checkAddress).toBe('https://print/ZTCX');
  expect(check.body).toBe(
    '{"content":{"pid":"M1","kind":"printer"},"appid":"0123456789abcdef","timestamp":100,"signature":"8fe6e44e3c26431b6da3f399c01f4371"}',
  );
  expect([address, headers]).toEqual([
    'https://print/PJDY',
    { connection: 'keep-alive', 'content-Type': 'application/json' },
  ]);
  // Only the start and the end of the body are fixed; the ticketid in between may be any number.
  // The todayNo 7 travels as "0007".
  expect(body).toMatch(
    /^\{"content":\{"tmpcode":"app_sale_order","printid":"M1","paras":\{"orderTitle":"已结清","memoNo":"0007",/,
  );
  expect(body).toMatch(
    /\},"ticketid":\d+,"copies":1\},"appid":"0123456789abcdef","timestamp":100,"signature":"e6c9a0dc5f1d5e76852922a085d2dccd"\}$/,
  );
});

describe('copies', () => {
  // Memos and cash memos have separate configs; with both set alike a test can print either kind.
  const setSlips = (slips: object) => {
    PrintConfig.setMemoPrintConfig({ ...noSlips, ...slips });
    PrintConfig.setCashMemoPrintConfig({ ...noSlips, ...slips });
  };

  // With every count at zero there are no jobs, so not even the printer is asked for. The same
  // counts still give one copy when the kind is memoAgain.
  test('of memo slips are those that are set; who asks for a slip gets one', async () => {
    setSlips({});
    expect(await print(memo)).toMatchObject({ receipts: [], toasts: [] });
    expect(service).not.toHaveBeenCalled();
    expect(await print(memoAgain)).toMatchObject({ receipts: [['MEMO_V507', 1]] });
  });

  // Two kinds of slip with 2 and 1 copies make two receipts, not three. The 3 for the distribution
  // never reach the print service; they go to the backend as printNum.
  test('of slips come in their order, and the backend prints those for the distribution', async () => {
    setSlips({ memoPrintCount: 2, memoTotalAmountCount: 1, memoGoodsDistributionPrintCount: 3 });
    expect(await print(cashMemo)).toMatchObject({
      receipts: [
        ['MEMO_V507', 2],
        ['MEMO_V507', 1],
      ],
    });
    const slip = { memoOrderNo: 'A1', printNum: 3, orderPrintFlag: true, sn: 'M1' };
    const [[address, , query]] = backend.mock.calls;
    expect([address.endsWith('tavoCloud/print/printMemoDeliver'), query]).toEqual([true, slip]);
  });

  // The columns are the name, the count that is set, the kind, extra data and the copies of each
  // receipt sent. A count of 0 prints nothing unless the receipt is asked for, which gives one.
  // Sales and their reprints follow a higher count, while for a repayment 2 still means a single
  // copy.
  test.each<[string, number, PrinterType, object, number[]]>([
    ['a sale', 2, major_cash, {}, [2]],
    ['a sale without copies', 0, major_cash, {}, []],
    ['a sale that somebody asks for', 0, major_cash, { forcePrint: true }, [1]],
    ['a reprint', 0, major_order_again, {}, [1]],
    ['a reprint', 2, major_order_again, {}, [2]],
    ['a repayment', 2, major_repayment, {}, [1]],
    ['a repayment without copies', 0, major_repayment, {}, []],
    ['a repayment, again', 0, major_repayment_again, {}, [1]],
    ['collected baskets', 0, buyer_collect_basket, {}, [1]],
  ])('of %s, where %d are set', async (_document, count, printerType, data, copies) => {
    PrintConfig.setSalePrintConfig({ salePrintCount: count, salePrintType: 'wenBenDaYin' });
    PrintConfig.setRepayPrintConfig({ repayPrintCount: count });
    expect((await print(printerType, data)).receipts.map(([, printed]) => printed)).toEqual(copies);
  });
});

describe('the user is told', () => {
  const missing = (reason: string) => `票号0012的小票未打印：${reason}`;

  // The columns are the name, the replies in order, the toasts and the number of receipts sent. A
  // printer that is off, or no state at all, ends it after the question, hence 0 receipts. In the
  // first row the state comes as "status", which is understood too. Missing paper in the first
  // reply outweighs the "0000" of the second, and "4711" is in neither table of messages, so no
  // toast appears.
  test.each<[string, object[], string[], number]>([
    ['that it was printed', [{ status: '0200' }, { state: '0000' }], ['打印成功'], 1],
    ['whose receipt a printer that is off lacks', [{ state: '0210' }], [missing('打印机离线')], 0],
    ['whose is missing without paper', [{ state: '0200' }, { state: '0220' }], [missing('打印机缺纸')], 1],
    // The service keeps it until there is paper.
    ['the same when it was taken', [{ state: '0220' }, { state: '0000' }], [missing('打印机缺纸')], 1],
    ['whose the service hasn’t taken', [{}], [missing('打印服务无应答')], 0],
    ['nothing about unknown states', [{ state: '0200' }, { state: '4711' }], [], 1],
  ])('%s', async (_outcome, replies, toasts, receipts) => {
    answer(...replies);
    const printed = await print(major_cash, { todayNo: 12 });
    expect([printed.toasts, printed.receipts.length]).toEqual([toasts, receipts]);
  });

  // The memo slip itself succeeds with the default replies and only the backend refuses. The fault
  // is then the one toast, without a message of success beside it.
  test('that one of several slips failed', async () => {
    PrintConfig.setMemoPrintConfig({ ...noSlips, memoPrintCount: 1, memoGoodsDistributionPrintCount: 1 });
    backend.mockResolvedValue({ code: 4001, msg: '打印机未绑定' });
    expect((await print(memo, { extend5: 7 })).toasts).toEqual(['码单0007的小票未打印：打印机未绑定']);
  });

  // The question is answered and only the receipt's request breaks off. The mock records a call
  // before it throws, so a second attempt would show up as a second receipt. Without a todayNo the
  // toast names the buyer.
  test('to look for a receipt whose answer is lost, which isn’t sent twice', async () => {
    service.mockImplementation(async (address) => {
      if (address.endsWith('ZTCX')) return new Response('{"state":"0200"}');
      throw new TypeError('Network request failed');
    });
    expect(await print(major_cash, { buyerName: '王建军' })).toMatchObject({
      receipts: [['ORDER_PAY_V640', 1]],
      toasts: ['“王建军”的小票可能未打印，请查看打印机'],
    });
  });
});

// Even forcePrint doesn't get past the switch, and the question for the printer is held back as
// well.
test('nothing is sent while printing is off', async () => {
  PrintConfig.setPrinterDisable(true);
  await print(major_cash, { forcePrint: true });
  expect(service).not.toHaveBeenCalled();
});
