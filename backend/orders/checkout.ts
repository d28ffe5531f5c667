import { num } from '@/core/num';
import { booksOf, type Call, findBuyer, runsMinimalEdition } from '../call';
import { sumOf } from '../common/sumOf';
import { setDebt } from '../credit/accounts';
import { declined } from '../protocol';
import type { Checkout, Order, SettledOrder } from '../records';
import { book, unbook } from '../shifts/journal';
import { findObstacle, keepsPayments, laterPayments, repaidAmount } from './changes';
import { isSettled } from './isSettled';
import { readAmount, readSettlement, requireTimeRight } from './readSettlement';
import { openAfter, spentOf } from './settlement';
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

/**
 * What baskets and balance have had to do with an order, where its change knows nothing of them. What the order doesn't
 * need stays in the balance.
 */
function keptAccount({ checkout }: SettledOrder, due: number) {
  const { basketVoList, refundAmount, refundPayMethod, prestoreAmount, payMethodAmountList } = checkout;
  const given = num.plus(
    spentOf(checkout),
    sumOf(payMethodAmountList, ({ amount }) => amount),
  );
  const left = Math.max(num.minus(given, due, refundAmount), 0);
  return { basketVoList, refundAmount, refundPayMethod, prestoreAmount: prestoreAmount > 0 ? left : 0 };
}

/** What the request pays; with the payments that a change leaves as they are. */
function readCheckout(call: Call, order: Order, replaced: SettledOrder | undefined): Checkout {
  requireTimeRight(call);
  const given = readSettlement(call);
  const kept = order.keepsPayments ? replaced?.checkout : undefined;
  const overchargeAmount = num.plus(kept?.overchargeAmount, readAmount(call.body, 'overchargeAmount'));
  const discountAmount = num.plus(kept?.discountAmount, given.discountAmount);
  const due = num.plus(order.orderSaleAmount, overchargeAmount);
  const isBlind = order.keepsPayments && replaced && runsMinimalEdition(call);
  const paid = {
    ...given,
    ...(isBlind && keptAccount(replaced, num.minus(due, discountAmount))),
    // A changed sale stays one of its own day.
    time: replaced?.checkout.time ?? given.time,
    bookedAt: replaced ? replaced.checkout.bookedAt : call.now,
    discountAmount,
    payMethodAmountList: [...(kept?.payMethodAmountList ?? []), ...given.payMethodAmountList],
  };
  const creditAmount = openAfter(due, paid);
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
