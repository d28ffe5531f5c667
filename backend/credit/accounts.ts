import { num } from '@/core/num';
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import { PRESTORE, settledAmount } from '../orders/settlement';
import { declined } from '../protocol';
import type { Buyer, Debt, Order, Repayment, Settlement } from '../records';
import { documentTime, findCreditDocument } from './creditSlips';
import { peopleOf } from './debtors';

/** What a document changes in a buyer's account, his debts apart. Buyer 0 has no account. */
export interface AccountMove {
  buyerUid: number;
  prestore: number;
  /** By the baskets' type. */
  baskets: readonly { basketType: number; count: number }[];
}

const prestoreOf = ({ payMethodAmountList, prestoreAmount }: Settlement): number =>
  num.minus(
    prestoreAmount,
    sumOf(payMethodAmountList, ({ payMethod, amount }) => (payMethod === PRESTORE ? amount : 0)),
  );

const basketsBack = ({ basketVoList }: Settlement): AccountMove['baskets'] =>
  basketVoList.map(({ basketType, basketCount }) => ({ basketType, count: -basketCount }));

export const moveOfRepayment = (repayment: Repayment): AccountMove => ({
  buyerUid: repayment.buyerUid,
  prestore: prestoreOf(repayment),
  baskets: basketsBack(repayment),
});

/** Nothing for an order that isn't paid yet, or that was made void or replaced. */
export function moveOfOrder({
  checkout,
  cancelTime,
  isReturn,
  buyerUid,
  calculationItemList,
}: Order): AccountMove {
  if (!checkout || cancelTime) return { buyerUid, prestore: 0, baskets: [] };
  const sold = calculationItemList.map(({ basketType = 0, basketCount = 0 }) => ({
    basketType,
    count: isReturn ? -basketCount : basketCount,
  }));
  return { buyerUid, prestore: prestoreOf(checkout), baskets: [...sold, ...basketsBack(checkout)] };
}

export const undone = ({ buyerUid, prestore, baskets }: AccountMove): AccountMove => ({
  buyerUid,
  prestore: -prestore,
  baskets: baskets.map(({ basketType, count }) => ({ basketType, count: -count })),
});

/** Refuses what would take more from a prepaid balance than there is. */
export function refuseOverdraft(books: Books, moves: readonly AccountMove[]): void {
  for (const { buyerUid } of moves) {
    const change = sumOf(moves, (move) => (move.buyerUid === buyerUid ? move.prestore : 0));
    const buyer = books.buyersById.get(buyerUid);
    if (!buyer && change !== 0) throw declined('临时客户没有预存账户，请选择买家');
    if (buyer && num.plus(buyer.prestoreAmount, change) < 0) throw declined('不可超过预存余额');
  }
}

export function moveAccounts(books: Books, moves: readonly AccountMove[]): void {
  for (const { buyerUid, prestore, baskets } of moves) {
    const buyer = books.buyersById.get(buyerUid);
    if (!buyer) continue;
    buyer.prestoreAmount = num.plus(buyer.prestoreAmount, prestore);
    for (const { basketType, count } of baskets) {
      if (basketType > 0) buyer.baskets[basketType] = (buyer.baskets[basketType] ?? 0) + count;
    }
  }
}

/** What is still owed for an order. */
export const openDebt = (books: Books, { buyerUid, orderNo }: Pick<Order, 'buyerUid' | 'orderNo'>): number =>
  books.buyersById.get(buyerUid)?.debts.find((debt) => debt.orderNo === orderNo)?.amount ?? 0;

/** Sets what a buyer owes for one order; nothing owed ends the debt. */
export function setDebt(buyer: Buyer, debt: Debt): void {
  const others = buyer.debts.filter(({ orderNo }) => orderNo !== debt.orderNo);
  buyer.debts = (debt.amount > 0 ? [...others, debt] : others).sort((a, b) => a.time - b.time);
  buyer.creditAmount = sumOf(buyer.debts, ({ amount }) => amount);
  buyer.firstCreditTime = buyer.debts[0]?.time;
}

/** What was settled is owed again. */
export function raiseDebts(books: Books, { settled }: Settlement): void {
  const raised = settled.map((part) => {
    const document = findCreditDocument(books, part.orderNo);
    const buyer = document && books.buyersById.get(document.buyerUid);
    if (!buyer) throw declined('买家已删除，不能恢复赊欠');
    const amount = num.plus(openDebt(books, document), settledAmount(part));
    return { buyer, debt: { orderNo: part.orderNo, time: documentTime(document), amount } };
  });
  for (const { buyer, debt } of raised) setDebt(buyer, debt);
}

/** The debts of a buyer, and of those who buy for him. */
export function lowerDebts(buyer: Buyer, { settled }: Settlement): void {
  for (const part of settled) {
    for (const person of peopleOf(buyer)) {
      const debt = person.debts.find(({ orderNo }) => orderNo === part.orderNo);
      if (debt) setDebt(person, { ...debt, amount: num.minus(debt.amount, settledAmount(part)) });
    }
  }
}
