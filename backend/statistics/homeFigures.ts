import { booksOf, type Call, configuration, findPerson } from '../call';
import { startOfBusinessDay, startOfBusinessMonth } from '../common/businessDay';
import { sumOf } from '../common/sumOf';
import { creditSince, isOverLimit, overdueDays } from '../credit/debtors';
import { receiptsOf, receivedOf, repaidAmount, spentOf } from '../orders/settlement';
import { consignedOf, countOf, feesOf, profitOf, soldLinesOf, weightOf } from '../orders/soldLines';
import type { Settlement } from '../records';
import { creditOf, readPeriod, salesOf } from './periodBooks';

// The figures of the owner's home page.

const TREND_DAYS = 7;
const CREDIT_TREND = '2';

export const distinct = (values: readonly unknown[]): number => new Set(values).size;

/** What all buyers owe. */
export const totalCredit = (call: Call): number =>
  sumOf(booksOf(call).buyersById.values(), ({ creditAmount }) => creditAmount);

function payTypeResults(call: Call, settlements: readonly Settlement[]) {
  const receipts = settlements.flatMap(receiptsOf);
  return configuration(call)
    .payMethodConfigList.map(({ payMethod, description }) => ({
      payTypeDesc: description,
      payAmount: sumOf(receipts, (entry) => (entry.payMethod === payMethod ? entry.amount : 0)),
    }))
    .filter(({ payAmount }) => payAmount !== 0);
}

/** Who has taken money today: before the last hand-over, and since. */
function shiftNames(call: Call, settlements: readonly Settlement[]) {
  const { lastHandOver } = booksOf(call);
  const namesOf = (takings: readonly Settlement[]) => [
    ...new Set(takings.flatMap(({ createUid }) => findPerson(call, createUid)?.name ?? [])),
  ];
  return {
    handNameList: namesOf(settlements.filter(({ time }) => time < lastHandOver)),
    onDutyNameList: namesOf(settlements.filter(({ time }) => time >= lastHandOver)),
  };
}

/**
 * What was received is what was sold, less what was spent and put on credit, plus what was repaid: the home page states
 * this rule.
 */
export function stallFigures(call: Call) {
  const today = startOfBusinessDay(call);
  const books = booksOf(call);
  const { buyers } = books;
  const period = readPeriod(call, today);
  const { orders, settlements, olderDebts } = period;
  const sales = orders.filter(({ isReturn }) => !isReturn);
  const lines = soldLinesOf(orders);
  const sold = soldLinesOf(sales).map(({ line }) => line);
  return {
    payTypeResults: payTypeResults(call, settlements),
    todaySaleAmount: salesOf(period),
    todaySaleCount: sales.length,
    expendAmount: sumOf(settlements, spentOf),
    // Nobody can enter any yet.
    otherIncomeAmount: 0,
    todayReceiptAmount: sumOf(settlements, receivedOf),
    todayCreditAmount: creditOf(period),
    todayCreditBuyers: buyers.filter((buyer) => creditSince(books, buyer, today) > 0).length,
    historyRepayAmount: sumOf(olderDebts, repaidAmount),
    historyRepayBuyers: distinct(olderDebts.filter(repaidAmount).map(({ buyerUid }) => buyerUid)),
    monthSaleAmount: salesOf(readPeriod(call, startOfBusinessMonth(call))),
    totalCreditAmount: totalCredit(call),
    totalEarningsAmount: feesOf(consignedOf(books, lines)),
    retainedProfits: profitOf(books, lines),
    totalSaleNumber: countOf(lines),
    totalSaleWeight: weightOf(lines),
    soldBatches: distinct(sold.flatMap(({ batchId }) => batchId || [])),
    soldBatchItemCount: distinct(sold.map(({ batchItemId }) => batchItemId)),
    ...shiftNames(call, settlements),
    exceedingCount: buyers.filter(isOverLimit).length,
    overdueCount: buyers.filter((buyer) => overdueDays(buyer, call.now) > 0).length,
  };
}

/** One point for each day of the past week, today the last. */
export function trend(call: Call) {
  const figureOf = call.query.type === CREDIT_TREND ? creditOf : salesOf;
  return Array.from({ length: TREND_DAYS }, (_, index) => {
    const daysBack = TREND_DAYS - 1 - index;
    const time = startOfBusinessDay(call, daysBack);
    return { time, amount: figureOf(readPeriod(call, time, startOfBusinessDay(call, daysBack - 1))) };
  });
}
