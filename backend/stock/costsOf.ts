import { type BatchFeeEntry, CAPITATION_WAY } from '@/business/stock/models';
import { num } from '@/core/num';
import type { Arrival } from './arrivalsOf';
import { measuredBy } from './arrivedWith';
import type { StockIn, StockInLine } from './StockIn';
import { shareOut } from './shareOut';

const PER_COUNT = 0;

const weightsOf: Readonly<Record<number, ((arrival: Arrival) => number) | undefined>> = {
  [CAPITATION_WAY.byAmount]: ({ line }) => line.amount,
  // Split packs count in main units; loose goods have no number.
  [CAPITATION_WAY.byNumber]: ({ goods, line }) =>
    line.units.length > 0 ? measuredBy(PER_COUNT, goods, line) : line.number,
  [CAPITATION_WAY.byWeight]: ({ line }) => line.weight,
};

/** What each goods takes of a fee: all 0 for one that isn't spread. */
export function spreadFee(
  { capitationWay }: StockIn,
  { amount, supplierPersonIdList: suppliers }: BatchFeeEntry,
  arrivals: readonly Arrival[],
): number[] {
  const weightOf = weightsOf[capitationWay];
  const weights = arrivals.map((arrival) =>
    weightOf && (suppliers.length === 0 || suppliers.includes(arrival.line.supplierId))
      ? weightOf(arrival)
      : 0,
  );
  return shareOut(Number(amount), weights);
}

/** What each goods of a stock-in has cost, with its part of the fees. */
export function costsOf(stockIn: StockIn, arrivals: readonly Arrival[]): Map<StockInLine, number> {
  const costs = new Map(arrivals.map(({ line }) => [line, line.amount]));
  for (const fee of stockIn.fees) {
    for (const [place, part] of spreadFee(stockIn, fee, arrivals).entries()) {
      const { line } = arrivals[place];
      costs.set(line, num.plus(costs.get(line), part));
    }
  }
  return costs;
}
