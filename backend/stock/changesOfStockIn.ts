/*
 * Works out afresh what each line of a stock-in brings, so that booking and undoing follow the
 * same sums.
 */
import type { Books } from '../books';
import { arrivalsOf } from './arrivalsOf';
import { arrivedWith } from './arrivedWith';
import type { StockChange } from './StockChange';
import type { StockIn } from './StockIn';

export const changesOfStockIn = (books: Books, stockIn: StockIn): StockChange[] =>
  arrivalsOf(books, stockIn).map(({ goods, line }) => ({ goods, ...arrivedWith(goods, line) }));
