/*
 * Reports repayments by buyer, by shift, by period and one at a time. A repayment may pay for
 * several orders, so it is first split into one `RepaidDebt` per order or slip; the lists filter
 * these parts and then group them again by buyer and repayment. Lists by period start from the
 * repayments that still count, whereas shift lists start from the journal entries and so also show
 * returned goods and reversals. The same split decides what a detail view shows, so its totals
 * cover just the parts that pass its filter.
 */
import { ORDER_TYPE } from '@/core/constants';
import { groupBy } from '@/core/groupBy';
import { num } from '@/core/num';
import { booksOf, type Call, findPerson, type Routes, seesBuyers } from '../call';
import { startOfBusinessDay, startOfDayAt } from '../common/businessDay';
import { isWithin } from '../common/isWithin';
import { pageOf } from '../common/pageOf';
import { sumOf } from '../common/sumOf';
import { isSettled } from '../orders/isSettled';
import { ONLINE_METHODS } from '../orders/settlement';
import { buyerFields } from '../orders/submission';
import { sumByMethod } from '../printing/saleToPrint';
import { badInput } from '../protocol';
import type { Order } from '../records';
import { chooseShifts, periodOf } from '../shifts/chooseShifts';
import { handIdOf } from '../shifts/journal';
import { requireShiftRight } from '../shifts/requireShiftRight';
import { isEarlierDebt } from '../shifts/shiftFigures';
import { documentTime, isDebtFromBefore } from './creditSlips';
import { type DebtPayment, paymentOfReturn, type RepaidDebt, repaidBy, repaidDebts } from './repaidDebts';

// Repayments that were taken: in lists, and one by one.

interface Period {
  start: number;
  end: number;
}

const today = (call: Call): Period => ({
  start: startOfBusinessDay(call),
  end: startOfBusinessDay(call, -1),
});

/**
 * One online method is enough, and the whole repayment is looked at: a part counts as online even
 * if the rest was paid in cash.
 */
const isOnline = ({ repayment }: RepaidDebt): boolean =>
  repayment.payMethodAmountList.some(({ payMethod }) => ONLINE_METHODS.includes(payMethod));

/**
 * Money and discount are added up apart: a debt of 100 settled with 90 in money and 10 off counts
 * 90 here and 10 in `discountOf`.
 */
const amountOf = (debts: readonly RepaidDebt[]): number => sumOf(debts, ({ amount }) => amount);
const discountOf = (debts: readonly RepaidDebt[]): number =>
  sumOf(debts, ({ discountAmount }) => discountAmount);

const byRepayment = (debts: readonly RepaidDebt[]): RepaidDebt[][] => [
  ...groupBy(debts, ({ repayment }) => repayment.uuid).values(),
];

/**
 * Expects at least one debt, all of the same buyer, because the buyer is read from the first.
 */
function buyerGroup(call: Call, debts: readonly RepaidDebt[]) {
  const { buyerUid } = debts[0].repayment;
  const books = booksOf(call);
  return {
    buyerName: buyerFields(books.buyersById.get(buyerUid)).buyerName,
    buyerRepayAmount: amountOf(debts),
    repayList: byRepayment(debts).map((parts) => {
      // The parts share one repayment, so the first can speak for all of them.
      const { uuid, time, isReturn } = parts[0].repayment;
      return {
        // Goods that came back aren't taken back as a repayment.
        uuid: isReturn ? undefined : uuid,
        buyerUid,
        createTime: time,
        amount: amountOf(parts),
        discountAmount: discountOf(parts),
        onlineRepayFlag: isOnline(parts[0]),
        handId: handIdOf(books, uuid),
      };
    }),
  };
}

/** Repayments by buyer, as they stood when the first page was asked for. */
function listByBuyer(call: Call, { start, end }: Period, listed: readonly RepaidDebt[]) {
  const { pageNo, queryTime } = call.body;
  // Repayments taken after the first page was asked for are left out, otherwise they would push
  // buyers from one page to the next.
  const debts = listed.filter(({ repayment }) => !queryTime || repayment.time <= Number(queryTime));
  const groups = [...groupBy(debts, ({ repayment }) => repayment.buyerUid).values()];
  // Pages are cut by buyer, so nobody's repayments are torn apart. The totals below cover all
  // pages; without a page number everything is sent.
  const shown = pageNo ? pageOf(groups, call.body) : groups;
  return {
    repayAmount: amountOf(debts),
    repayBuyers: groups.length,
    startTime: start,
    endTime: end,
    repayBuyerList: shown.map((group) => buyerGroup(call, group)),
  };
}

