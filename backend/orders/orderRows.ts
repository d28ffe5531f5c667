/*
 * Shapes orders and memo orders into the rows that lists show. cartRow builds what both have in
 * common, and orderRow and memoRow spread it first and add or override their own fields. States
 * and amounts of orders come from orderRecord, so lists and checkout agree. watermarkOf also
 * serves the detail page, which stamps an order as its row does.
 */
import { getStatusWaterMark } from '@/core/constants';
import { num } from '@/core/num';
import { booksOf, type Call } from '../call';
import { isComplete } from '../memos/isComplete';
import { orderTypeOf } from '../memos/orderTypeOf';
import { buyerToPrint, linesToPrint, orderFeeToPrint } from '../printing/cartToPrint';
import type { CartRecord, Memo, Order } from '../records';
import { orderRecord } from './orderRoutes';

/**
 * The changeFlag of an order that replaced a paid one. Returns name an origin too, so they are
 * excluded and get 0.
 */
const CHANGED = 2;

/** What the rows of orders and of memo orders tell alike. */
const cartRow = (call: Call, cart: CartRecord) => ({
  orderNo: cart.orderNo,
  buyerUid: cart.buyerUid,
  buyerName: cart.buyerName,
  mainBuyerName: buyerToPrint(call, cart.buyerUid).mainBuyerName,
  createTime: cart.createTime,
  deliveryTime: cart.deliveryTime,
  orderSaleAmount: cart.orderSaleAmount,
  remark: cart.remark,
  imgs: cart.imgs,
  ...orderFeeToPrint(cart),
  orderItemList: linesToPrint(call, cart).map((line) => ({
    productName: line.goodsAttrName,
    packKind: line.packKind,
    numberUnit: line.numberUnit,
    saleNumber: line.saleNumber,
    saleWeight: line.saleWeight,
    unitPrice: line.unitPrice,
    goodsAmount: line.goodsAmount,
    otherAmount: num.minus(line.includeExtraGoodsAmount, line.goodsAmount),
    saleAmount: line.includeExtraGoodsAmount,
    basketName: line.basketName,
    basketCount: line.basketCount,
    basketUnitPrice: line.basketUnitPrice,
    subTotalDepositAmount: line.subTotalDepositAmount,
  })),
});

/**
 * Cancellation isn't among the states that orderRecord works out, so it is passed along as enable.
 */
export const watermarkOf = (call: Call, order: Order) =>
  getStatusWaterMark({ enable: !order.cancelTime, ...orderRecord(booksOf(call), order) });

/** An order as the lists show it. */
export function orderRow(call: Call, order: Order) {
  // These are the derived values. The sale amount here includes overcharge and discount, unlike
  // the one in the order itself.
  const { orderSaleAmount, creditAmount, orderStatus, payStatus, orderType } = orderRecord(
    booksOf(call),
    order,
  );
  // cartRow has to come first: it carries the priced orderSaleAmount, which the settled one
  // further down replaces.
  return {
    ...cartRow(call, order),
    orderType,
    todayNo: order.todayNo,
    enable: !order.cancelTime,
    orderStatus,
    payStatus,
    statusWatermark: watermarkOf(call, order),
    sharedFlag: order.isShared ?? false,
    changeFlag: order.originOrderNo && !order.isReturn ? CHANGED : 0,
    orderSaleAmount,
    creditAmount,
  };
}

/** A memo order as the lists show it. */
export const memoRow = (call: Call, memo: Memo) => ({
  ...cartRow(call, memo),
  todayNo: memo.memoNo,
  orderType: orderTypeOf(memo),
  completeStatus: isComplete(call, memo),
  packStatus: memo.isPacked,
});
