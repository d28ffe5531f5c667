/*
 * Takes payment for new orders, changes and returns, each through its own route and right. All
 * three start with findUnpaid, which refuses an order that has a checkout, then check that the
 * order is of their kind, settle it with checkOutSale or checkOutReturn, and answer with the
 * record of the settled order.
 */
import { RefusalCode } from '@/core/http/RefusalCode';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, type Endpoint, type Routes } from '../call';
import { orderOfMemo } from '../memos/memoRoutes';
import { badInput, declined, Refusal } from '../protocol';
import type { Order } from '../records';
import { checkOutSale } from './checkout';
import { changesOrders, findReturnable, orderRecord, requireChangeRight } from './orderRoutes';
import { checkOutReturn } from './returns';

/** An order is paid once; the app looks up what it has missed. */
function findUnpaid(call: Call): Order {
  const { orders, memos } = booksOf(call);
  const orderNo = String(call.body.orderNo);
  // A memo order can be paid directly: if no order has the number but a memo does, orderOfMemo
  // supplies the order.
  const order = orders.get(orderNo) ?? (memos.has(orderNo) ? orderOfMemo(call, orderNo) : undefined);
  if (!order) throw declined('订单不存在，请重新下单');
  // Goes out with HTTP status 200 and a code of its own, so the app can tell a payment that
  // already went through from a failure.
  if (order.checkout) throw new Refusal(RefusalCode.CHECKED_OUT, '订单已收银', 200);
  return order;
}

function payNewOrder(call: Call) {
  const order = findUnpaid(call);
  // Returns and changes take other rights than this route asks for, so they can't be settled here.
  if (order.isReturn || order.originOrderNo) throw badInput('退货和改单不能按新订单收银');
  return orderRecord(booksOf(call), checkOutSale(call, order));
}

function payChange(call: Call) {
  const order = findUnpaid(call);
  if (order.isReturn) throw badInput('退货不能按改单收银');
  // An unpaid order that was rewritten in place names no origin. Nothing is found then, and the
  // right asked by the route is enough.
  const changed = booksOf(call).orders.get(order.originOrderNo);
  if (changed) requireChangeRight(call, changed);
  return orderRecord(booksOf(call), checkOutSale(call, order));
}

function payReturn(call: Call) {
  const order = findUnpaid(call);
  if (!order.isReturn) throw badInput('该订单不是退货单');
  // Checked again although addOrder did so, because the original may have been cancelled between
  // adding the return and paying it.
  if (order.originOrderNo) findReturnable(call, order.originOrderNo);
  return orderRecord(booksOf(call), checkOutReturn(call, order));
}

/**
 * One endpoint for both routes below: orders and repayments share the time of the last hand-over.
 */
const lastHandOver: Endpoint = { right: 'everybody', answer: (call) => booksOf(call).lastHandOver };

export const paymentRoutes: Routes = {
  'GET saas order/replenish/time/get': lastHandOver,
  'GET saas repayment/replenish/time/get': lastHandOver,
  'POST saas order/v640/normalCashier': { right: Permission.PERMISSION_CREATE_ORDER, answer: payNewOrder },
  'POST saas order/v640/modifyCashier': {
    right: changesOrders,
    answer: payChange,
  },
  'POST saas order/v650/returnCashier': { right: Permission.PERMISSION_RETURN_ORDER, answer: payReturn },
};
