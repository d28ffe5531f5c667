/*
 * Computes the figures of the owner's home page from what the stall has booked. `stallFigures`
 * reads the period since the start of the business day and hands it to `periodFigures` for the
 * money, and its sold lines to other functions for profit, number and weight. `trend` reads one
 * period for each day and uses the same rules for sales and credit, so its points can be compared
 * with today's figures. Nothing is kept between calls: each answer is worked out anew from the
 * books.
 */
import { num } from '@/core/num';
import { booksOf, type Call, configuration, findPerson, runsMinimalEdition } from '../call';
import { startOfBusinessDay, startOfBusinessMonth } from '../common/businessDay';
import { sumOf } from '../common/sumOf';
import { creditSince, isOverLimit, overdueDays } from '../credit/debtors';
import { receiptsOf, receivedOf, repaidAmount, spentOf } from '../orders/settlement';
import { countOf, profitOf, soldLinesOf, weightOf } from '../orders/soldLines';
import { isInUse } from '../shifts/journal';
import type { MoneyEntry } from '../shifts/MoneyEntry';
import type { Shift } from '../shifts/Shift';
import { moneyOf } from '../shifts/shiftFigures';
import { earningsByBatch } from './earningsByBatch';
import { creditOf, type PeriodBooks, readPeriod, salesOf } from './periodBooks';

// The figures of the owner's home page.

const TREND_DAYS = 7;
/**
 * Query values are strings, so this is one too. With any other type, or none, the trend shows
 * sales.
 */
const CREDIT_TREND = '2';

export const distinct = (values: readonly unknown[]): number => new Set(values).size;

/** What all buyers owe. */
export const totalCredit = (call: Call): number =>
  sumOf(booksOf(call).buyersById.values(), ({ creditAmount }) => creditAmount);

const amountOf = (entries: readonly MoneyEntry[]): number => sumOf(entries, ({ amount }) => amount);

/**
 * Goes through the configured methods and not through the receipts: money of a method that isn't
 * configured is left out, and so are methods that come to 0.
 */
function payTypeResults(call: Call, { settlements, expenses, income }: PeriodBooks) {
  const receipts = [...settlements.flatMap(receiptsOf), ...[...expenses, ...income].flatMap(moneyOf)];
  return configuration(call)
    .payMethodConfigList.map(({ payMethod, description }) => ({
      payTypeDesc: description,
      payAmount: sumOf(receipts, (entry) => (entry.payMethod === payMethod ? entry.amount : 0)),
    }))
    .filter(({ payAmount }) => payAmount !== 0);
}

/** Who has handed over today, and who hasn't yet. */
function shiftNames(call: Call) {
  const { shifts } = booksOf(call);
  const today = startOfBusinessDay(call);
  // A person with several shifts is named once, and one who can't be found not at all, since
  // `flatMap` drops the empty array.
  const namesOf = (listed: readonly Shift[]) => [
    ...new Set(listed.flatMap(({ personId }) => findPerson(call, personId)?.name ?? [])),
  ];
  // A shift without a `handTime` counts as 0, which lies before today's start, so it isn't taken
  // for handed over. Somebody who has handed over and begun again can stand in both lists.
  return {
    handNameList: namesOf(shifts.filter(({ handTime = 0 }) => handTime >= today)),
    onDutyNameList: namesOf(shifts.filter(isInUse)),
  };
}

/**
 * What was received is what was sold, less what was spent and put on credit, plus what was repaid and other income: the
 * home page states this rule.
 */
export function periodFigures(period: PeriodBooks) {
  const { settlements, olderDebts, expenses, income } = period;
  // For example, take sales of 100 with 30 on credit, 20 repaid, 10 of other income and an expense
  // entry of 5. The settlements have received 90, and 90 + 10 - 5 gives 95, the same as 100 - 5 -
  // 30 + 20 + 10.
  const [expended, earned] = [amountOf(expenses), amountOf(income)];
  return {
    sold: salesOf(period),
    credit: creditOf(period),
    repaid: sumOf(olderDebts, repaidAmount),
    spent: num.plus(sumOf(settlements, spentOf), expended),
    otherIncome: earned,
    received: num.minus(num.plus(sumOf(settlements, receivedOf), earned), expended),
  };
}

/** Today's, for the owner's home page. */
export function stallFigures(call: Call) {
  const today = startOfBusinessDay(call);
  const books = booksOf(call);
  const { buyers } = books;
  const period = readPeriod(call, today);
  const { orders, olderDebts } = period;
  const figures = periodFigures(period);
  const sales = orders.filter(({ isReturn }) => !isReturn);
  // Returns are among these lines, so that they take their part of the profit and number away
  // again. `sold` below leaves them out, because it only serves to count which goods and batches
  // were sold.
  const lines = soldLinesOf(orders);
  const countsSlips = runsMinimalEdition(call);
  const sold = soldLinesOf(sales).map(({ line }) => line);
  return {
    payTypeResults: payTypeResults(call, period),
    todaySaleAmount: figures.sold,
    todaySaleCount: sales.length,
    expendAmount: figures.spent,
    otherIncomeAmount: figures.otherIncome,
    todayReceiptAmount: figures.received,
    todayCreditAmount: figures.credit,
    todayCreditBuyers: buyers.filter((buyer) => creditSince(books, buyer, today, countsSlips) > 0).length,
    historyRepayAmount: figures.repaid,
    historyRepayBuyers: distinct(olderDebts.filter(repaidAmount).map(({ buyerUid }) => buyerUid)),
    monthSaleAmount: salesOf(readPeriod(call, startOfBusinessMonth(call))),
    totalCreditAmount: totalCredit(call),
    totalEarningsAmount: sumOf(earningsByBatch(books, lines), ({ amount }) => amount),
    retainedProfits: profitOf(books, lines),
    totalSaleNumber: countOf(books, lines),
    totalSaleWeight: weightOf(lines),
    soldBatches: distinct(sold.flatMap(({ batchId }) => batchId || [])),
    soldBatchItemCount: distinct(sold.map(({ batchItemId }) => batchItemId)),
    ...shiftNames(call),
    exceedingCount: buyers.filter(isOverLimit).length,
    overdueCount: buyers.filter((buyer) => overdueDays(buyer, call.now) > 0).length,
  };
}

/** One point for each day of the past week, today the last. */
export function trend(call: Call) {
  const figureOf = call.query.type === CREDIT_TREND ? creditOf : salesOf;
  return Array.from({ length: TREND_DAYS }, (_, index) => {
    // Index 0 is six days back and index 6 is today. Each period ends where the next day starts,
    // so today's end is asked for with -1.
    const daysBack = TREND_DAYS - 1 - index;
    const time = startOfBusinessDay(call, daysBack);
    // What is repaid on a later day doesn't lower the credit of this one, since only settlements
    // within the period are read.
    return { time, amount: figureOf(readPeriod(call, time, startOfBusinessDay(call, daysBack - 1))) };
  });
}
