import { moveAccounts, moveOfOrder, refuseOverdraft, undone } from './accounts';
import type { Books } from './books';
import { booksOf, type Call, configuration } from './call';
import { refuseShortGoods } from './cartChecks';
import type { Order } from './records';
import { moveStock, stockMoveOf, undoMove } from './stock';

/**
 * Writes orders into the books, in the place of what stood there under their numbers: its goods, baskets and prepaid
 * amounts go back first. Refuses all of it when goods or a prepaid balance would run short.
 */
export function writeOrders(call: Call, orders: readonly Order[]): void {
  const books = booksOf(call);
  const before = orders.flatMap(({ orderNo }) => books.orders.get(orderNo) ?? []);
  const accounts = [...before.map((order) => undone(moveOfOrder(order))), ...orders.map(moveOfOrder)];
  const moves = orders.map(stockMoveOf);
  const next = { taken: moves.flatMap(({ taken }) => taken), back: moves.flatMap(({ back }) => back) };
  refuseShortGoods(books, before.map(stockMoveOf), next, configuration(call).config.weight_unit);
  refuseOverdraft(books, accounts);
  for (const order of before) undoMove(books, stockMoveOf(order));
  moveStock(books, next);
  moveAccounts(books, accounts);
  for (const order of orders) books.orders.set(order.orderNo, order);
}

/** Takes an order out that nobody has paid for. */
export function dropOrder(books: Books, order: Order): void {
  undoMove(books, stockMoveOf(order));
  books.orders.delete(order.orderNo);
}
