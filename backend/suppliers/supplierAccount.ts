import { num } from '@/core/num';
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import { byBatch, soldLinesOf } from '../orders/soldLines';
import type { Batch } from '../records';
import { accountFor, openFor, paidFor } from '../stock/batchSettlement';
import { boughtFrom } from '../stock/boughtFrom';
import { feesOwed } from '../stock/feesOwed';
import type { StockIn } from '../stock/StockIn';
import { hasMovedGoods } from '../stock/soldStock';

/** What a supplier gets for one stock-in. */
export interface Due {
  uuid: string;
  time: number;
  /** Missing for goods that came without one. */
  batch?: Batch;
  /** What the goods came to, sold on consignment or bought, with the supplier's fees. */
  total: number;
  /** What is still to be paid of it. */
  open: number;
}

/** The stall's account with each supplier, the latest first. */
export function readDues(books: Books): Map<number, Due[]> {
  const batches = new Map(books.batches.map((batch) => [batch.id, batch]));
  const sales = byBatch(soldLinesOf([...books.orders.values()].filter(hasMovedGoods)));
  const dues = new Map<number, Due[]>();
  const add = (supplierId: number, { uuid, createTime }: StockIn, total: number, batch?: Batch) => {
    const open = batch ? openFor(books, batch, total) : num.minus(total, paidFor(books, uuid, supplierId));
    dues.set(supplierId, [...(dues.get(supplierId) ?? []), { uuid, time: createTime, batch, total, open }]);
  };

  for (const stockIn of [...books.stockIns.values()].sort((a, b) => b.createTime - a.createTime)) {
    const batch = batches.get(stockIn.batchId);
    if (batch) {
      add(batch.supplierId, stockIn, accountFor(books, batch, sales.get(batch.id) ?? []).payable, batch);
      continue;
    }
    for (const supplierId of new Set(stockIn.lines.map((line) => line.supplierId).filter(Boolean))) {
      const total = num.plus(boughtFrom(books, stockIn, supplierId), feesOwed(books, stockIn, supplierId));
      add(supplierId, stockIn, total);
    }
  }
  return dues;
}

export const openAmount = (dues: readonly Due[] | undefined): number => sumOf(dues ?? [], ({ open }) => open);

/**
 * The stock-ins that an amount is paid for, the oldest first. Of some a supplier has got too much, as when goods went back
 * to him afterwards: that is set off.
 */
export function partsOfPayment(dues: readonly Due[], amount: number): { uuid: string; amount: number }[] {
  const overpaid = dues.filter(({ open }) => open < 0);
  let rest = num.minus(amount, openAmount(overpaid));
  const paid = [...dues].reverse().flatMap(({ uuid, open }) => {
    const part = Math.min(rest, open);
    if (part <= 0) return [];
    rest = num.minus(rest, part);
    return { uuid, amount: part };
  });
  return [...overpaid.map(({ uuid, open }) => ({ uuid, amount: open })), ...paid];
}
