/*
 * Gives the difference that a count has stored as a stock change, or none when its goods can't be
 * found.
 */
import type { Books } from '../books';
import { findGoods } from '../goods/findGoods';
import type { StockChange } from './StockChange';
import type { StockCount } from './StockCount';

export const changesOfCount = (books: Books, count: StockCount): StockChange[] => {
  const goods = findGoods(books, count);
  return goods ? [{ goods, number: count.number, weight: count.weight }] : [];
};
