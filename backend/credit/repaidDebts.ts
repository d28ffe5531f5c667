import type { Books } from '../books';
import { repaidAmount } from '../orders/settlement';
import type { Order, Repayment, SettledDebt } from '../records';
import { findCreditDocument } from './creditSlips';

/** What a repayment has done for one order or credit slip. */
export interface RepaidDebt extends SettledDebt {
  repayment: Repayment;
  document: Order;
  /** What came in; the discount isn't among it. */
  amount: number;
}

export const repaidBy = (books: Books, repayment: Repayment): RepaidDebt[] =>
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
