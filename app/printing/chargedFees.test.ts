/*
 * Sends the same order down four paths, receipt and slip by Bluetooth and by cloud, and checks
 * which fees each paper names. Every entry of `papers` turns a fee type into one string, drawn for
 * Bluetooth and serialised for the cloud templates, so a single test body can search them all.
 */
import type { MemoPrintData, SalePrintData } from '@/core/api/printRecords';
import { cabbage, draw, setUpIssuer } from '@/testing/receipts';
import { printMemoWithSetting } from './bluetooth/printMemoWithSetting';
import { printOrderWithSetting } from './bluetooth/printOrderWithSetting';
import { MEMO_PRINT_TYPE, RECEIPT_COPY } from './bluetooth/receiptKinds';
import { createPrinterData, type MemoSlip, type SaleReceipt } from './cloud/createPrinterData';
import { memoTemplate } from './cloud/templates/memoTemplate';
import { saleTemplate } from './cloud/templates/saleTemplate';
import { PrinterType } from './PrinterType';

/**
 * One fee is a text and the other a number, so both forms are covered. The total of 66.5 is the
 * cabbage line's 61.5 and the 5.00 for the order.
 */
const fees = { chargeOrderFree: '5.00', orderTradeFee: 1.5 };
const sale: SalePrintData = { ...fees, orderItemLst: [cabbage], originOrderSaleAmount: 66.5 };
const memo: MemoPrintData = { ...fees, productVOList: [cabbage], orderSaleAmount: 66.5 };

/** Each paper, with what was charged for the whole order going by `chargeOrderFeeType`. */
const papers: [string, (type: { chargeOrderFeeType?: number }) => Promise<string>][] = [
  [
    'Bluetooth receipt',
    (type) =>
      draw(printOrderWithSetting({ ...sale, ...type }, PrinterType.major_cash, RECEIPT_COPY.buyerPrint)),
  ],
  [
    'cloud receipt',
    async (type) => {
      // The cast below holds because major_cash makes this a sale receipt.
      const data = createPrinterData({ printerType: PrinterType.major_cash, data: { ...sale, ...type } });
      return JSON.stringify(saleTemplate(data as SaleReceipt));
    },
  ],
  [
    'Bluetooth slip',
    (type) => draw(printMemoWithSetting({ ...memo, ...type }, MEMO_PRINT_TYPE.withAll, false)),
  ],
  [
    'cloud slip',
    async (type) => {
      const data = createPrinterData({ printerType: PrinterType.memo, data: { ...memo, ...type } });
      return JSON.stringify(memoTemplate(data as MemoSlip));
    },
  ],
];

test.each(papers)(
  'a %s tells the fees in its total, also those that the stall has given up since',
  async (_, print) => {
    // Both fees are switched off but keep their names, so a paper that went by `enable` would
    // fail.
    setUpIssuer({
      tradeFee: JSON.stringify({ enable: false, showName: '服务费' }),
      chargeOrderFree: JSON.stringify({ enable: false, showName: '装车费' }),
    });
    // Where there is nothing to tell, a backend may leave the 0 out.
    for (const type of [{ chargeOrderFeeType: 0 }, {}]) {
      const paper = await print(type);
      // Either colon will do, as the papers don't share one.
      expect(paper).toMatch(/服务费[：:]1\.5/);
      expect(paper).toContain('装车费');
    }
    // With type 1 the buyer isn't charged the order fee, so its name must not appear.
    expect(await print({ chargeOrderFeeType: 1 })).not.toContain('装车费');
  },
);
