import { STALL_SALE_METHOD } from '@/core/enums';
import { num } from '@/core/num';
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import { amountOf, countOf, type SoldLine, soldLinesOf } from '../orders/soldLines';
import { Refusal } from '../protocol';
import type { Batch, BatchSettlement } from '../records';
import { boughtFrom } from './boughtFrom';
import { feesOwed } from './feesOwed';
import { hasMovedGoods } from './soldStock';

const firstRule: BatchSettlement = { commission: 8, unloadingFee: 0.5 };

export const settlementOf = (books: Books, batch: Batch): BatchSettlement =>
  books.batchSettlements.get(batch.id) ?? firstRule;

export function findBatch(books: Books, sn: string | undefined): Batch {
  const batch = books.batches.find(({ id, uuid }) => uuid === sn || String(id) === sn);
  if (!batch) throw new Refusal(404, '批次不存在', 404);
  return batch;
}

/** What has been sold of a batch, the latest first. */
export const batchLinesOf = ({ orders }: Books, { id }: Batch): SoldLine[] =>
  soldLinesOf([...orders.values()].filter(hasMovedGoods))
    .filter(({ line }) => Number(line.batchId) === id)
    .reverse();

/** What the stall keeps of what a supplier's goods have brought: its commission, and a fee for each piece. */
export function keptOf(books: Books, batch: Batch, lines: readonly SoldLine[]) {
  const { commission, unloadingFee } = settlementOf(books, batch);
  return {
    kept: num.round(num.divide(num.times(amountOf(lines), commission), 100), 2),
    unloading: num.round(num.times(countOf(books, lines), unloadingFee), 2),
  };
}

/**
 * From what the goods brought to what the supplier gets: on consignment a part of it, otherwise what the stall bought
 * them for.
 */
export function accountFor(books: Books, batch: Batch, lines = batchLinesOf(books, batch)) {
  const sales = amountOf(lines);
  const stockIn = books.stockIns.get(batch.uuid);
  const fees = stockIn ? feesOwed(books, stockIn, batch.supplierId) : 0;
  if (batch.saleType === STALL_SALE_METHOD.self_support) {
    const bought = stockIn ? boughtFrom(books, stockIn, batch.supplierId) : 0;
    return { sales, fees, bought, payable: num.plus(bought, fees) };
  }
  const { kept, unloading } = keptOf(books, batch, lines);
  return { sales, fees, kept, unloading, payable: num.plus(num.minus(sales, kept, unloading), fees) };
}

/** What a supplier has been paid for a stock-in. */
export const paidFor = ({ supplierPayments }: Books, uuid: string, supplierId: number): number =>
  sumOf(
    supplierPayments.flatMap((payment) => (payment.supplierId === supplierId ? payment.parts : [])),
    (part) => (part.uuid === uuid ? part.amount : 0),
  );

/** What the supplier still gets for a batch; below 0 once he has got too much, as when goods came back afterwards. */
export const openFor = (books: Books, batch: Batch, payable = accountFor(books, batch).payable): number =>
  num.minus(payable, paidFor(books, batch.uuid, batch.supplierId));
