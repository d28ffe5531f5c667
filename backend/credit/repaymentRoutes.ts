/*
 * Takes repayments and returned baskets from buyers, and takes repayments back. Both ways of
 * paying run through `settle`, which recognises repeated requests, spreads what was given over the
 * debts, moves the accounts and books the result. `undo` reverses those steps and keeps the
 * repayment among the undone ones, where `settle` still looks for its token. In both directions
 * the checks come before the first change, so a refused request leaves accounts and debts as they
 * were.
 */
import { randomUUID } from 'node:crypto';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, findBuyer, payMethodName, type Routes } from '../call';
import { sumOf } from '../common/sumOf';
import { tellOfRepayment } from '../messages/messages';
import { readSettlement, requireTimeRight } from '../orders/readSettlement';
import { ONLINE_METHODS, openAfter, PRESTORE, settleDebts, settledAmount } from '../orders/settlement';
import { buyerFields } from '../orders/submission';
import { findRepayment } from '../printing/findPrinted';
import { badInput, declined, doneAlready, text } from '../protocol';
import type { Buyer, Debt, Repayment, Settlement } from '../records';
import { book, unbook } from '../shifts/journal';
import { lowerDebts, moveAccounts, moveOfRepayment, raiseDebts, refuseOverdraft, undone } from './accounts';
import { creditOf, debtsOf } from './debtors';

/** Those that were chosen, else all: the oldest first. */
function chooseDebts(buyer: Buyer | undefined, orderNoList: unknown): readonly Debt[] {
  const debts = buyer ? debtsOf(buyer) : [];
  if (!Array.isArray(orderNoList) || orderNoList.length === 0) return debts;
  // Chosen debts keep the order of the request. Repeated numbers are dropped, so that no debt is
  // added up twice, and one that is no longer open refuses the whole request.
  return [...new Set(orderNoList.map(String))].map((orderNo) => {
    const debt = debts.find((one) => one.orderNo === orderNo);
    if (!debt) throw declined('所选订单已结清，请刷新后重试');
    return debt;
  });
}

/** Books what a buyer gives for earlier debts. A request whose answer was lost gets the answer again. */
function settle(call: Call, check?: (given: Settlement) => void): Repayment {
  const { body, idempotentToken } = call;
  const books = booksOf(call);
  const buyer = findBuyer(call, body.buyerUid);
  // Without a known buyer the id is 0 and there are no debts to settle, but baskets can still be
  // taken.
  const buyerUid = buyer?.personId ?? 0;
  // An empty token matches nothing; otherwise all requests without a token would pass for the same
  // one.
  const isKnown = (repayment: Repayment) =>
    idempotentToken !== '' && repayment.idempotentToken === idempotentToken;
  const known = [...books.repayments.values()].find(isKnown);
  if (known && known.buyerUid !== buyerUid) throw declined('上一位买家的操作已成功，请重新提交');
  if ([...books.undoneRepayments.values()].some(isKnown)) {
    throw doneAlready('此前已入账，后来被撤销。如需再次入账，请重新提交');
  }
  // Returned before the settlement is read, so a repeat moves no money and lowers no debt a second
  // time.
  if (known) return known;

  const given = readSettlement(call);
  check?.(given);
  const debts = chooseDebts(buyer, body.orderNoList);
  openAfter(
    sumOf(debts, ({ amount }) => amount),
    given,
  );
  const settled = settleDebts(given, debts);
  if (settled.length === 0 && given.basketVoList.length === 0) throw declined('金额不能为0');
  // The credit has to be read here, before `lowerDebts` changes it, because the receipt subtracts
  // from it. `debts` keeps just those that this payment touched.
  const repayment: Repayment = {
    ...given,
    uuid: randomUUID(),
    buyerUid,
    remark: String(body.remark ?? ''),
    idempotentToken,
    beforeCreditAmount: buyer ? creditOf(buyer) : 0,
    remainPrestoreAmount: 0,
    settled,
    debts: debts.filter((debt) => settled.some(({ orderNo }) => orderNo === debt.orderNo)),
  };
  const move = moveOfRepayment(repayment);
  // Must precede `moveAccounts`: a refusal afterwards would leave the accounts half changed.
  refuseOverdraft(books, [move]);
  moveAccounts(books, [move]);
  if (buyer) lowerDebts(buyer, repayment);
  // Known only once the accounts have moved, hence the 0 above.
  repayment.remainPrestoreAmount = buyer?.prestoreAmount ?? 0;
  books.repayments.set(repayment.uuid, repayment);
  book(call, repayment);
  return repayment;
}

