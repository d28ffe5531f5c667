/*
 * Lists settled orders, credit slips and memo orders for the app, filtered, newest first and in
 * pages. The filters of the request body must all hold, and one that wasn't sent doesn't narrow
 * the list. Rows are built after the page has been cut, while sizes and totals cover everything
 * that was found. People who only sell or supply are limited to their own memos and the orders
 * that came from them in the app's two lists. The lists of a shift leave out credit slips and add
 * sums.
 */
import { ORDER_TYPE_ENUM, STATUS_WATER_MARK } from '@/core/constants';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import type { StallRole } from '@/login/stallRoles';
import { booksOf, type Call, currentPerson, membership, type Routes } from '../call';
import { businessShift } from '../common/businessDay';
import { isWithin } from '../common/isWithin';
import { pageOf } from '../common/pageOf';
import { sumOf } from '../common/sumOf';
import { isComplete } from '../memos/isComplete';
import { orderTypeOf } from '../memos/orderTypeOf';
import { buyerToPrint } from '../printing/cartToPrint';
import type { CartRecord, Memo, SettledOrder } from '../records';
import { orderRecord } from './orderRoutes';
import { memoRow, orderRow, watermarkOf } from './orderRows';

/** What the order filter calls the stamps. */
const statusNames: Readonly<Record<number, string>> = {
  [STATUS_WATER_MARK.ORDER_PAY_COMPLETED]: 'PAYMENT',
  [STATUS_WATER_MARK.ORDER_CREDIT]: 'CREDIT',
  [STATUS_WATER_MARK.ORDER_REFUND]: 'REFUND',
  [STATUS_WATER_MARK.ORDER_CANCEL]: 'CANCEL',
  [STATUS_WATER_MARK.ORDER_RETURN]: 'RETURN',
};

/** Of the lists of a shift. */
const SETTLED = 2;
const CREDIT = 3;

/** A filter that wasn't sent lets everything through. */
const isChosen = (list: unknown, value: () => unknown): boolean =>
  !Array.isArray(list) || list.length === 0 || list.includes(value());
/**
 * Just true and false filter; a string such as 'true' lets everything through.
 */
const isWished = (flag: unknown, value: boolean): boolean => typeof flag !== 'boolean' || flag === value;

/** By the buyer, the buyer whose people he is, and the ticket. */
function isFound(call: Call, { buyerName, buyerUid }: CartRecord, ticketNo: number): boolean {
  const text = String(call.body.searchName ?? '').trim();
  if (text === '') return true;
  // A buyer without a main buyer gets an empty name, since the search below needs a string.
  const { mainBuyerName = '' } = buyerToPrint(call, buyerUid);
  // Tickets are compared with their leading zeros and by any part: '0012' finds ticket 12, and
  // '12' finds 12 as well as 112.
  return [buyerName, mainBuyerName, num.fillAtLeast4Number(ticketNo)].some((field) => field.includes(text));
}

/** The app sends whole days; the stall's begin at an hour of its own. */
const isOfDays = (call: Call, time: number): boolean =>
  isWithin(time - businessShift(call), call.body.startDate, call.body.endDate);

/** An order belongs to the day on which it was paid, as in all figures; credit that was entered later to its own. */
const soldOn = ({ isSlip, createTime, checkout }: SettledOrder): number =>
  isSlip ? createTime : checkout.time;

/**
 * Without a delivery time the order is compared as 0.
 */
const isDelivered = ({ body }: Call, { deliveryTime = 0 }: CartRecord): boolean =>
  isWithin(deliveryTime, body.deliveryTimeStartTime, body.deliveryTimeEndTime);

/**
 * Sorts a copy, because sorting works in place. Records of the same time are ordered by their
 * number, so that pages neither repeat nor skip any.
 */
export const newestFirst = <Row extends CartRecord>(records: readonly Row[]): Row[] =>
  [...records].sort((a, b) => b.createTime - a.createTime || b.orderNo.localeCompare(a.orderNo));

/** Void ones, too. A changed order stands here once, as it is now. */
export const settledOrders = (call: Call): SettledOrder[] =>
  newestFirst(
    [...booksOf(call).orders.values()].filter(
      (order): order is SettledOrder => order.checkout !== undefined && !order.replacedBy,
    ),
  );

const sellers: readonly StallRole[] = ['stall_saler', 'stall_supplier'];

/** Who only writes memo orders sees his own and what has become of them, as his home page counts them. */
function findOwnWork(call: Call): (memo: Memo | undefined) => boolean {
  const { personId, stallId } = call.session;
  const { roles } = membership(currentPerson(call), stallId);
  // One role beside these two is enough to see everything. Somebody without any role sees just his
  // own.
  if (roles.some((role) => !sellers.includes(role))) return () => true;
  // An order that was sold without a memo has none to compare, so it stays hidden from these
  // people.
  return (memo) => memo?.salerUid === personId;
}

