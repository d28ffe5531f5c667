/*
 * Computes the figures anew from the books at each request and keeps none of them. The routes hand
 * the call to `stallFigures` for the whole stall, `ownFigures` for a seller, `shiftFigures` for
 * whoever took the money, or `trend` for the last days. These pick orders and repayments by a
 * starting time and then sum them. Amounts are signed, so returns lower a sum of orders, while
 * counts of sales and of sold goods leave returns out.
 */
import { num } from '../../app/core/num';
import type { Books } from '../books';
import { booksOf, type Call, configuration, type Routes } from '../call';
import { findCreditDocument, isDebtFromBefore } from '../creditSlips';
import { startOfDay } from '../days';
import { creditSince, isOverLimit, overdueDays } from '../debtors';
import type { Checkout, Order, Repayment, SettledDebt, Settlement } from '../records';
import { receiptsOf, settledAmount } from '../settlement';
import { sumOf } from '../sumOf';

// The figures of the home pages. An order counts from its checkout on, in the time that the checkout was booked for.

const TREND_DAYS = 7;
/**
 * Compared strictly with the query's text; with any other type, or none, the trend shows sales
 * amounts.
 */
const CREDIT_TREND = '2';

/**
 * The type guard in `ordersSince` is what establishes this type, so the helpers below can read
 * `checkout` without checking it.
 */
interface PaidOrder extends Order {
  checkout: Checkout;
}

/**
 * Counts distinct values. A Set compares strictly, so 7 and '7' would count as two.
 */
const countOf = (values: unknown[]): number => new Set(values).size;

/** Sales and returns. */
const ordersSince = (call: Call, start: number): PaidOrder[] =>
  [...booksOf(call).orders.values()].filter(
    (order): order is PaidOrder =>
      order.checkout !== undefined && !order.cancelTime && order.checkout.time >= start,
  );
/**
 * For counts and for lists of goods. Sums of money that returns should lower start from
 * `ordersSince` instead.
 */
const salesSince = (call: Call, start: number): PaidOrder[] =>
  ordersSince(call, start).filter(({ isReturn }) => !isReturn);
/**
 * The start itself is included and there is no upper bound.
 */
const repaymentsSince = (call: Call, start: number): Repayment[] =>
  [...booksOf(call).repayments.values()].filter(({ time }) => time >= start);

const creditOf = ({ checkout }: PaidOrder): number => checkout.creditAmount;

/** What goods were sold for; below 0 when they came back. */
const amountOf = ({ isReturn, orderSaleAmount, checkout }: PaidOrder): number =>
  isReturn
    ? -orderSaleAmount
    : num.minus(num.plus(orderSaleAmount, checkout.overchargeAmount), checkout.discountAmount);

/**
 * Uses the same receipts as `payTypeResults`, so the amounts by pay type add up to this total as
 * long as each receipt's method is configured exactly once.
 */
const receivedOf = (settlement: Settlement): number => sumOf(receiptsOf(settlement), ({ amount }) => amount);
const basketsOf = ({ basketVoList }: Settlement): number =>
  sumOf(basketVoList, ({ basketAmount }) => basketAmount);
/** What came in for a debt. */
const repaidOf = (debt: SettledDebt): number => num.minus(settledAmount(debt), debt.discountAmount);

/**
 * What has lowered today's debts, and what older ones. Today's are then simply no credit any more: a discount on them
 * lowers the sales.
 */
function splitByAge(
  books: Books,
  settlements: readonly (Settlement & { buyerUid: number })[],
  today: number,
) {
  // A debt whose document isn't found counts as older, so its repayment still shows up in the
  // history figures.
  const isOlder = ({ orderNo }: SettledDebt) => {
    const document = findCreditDocument(books, orderNo);
    return document === undefined || isDebtFromBefore(document, today);
  };
  // The buyer is copied onto each debt because the buyers who repaid are counted later, when the
  // settlement is no longer at hand.
  const debts = settlements.flatMap(({ settled, buyerUid }) =>
    settled.map((debt) => ({ ...debt, buyerUid })),
  );
  // Both lists use the same test, so each debt lands in exactly one of them and no discount is
  // counted twice.
  return { older: debts.filter(isOlder), todays: debts.filter((debt) => !isOlder(debt)) };
}

/** What all buyers owe. */
const totalCredit = (call: Call): number =>
  sumOf(booksOf(call).buyersById.values(), ({ creditAmount }) => creditAmount);

/**
 * Rows follow the order of the configured methods. A method whose receipts sum to 0 gets no row,
 * and receipts of a method that isn't configured appear in none.
 */
function payTypeResults(call: Call, settlements: Settlement[]) {
  const receipts = settlements.flatMap(receiptsOf);
  return configuration(call)
    .payMethodConfigList.map(({ payMethod, description }) => ({
      payTypeDesc: description,
      payAmount: sumOf(receipts, (entry) => (entry.payMethod === payMethod ? entry.amount : 0)),
    }))
    .filter(({ payAmount }) => payAmount !== 0);
}

/**
 * What was received is what was sold, less what was spent and put on credit, plus what was repaid: the home page states
 * this rule. Baskets that come back are money spent, in whatever they are settled.
 */
