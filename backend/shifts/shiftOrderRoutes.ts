/*
 * Answers two requests about the orders of chosen shifts: one lists them with their value and
 * credit, the other lists the corrected ones with a count for each kind of correction. Both let
 * chooseShifts read the request. The first nets the signed entries per order number before it
 * filters, lists and sums them, so that its rows and totals rest on the same amounts. The second
 * takes its orders from findCorrected and sorts them by watermark.
 */
import { STATUS_WATER_MARK } from '@/core/constants';
import { num } from '@/core/num';
import { booksOf, type Call, type Routes } from '../call';
import { pageOf } from '../common/pageOf';
import { sumOf } from '../common/sumOf';
import { findCreditDocument } from '../credit/creditSlips';
import { newestFirst } from '../orders/orderListRoutes';
import { orderRow, watermarkOf } from '../orders/orderRows';
import type { SettledOrder } from '../records';
import { orderValue } from '../statistics/periodBooks';
import { chooseShifts, periodOf } from './chooseShifts';
import { findCorrected } from './findCorrected';
import { countSales } from './shiftFigures';

// The orders behind the figures of shifts.

/** Asks for orders on credit alone. */
const ON_CREDIT = 2;

/** An order as it counts in the shifts: made void after the hand-over, it is there twice and comes to nothing. */
interface CountedOrder {
  order: SettledOrder;
  value: number;
  credit: number;
}

/**
 * Adds up signed amounts per order number. An order of 171 entered with sign 1 and again with -1
 * ends as one element with value 0, and the document of its last entry is the one kept.
 */
function countOrders(entries: readonly { document: SettledOrder; sign: 1 | -1 }[]): CountedOrder[] {
  const counted = new Map<string, CountedOrder>();
  for (const { document, sign } of entries) {
    const { value = 0, credit = 0 } = counted.get(document.orderNo) ?? {};
    counted.set(document.orderNo, {
      order: document,
      value: num.plus(value, num.times(sign, orderValue(document))),
      credit: num.plus(credit, num.times(sign, document.checkout.creditAmount)),
    });
  }
  return [...counted.values()];
}

function ordersOf(call: Call) {
  const books = booksOf(call);
  // The type may come as text or number. Without one, Number gives NaN and all orders are listed.
  const isCreditList = Number(call.body.type) === ON_CREDIT;
  const entries = chooseShifts(call).flatMap((shift) => shift.entries);
  // Credit is tested after netting, so an order whose credit was undone within these shifts leaves
  // the credit list but stays in the full one with 0.
  const counted = countOrders(
    entries.flatMap(({ document, sign }) => ('isReturn' in document ? { document, sign } : [])),
  ).filter(({ credit }) => !isCreditList || credit !== 0);
  const byNumber = new Map(counted.map((one) => [one.order.orderNo, one]));
  // The row may be built from another document, the one findCreditDocument returns, while its
  // amount still comes from the netted value of these shifts.
  const pageList = newestFirst(counted.map(({ order }) => order)).map((order) => {
    const { value = 0 } = byNumber.get(order.orderNo) ?? {};
    return {
      ...orderRow(call, findCreditDocument(books, order.orderNo) ?? order),
      // The stamp tells that goods came back.
      orderSaleAmount: order.isReturn ? -value : value,
    };
  });
  return {
    saleOrderPage: { pageList, totalSize: pageList.length },
    orderCount: isCreditList ? pageList.length : countSales(entries),
    saleAmount: sumOf(counted, ({ value }) => value),
    totalCreditAmount: sumOf(counted, ({ credit }) => credit),
  };
}

/** What was made void, paid back, changed and returned, counted by the stamps. */
function correctedOrders(call: Call) {
  const shifts = chooseShifts(call);
  const orders = newestFirst(findCorrected(booksOf(call), shifts));
  const stamps = orders.map((order) => watermarkOf(call, order));
  // Counts over all corrected orders, not just the page asked for. Whatever bears none of the
  // three stamps is a change: 10 orders with 3, 2 and 1 stamped leave a changeCount of 4.
  const count = (stamp: number) => stamps.filter((one) => one === stamp).length;
  const cancelledCount = count(STATUS_WATER_MARK.ORDER_CANCEL);
  const refundCount = count(STATUS_WATER_MARK.ORDER_REFUND);
  const returnOrderCount = count(STATUS_WATER_MARK.ORDER_RETURN);
  return {
    ...periodOf(call, shifts),
    cancelledCount,
    refundCount,
    changeCount: orders.length - cancelledCount - refundCount - returnOrderCount,
    returnOrderCount,
    saleOrderPage: {
      pageList: pageOf(orders, call.body).map((order) => orderRow(call, order)),
      totalSize: orders.length,
    },
  };
}

export const shiftOrderRoutes: Routes = {
  'POST main vrnStat/data/duty/order/summary': { right: 'everybody', answer: ordersOf },
  'POST main vrnStat/data/duty/InvalidOrChangeOrderList': { right: 'everybody', answer: correctedOrders },
};
