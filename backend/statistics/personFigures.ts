import { booksOf, type Call } from '../call';
import { startOfBusinessDay, startOfDayAt } from '../common/businessDay';
import { sumOf } from '../common/sumOf';
import { openDebt } from '../credit/accounts';
import { countOf, soldLinesOf, weightOf } from '../orders/soldLines';
import type { SettledOrder } from '../records';
import { findOpenShift } from '../shifts/journal';
import { countSales, sumFigures } from '../shifts/shiftFigures';
import { distinct, totalCredit } from './homeFigures';
import { orderValue, readPeriod } from './periodBooks';

// The figures of those whose home page shows their own work.

/** Orders of today that were the person's memo orders before. */
export const ownSales = (call: Call): SettledOrder[] =>
  readPeriod(call, startOfBusinessDay(call)).orders.filter(
    ({ memo }) => memo?.salerUid === call.session.personId,
  );

/** The person's memo orders: what has become of them today, and how many wait. */
export function ownFigures(call: Call) {
  const { personId } = call.session;
  const books = booksOf(call);
  const sales = ownSales(call);
  const credits = sales.map((order) => openDebt(books, order)).filter((credit) => credit > 0);
  const lines = soldLinesOf(sales);
  return {
    saleAmount: sumOf(sales, orderValue),
    saleCount: sales.length,
    creditAmount: sumOf(credits, (credit) => credit),
    creditCount: credits.length,
    memoCount: [...books.memos.values()].filter(({ salerUid }) => salerUid === personId).length,
    totalCreditAmount: totalCredit(call),
    saleNumber: countOf(books, lines),
    saleWeight: weightOf(lines),
    batchCount: distinct(lines.flatMap(({ line }) => line.batchId || [])),
    productCount: distinct(lines.map(({ line }) => line.batchItemId)),
  };
}

/** What the person's open shift has brought up to now. */
export function shiftFigures(call: Call) {
  const books = booksOf(call);
  const entries = findOpenShift(books, call.session.personId)?.entries ?? [];
  const { paymentAmount, orderSaleAmount } = sumFigures(books, entries, (time) => startOfDayAt(call, time));
  return {
    dutySaleVO: { workCount: countSales(entries), paymentAmount, orderSaleAmount },
    memoTotalCount: books.memos.size,
    totalCreditAmount: totalCredit(call),
  };
}
