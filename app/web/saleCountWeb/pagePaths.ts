// Pages of the statistics page host that `SaleCountWeb` shows.
export const batchGoodsSaleDetailWebPath = 'app-batch-sale-detail';
/**
 * Two other paths begin with this text, so compare it whole: a search for it would also find
 * `app-batch-saleout`.
 */
export const batchSaleDetailWebPath = 'app-batch-sale';
/**
 * `shownPage.ts` finds and swaps this text inside whole addresses.
 */
export const batchSaleOutDetailWebPath = 'app-batch-saleout';
export const settleSaleDetailWebPath = 'pos-settle-share';
export const batchDutyIncomeAndExpendWebPath = 'app-classes-income-and-expend';

export const settlementWebPath = 'app-settlement';
export const settlementCostRuleWebPath = 'app-settlement-cost-rule';
