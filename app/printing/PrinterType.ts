/** The documents that are printed. */
export enum PrinterType {
  // Of the phone minimal edition.
  cash = 1,
  credit = 2,
  repayment = 3,
  /** A paid sale or a return. */
  major_cash = 4,
  /** A sale on credit, or paid in part. */
  major_credit = 5,
  major_order_again = 6,
  major_repayment = 7,
  major_repayment_again = 8,
  memo = 9,
  memoAgain = 10,
  /** Memo slips that follow the receipt of a sale. */
  cashMemo = 11,
  buyer_collect_basket = 12,
  buyer_collect_basket_again = 13,
  memo_statistics = 14,
}

/** Those that can be asked for. Memo slips follow a sale by themselves, and nothing asks for the minimal repayment. */
export type PrintedDocument = Exclude<PrinterType, PrinterType.repayment | PrinterType.cashMemo>;
