import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import type { Amount, PayMethodAmount, PaymentAmounts } from './types';

type Payment = Pick<PaymentAmounts, 'payMethod' | 'payMethodAmountList'>;

export const isPaid = ({ amount }: PayMethodAmount): boolean => Number(amount) > 0;

export const sumOf = (list: readonly PayMethodAmount[]): number =>
  list.reduce((sum, { amount }) => num.plus(sum, amount), 0);

/** Puts a new due on one pay method; a payment that was split goes to the stall's usual one. */
export function updatePayMethodList<Model extends Payment>(model: Model, amount: number): Model {
  const paid = model.payMethodAmountList.filter(isPaid);
  const chosen = paid.length === 1 ? paid[0].payMethod : paid.length === 0 && model.payMethod;
  const payMethod = chosen || configManager.getDefaultPayMethod();
  return { ...model, payMethod, payMethodAmountList: [{ payMethod, amount }] };
}

/** The list with what was typed for one method. */
export function withAmount(
  list: readonly PayMethodAmount[],
  payMethod: number,
  amount: Amount,
): PayMethodAmount[] {
  const typed = { payMethod, amount };
  return list.some((entry) => entry.payMethod === payMethod)
    ? list.map((entry) => (entry.payMethod === payMethod ? typed : entry))
    : [...list, typed];
}
