import type { PrinterType } from './PrinterType';

// The way to paper. It has no printers to go to yet, so nothing comes out and nothing is said.

/** Which of these a document needs depends on its kind. */
export interface PrintJobOptions {
  payStatus?: number | string | null;
  /** false leaves out the memo slips that follow the receipt of a sale. */
  enablePrintCashMemo?: boolean;
  /** Of a repayment or a basket collection. */
  uuid?: string;
  [field: string]: unknown;
}

/** `force` tells that the user asked for it; what is printed on its own says nothing without a printer. */
export function startPrinter(
  _orderNo: string | number | null | undefined,
  _options: PrintJobOptions | undefined,
  _type: PrinterType,
  _force: boolean,
): void {}

export function startPrint4Memo(
  _orderNo: string | number,
  _type: PrinterType.memo | PrinterType.memoAgain | PrinterType.cashMemo,
  _memoData?: object,
): void {}
