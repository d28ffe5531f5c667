import { num } from '@/core/num';
import type { BaseBuyerModel } from '../cart/buyerModel';
import type { CashierParams } from '../checkout/amounts/types';

type Owing = Pick<CashierParams, 'isCredit' | 'speechAmount' | 'oweAmount'>;

export const leavesDebt = ({ isCredit, oweAmount = 0 }: Omit<Owing, 'speechAmount'>): boolean =>
  isCredit || oweAmount > 0;

/**
 * Whether the buyer would owe more than he may. `modifyCreditAmount` is what he owes for the order that is changed: it
 * goes with the old order.
 */
export function isOverCreditLimit(
  { isCredit, speechAmount, oweAmount = 0 }: Owing,
  { buyerId, creditAlarm = 0, creditAmount }: BaseBuyerModel,
  modifyCreditAmount: number | undefined,
): boolean {
  if (creditAlarm <= 0 || buyerId === 0 || !leavesDebt({ isCredit, oweAmount })) return false;
  const owed = num.minus(creditAmount, modifyCreditAmount);
  return num.plus(isCredit ? speechAmount : oweAmount, owed) > creditAlarm;
}
