/*
 * Answers what buyers owe: who the debtors are, how much one of them owes, which documents are
 * open and what he hasn't signed for. The figures are worked out anew for each request from the
 * debts of the buyer and of the people under his alias, using the helpers in debtors.ts. A debt
 * holds little more than a number, a time and an amount, so handlers that need the order or slip
 * look it up by that number. The one thing written here is `sharedAt`, which the share list later
 * compares with the start of the business day.
 */
import type { Books } from '../books';
import { booksOf, type Call, findBuyer, type Routes, runsMinimalEdition, seesBuyers } from '../call';
import { startOfBusinessDay } from '../common/businessDay';
import { firstLetters } from '../common/firstLetters';
import { isWithin } from '../common/isWithin';
import { sumOf } from '../common/sumOf';
import { messageCodes } from '../messages/Message';
import { orderRow } from '../orders/orderRows';
import { badInput, declined } from '../protocol';
import type { Buyer, Debt } from '../records';
import { openDebt } from './accounts';
import { findCreditDocument } from './creditSlips';
import { creditOf, creditSince, debtsOf, isOverLimit, overdueDays } from './debtors';

// Who owes the stall how much, and for what.

const TODAY = '1';

function requireBuyer(call: Call, id: unknown): Buyer {
  const buyer = findBuyer(call, id);
  if (!buyer) throw badInput('买家不存在');
  return buyer;
}

/** A buyer and his people, with everything that a search looks at. */
const searchedRow = (buyer: Buyer) => ({
  buyerId: buyer.personId,
  buyerName: buyer.name,
  phone: buyer.phone,
  allFirstSpell: firstLetters(buyer.name),
  mergeCustomList: buyer.alias.map(({ name }) => ({ buyerName: name, allFirstSpell: firstLetters(name) })),
  creditAmount: creditOf(buyer),
});

const debtorsOf = (call: Call): Buyer[] => booksOf(call).buyers.filter((buyer) => creditOf(buyer) > 0);

function shareList(call: Call) {
  const books = booksOf(call);
  const today = startOfBusinessDay(call);
  // Each row reads `debtsOf(buyer)[0].time`, so a buyer with a positive credit must have at least
  // one debt; a total without debts would throw here.
  const rows = debtorsOf(call).map((buyer) => {
    // If the oldest debt is 10 days and 5 hours old and `creditRemindTime` is 7, this gives 10 - 7
    // = 3. A remind time of 0 gives 0, so such a buyer is not delegable either.
    const overdueTime = overdueDays(buyer, call.now);
    return {
      ...searchedRow(buyer),
      categoryId: buyer.categoryId,
      enable: buyer.enable,
      todayCreditAmount: creditSince(books, buyer, today, runsMinimalEdition(call)),
      firstCreditTime: debtsOf(buyer)[0].time,
      overCreditFlag: isOverLimit(buyer),
      overdueTime,
      sharedFlag: (buyer.sharedAt ?? 0) >= today,
      /** The collection service takes on what is overdue of buyers whom it can call. */
      delegable: overdueTime > 0 && buyer.phone !== '',
    };
  });
  // A missing or different type lists all debtors. Today's credit leaves credit slips out unless
  // the minimal edition runs, so a buyer who owes for slips alone may be missing from the narrowed
  // list.
  const isListed = call.query.type === TODAY;
  return { buyerList: isListed ? rows.filter(({ todayCreditAmount }) => todayCreditAmount > 0) : rows };
}

/** Whether a debt stood in the books by then, whatever time it was dated back to. */
export const wasWritten = ({ slips, orders }: Books, { orderNo, time }: Debt, by: number): boolean =>
  (slips.get(orderNo)?.checkout.time ?? orders.get(orderNo)?.checkout?.bookedAt ?? time) < by;

/** What the buyer hasn't signed for yet. */
export function unsignedDebts(call: Call, buyer: Buyer): Debt[] {
  // The first match counts, so the order of the messages decides which signature applies.
  const signature = booksOf(call).messages.find(
    ({ msgType, personId }) => msgType === messageCodes.sign && personId === buyer.personId,
  );
  // Without a signature the limit is 0 and every debt is unsigned. A slip dated back to last week
  // but entered after the signature is unsigned too, since the time of entry is compared.
  return debtsOf(buyer).filter((debt) => !wasWritten(booksOf(call), debt, signature?.creatTime ?? 0));
}

function unsignedCredit(call: Call) {
  const buyer = requireBuyer(call, call.segments[0]);
  const unsigned = unsignedDebts(call, buyer);
  if (unsigned.length === 0) throw declined('买家已签完，无需签字');
  // The debts are still sorted oldest first, so the first and the last one bound the period. The
  // check above guarantees that both exist.
  return {
    buyerUid: buyer.personId,
    buyerName: buyer.name,
    amount: sumOf(unsigned, ({ amount }) => amount),
    count: unsigned.length,
    unsignedStartTime: unsigned[0].time,
    unsignedEndTime: unsigned[unsigned.length - 1].time,
  };
}

/** Orders and credit slips that aren't paid off yet, the newest first. */
function creditOrders(call: Call) {
  const books = booksOf(call);
  const { buyerUid, startTime, endTime } = call.query;
  // A debt whose number leads to no document is dropped from the list without an error.
  const orders = debtsOf(requireBuyer(call, buyerUid)).flatMap(
    ({ orderNo }) => findCreditDocument(books, orderNo) ?? [],
  );
  return {
    orderList: orders
      .filter(({ createTime }) => isWithin(createTime, startTime, endTime))
      .sort((a, b) => b.createTime - a.createTime)
      .map((order) => {
        const row = orderRow(call, order);
        return { ...row, saleAmount: row.orderSaleAmount };
      }),
  };
}

/** What chosen orders owe by now. */
function openAmount(call: Call): number {
  const { orderNoList } = call.body;
  if (!Array.isArray(orderNoList)) throw badInput('缺少参数 orderNoList');
  const books = booksOf(call);
  // The set counts a number once even if it was sent twice, or once as text and once as a number.
  // One unknown number fails the whole request.
  return sumOf(new Set(orderNoList.map(String)), (orderNo) => {
    const document = findCreditDocument(books, orderNo);
    if (!document) throw badInput('订单不存在');
    return openDebt(books, document);
  });
}

export const creditListRoutes: Routes = {
  'GET saas customer/credit/share/list': { right: seesBuyers, answer: shareList },
  'GET saas customer/repayment/list': {
    right: seesBuyers,
    answer: (call) => debtorsOf(call).map(searchedRow),
  },
  'GET saas customer/credit/total': {
    right: seesBuyers,
    answer: (call) => ({ value: creditOf(requireBuyer(call, call.query.buyerUid)) }),
  },
  'GET saas customer/credit/share/*': {
    right: seesBuyers,
    // Although it is a GET, this writes: `sharedFlag` stays true in the share list until the next
    // business day starts.
    answer: (call) => {
      requireBuyer(call, call.segments[0]).sharedAt = call.now;
    },
  },
  'GET saas sign/calculate/*': { right: seesBuyers, answer: unsignedCredit },
  'GET saas buyer/credit/v730/buyer/view': { right: seesBuyers, encrypted: true, answer: creditOrders },
  'POST main vrnOrder/sale/credit': { right: seesBuyers, answer: openAmount },
};
