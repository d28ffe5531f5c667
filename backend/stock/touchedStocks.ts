import type { Books } from '../books';
import { findGoods } from '../goods/findGoods';
import type { Stock } from '../records';
import type { StockIn } from './StockIn';
import { hasMovedGoods } from './soldStock';

type Stocks = ReadonlySet<Stock | undefined>;

/** In a truck everything counts that has happened to its goods, else what has happened since they came in. */
const isSince = ({ batchId, createTime }: StockIn, time: number): boolean =>
  batchId > 0 || time >= createTime;

/** Where something was sold from since these goods came in, or is about to be. */
export function soldStocks(books: Books, stockIn: StockIn): Stocks {
  const documents = [...[...books.orders.values()].filter(hasMovedGoods), ...books.memos.values()];
  return new Set(
    documents
      .filter(({ createTime }) => isSince(stockIn, createTime))
      .flatMap(({ calculationItemList }) => calculationItemList.map((line) => findGoods(books, line)?.stock)),
  );
}

/** Where anything has moved since, also by a count, a loss or a return: such goods can't leave the stock-in. */
export function touchedStocks(books: Books, stockIn: StockIn): Stocks {
  const moves = [
    ...[...books.stockCounts.values()].map((count) => ({ ...count, time: count.createTime })),
    ...books.supplierReturns,
  ];
  return new Set([
    ...soldStocks(books, stockIn),
    ...moves
      .filter(({ time, number, weight }) => isSince(stockIn, time) && (number !== 0 || weight !== 0))
      .map((move) => findGoods(books, move)?.stock),
  ]);
}
