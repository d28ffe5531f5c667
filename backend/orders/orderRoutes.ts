/*
 * Turns carts into orders, finds orders for those who may see them, and tells their state to
 * checkout and receipts. The finders build on each other: findOrder checks who may see an order,
 * and findReturnable and findChanged add their own conditions to it. addOrder runs all its checks
 * before writeOrders, so a refused cart leaves no order behind. An order exists without a checkout
 * until it is paid, and much here depends on that difference: a change rewrites an unpaid order
 * but adds a new one beside a paid one. orderRecord derives status, debt and totals anew from the
 * books at each call.
 */
import { ORDER_STATUS, ORDER_TYPE, PAY_STATUS } from '@/core/constants';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import type { Books } from '../books';
import { booksOf, type Call, configuration, type Routes, requireRight } from '../call';
import { sumOf } from '../common/sumOf';
import { openDebt } from '../credit/accounts';
import { findCreditDocument } from '../credit/creditSlips';
import { badInput, declined } from '../protocol';
import type { Order } from '../records';
import { handIdOf } from '../shifts/journal';
import { changesOfOrder, soldWith } from '../stock/soldStock';
import { refuseAbnormalGoods, refuseShortGoods, saleTypeOfRule } from './cartChecks';
import { earlierCheckout, findObstacle, hasPaymentRecords, repaidAmount } from './changes';
import { refuseReturnedGoods } from './returns';
import { findByToken, findHeldMemo, findOpenOrder, readCart } from './submission';
import { writeOrders } from './writeOrders';

/** Credit slips too. Who may not see all orders finds those that his own memo orders have become. */
export function findOrder(call: Call, orderNo: unknown): Order {
  // String() also takes a missing number, which then simply finds nothing and is answered as an
  // unknown order.
  const order = findCreditDocument(booksOf(call), String(orderNo));
  if (!order) throw badInput('订单不存在');
  // An order that came from no memo has no salerUid to match, so it takes the permission for the
  // order list.
  if (order.memo?.salerUid !== call.session.personId) {
    requireRight(call, Permission.PERMISSION_CASHIER_ORDER_LIST);
  }
  return order;
}

/** Goods come back from orders that were settled, and that count still. */
export function findReturnable(call: Call, orderNo: unknown): Order {
  // Looks the order up through findOrder, so whoever may not see an order can't return its goods
  // either.
  const order = findOrder(call, orderNo);
  if (order.isSlip) throw declined('历史赊欠没有货品');
  // Without a checkout nothing was sold yet, a cancelled order no longer counts, and a return
  // can't be returned again.
  if (!order.checkout || order.cancelTime || order.isReturn) throw declined('该订单不能退货');
  return order;
}

/** Either lets somebody change orders: those of open shifts, or those that were handed over. */
export const changesOrders = [
  Permission.PERMISSION_CHANGE_NOT_HAND_ORDER,
  Permission.PERMISSION_CHANGE_HAND_ORDER,
] as const;

export function requireChangeRight(call: Call, { orderNo }: Order): void {
  // Relies on the order of changesOrders: open shift first, closed shift second. Swapping the two
  // there would swap the rights here.
  const [ofOpenShift, ofClosedShift] = changesOrders;
  requireRight(call, handIdOf(booksOf(call), orderNo) > 0 ? ofClosedShift : ofOpenShift);
}

/**
 * Checks sight first, then the right to change, then the state of the books. The obstacle is thus
 * told only to somebody who could have made the change.
 */
export function findChanged(call: Call): Order {
  const order = findOrder(call, call.body.originOrderNo);
  requireChangeRight(call, order);
  const obstacle = findObstacle(booksOf(call), order);
  if (obstacle) throw declined(obstacle);
  return order;
}

