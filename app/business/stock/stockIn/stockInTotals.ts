/*
 * Adds up the number, weight and cost of the goods and the amounts of the fees, with split packs
 * counted from their units, and writes a total as text.
 */
import { num, type Operand } from '@/core/num';
import type { BatchFeeEntry, StockInGoodsItem } from '../models';
import { getMultiUnitMainUnitNumber } from './splitPacks';
import { isSplitPack } from './stockInRows';

export const sumOfFees = (fees: readonly BatchFeeEntry[]): number =>
  num.sum(fees.map(({ amount }) => amount));

/**
 * Split packs carry their amounts on the units, so those are summed and the row's own is ignored;
 * no units cost 0.
 */
export const costOfRow = (row: StockInGoodsItem): Operand =>
  isSplitPack(row) ? num.sum((row.unitList ?? []).map((unit) => unit.purchaseAmount)) : row.purchaseAmount;

export const stockInTotals = (rows: readonly StockInGoodsItem[]) => ({
  number: num.sum(
    rows.map((row) => (isSplitPack(row) ? getMultiUnitMainUnitNumber(row.unitList) : row.purchaseNumber)),
  ),
  weight: num.sum(rows.map(({ purchaseWeight }) => purchaseWeight)),
  cost: num.sum(rows.map(costOfRow)),
});

/** 3 or 3.50 */
export const showTotal = (total: number): string =>
  Number.isInteger(total) ? `${total}` : num.round(total, 2).toFixed(2);
