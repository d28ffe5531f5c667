import { num } from '@/core/num';
import { booksOf, type Call, findBuyer } from '../call';
import { setDebt } from '../credit/accounts';
import { declined } from '../protocol';
import type { Checkout, Order, SettledOrder } from '../records';
import { book, unbook } from '../shifts/journal';
import { findObstacle, keepsPayments, laterPayments, repaidAmount } from './changes';
import { isSettled } from './isSettled';
import { readAmount, readSettlement, requireTimeRight } from './readSettlement';
import { openAfter } from './settlement';
import { buyerFields, findMemo } from './submission';
import { writeOrders } from './writeOrders';

/** The order that a change is about to replace. */
function findReplaced(
  call: Call,
  { originOrderNo, keepsPayments: wasPaid }: Order,
  buyerUid: number,
): SettledOrder | undefined {
  const books = booksOf(call);
  const replaced = books.orders.get(originOrderNo);
  if (!replaced || !isSettled(replaced)) return undefined;
  const obstacle = findObstacle(books, replaced);
  if (obstacle) throw declined(obstacle);
  // The cashier has seen other amounts than those that count now.
  const isPaid = keepsPayments(call, replaced);
  if (isPaid !== wasPaid) throw declined('订单的付款记录有变动，请重新改单');
  if (isPaid && replaced.buyerUid !== buyerUid) throw declined('订单存在付款记录，无法修改买家');
  return replaced;
}

/** What the request pays; with the payments that a change leaves as they are. */
function readCheckout(call: Call, order: Order, replaced: SettledOrder | undefined): Checkout {
  requireTimeRight(call);
  const given = readSettlement(call);
  const kept = order.keepsPayments ? replaced?.checkout : undefined;
  const overchargeAmount = num.plus(kept?.overchargeAmount, readAmount(call.body, 'overchargeAmount'));
  const paid = {
    ...given,
    // A changed sale stays one of its own day.
    time: replaced?.checkout.time ?? given.time,
    bookedAt: replaced ? replaced.checkout.bookedAt : call.now,
    discountAmount: num.plus(kept?.discountAmount, given.discountAmount),
    payMethodAmountList: [...(kept?.payMethodAmountList ?? []), ...given.payMethodAmountList],
  };
  const creditAmount = openAfter(num.plus(order.orderSaleAmount, overchargeAmount), paid);
  return { ...paid, overchargeAmount, creditAmount };
}

/** Takes the money for a sale. What isn't paid is owed from now on by the buyer of the checkout, whoever ordered. */
export function checkOutSale(call: Call, order: Order): Order {
  const books = booksOf(call);
  const buyer = findBuyer(call, call.body.buyerUid ?? order.buyerUid);
  // Refuses the goods of a memo order that somebody else has settled or taken out.
  if (order.memoOrderNo) findMemo(call, order.memoOrderNo);
  const replaced = findReplaced(call, order, buyer?.personId ?? 0);
  const checkout = readCheckout(call, order, replaced);
  const repaid = replaced ? repaidAmount(books, replaced) : 0;
  const amount = num.minus(checkout.creditAmount, repaid);
  if (amount < 0) throw declined('赊欠不能为负，请先撤销还款后操作');
  if (amount > 0 && !buyer) throw declined('临时客户不能赊欠，请选择买家');

  const { orderNo } = order;
  const sold = {
    ...order,
    ...buyerFields(buyer),
    createTime: Math.min(order.createTime, checkout.time),
    checkout,
  };
  writeOrders(call, replaced ? [{ ...replaced, replacedBy: orderNo, cancelTime: call.now }, sold] : [sold]);
  if (replaced) {
    const earlierBuyer = books.buyersById.get(replaced.buyerUid);
    if (earlierBuyer) setDebt(earlierBuyer, { orderNo: replaced.orderNo, time: checkout.time, amount: 0 });
    for (const { part } of laterPayments(books, replaced.orderNo)) part.orderNo = orderNo;
  }
  if (buyer) {
    setDebt(buyer, { orderNo, time: checkout.time, amount });
    buyer.lastPurchaseTime = call.now;
  }
  books.memos.delete(order.memoOrderNo);
  book(call, sold, replaced && unbook(call, replaced));
  return sold;
}
