import { groupBy } from '@/core/groupBy';
import { num } from '@/core/num';
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import { idOnSale } from '../goods/idOnSale';
import type { Goods, Order } from '../records';
import { arrivalsOf } from './arrivalsOf';
import { measuredBy } from './arrivedWith';
import { costsOf } from './costsOf';
import type { StockIn, StockInLine } from './StockIn';

const PER_COUNT = 0;

/**
 * What own goods had cost the stall at a time, with their part of the fees and in the measure that they are sold by: the
 * latest stock-in that has a price tells it. Goods that were sold before they came in cost what the first ones did.
 */
export function readCosts(books: Books): (goods: Goods, time: number) => number {
  const nameOf = (batchItemId: number, batchId: number) => `${batchItemId} in ${batchId}`;
  const priced = groupBy(
    [...books.stockIns.values()].flatMap((stockIn) =>
      stockIn.lines.filter(({ amount }) => amount > 0).map((line) => ({ stockIn, line })),
    ),
    ({ stockIn, line }) => nameOf(line.batchItemId, stockIn.batchId),
  );
  const spread = new Map<StockIn, ReadonlyMap<StockInLine, number>>();
  const costOf = (stockIn: StockIn, line: StockInLine): number => {
    const costs = spread.get(stockIn) ?? costsOf(stockIn, arrivalsOf(books, stockIn));
    spread.set(stockIn, costs);
    return costs.get(line) ?? 0;
  };

  const levelsOf = (headId: number) =>
    books.products.find(({ id }) => id === headId)?.levels.map(({ productId }) => productId) ?? [];

  return (goods, time) => {
    const { batchItemId, headId, batchId } = goods;
    const quantityOf = ({ line }: { line: StockInLine }) => measuredBy(PER_COUNT, goods, line);
    const arrivedAs = (ids: readonly number[]) =>
      ids.flatMap((id) => priced.get(nameOf(id, batchId)) ?? []).filter((arrival) => quantityOf(arrival) > 0);
    // Levels with one stock come in under the name of their head, ...
    const own = arrivedAs([batchItemId, idOnSale(headId, batchId)]);
    // ... which the first one has taken over if they were separated.
    const arrivals = (
      own.length > 0 || headId === 0 ? own : arrivedAs(levelsOf(headId).map((id) => idOnSale(id, batchId)))
    ).sort((a, b) => a.stockIn.createTime - b.stockIn.createTime);
    const latest = arrivals.findLast(({ stockIn }) => stockIn.createTime <= time) ?? arrivals.at(0);
    const lines = arrivals.filter(({ stockIn }) => stockIn === latest?.stockIn);
    const cost = sumOf(lines, ({ stockIn, line }) => costOf(stockIn, line));
    return lines.length > 0 ? num.round(num.divide(cost, sumOf(lines, quantityOf)), 2) : 0;
  };
}

/** When the goods of an order were sold first: what is changed or returned later had cost what it had cost then. */
export function soldAt({ orders }: Pick<Books, 'orders'>, { originOrderNo, createTime }: Order): number {
  const origin = orders.get(originOrderNo);
  return origin ? soldAt({ orders }, origin) : createTime;
}
