import type { CashierParams } from '../checkout/amounts/types';

/** What is said aloud when an order is paid or put on credit. */
export function describePayment(params: CashierParams): string {
  const { isCredit, prestoreAmount, refundAmount, speechAmount, oweAmount } = params;
  if (isCredit) return prestoreAmount ? `转预存金额${prestoreAmount}元` : '整单赊欠';
  if (refundAmount) return `退款金额${refundAmount}元`;
  return `收款金额${speechAmount}元${oweAmount ? `，下欠${oweAmount}元` : ''}`;
}
