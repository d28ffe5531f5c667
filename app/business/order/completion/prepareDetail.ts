import type { MemoReplenishItem } from '@/core/api/memoApi';
import { num } from '@/core/num';
import type { CompletionDetail } from './readDetail';

function checkBatchInfo({ weightUnit: _, ...item }: MemoReplenishItem): MemoReplenishItem {
  // Ice alone is no weight: the counter would take the goods for weighed.
  const originSaleWeight = num.lessOrEqualZero(item.saleWeight)
    ? item.originSaleWeight
    : num.plus(item.saleWeight, num.times(item.iceExclude, item.saleNumber));
  const { grossWeightUnit } = item;
  return { ...item, originSaleWeight, ...(grossWeightUnit && { weightUnit: grossWeightUnit }) };
}

/** The record as the backend takes it. */
export const prepareDetail = (detail: CompletionDetail): CompletionDetail => ({
  ...detail,
  itemList: detail.itemList.map(checkBatchInfo),
});
