/*
 * Gives what a return takes out of the stock, as a reversed arrival, or no change when its goods
 * can't be found.
 */
import type { Books } from '../books';
import { findGoods } from '../goods/findGoods';
import { reversed, type StockChange } from './StockChange';
import type { SupplierReturn } from './SupplierReturn';

export function changesOfReturn(books: Books, given: SupplierReturn): StockChange[] {
  const goods = findGoods(books, given);
  return goods ? reversed([{ goods, number: given.number, weight: given.weight }]) : [];
}
