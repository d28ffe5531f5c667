/*
 * Answers the requests of a buyer's own page: the record, the purchase total, and the lists of
 * orders, credit orders and repayments. Each route asks for the `seesBuyers` right, finds the
 * buyer from the path or the query, and takes the history from `buyerHistory`. The period filter
 * `isAskedFor` is shared by the total and both order lists, so they count the same days.
 */
import { booksOf, type Call, findBuyer, type Routes, seesBuyers } from '../call';
import { isWithin } from '../common/isWithin';
import { pageOf } from '../common/pageOf';
import { sumOf } from '../common/sumOf';
import { unsignedDebts } from '../credit/creditListRoutes';
import { orderRow } from '../orders/orderRows';
import { badInput } from '../protocol';
import type { Order } from '../records';
import { creditOrdersOf, purchaseAmount, purchasesOf, repaymentsOf } from './buyerHistory';
import { buyerRecord } from './buyerRecord';

// A buyer's own page and its lists.

const isAskedFor =
  ({ query: { startTime, endTime } }: Call) =>
  ({ createTime }: Order): boolean =>
    isWithin(createTime, startTime, endTime);

function creditOrders(call: Call) {
  const buyer = findBuyer(call, call.query.buyerUid);
  // Order numbers of the debts still unsigned. An unknown buyer has none, and a set keeps the
  // lookup for each order cheap.
  const unsigned = new Set((buyer ? unsignedDebts(call, buyer) : []).map(({ orderNo }) => orderNo));
  const orderList = creditOrdersOf(call, buyer)
    .filter(isAskedFor(call))
    .map((order) => ({ ...orderRow(call, order), signFlag: !unsigned.has(order.orderNo) }));
  // Both pairs of totals come from the filtered list, so they cover the asked period and not the
  // buyer's whole debt.
  const open = orderList.filter(({ signFlag }) => !signFlag);
  return {
    creditAmount: sumOf(orderList, ({ creditAmount }) => creditAmount),
    creditCount: orderList.length,
    unsignedCreditAmount: sumOf(open, ({ creditAmount }) => creditAmount),
    unsignedCreditCount: open.length,
    orderList,
  };
}

export const buyerAccountRoutes: Routes = {
  'GET saas customer/view/*': {
    right: seesBuyers,
    answer: (call) => {
      const buyer = findBuyer(call, call.segments[0]);
      // Only this route refuses an unknown buyer itself; the others pass the result of `findBuyer`
      // on.
      if (!buyer) throw badInput('买家不存在');
      const { buyers, buyerCategories } = booksOf(call);
      // `includes` compares objects by identity, so `alias` has to hold the very records of the
      // books, not copies. A buyer who is nobody's alias gets an empty main name.
      const main = buyers.find(({ alias }) => alias.includes(buyer));
      return { ...buyerRecord(buyer, buyerCategories), mainBuyerName: main?.name ?? '' };
    },
  },
  'GET saas customer/order/stat/*': {
    right: seesBuyers,
    answer: (call) => {
      const orders = purchasesOf(call, findBuyer(call, call.segments[0]));
      return { saleAmount: purchaseAmount(orders.filter(isAskedFor(call))) };
    },
  },
  'GET saas customer/v730/order/list': {
    right: seesBuyers,
    encrypted: true,
    answer: (call) => {
      const orders = purchasesOf(call, findBuyer(call, call.query.buyerUid)).filter(isAskedFor(call));
      // The filter comes before the paging, so that pages are cut from the asked period, and rows
      // are built for one page only.
      return pageOf(orders, call.query).map((order) => orderRow(call, order));
    },
  },
  'GET saas customer/v730/creditOrder/list': { right: seesBuyers, encrypted: true, answer: creditOrders },
  'GET main vrnUser/custom/repayList/*': {
    right: seesBuyers,
    answer: (call) => {
      // The path's order is fixed: buyer, page number, page size. With 45 repayments and a size of
      // 20 there are 3 pages, the last one partly filled.
      const [buyerUid, pageNo, pageSize] = call.segments;
      const repayments = repaymentsOf(call, findBuyer(call, buyerUid));
      return {
        pageList: pageOf(repayments, { pageNo, pageSize }),
        totalPage: Math.ceil(repayments.length / Number(pageSize)),
      };
    },
  },
};