/** Makes an order of the cart. What runs short is refused now, and with the checkout, when the goods leave the stock. */
function addOrder(call: Call) {
  // In this body orderNo is the number of a memo order, hence the other name. The order that is
  // returned or changed comes as originOrderNo.
  const { strategyEnum, originOrderNo, orderNo: memoOrderNo } = call.body;
  const isReturn = strategyEnum === 'RETURN_ORDER';
  const isChange = strategyEnum === 'MODIFY_ORDER';
  if (!isReturn && !isChange && strategyEnum !== 'ADD_ORDER') throw badInput('未知的下单方式');
  // The route lets in whoever has one of the two rights; here the one that fits the strategy is
  // required. A change takes the right to create and, through findChanged, the right to change.
  requireRight(call, isReturn ? Permission.PERMISSION_RETURN_ORDER : Permission.PERMISSION_CREATE_ORDER);

  const books = booksOf(call);
  const stall = configuration(call);
  const changed = isChange ? findChanged(call) : undefined;
  // An order that isn't paid yet is simply written anew; a paid one stays as it is until the change is paid.
  const open = findOpenOrder(call) ?? (changed?.checkout ? undefined : changed);
  // At most one of open and replaced stems from the changed order: open if it is unpaid, replaced
  // if it is paid. Only a replaced order is named as the origin below.
  const replaced = changed?.checkout ? changed : undefined;
  const cart = readCart(call, open);
  // A return without an origin skips this block, so it is not measured against an earlier sale.
  if (isReturn && originOrderNo) {
    findReturnable(call, originOrderNo);
    // The cart lists all goods of the order. Those without a quantity stay with the buyer.
    cart.calculationItemList = cart.calculationItemList.filter(
      ({ saleNumber = 0, originSaleWeight, basketCount = 0 }) =>
        saleNumber + originSaleWeight + basketCount > 0,
    );
    // Lines are dropped when count, weight and baskets add up to 0. A line with 0 packs, 0 weight
    // and 2 baskets stays, as baskets alone can come back.
    if (cart.calculationItemList.length === 0) throw declined('请输入退货数量');
    refuseReturnedGoods(books, { ...cart, originOrderNo: String(originOrderNo) });
  }
  // Read only now, since the filter above may have put a shorter list into the cart.
  const lines = cart.calculationItemList;
  const memo = memoOrderNo ? findHeldMemo(call, memoOrderNo) : undefined;
  refuseAbnormalGoods(books, lines, saleTypeOfRule(stall), !isReturn && !isChange, memo);
  // Returned goods come in rather than go out, so they can't run short.
  if (!isReturn) {
    // A paid order has taken its goods from the stock already, so its stock changes are passed
    // along for the comparison. An unpaid one has taken nothing, hence the empty list.
    const undone = replaced ? changesOfOrder(books, replaced) : [];
    refuseShortGoods(undone, soldWith(books, lines), stall.config.weight_unit);
  }
  // Stays undefined unless an order is being changed; spreading it into the answer then adds
  // nothing.
  const earlier = changed && earlierCheckout(call, changed, cart.buyerUid);
  writeOrders(call, [
    {
      ...cart,
      // The buyer keeps the ticket of an order that is changed.
      todayNo: (open ?? replaced)?.todayNo ?? 0,
      isReturn,
      originOrderNo: isReturn ? String(originOrderNo ?? '') : (replaced?.orderNo ?? ''),
      keepsPayments: earlier !== undefined && !earlier.modifyFlag,
      memoOrderNo: memo?.orderNo ?? (replaced ? '' : (changed?.memoOrderNo ?? '')),
      memo: memo ?? changed?.memo,
    },
  ]);
  // What earlierCheckout found is spread last and would win over the cart's own fields of the same
  // name.
  const { orderNo, orderSaleAmount, buyerUid, buyerName } = cart;
  return { orderNo, orderSaleAmount, buyerUid, buyerName, ...earlier };
}

/**
 * The first match wins. An order with open debt counts as partly paid if anything was paid at
 * checkout or later; if all of it went on credit, it is told as waiting for payment, just like one
 * without a checkout.
 */
