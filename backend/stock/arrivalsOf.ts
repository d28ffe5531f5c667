/*
 * Pairs the lines of a stock-in with the goods they name; a line whose goods aren't found is
 * dropped, so the result may be shorter than `lines`.
 */
import type { Books } from '../books';
import { findGoods } from '../goods/findGoods';
import type { Goods } from '../records';
import type { StockIn, StockInLine } from './StockIn';

/** A line with the goods that it brought. */
export interface Arrival {
  goods: Goods;
  line: StockInLine;
}

export const arrivalsOf = (books: Books, { batchId, lines }: StockIn): Arrival[] =>
  lines.flatMap((line) => {
    const goods = findGoods(books, { batchItemId: line.batchItemId, batchId });
    return goods ? [{ goods, line }] : [];
  });