function orderList(call: Call) {
  const { body } = call;
  const isOwn = findOwnWork(call);
  const { slips } = booksOf(call);
  // Sorted once more, as the slips have to find their places between the orders.
  const orders = newestFirst([...settledOrders(call), ...slips.values()]).filter(
    (order) =>
      isOwn(order.memo) &&
      isOfDays(call, soldOn(order)) &&
      isFound(call, order, order.todayNo) &&
      isDelivered(call, order) &&
      isWished(body.showRemark, order.remark !== '' || order.imgs.length > 0) &&
      isChosen(body.orderTypeList, () => (order.isSlip ? ORDER_TYPE_ENUM.BT_ORDER : ORDER_TYPE_ENUM.ORDER)) &&
      isChosen(body.orderStatusList, () => statusNames[watermarkOf(call, order)]),
  );
  // The size counts all orders found, not those of this page, so the app can tell whether more
  // follow.
  const pageList = pageOf(orders, body).map((order) => orderRow(call, order));
  return { saleOrderPage: { pageList, totalSize: orders.length } };
}

function memoList(call: Call) {
  const { body } = call;
  const isOwn = findOwnWork(call);
  // Unlike orders, memos aren't filtered by the day, and the search takes the memo's own number as
  // the ticket.
  const isListed = (memo: Memo) =>
    isOwn(memo) &&
    isFound(call, memo, memo.memoNo) &&
    isDelivered(call, memo) &&
    isChosen(body.orderTypeList, () => orderTypeOf(memo)) &&
    isWished(body.completeStatus, isComplete(call, memo)) &&
    isWished(body.packStatus, memo.isPacked);
  // The checkout of a memo deletes it from the books, so what is left here hasn't been settled by
  // one.
  const memos = newestFirst([...booksOf(call).memos.values()]).filter(isListed);
  return { pageList: pageOf(memos, body).map((memo) => memoRow(call, memo)), totalSize: memos.length };
}

/** Orders with their totals. Void ones count for nothing, and what came back lowers the sales. */
function summary(call: Call, orders: readonly SettledOrder[], shown: readonly SettledOrder[]) {
  const counted = orders.filter(({ cancelTime }) => !cancelTime);
  const records = counted.map((order) => orderRecord(booksOf(call), order));
  // Both counts include void orders, but the sums don't. Sales of 100 and 50, a return of 30 and a
  // void sale of 200 give a count of 4 and sales of 120.
  return {
    saleOrderPage: { pageList: shown.map((order) => orderRow(call, order)), totalSize: orders.length },
    orderCount: orders.length,
    saleAmount: sumOf(records, ({ isReturn, orderSaleAmount }) =>
      isReturn ? -orderSaleAmount : orderSaleAmount,
    ),
    totalCreditAmount: sumOf(records, ({ creditAmount }) => creditAmount),
  };
}

/**
 * Takes a further condition for lists that show only some of the orders; without it every order
 * passes.
 */
function dutyOrders(call: Call, isListed: (order: SettledOrder) => boolean = () => true) {
  const { body } = call;
  const searchType = Number(body.searchType);
  const isOfType = (order: SettledOrder) => {
    // Any other search type, also a missing one that becomes NaN, lists orders of every kind, void
    // ones and returns included.
    if (searchType !== SETTLED && searchType !== CREDIT) return true;
    const stamp = watermarkOf(call, order);
    const wished =
      searchType === CREDIT ? STATUS_WATER_MARK.ORDER_CREDIT : STATUS_WATER_MARK.ORDER_PAY_COMPLETED;
    return stamp === wished;
  };
  const orders = settledOrders(call).filter(
    (order) =>
      isOfDays(call, soldOn(order)) &&
      isFound(call, order, order.todayNo) &&
      isOfType(order) &&
      isListed(order),
  );
  // The totals need all orders, the rows just those of the page.
  return summary(call, orders, pageOf(orders, body));
}

export const orderListRoutes: Routes = {
  'POST saas order/app/list': { right: 'everybody', encrypted: true, answer: orderList },
  'POST saas cartMemo/app/memoList': { right: Permission.PERMISSION_MEMO_LIST, answer: memoList },
  'POST main vrnOrder/sale/duty/list': {
    right: Permission.PERMISSION_CASHIER_ORDER_LIST,
    answer: (call) => dutyOrders(call),
  },
  'POST main vrnOrder/sale/memoOrderConvertList': {
    right: 'everybody',
    // Goes by the writer of the memo, whatever roles he has. Orders that didn't come from a memo
    // drop out.
    answer: (call) => dutyOrders(call, ({ memo }) => memo?.salerUid === call.session.personId),
  },
};
