import type { BasketPrintData } from '../core/api/printRecords';
import type { Id, Maybe } from '../core/api/types';
import type { Operand } from '../core/num';
import type { PrintedDocument } from './PrinterType';

/**
 * What a caller knows of its document beside the order number. Which fields it needs depends on the kind: a repayment
 * its `uuid`, a basket collection the whole record.
 */
export interface PrintJobOptions extends BasketPrintData {
  payStatus?: Operand;
  /** The ticket number, for whoever has to be told that there is no paper. */
  todayNo?: Maybe<Id>;
  /** The same of a memo order. */
  extend5?: Maybe<Id>;
  /** false leaves out the memo slips that follow the receipt of a sale. */
  enablePrintCashMemo?: boolean;

  // The filters of memo statistics.
  printType?: 'buyer' | 'product';
  buyerUidList?: Maybe<Id[]>;
  productIdList?: Maybe<Id[]>;
  categoryIdList?: Maybe<Id[]>;
  orderType?: Operand;
}

export interface PrintRequest {
  printerType: PrintedDocument;
  /** Empty for documents that are known by their options. */
  orderNo: Id;
  options: PrintJobOptions;
  /** The user asked for it. What is printed on its own says nothing without a printer. */
  force: boolean;
}
