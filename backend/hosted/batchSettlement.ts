import { num } from '../../app/core/num';
import type { Books } from '../books';
import type { PricedLine } from '../pricing';
import { Refusal } from '../protocol';
import type { Batch, Order } from '../records';
import { stockMoveOf } from '../stock';
import { sumOf } from '../sumOf';

/** What the stall keeps of a supplier's batch. */
export interface BatchSettlement {
  /** Percent of the sales. */
  commission: number;
  /** For each piece. */
  unloadingFee: number;
  /** Missing until the supplier has been paid. */
  settledAt?: number;
}

const firstRule: BatchSettlement = { commission: 8, unloadingFee: 0.5 };

export const settlementOf = (books: Books, batch: Batch): BatchSettlement =>
  books.batchSettlements.get(batch.id) ?? firstRule;

export function findBatch(books: Books, sn: string | undefined): Batch {
  const batch = books.batches.find(({ id, uuid }) => uuid === sn || String(id) === sn);
  if (!batch) throw new Refusal(404, '批次不存在', 404);
  return batch;
}

interface SoldLine {
  order: Order;
  line: PricedLine;
  /** -1 for goods that came back. */
  sign: 1 | -1;
}

/** What has been sold of a batch, the latest first. */
export function soldLinesOf(books: Books, { id }: Batch): SoldLine[] {
  const lines = [...books.orders.values()].flatMap((order) => {
    const { taken, back } = stockMoveOf(order);
    return [
      ...taken.map((line): SoldLine => ({ order, line, sign: 1 })),
      ...back.map((line): SoldLine => ({ order, line, sign: -1 })),
    ];
  });
  return lines.filter(({ line }) => Number(line.batchId) === id).reverse();
}

export const countOf = (lines: SoldLine[]) => sumOf(lines, ({ line, sign }) => sign * (line.saleNumber ?? 0));
export const weightOf = (lines: SoldLine[]) => sumOf(lines, ({ line, sign }) => sign * line.saleWeight);
export const amountOf = (lines: SoldLine[]) => sumOf(lines, ({ line, sign }) => sign * line.goodsAmount);

/** From what the goods brought to what the supplier gets. */
export function accountFor(books: Books, batch: Batch) {
  const lines = soldLinesOf(books, batch);
  const { commission, unloadingFee } = settlementOf(books, batch);
  const sales = amountOf(lines);
  const kept = num.round(num.divide(num.times(sales, commission), 100), 2);
  const unloading = num.times(countOf(lines), unloadingFee);
  return { sales, kept, unloading, payable: num.minus(sales, kept, unloading) };
}
