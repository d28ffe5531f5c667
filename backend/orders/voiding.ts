import { RefusalCode } from '@/core/http/RefusalCode';
import type { Books } from '../books';
import { booksOf, type Call } from '../call';
import { raiseDebts, setDebt } from '../credit/accounts';
import { Refusal } from '../protocol';
import type { Order } from '../records';
import { unbook } from '../shifts/journal';
import { isReturned, laterPayments } from './changes';
import { isSettled } from './isSettled';
import { writeOrders } from './writeOrders';

/** What others depend on can't be made void before them. */
function findObstacle(books: Books, order: Order): string | undefined {
  const { replacedBy, cancelTime, checkout, orderNo } = order;
  if (replacedBy) return '订单已改单，请查看改单后的订单';
  if (cancelTime) return '订单已作废';
  if (!checkout) return '订单还未收银';
  if (isReturned(books, orderNo)) return '订单已有退货，请先作废退货单';
  return laterPayments(books, orderNo).length > 0 ? '订单已有还款，请先撤销还款' : undefined;
}

/**
 * Makes an order void: goods, baskets and prepaid amounts go back, and what it left open isn't owed any more. With a
 * return, what its goods had paid off is owed again.
 */
export function voidOrder(call: Call, order: Order): void {
  const books = booksOf(call);
  const obstacle = findObstacle(books, order);
  if (obstacle || !isSettled(order)) throw new Refusal(RefusalCode.ABNORMAL, obstacle ?? '', 200);
  const { orderNo, buyerUid, checkout } = order;
  const slip = books.slips.get(orderNo);
  if (slip) slip.cancelTime = call.now;
  else writeOrders(call, [{ ...order, checkout: { ...checkout, settled: [] }, cancelTime: call.now }]);
  unbook(call, order);
  const buyer = books.buyersById.get(buyerUid);
  if (!buyer) return;
  setDebt(buyer, { orderNo, time: checkout.time, amount: 0 });
  raiseDebts(books, checkout);
}
