/** The figures of the owner's home page. */
export const HomeBusinessType = {
  total_revenue: 0,
  total_spend: 1,
  other_income: 2,
  buyer_credit: 3,
  history_repayment: 4,
  total_receipt: 5,
  agency_earnings: 6,
  proprietary_earnings: 7,
  sales_amount: 8,
  sales_weight: 9,
  sold_goods: 10,
  sold_batches: 11,
} as const;
/**
 * Shares its name with the object and is the union of its values, so a new figure joins it by
 * itself.
 */
export type HomeBusinessType = (typeof HomeBusinessType)[keyof typeof HomeBusinessType];
