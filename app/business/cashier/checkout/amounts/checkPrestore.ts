import { num } from '@/core/num';
import { type CheckoutInputs, getAvailablePrestore } from './CheckoutInputs';
import type { PaymentAmounts } from './types';

function findFault({ prestoreAmountDeduct, amount }: PaymentAmounts, inputs: CheckoutInputs): string {
  if (!(Number(prestoreAmountDeduct) > 0)) return '';
  const available = getAvailablePrestore(inputs);
  if (available !== undefined && num.minus(prestoreAmountDeduct, available) > 0) return '不可超过预存余额';
  return amount < 0 ? `本单最多抵扣${Math.max(num.plus(prestoreAmountDeduct, amount), 0)}` : '';
}

/** Says whether the deduction from the prepaid balance is more than the buyer has, or than is due. */
export function checkPrestore<Model extends PaymentAmounts>(model: Model, inputs: CheckoutInputs): Model {
  const prestoreWarningTip = findFault(model, inputs);
  return { ...model, prestoreWarning: prestoreWarningTip !== '', prestoreWarningTip };
}
