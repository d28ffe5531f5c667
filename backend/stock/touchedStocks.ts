import type { Books } from '../books';
import { findGoods } from '../goods/findGoods';
import type { Stock } from '../records';
import type { StockIn } from './StockIn';
import { hasMovedGoods } from './soldStock';

/** Where something was sold from since these goods came in, or is about to be: they can't leave the stock-in. */
export function touchedStocks(
  books: Books,
  { batchId, createTime }: StockIn,
): ReadonlySet<Stock | undefined> {
  const documents = [...[...books.orders.values()].filter(hasMovedGoods), ...books.memos.values()];
  return new Set(
    documents
      .filter((document) => batchId > 0 || document.createTime >= createTime)
      .flatMap(({ calculationItemList }) => calculationItemList.map((line) => findGoods(books, line)?.stock)),
  );
}
