import { booksOf, type Call } from '../call';
import { allGoods } from '../goods/findGoods';
import type { Batch } from '../records';

/** Takes a batch and its goods off the counter. */
export function closeBatch(call: Call, batch: Batch): void {
  if (batch.closed) return;
  batch.closed = true;
  batch.closedAt = call.now;
  for (const goods of allGoods(booksOf(call))) if (goods.batchId === batch.id) goods.closed = true;
}
