/** What a checkout is for. The numbers are stored and sent. */
export const CashType = {
  cash: 0,
  /** A sale whose buyer is changed on the way to payment. */
  changeBuyerCash: 1,
  /** Repayment of given orders. */
  orderRepayment: 2,
  /** Repayment of a buyer's credit. */
  repayment: 3,
  /** Repayment that may start without a buyer. */
  quickRepayment: 4,
  orderChange: 5,
  /** Payment of a memo order. */
  cashMemo: 6,
  /** Payment of a memo order whose buyer is changed. */
  changeBuyerMemoCash: 7,
  returnGood: 8,
} as const;
export type CashType = (typeof CashType)[keyof typeof CashType];
