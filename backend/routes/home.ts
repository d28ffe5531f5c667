import { num } from '../../app/core/num';
import { booksOf, type Call, configuration, type Routes } from '../call';
import type { Order, Settlement } from '../records';

// The figures of the home pages. An order counts from its checkout on.

const TREND_DAYS = 7;
const CREDIT_TREND = '2';
const PRESTORE = 12;

interface Sale extends Order {
  settlement: Settlement;
}

const sumOf = <T>(rows: readonly T[], read: (row: T) => number | undefined): number =>
  rows.reduce((total, row) => num.plus(total, read(row)), 0);
const countOf = (values: unknown[]): number => new Set(values).size;
const isSale = (order: Order): order is Sale => order.settlement !== undefined;

function startOfDay(time: number, daysBack = 0): number {
  const day = new Date(time);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() - daysBack).getTime();
}

const salesSince = (call: Call, start: number): Sale[] =>
  [...booksOf(call).orders.values()].filter(isSale).filter(({ settlement }) => settlement.time >= start);
const creditOf = ({ settlement }: Sale) => settlement.creditAmount;

/** What all buyers owe, people without a name included. */
const totalCredit = (call: Call): number =>
  num.plus(
    sumOf([...booksOf(call).buyersById.values()], ({ creditAmount }) => creditAmount),
    sumOf(
      salesSince(call, 0).filter(({ buyerUid }) => buyerUid === 0),
      creditOf,
    ),
  );

function payTypeResults(call: Call, sales: Sale[]) {
  const entries = sales.flatMap(({ settlement }) => settlement.payMethodAmountList);
  const methods = [...configuration(call).payMethodConfigList, { payMethod: PRESTORE, description: '预存' }];
  return methods
    .map(({ payMethod, description }) => ({
      payTypeDesc: description,
      payAmount: sumOf(
        entries.filter((entry) => entry.payMethod === payMethod),
        ({ amount }) => amount,
      ),
    }))
    .filter(({ payAmount }) => payAmount > 0);
}

function stallFigures(call: Call) {
  const sales = salesSince(call, startOfDay(call.now));
  const lines = sales.flatMap(({ calculationItemList }) => calculationItemList);
  const today = new Date(call.now);
  const month = salesSince(call, new Date(today.getFullYear(), today.getMonth()).getTime());
  return {
    payTypeResults: payTypeResults(call, sales),
    todaySaleAmount: sumOf(sales, ({ orderSaleAmount }) => orderSaleAmount),
    todaySaleCount: sales.length,
    todayReceiptAmount: sumOf(sales, ({ settlement }) => settlement.payAmount),
    todayCreditAmount: sumOf(sales, creditOf),
    todayCreditBuyers: countOf(sales.filter(creditOf).map(({ buyerUid }) => buyerUid)),
    monthSaleAmount: sumOf(month, ({ orderSaleAmount }) => orderSaleAmount),
    totalCreditAmount: totalCredit(call),
    soldBatches: countOf(lines.flatMap(({ batchId }) => batchId || [])),
    soldBatchItemCount: countOf(lines.map(({ batchItemId }) => batchItemId)),
  };
}

const trend = (call: Call) =>
  Array.from({ length: TREND_DAYS }, (_, index) => {
    const time = startOfDay(call.now, TREND_DAYS - 1 - index);
    const next = startOfDay(call.now, TREND_DAYS - 2 - index);
    const sales = salesSince(call, time).filter(({ settlement }) => settlement.time < next);
    const isCredit = call.query.type === CREDIT_TREND;
    return { time, amount: sumOf(sales, isCredit ? creditOf : ({ orderSaleAmount }) => orderSaleAmount) };
  });

/** What the person has sold today. */
function ownFigures(call: Call) {
  const { personId } = call.session;
  const sales = salesSince(call, startOfDay(call.now)).filter(({ salerUid }) => salerUid === personId);
  const lines = sales.flatMap(({ calculationItemList }) => calculationItemList);
  return {
    saleAmount: sumOf(sales, ({ orderSaleAmount }) => orderSaleAmount),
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
  const sales = salesSince(call, startOfDay(call.now)).filter(
    ({ createUid }) => createUid === call.session.personId,
  );
  return {
    dutySaleVO: {
      workCount: sales.length,
      paymentAmount: sumOf(sales, ({ settlement }) => settlement.payAmount),
      orderSaleAmount: sumOf(sales, ({ orderSaleAmount }) => orderSaleAmount),
    },
    memoTotalCount: booksOf(call).memos.size,
    totalCreditAmount: totalCredit(call),
  };
}

export const homeRoutes: Routes = {
  'GET saas index': { answer: stallFigures },
  'GET saas index/trend': { answer: trend },
  'GET saas index/saler': { answer: ownFigures },
  'GET saas index/supplier': { answer: ownFigures },
  'GET saas index/sellGoods': { answer: shiftFigures },
  'GET main vrnStat/data/duty/v410/workStat': { answer: shiftFigures },
  'GET saas index/pendingReserveOrderCount': { answer: () => 0 },
  'GET main vrnOrder/memo/memoTotalCount': { answer: (call) => booksOf(call).memos.size },
  'GET saas index/unReadCount': { answer: () => 0 },
  'GET saas sysNotice/first': { answer: () => null },
};
