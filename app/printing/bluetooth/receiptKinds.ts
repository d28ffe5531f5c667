import type { PrinterType } from '../PrinterType';
import type { MemoPrintCounts } from '../printSettings';

/** The memo slips, in the order in which they are printed, each with the setting that counts its copies. */
export const MEMO_PRINT_TYPE = {
  /** Goods alone. */
  withOutAll: 'memoGoodsPrintCount',
  withPrice: 'memoPricePrintCount',
  withTotal: 'memoTotalAmountCount',
  /** With prices and total. */
  withAll: 'memoPrintCount',
  /** A table for whoever hands the goods out. */
  distributionWithOutAll: 'memoGoodsDistributionPrintCount',
} as const satisfies Record<string, keyof MemoPrintCounts>;
export type MemoPrintType = (typeof MEMO_PRINT_TYPE)[keyof typeof MEMO_PRINT_TYPE];

export const RECEIPT_COPY = { buyerPrint: '买家联', stallPrint: '留存联' } as const;
export type ReceiptCopy = (typeof RECEIPT_COPY)[keyof typeof RECEIPT_COPY];

export type SaleReceiptType =
  PrinterType.major_cash | PrinterType.major_credit | PrinterType.major_order_again;