function orderStatusOf(books: Books, order: Order) {
  const { checkout, isReturn } = order;
  if (isReturn) return ORDER_STATUS.ORDER_STATUS_RETURN;
  if (!checkout) return ORDER_STATUS.ORDER_STATUS_WAIT_PAYMENT;
  if (openDebt(books, order) === 0) return ORDER_STATUS.ORDER_STATUS_ALL_PAYMENT;
  const isPaidInPart = checkout.payMethodAmountList.length > 0 || repaidAmount(books, order) > 0;
  return isPaidInPart ? ORDER_STATUS.ORDER_STATUS_PORTION_PAYMENT : ORDER_STATUS.ORDER_STATUS_WAIT_PAYMENT;
}

/**
 * Asks for the checkout before the return, the other way round than orderStatusOf. A return that
 * isn't settled yet is therefore RETURN there and TOPAY here. Payment records come before debt, so
 * an order repaid in part reads as REPAY, not CREDIT.
 */
function payStatusOf(books: Books, order: Order) {
  const { checkout, isReturn } = order;
  if (!checkout) return PAY_STATUS.ORDER_PAY_STATUS_TOPAY;
  if (isReturn) return PAY_STATUS.ORDER_PAY_STATUS_REFUND;
  if (hasPaymentRecords(books, order)) return PAY_STATUS.ORDER_PAY_STATUS_REPAY;
  return openDebt(books, order) > 0 ? PAY_STATUS.ORDER_PAY_STATUS_CREDIT : PAY_STATUS.ORDER_PAY_STATUS_PAY;
}

/** The order as checkout and receipts read it. */
export function orderRecord(books: Books, order: Order) {
  // The names taken out here stay out of the spread below, so tokens, cart id and the raw checkout
  // don't reach the answer. A new internal field of Order has to be added to this list, or it goes
  // out with the rest.
  const {
    checkout,
    calculationItemList,
    idempotentToken,
    earlierTokens,
    cartId,
    keepsPayments,
    memo,
    isSlip,
    ...fields
  } = order;
  // Before the checkout both are 0 and the sale amount stays as priced. With 100 priced, 5
  // overcharged and 2 discounted, orderSaleAmount becomes 103 while originOrderSaleAmount still
  // says 100.
  const { discountAmount = 0, overchargeAmount = 0 } = checkout ?? {};
  return {
    ...fields,
    orderType: isSlip ? ORDER_TYPE.whiteOrder : undefined,
    extend5: memo?.memoNo,
    originOrderSaleAmount: order.orderSaleAmount,
    orderSaleAmount: num.minus(num.plus(order.orderSaleAmount, overchargeAmount), discountAmount),
    orderDiscountAmount: discountAmount,
    orderOverchargeAmount: overchargeAmount,
    payAmount: sumOf(checkout?.payMethodAmountList ?? [], ({ amount }) => amount),
    payMethodAmountList: checkout?.payMethodAmountList ?? [],
    creditAmount: openDebt(books, order),
    refundAmount: checkout?.refundAmount ?? 0,
    refundPayMethod: checkout?.refundPayMethod || undefined,
    prestoreAmount: checkout?.prestoreAmount ?? 0,
    orderStatus: orderStatusOf(books, order),
    payStatus: payStatusOf(books, order),
    itemList: calculationItemList,
  };
}

export const orderRoutes: Routes = {
  'POST saas order/add': {
    right: [Permission.PERMISSION_CREATE_ORDER, Permission.PERMISSION_RETURN_ORDER],
    answer: addOrder,
  },
  'GET saas order/getOrderNoByIdempotentToken': {
    right: 'everybody',
    answer: (call) => {
      // Lets the app learn whether an earlier submission arrived. Orders are searched before memo
      // orders, and without a match the answer is undefined.
      const { orders, memos } = booksOf(call);
      const token = call.query.idempotentToken ?? '';
      return (findByToken(orders, token) ?? findByToken(memos, token))?.orderNo;
    },
  },
};
