import type { Books } from '../books';
import { repaidAmount } from '../orders/settlement';
import type { Order, SettledDebt, SettledOrder, Settlement } from '../records';
import { findCreditDocument } from './creditSlips';

/** What has lowered debts: a repayment, a collection of baskets, or goods that came back. */
export interface DebtPayment extends Settlement {
  /** The number of the order for goods that came back. */
  uuid: string;
  buyerUid: number;
  remark: string;
  isReturn?: boolean;
}

export const paymentOfReturn = ({
  checkout,
  orderNo,
  buyerUid,
  remark,
  isReturn,
}: SettledOrder): DebtPayment => ({
  ...checkout,
  uuid: orderNo,
  buyerUid,
  remark,
  isReturn,
});

/** What a payment has done for one order or credit slip. */
export interface RepaidDebt extends SettledDebt {
  repayment: DebtPayment;
  document: Order;
  /** What came in; the discount isn't among it. */
  amount: number;
}

export const repaidBy = (books: Books, repayment: DebtPayment): RepaidDebt[] =>
  repayment.settled.flatMap((part) => {
    const document = findCreditDocument(books, part.orderNo);
    if (!document) return [];
    return { ...part, repayment, document, amount: repaidAmount(part) };
  });

/** Of all repayments that count, the latest first. */
export const repaidDebts = (books: Books): RepaidDebt[] =>
  [...books.repayments.values()]
    .sort((a, b) => b.time - a.time)
    .flatMap((repayment) => repaidBy(books, repayment));
