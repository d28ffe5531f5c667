import type { MemoPrintData, RepayPrintData, SalePrintData } from '@/core/api/printRecords';
import { configManager } from '@/login/config/configManager';
import { PrintConfig } from '../PrintConfig';
import { PrinterType } from '../PrinterType';
import type { PrintJob } from '../PrintJob';
import type { MemoPrintCounts } from '../printSettings';
import type { Receipt } from '../Receipt';
import { getSlipRecord } from '../recordParts';
import { printBasket } from './printBasket';
import { printMemoWithSetting } from './printMemoWithSetting';
import { printOrderWithSetting } from './printOrderWithSetting';
import { printRepayMentWithSetting } from './printRepayMentWithSetting';
import { MEMO_PRINT_TYPE, RECEIPT_COPY, type SaleReceiptType } from './receiptKinds';

const { buyerPrint, stallPrint } = RECEIPT_COPY;

/** One of each kind that the settings ask for at all, however many they ask for. */
const printSlips = (record: MemoPrintData, counts: MemoPrintCounts, again: boolean): Receipt[] =>
  Object.values(MEMO_PRINT_TYPE)
    .filter((kind) => counts[kind] > 0)
    .map((kind) => printMemoWithSetting(record, kind, again));

function printMemo(record: MemoPrintData, again: boolean): Receipt[] {
  const slips = printSlips(record, PrintConfig.getMemoPrintConfig(), again);
  return slips.length || !again ? slips : [printMemoWithSetting(record, MEMO_PRINT_TYPE.withAll, again)];
}

/** Slips for the counter: of the memo order that was sold, else of the sale itself. */
function printCashMemo(sale: SalePrintData): Receipt[] {
  const memo = getSlipRecord(sale);
  const productWeightUnit = configManager.getWeightUnit();
  const record: MemoPrintData = {
    ...memo,
    plateNumber1: memo.buyerPlateNumber || memo.plateNumber1,
    productVOList: memo.orderItemLst?.map((line) => ({ ...line, productWeightUnit })),
  };
  return printSlips(record, PrintConfig.getCashMemoPrintConfig(), false);
}

/** Settings without any copy still give the buyer's to whoever asks for it. */
function printOrder(data: SalePrintData, printerType: SaleReceiptType, force: boolean): Receipt[] {
  const isWanted = force || printerType === PrinterType.major_order_again;
  const count = PrintConfig.getSalePrintConfig().salePrintCount || (isWanted ? 1 : 0);
  return [buyerPrint, stallPrint]
    .slice(0, count)
    .map((copyLabel) => printOrderWithSetting(data, printerType, copyLabel));
}

function printRepayMent(data: RepayPrintData, printerType: PrinterType): Receipt[] {
  const isAgain = printerType === PrinterType.major_repayment_again;
  const isWanted = isAgain || PrintConfig.getRepayPrintConfig().repayPrintCount > 0;
  return isWanted ? [printRepayMentWithSetting(data)] : [];
}

/** The paper that a document is worth, as this person has set it up. */
export function layOutReceipts(job: PrintJob, force: boolean): Receipt[] {
  switch (job.printerType) {
    case PrinterType.memo:
    case PrinterType.memoAgain:
      return printMemo(job.data, force);
    case PrinterType.cashMemo:
      return printCashMemo(job.data);
    case PrinterType.major_cash:
    case PrinterType.major_credit:
    case PrinterType.major_order_again:
      return printOrder(job.data, job.printerType, force);
    case PrinterType.major_repayment:
    case PrinterType.major_repayment_again:
      return printRepayMent(job.data, job.printerType);
    case PrinterType.buyer_collect_basket:
    case PrinterType.buyer_collect_basket_again:
      return [printBasket(job.data)];
    // The phone minimal edition prints on printers of the phone.
    case PrinterType.cash:
    case PrinterType.credit:
    case PrinterType.repayment:
      return [];
  }
}
