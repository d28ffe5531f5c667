import { CashType } from '@/core/CashType';
import { num } from '@/core/num';
import type { BaseBuyerModel, CashData } from '../state';

/** What the amounts depend on besides what is typed. */
export interface CheckoutInputs {
  pageType: CashType;
  currentCashData: CashData;
  buyer: BaseBuyerModel;
  /** Whether a back-dated repayment time may be sent. */
  isRepayment: boolean;
}

type Change = Pick<CheckoutInputs, 'pageType' | 'currentCashData'>;

/** An order change that keeps the earlier payments: only what is owed changes, and no money is taken. */
export const isPlainChange = ({ pageType, currentCashData }: Change): boolean =>
  pageType === CashType.orderChange && !currentCashData.modifyFlag;

/** An order change that is paid anew, in full. */
export const isRepaidChange = ({ pageType, currentCashData }: Change): boolean =>
  pageType === CashType.orderChange && Boolean(currentCashData.modifyFlag);

/**
 * What the buyer has prepaid; unknown until his figures are there. An order that is paid anew first gives back what
 * it took from the balance, and takes back what its baskets brought.
 */
export function getAvailablePrestore(inputs: Omit<CheckoutInputs, 'isRepayment'>): number | undefined {
  const { prestoreAmount } = inputs.buyer;
  if (prestoreAmount === undefined || prestoreAmount === null) return undefined;
  if (!isRepaidChange(inputs)) return num.plus(prestoreAmount, 0);
  const { modifyPrestoreAmount, modifyBasketPrestoreAmount } = inputs.currentCashData;
  return num.minus(num.plus(prestoreAmount, modifyPrestoreAmount), modifyBasketPrestoreAmount);
}

/** The same for the row that shows it. After a look-up in vain an earlier 0 may be wrong, and would hide the row. */
export function getShownPrestore(inputs: Omit<CheckoutInputs, 'isRepayment'>): number | undefined {
  const available = getAvailablePrestore(inputs);
  const { buyerId, lookUp } = inputs.buyer;
  if (buyerId <= 0) return available ?? 0;
  return lookUp === 'failed' && available === 0 ? undefined : available;
}
