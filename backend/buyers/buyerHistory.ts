import { num } from '@/core/num';
import { booksOf, type Call } from '../call';
import { sumOf } from '../common/sumOf';
import { findCreditDocument } from '../credit/creditSlips';
import { debtsOf, peopleOf } from '../credit/debtors';
import { repaidBy } from '../credit/repaidDebts';
import { newestFirst, settledOrders } from '../orders/orderListRoutes';
import { sumByMethod } from '../printing/saleToPrint';
import type { Buyer, Order, SettledOrder } from '../records';

// What one buyer, and whoever buys for him, has bought and paid back.

/** Nobody stands for the temporary buyers. */
const isOf = (buyer: Buyer | undefined) => {
  const ids = new Set(buyer ? peopleOf(buyer).map(({ personId }) => personId) : [0]);
  return ({ buyerUid }: { buyerUid: number }): boolean => ids.has(buyerUid);
};

/** Orders, void ones too, returns and credit slips; the newest first. */
export const purchasesOf = (call: Call, buyer: Buyer | undefined): SettledOrder[] =>
  newestFirst([...settledOrders(call), ...booksOf(call).slips.values()]).filter(isOf(buyer));

/** What they came to, without what was given back. */
export const purchaseAmount = (orders: readonly SettledOrder[]): number =>
  sumOf(orders, ({ orderSaleAmount, checkout, isReturn, cancelTime }) => {
    if (cancelTime) return 0;
    const { overchargeAmount, discountAmount } = checkout;
    return isReturn
      ? -orderSaleAmount
      : num.minus(num.plus(orderSaleAmount, overchargeAmount), discountAmount);
  });

/** The newest first. */
export const creditOrdersOf = (call: Call, buyer: Buyer | undefined): Order[] =>
  newestFirst(
    (buyer ? debtsOf(buyer) : []).flatMap(({ orderNo }) => findCreditDocument(booksOf(call), orderNo) ?? []),
  );

/** The latest first. */
export function repaymentsOf(call: Call, buyer: Buyer | undefined) {
  const books = booksOf(call);
  return [...books.repayments.values()]
    .filter(isOf(buyer))
    .sort((a, b) => b.time - a.time)
    .map((repayment) => {
      const debts = repaidBy(books, repayment);
      return {
        uuid: repayment.uuid,
        buyerUid: repayment.buyerUid,
        repayAmount: sumOf(debts, ({ amount }) => amount),
        payMethodAmountList: sumByMethod(debts.flatMap(({ payMethodAmountList }) => payMethodAmountList)),
        repayTime: repayment.time,
      };
    })
    .filter(({ repayAmount }) => repayAmount > 0);
}