/** A repayment or a collection of baskets, as its receipt reads it. */
function receiptOf(call: Call, repayment: Repayment) {
  // The fields named here are kept off the receipt, except that the time goes out as `operaTime`.
  // The earlier credit comes from the stored repayment, so a repeated request shows the same
  // balance even if the buyer has bought more since.
  const { settled, debts, idempotentToken, createUid, time, ...fields } = repayment;
  const buyer = booksOf(call).buyersById.get(repayment.buyerUid);
  const creditAmount = sumOf(settled, settledAmount);
  return {
    ...fields,
    ...buyerFields(buyer),
    buyerPhone: buyer?.phone,
    operaTime: time,
    /** What it has taken off the buyer's debts. */
    creditAmount,
    buyerCreditAmount: num.minus(repayment.beforeCreditAmount, creditAmount),
    totalBasketAmount: sumOf(repayment.basketVoList, ({ basketAmount }) => basketAmount),
    usePrestoreAmount: sumOf(repayment.payMethodAmountList, ({ payMethod, amount }) =>
      payMethod === PRESTORE ? amount : 0,
    ),
  };
}

function repay(call: Call) {
  requireTimeRight(call);
  const repayment = settle(call);
  tellOfRepayment(booksOf(call), repayment, call.now);
  const receipt = receiptOf(call, repayment);
  // With 500 owed, 180 paid and 20 off, `creditAmount` is 200, the buyer still owes 300, and this
  // is 180.
  return { ...receipt, currentRepayAmount: num.minus(receipt.creditAmount, repayment.discountAmount) };
}

/** Baskets lower debts. Money and discounts that do are a repayment, which is another right. */
function refuseOtherThanBaskets({ basketVoList, payMethodAmountList, discountAmount }: Settlement): void {
  if (basketVoList.length === 0) throw declined('金额不能为0');
  if (payMethodAmountList.length > 0 || discountAmount > 0) throw badInput('收筐不能收款或优惠');
}

function collectBaskets(call: Call) {
  requireTimeRight(call);
  // The check runs inside `settle` as soon as the settlement is read, before any debt is chosen or
  // account moved.
  return receiptOf(call, settle(call, refuseOtherThanBaskets));
}

/** Gives everything back that the repayment has moved, once. */
function undo(call: Call): void {
  const books = booksOf(call);
  const uuid = text(call.body, 'uuid');
  // Asked first, because an undone repayment has left `repayments`; this tells a second attempt
  // from an unknown `uuid`.
  if (books.undoneRepayments.has(uuid)) throw declined('还款已撤销');
  const repayment = findRepayment(call, uuid);
  // A single online payment blocks the whole undoing, even if the rest was cash.
  const online = repayment.payMethodAmountList.find(({ payMethod }) => ONLINE_METHODS.includes(payMethod));
  if (online) throw declined(`${payMethodName(call, online.payMethod)}无法撤销`);
  const move = undone(moveOfRepayment(repayment));
  // The reversed move is checked as well, since what the repayment brought in may have been used
  // up by now.
  refuseOverdraft(books, [move]);
  raiseDebts(books, repayment);
  moveAccounts(books, [move]);
  books.repayments.delete(uuid);
  unbook(call, repayment);
  // Kept and not thrown away: a late repeat of the original request is then refused instead of
  // being booked again, and the details can still be opened.
  books.undoneRepayments.set(uuid, repayment);
}

export const repaymentRoutes: Routes = {
  'POST saas repayment/add': { right: Permission.PERMISSION_BUYER_REPAYMENT, answer: repay },
  'POST saas basket/receive/add': { right: Permission.PERMISSION_BASKET_RETURN, answer: collectBaskets },
  'POST main vrnOrder/sale/undoRepayment': { right: Permission.PERMISSION_CANCEL_REPAY, answer: undo },
};
