/** The kinds of result after a transaction. */
export enum ToastType {
  cash = 1,
  credit = 2,
  repayment = 3,
  memoCreate = 4,
  importHistortCredit = 10,
  returnGood = 11,
  collectBasket = 12,
}