const records = (call: Call, period: Period, isListed: (debt: RepaidDebt) => boolean) =>
  listByBuyer(
    call,
    period,
    repaidDebts(booksOf(call)).filter(
      (debt) => isWithin(debt.repayment.time, period.start, period.end) && isListed(debt),
    ),
  );

/**
 * An order is older if it was checked out before the period began, but a credit slip is older
 * whatever its date, even if it was entered today.
 */
const isOlderThan =
  ({ start }: Period) =>
  ({ document }: RepaidDebt): boolean =>
    isDebtFromBefore(document, start);

/** Whether a debt is from a day before that on which it was repaid. */
const isOfEarlierDay = (call: Call, debt: RepaidDebt): boolean =>
  isEarlierDebt(booksOf(call), debt, startOfDayAt(call, debt.repayment.time));

/** What was taken back after the hand-over counts the other way in the later shift. */
const reversed = (debt: RepaidDebt): RepaidDebt => ({
  ...debt,
  amount: -debt.amount,
  discountAmount: -debt.discountAmount,
});

function shiftRecords(call: Call, isOfOlderDebts: boolean) {
  const books = booksOf(call);
  const shifts = chooseShifts(call);
  const debts = shifts
    .flatMap((shift) => shift.entries)
    .flatMap(({ document, sign }) => {
      // The kind of an entry is told by its keys: income settles no debts, a `uuid` marks a
      // repayment, and the rest are orders or slips. A credit slip has an empty `settled` and so
      // adds nothing.
      if ('isIncome' in document) return [];
      const repaid = repaidBy(books, 'uuid' in document ? document : paymentOfReturn(document));
      return sign === 1 ? repaid : repaid.map(reversed);
    })
    .filter((debt) => isOfEarlierDay(call, debt) === isOfOlderDebts);
  // A repayment and its reversal share a `uuid`, so if both fall into the chosen shifts they add
  // up to 80 - 80 = 0 and vanish. The discount is tested as well, because a debt may have been
  // lowered by a discount alone.
  const counted = byRepayment(debts).filter((parts) => amountOf(parts) !== 0 || discountOf(parts) !== 0);
  const { startTime, endTime } = periodOf(call, shifts);
  // `listByBuyer` doesn't sort, and the journal entries come in shift order, so the parts are put
  // in order here.
  const latestFirst = counted.flat().sort((a, b) => b.repayment.time - a.repayment.time);
  return listByBuyer(call, { start: startTime, end: endTime }, latestFirst);
}

function performanceRecords(call: Call) {
  const [start, end] = call.segments.map(Number);
  // Written as a negation so that a missing or unreadable time, which becomes NaN, is refused as
  // well as an empty period.
  if (!(start < end)) throw badInput('时间段不对');
  const isOnlineOnly = call.query.onlineRepayFlag === 'true';
  return records(call, { start, end }, (debt) => !isOnlineOnly || isOnline(debt));
}

const goodsNames = ({ calculationItemList }: Order): string[] => [
  ...new Set(calculationItemList.map(({ productName }) => String(productName ?? ''))),
];

function findAskedFor(call: Call): DebtPayment {
  const books = booksOf(call);
  const { buyerUid, repayTime } = call.body;
  // The path goes before the body. If neither names a `uuid`, the buyer and the exact time of the
  // repayment identify it.
  const uuid = String(call.segments[0] ?? call.body.uuid ?? '');
  const returns = [...books.orders.values()].filter(isSettled).filter(({ isReturn }) => isReturn);
  // Undone repayments are included so that their details can still be opened, and returns are
  // found by their order number. Those that count come first, which matters if a search by buyer
  // and time fits more than one.
  const known: DebtPayment[] = [
    ...books.repayments.values(),
    ...books.undoneRepayments.values(),
    ...returns.map(paymentOfReturn),
  ];
  const repayment = known.find((one) =>
    uuid ? one.uuid === uuid : one.buyerUid === Number(buyerUid) && one.time === Number(repayTime),
  );
  if (!repayment) throw badInput('还款记录不存在');
  return repayment;
}

