import { STALL_SALE_METHOD } from '@/core/enums';
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import { byBatch, feesOf, type SoldLine } from '../orders/soldLines';
import type { Batch } from '../records';
import { keptOf } from '../stock/batchSettlement';

interface BatchEarnings {
  batch: Batch;
  lines: SoldLine[];
  amount: number;
}

/** What suppliers' goods bring the stall: the fees that buyers pay, and what it keeps when it settles the batch. */
export function earningsByBatch(books: Books, lines: readonly SoldLine[]): BatchEarnings[] {
  const sold = byBatch(lines);
  return books.batches.flatMap((batch) => {
    const own = sold.get(batch.id);
    if (!own || batch.saleType !== STALL_SALE_METHOD.consignment_sale) return [];
    const { kept, unloading } = keptOf(books, batch, own);
    return { batch, lines: own, amount: sumOf([feesOf(own), kept, unloading], (part) => part) };
  });
}
