import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import type { Books } from '../books';
import { findGoods } from '../goods/findGoods';
import type { PricedLine } from '../orders/pricing';
import type { Order } from '../records';
import { reversed, type StockChange } from './StockChange';
import { smallestIn } from './stock';

/** Goods that come back with these lines. */
export const broughtBackBy = (books: Books, lines: readonly PricedLine[]): StockChange[] =>
  lines.flatMap((line) => {
    const goods = findGoods(books, line);
    if (!goods) return [];
    const number = line.saleNumber ?? 0;
    if (goods.packKind !== PACK_KIND.chai_bao) return { goods, number, weight: line.originSaleWeight };
    const unit = goods.unitList.find(({ key }) => key === line.unitKey) ?? goods.unitList[0];
    return { goods, number: num.times(number, smallestIn(goods.unitList, unit)), weight: 0 };
  });

export const soldWith = (books: Books, lines: readonly PricedLine[]): StockChange[] =>
  reversed(broughtBackBy(books, lines));

/**
 * Goods move with the checkout: a cart may be given up at the pay screen, and nobody tells the backend. An order that was
 * made void or replaced has given its goods back.
 */
export const hasMovedGoods = ({ checkout, cancelTime }: Order): boolean => Boolean(checkout) && !cancelTime;

/** What an order has moved as it stands. */
export function changesOfOrder(books: Books, order: Order): StockChange[] {
  if (!hasMovedGoods(order)) return [];
  const { isReturn, calculationItemList: lines } = order;
  return isReturn ? broughtBackBy(books, lines) : soldWith(books, lines);
}