/** One that was taken back settles nothing any more. */
function detail(call: Call, isShown: (debt: RepaidDebt) => boolean = () => true) {
  const books = booksOf(call);
  const repayment = findAskedFor(call);
  const { time, remark, createUid } = repayment;
  const debts = books.undoneRepayments.has(repayment.uuid) ? [] : repaidBy(books, repayment).filter(isShown);
  // Added up from the parts shown and not from the whole repayment, so that the methods don't
  // include money for orders that the filter left out.
  const payments = sumByMethod(debts.flatMap(({ payMethodAmountList }) => payMethodAmountList));
  return {
    ...buyerFields(books.buyersById.get(repayment.buyerUid)),
    repayTime: time,
    totalRepayAmount: amountOf(debts),
    totalDiscount: discountOf(debts),
    remark,
    createName: findPerson(call, createUid)?.name,
    createTime: time,
    payMethodList: payments.map(({ payMethod, amount }) => ({ payType: payMethod, payAmount: amount })),
    repayOrderCount: debts.length,
    repayOrderDetailList: debts.map(({ document, amount }) => ({
      orderNo: document.orderNo,
      todayNo: document.todayNo || undefined,
      createTime: documentTime(document),
      repayAmount: amount,
      attrNameList: goodsNames(document),
    })),
  };
}

function shiftDetail(call: Call, isOfOlderDebts: boolean) {
  if (call.body.messageFlag === true) return detail(call);
  requireShiftRight(call, findAskedFor(call).createUid);
  // Of a repayment of 300 that paid 200 for yesterday's order and 100 for one of the same day, one
  // view shows 200 and the other 100.
  return detail(call, (debt) => isOfEarlierDay(call, debt) === isOfOlderDebts);
}

/** Each order that somebody has paid something for. */
function repaidOrders(call: Call) {
  const { startDate, endDate, condition } = call.body;
  const searched = String(condition ?? '').trim();
  const { buyersById } = booksOf(call);
  const nameOf = ({ repayment }: RepaidDebt) => buyerFields(buyersById.get(repayment.buyerUid)).buyerName;
  // An empty search finds everything, since every name includes the empty text. Numbers are
  // compared in their padded form, so "001" finds number 12 as "0012"; a document whose number is
  // 0, such as a credit slip, is found by the buyer's name only.
  const isFound = (debt: RepaidDebt) =>
    nameOf(debt).includes(searched) ||
    (debt.document.todayNo > 0 && num.fillAtLeast4Number(debt.document.todayNo).includes(searched));
  const debts = repaidDebts(booksOf(call)).filter(
    (debt) => isWithin(debt.repayment.time, startDate, endDate) && isFound(debt),
  );
  // The totals cover all that was found and not just the page. `repayCount` counts debts: one
  // repayment for three orders adds 3 to it but a single customer.
  return {
    totalRepayAmount: amountOf(debts),
    repayCustomerCount: new Set(debts.map(({ repayment }) => repayment.buyerUid)).size,
    repayCount: debts.length,
    page: {
      pageList: pageOf(debts, call.body).map((debt) => ({
        orderType: debt.document.isSlip ? ORDER_TYPE.whiteOrder : undefined,
        todayNo: debt.document.todayNo || undefined,
        repayTime: debt.repayment.time,
        buyerName: nameOf(debt),
        repayAmount: debt.amount,
        discountAmount: debt.discountAmount,
        overchargeAmount: 0,
        attrNameList: goodsNames(debt.document),
      })),
    },
  };
}

export const repaymentRecordRoutes: Routes = {
  'POST main vrnOrder/sale/duty/repays': { right: seesBuyers, answer: repaidOrders },
  'POST main vrnUser/custom/historyRepayBuyerList': {
    right: seesBuyers,
    answer: (call) => records(call, today(call), isOlderThan(today(call))),
  },
  'POST main vrnStat/data/duty/hisReapList': {
    right: seesBuyers,
    // The flag splits the same journal entries between this route and the next, by whether the
    // debt is from before the day of its repayment.
    answer: (call) => shiftRecords(call, true),
  },
  'POST main vrnStat/data/duty/todayRepayList': {
    right: seesBuyers,
    answer: (call) => shiftRecords(call, false),
  },
  'GET saas businessPerformance/repay/list/*': { right: seesBuyers, answer: performanceRecords },
  'POST main vrnUser/custom/v401/historyRepayDetail': {
    right: seesBuyers,
    answer: (call) => {
      // Measured from today and not from the day of the repayment: an order both sold and repaid
      // yesterday counts as older here, but not in the shift details.
      const isOlder = isOlderThan(today(call));
      return detail(call, (debt) => call.body.messageFlag === true || isOlder(debt));
    },
  },
  'POST main vrnStat/data/duty/v401/hisRepayDetail': {
    right: seesBuyers,
    answer: (call) => shiftDetail(call, true),
  },
  'POST main vrnStat/data/duty/todayRepayDetail': {
    right: seesBuyers,
    answer: (call) => shiftDetail(call, false),
  },
  'GET saas businessPerformance/repay/view/*': { right: seesBuyers, answer: (call) => detail(call) },
};
