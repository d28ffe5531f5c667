import type { Books } from '../books';
import { booksOf, type Call, configuration } from '../call';
import { moveAccounts, moveOfOrder, refuseOverdraft, undone } from '../credit/accounts';
import type { Order } from '../records';
import { changeStock, reversed } from '../stock/StockChange';
import { changesOfOrder } from '../stock/soldStock';
import { refuseShortGoods } from './cartChecks';
import { newTicketNo } from './submission';

/** Other orders that carts have made of the same memo order, and that nobody has paid for: its goods are sold once. */
export const rivalsOf = (books: Books, { memoOrderNo, orderNo }: Pick<Order, 'memoOrderNo' | 'orderNo'>) =>
  memoOrderNo === ''
    ? []
    : [...books.orders.values()].filter(
        (order) => !order.checkout && order.memoOrderNo === memoOrderNo && order.orderNo !== orderNo,
      );

/**
 * Writes orders into the books, in the place of what stood there under their numbers, and takes others out: their
 * goods, baskets and prepaid amounts go back first. Refuses all of it when goods or a prepaid balance would run short.
 */
export function writeOrders(call: Call, orders: readonly Order[], unwanted: readonly Order[] = []): void {
  const books = booksOf(call);
  const dropped = [...unwanted, ...orders.flatMap((order) => rivalsOf(books, order))];
  const before = [...dropped, ...orders.flatMap(({ orderNo }) => books.orders.get(orderNo) ?? [])];
  const accounts = [...before.map((order) => undone(moveOfOrder(order))), ...orders.map(moveOfOrder)];
  const undoneStock = before.flatMap((order) => changesOfOrder(books, order));
  const newStock = orders.flatMap((order) => changesOfOrder(books, order));
  refuseShortGoods(undoneStock, newStock, configuration(call).config.weight_unit);
  refuseOverdraft(books, accounts);
  changeStock([...reversed(undoneStock), ...newStock]);
  moveAccounts(books, accounts);
  for (const { orderNo } of dropped) books.orders.delete(orderNo);
  for (const order of orders) {
    // Only now that nothing refuses it: the buyers' numbers have no gaps.
    order.todayNo ||= newTicketNo(call);
    books.orders.set(order.orderNo, order);
  }
}
