import type { Books } from '../books';
import type { Goods } from '../records';
import { allStockChanges } from '../stock/stockMovers';
import { findGoods } from './findGoods';
import type { ProductLevel } from './Product';

/** A head whose levels share its stock stands for them all. */
const productIdsOf = ({ productId, grades }: Goods) => [productId, ...grades.map((grade) => grade.productId)];

/** Tells what has happened with a level: 2 it is in an order or a memo order, 1 there has been some of it, 0 nothing. */
export function sellFlags(books: Books): (level: ProductLevel) => 0 | 1 | 2 {
  const lines = [...books.orders.values(), ...books.memos.values()].flatMap(
    ({ calculationItemList }) => calculationItemList,
  );
  const sold = new Set(lines.map((line) => findGoods(books, line)?.productId));
  const stocked = new Set(allStockChanges(books).flatMap(({ goods }) => productIdsOf(goods)));
  return ({ productId }) => (sold.has(productId) ? 2 : stocked.has(productId) ? 1 : 0);
}
