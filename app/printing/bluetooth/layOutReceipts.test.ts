import { cabbage, draw, setUpIssuer } from '@/testing/receipts';
import { PrintConfig } from '../PrintConfig';
import { PrinterType } from '../PrinterType';
import type { PrintJob } from '../PrintJob';
import { layOutReceipts } from './layOutReceipts';

const { memo, memoAgain, cashMemo, major_cash, major_order_again } = PrinterType;
const { major_repayment, major_repayment_again, buyer_collect_basket } = PrinterType;

const noSlips = {
  memoPrintCount: 0,
  memoPricePrintCount: 0,
  memoTotalAmountCount: 0,
  memoGoodsPrintCount: 0,
  memoGoodsDistributionPrintCount: 0,
};
const allSlips = {
  memoPrintCount: 2,
  memoPricePrintCount: 1,
  memoTotalAmountCount: 1,
  memoGoodsPrintCount: 1,
  memoGoodsDistributionPrintCount: 1,
};

function setCopies(slips: typeof noSlips, receipts: number): void {
  PrintConfig.setMemoPrintConfig(slips);
  PrintConfig.setCashMemoPrintConfig(slips);
  PrintConfig.setSalePrintConfig({ salePrintCount: receipts, salePrintType: 'wenBenDaYin' });
  PrintConfig.setRepayPrintConfig({ repayPrintCount: receipts });
}

beforeEach(() => setUpIssuer());

test.each<[string, PrinterType, boolean, number, number, number]>([
  // With no copies set, with one of a receipt, and with two and all slips.
  ['a memo order', memo, false, 0, 0, 5],
  ['a memo order, again', memoAgain, true, 1, 1, 5],
  ['slips for the counter', cashMemo, false, 0, 0, 5],
  ['a sale', major_cash, false, 0, 1, 2],
  ['a sale that is asked for', major_cash, true, 1, 1, 2],
  ['a sale, again', major_order_again, false, 1, 1, 2],
  ['a repayment', major_repayment, false, 0, 1, 1],
  ['a repayment, again', major_repayment_again, false, 1, 1, 1],
  ['collected baskets', buyer_collect_basket, false, 1, 1, 1],
])('the copies of %s', (_document, printerType, force, none, one, all) => {
  const job = { printerType, data: {} } as PrintJob;
  const countWith = (slips: typeof noSlips, receipts: number) => {
    setCopies(slips, receipts);
    return layOutReceipts(job, force).length;
  };
  expect([countWith(noSlips, 0), countWith(noSlips, 1), countWith(allSlips, 2)]).toEqual([none, one, all]);
});

test('the slips for the counter come from the memo order that was sold', async () => {
  setCopies({ ...noSlips, memoPrintCount: 1 }, 1);
  const sold = { extend5: '12', buyerPlateNumber: '鄂A1', plateNumber1: '鄂B2', orderItemLst: [cabbage] };
  const sale = { extend5: '0', plateNumber1: '鄂C3', orderItemLst: [], memoOrderVoList: [sold] };
  const print = async (orderType: number) => {
    const [slip] = layOutReceipts({ printerType: cashMemo, data: { ...sale, orderType } }, false);
    return draw(slip);
  };
  expect(await print(7)).toMatch(/码单：0012.*车牌：鄂A1\n.*上海青/s);
  expect(await print(1)).toMatch(/车牌：鄂C3\n/);
});

test.each([undefined, null])('where a record holds %s the paper has no odd words', async (value) => {
  setUpIssuer({ showPrintSumNumAndWeight: 'true', enableMemoBarcode: 'true', enableOrderQrcode: 'true' });
  setCopies(allSlips, 2);
  const blank = (fields: string[]) => Object.fromEntries(fields.map((field) => [field, value]));
  const line = blank(Object.keys(cabbage));
  const data = {
    ...blank([
      'todayNo',
      'extend5',
      'orderNo',
      'buyerName',
      'cashierName',
      'createName',
      'enable',
      'basketVO',
    ]),
    ...blank(['createTime', 'printerTime', 'cashierTime', 'operaTime', 'payMethodAmountList']),
    ...blank(['originOrderSaleAmount', 'orderSaleAmount', 'beforeCreditAmount', 'buyerCreditAmount']),
    orderItemLst: [line],
    productVOList: [line],
    orderList: [{ orderItemLst: [line] }],
    basketVoList: [blank(['basketName', 'basketCount'])],
  };
  for (const printerType of [memo, cashMemo, major_cash, major_repayment, buyer_collect_basket]) {
    const receipts = layOutReceipts({ printerType, data } as PrintJob, false);
    const papers = await Promise.all(receipts.map(draw));
    expect(papers.join('')).not.toMatch(/undefined|null|NaN|Invalid|0000/);
  }
});
