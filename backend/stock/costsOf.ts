import { CAPITATION_WAY } from '../../app/business/stock/models';
import { num } from '../../app/core/num';
import { sumOf } from '../common/sumOf';
import type { Arrival } from './arrivalsOf';
import { measuredBy } from './arrivedWith';
import type { StockIn, StockInLine } from './StockIn';

const weightsOf: Readonly<Record<number, (arrival: Arrival) => number>> = {
  [CAPITATION_WAY.byAmount]: ({ line }) => line.amount,
  [CAPITATION_WAY.byNumber]: ({ goods, line }) => line.number || measuredBy(0, goods, line),
  [CAPITATION_WAY.byWeight]: ({ line }) => line.weight,
};

/** What each goods of a stock-in has cost, with its part of the fees. */
export function costsOf(
  { capitationWay, fees }: StockIn,
  arrivals: readonly Arrival[],
): Map<StockInLine, number> {
  const costs = new Map(arrivals.map(({ line }) => [line, line.amount]));
  const weightOf = weightsOf[capitationWay];
  if (!weightOf) return costs;
  for (const { amount, supplierPersonIdList: suppliers } of fees) {
    const sharing = arrivals.filter(
      ({ line }) => suppliers.length === 0 || suppliers.includes(line.supplierId),
    );
    const total = sumOf(sharing, weightOf);
    for (const arrival of sharing) {
      const part = num.divide(num.times(amount, weightOf(arrival)), total);
      costs.set(arrival.line, num.round(num.plus(costs.get(arrival.line), part), 2));
    }
  }
  return costs;
}