export function stallFigures(call: Call) {
  const today = startOfDay(call.now);
  const orders = ordersSince(call, today);
  const sales = salesSince(call, today);
  const repayments = repaymentsSince(call, today);
  // Checkouts are copied with their order's buyer, which gives them the shape of repayments: both
  // can settle debts, and `splitByAge` needs the buyer.
  const settlements = [...orders.map(({ checkout, buyerUid }) => ({ ...checkout, buyerUid })), ...repayments];
  // Taken from sales, so goods that came back don't count as sold batches or items.
  const lines = sales.flatMap(({ calculationItemList }) => calculationItemList);
  const now = new Date(call.now);
  const books = booksOf(call);
  const { buyers } = books;
  // One entry per buyer, zeros included; the count of buyers with credit keeps those above 0.
  const credits = buyers.map((buyer) => creditSince(books, buyer, today));
  // A sale of 100 with a discount of 5 counts as 95. If a debt from today is then settled with a
  // discount of 10, that 10 is in `todays` and the day's sales become 85. The same discount on an
  // older debt leaves today's sales alone and is taken off what was repaid.
  const { older, todays } = splitByAge(books, settlements, today);
  return {
    payTypeResults: payTypeResults(call, settlements),
    todaySaleAmount: num.minus(
      sumOf(orders, amountOf),
      sumOf(todays, ({ discountAmount }) => discountAmount),
    ),
    todaySaleCount: sales.length,
    expendAmount: sumOf(settlements, basketsOf),
    todayReceiptAmount: sumOf(settlements, receivedOf),
    todayCreditAmount: sumOf(credits, (credit) => credit),
    todayCreditBuyers: credits.filter((credit) => credit > 0).length,
    historyRepayAmount: sumOf(older, repaidOf),
    historyRepayBuyers: countOf(older.filter(repaidOf).map(({ buyerUid }) => buyerUid)),
    monthSaleAmount: sumOf(
      ordersSince(call, new Date(now.getFullYear(), now.getMonth()).getTime()),
      amountOf,
    ),
    totalCreditAmount: totalCredit(call),
    exceedingCount: buyers.filter(isOverLimit).length,
    overdueCount: buyers.filter((buyer) => overdueDays(buyer, call.now) > 0).length,
    soldBatches: countOf(lines.flatMap(({ batchId }) => batchId || [])),
    soldBatchItemCount: countOf(lines.map(({ batchItemId }) => batchItemId)),
  };
}

/**
 * Days run from the oldest to today: index 0 is six days back, index 6 is today.
 */
const trend = (call: Call) =>
  Array.from({ length: TREND_DAYS }, (_, index) => {
    const time = startOfDay(call.now, TREND_DAYS - 1 - index);
    // For today the second argument is -1, which has to yield the start of tomorrow.
    const next = startOfDay(call.now, TREND_DAYS - 2 - index);
    // The end is excluded, so a checkout at exactly midnight belongs to the new day alone.
    const orders = ordersSince(call, time).filter(({ checkout }) => checkout.time < next);
    return { time, amount: sumOf(orders, call.query.type === CREDIT_TREND ? creditOf : amountOf) };
  });

/** What the person has sold today. */
function ownFigures(call: Call) {
  // Sales belong to the person in `salerUid`, whoever took the money. Not everything here is
  // limited to today: `memoCount` takes in all of the person's memo orders in the books, and
  // `totalCreditAmount` is the whole stall's.
  const { personId } = call.session;
  const sales = salesSince(call, startOfDay(call.now)).filter(({ salerUid }) => salerUid === personId);
  const lines = sales.flatMap(({ calculationItemList }) => calculationItemList);
  return {
    saleAmount: sumOf(sales, amountOf),
    saleCount: sales.length,
    creditAmount: sumOf(sales, creditOf),
    creditCount: sales.filter(creditOf).length,
    memoCount: [...booksOf(call).memos.values()].filter(({ salerUid }) => salerUid === personId).length,
    totalCreditAmount: totalCredit(call),
    saleNumber: sumOf(lines, ({ saleNumber }) => saleNumber),
    saleWeight: sumOf(lines, ({ saleWeight }) => saleWeight),
    batchCount: countOf(lines.flatMap(({ batchId }) => batchId || [])),
    productCount: countOf(lines.map(({ batchItemId }) => batchItemId)),
  };
}

/** What the person has taken in today. */
function shiftFigures(call: Call) {
  const today = startOfDay(call.now);
  // Goes by who made the entry, not by who sold, so one order can count for a seller in
  // `ownFigures` and for someone else here.
  const isOwn = ({ createUid }: { createUid: number }) => createUid === call.session.personId;
  // Returns are kept: they lower `orderSaleAmount`, while `workCount` filters them out.
  const orders = ordersSince(call, today).filter(isOwn);
  const repayments = repaymentsSince(call, today).filter(isOwn);
  return {
    dutySaleVO: {
      workCount: orders.filter(({ isReturn }) => !isReturn).length,
      paymentAmount: sumOf([...orders.map(({ checkout }) => checkout), ...repayments], receivedOf),
      orderSaleAmount: sumOf(orders, amountOf),
    },
    memoTotalCount: booksOf(call).memos.size,
    totalCreditAmount: totalCredit(call),
  };
}

/**
 * The seller's and the supplier's page share `ownFigures`, and two others share `shiftFigures`, so
 * a change made for one page shows on the other as well.
 */
export const homeRoutes: Routes = {
  'GET saas index': { answer: stallFigures },
  'GET saas index/adList': {
    answer: () => [
      { pageUrl: 'app-home-ad', adImageUrl: '/ads/invite.png' },
      { pageUrl: 'app-home-ad-loan', adImageUrl: '/ads/loan.png' },
    ],
  },
  'GET saas index/trend': { answer: trend },
  'GET saas index/saler': { answer: ownFigures },
  'GET saas index/supplier': { answer: ownFigures },
  'GET saas index/sellGoods': { answer: shiftFigures },
  'GET main vrnStat/data/duty/v410/workStat': { answer: shiftFigures },
  'GET saas index/pendingReserveOrderCount': { answer: () => 0 },
  'GET main vrnOrder/memo/memoTotalCount': { answer: (call) => booksOf(call).memos.size },
};
