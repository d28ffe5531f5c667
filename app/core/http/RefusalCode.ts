/** Refusals by the server that some caller answers in a way of its own. Whoever tests a further code names it here. */
export const RefusalCode = {
  /** An order with this idempotency token exists already. */
  ORDER_EXISTS: 1001,
  /** The memo order is gone, or being changed elsewhere. */
  MEMO_GONE: 3000,
  /** What was asked for had been done before. */
  DONE_ALREADY: 4000,
  /** The message is worth showing, even where other failures are passed over. */
  WITH_REASON: 4001,
  /** Goods or an order can't be taken as they are: the user is told why and decides. */
  ABNORMAL: 4002,
  ACCOUNT_CANCELLED: 6012,
  STOCK_SHORT: 7002,
  /** The login code carries no right to log in. */
  CODE_WITHOUT_RIGHTS: 7006,
  /** Somebody else has taken the memo order out to change it. */
  MEMO_TAKEN_OUT: 10005,
  /** This order's checkout is done already. */
  CHECKED_OUT: 20003,
} as const;
