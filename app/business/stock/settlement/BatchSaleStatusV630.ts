/** The tabs of the settlement list. */
export const BatchSaleStatusTypeV630 = { all: 0, onSale: 1, sellOut: 2, checkOut: 3 } as const;
/**
 * Shares its name with the object above and is the union of its values, 0 to 3. The record below
 * is typed by it, so a new tab won't compile without its query.
 */
export type BatchSaleStatusTypeV630 = (typeof BatchSaleStatusTypeV630)[keyof typeof BatchSaleStatusTypeV630];

/** What each tab asks for. */
export const BatchSaleStatusParamsV630: Record<
  BatchSaleStatusTypeV630,
  { saleStatus?: string; settlementStatus?: string }
> = {
  [BatchSaleStatusTypeV630.all]: {},
  [BatchSaleStatusTypeV630.onSale]: { saleStatus: '1' },
  [BatchSaleStatusTypeV630.sellOut]: { saleStatus: '0' },
  [BatchSaleStatusTypeV630.checkOut]: { settlementStatus: '1' },
};
