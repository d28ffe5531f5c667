/*
 * Turns each debt of each buyer into a credit slip, filed under its order number and dated like
 * the debt.
 */
import type { Books } from '../books';
import { createSlip } from '../credit/creditSlips';

/** Every debt has its document. */
export function writeDebtsDown({ buyersById, slips }: Books): void {
  for (const buyer of buyersById.values()) {
    for (const { orderNo, time, amount } of buyer.debts) {
      slips.set(orderNo, createSlip(buyer, { orderNo, amount, createTime: time, enteredAt: time }));
    }
  }
}
