/*
 * Takes a batch off the counter and puts it back. closeBatch hands out the goods it has closed,
 * and reopenBatch needs that same list to undo it.
 */
import type { Books } from '../books';
import { booksOf, type Call } from '../call';
import { allGoods } from '../goods/findGoods';
import type { Batch, Goods } from '../records';
import { isCounted } from './stock';

const goodsOf = (books: Books, { id }: Batch): Goods[] =>
  allGoods(books).filter(({ batchId }) => batchId === id);

export const hasStock = (books: Books, batch: Batch): boolean =>
  goodsOf(books, batch).some((goods) => (isCounted(goods) ? goods.stock.number : goods.stock.weight) > 0);

/** Takes a batch and its goods off the counter. Gives the goods that were on it. */
export function closeBatch(call: Call, batch: Batch): readonly Goods[] {
  // Closing again changes nothing, so the first closing time stays.
  if (batch.closed) return [];
  // Goods that were closed before are left out, so reopening the batch doesn't bring them back.
  const offered = goodsOf(booksOf(call), batch).filter(({ closed }) => !closed);
  batch.closed = true;
  batch.closedAt = call.now;
  for (const goods of offered) goods.closed = true;
  return offered;
}

export function reopenBatch(batch: Batch, offered: readonly Goods[]): void {
  batch.closed = false;
  batch.closedAt = undefined;
  for (const goods of offered) goods.closed = false;
}
