import { num } from '@/core/num';
import type { CheckoutInputs } from './CheckoutInputs';
import { checkPrestore } from './checkPrestore';
import { getCreditBasketListCountAmount } from './collectedBaskets';
import { sumOf, updatePayMethodList, withAmount } from './payMethodAmounts';
import type { Amount, CreditBasketItem, RepaymentModel } from './types';

const getDue = (model: RepaymentModel): number =>
  num.minus(
    model.totalRepayAmount,
    model.discountAmount,
    model.collectBasketAmount,
    model.prestoreAmountDeduct,
  );

const withOwed = (model: RepaymentModel): RepaymentModel => ({
  ...model,
  oweAmount: Math.max(num.minus(getDue(model), model.amount), 0),
});

/** Reckons a repayment anew after anything that changes what is due: all of it counts as paid. */
export function updateRepayAmountAndWarning(model: RepaymentModel, inputs: CheckoutInputs): RepaymentModel {
  const due = getDue(model);
  return checkPrestore(
    withOwed({
      ...updatePayMethodList(model, due),
      orderDynamicShowAmount: due,
      amount: due,
      amountCanChange: due > 0,
      warning: false,
    }),
    inputs,
  );
}

/** Takes what was typed for the chosen pay method. */
export function rePayAmountChange(model: RepaymentModel, typed: Amount): RepaymentModel {
  const payMethodAmountList = withAmount(model.payMethodAmountList, model.payMethod, typed);
  const amount = sumOf(payMethodAmountList);
  return withOwed({ ...model, payMethodAmountList, amount, warning: amount > getDue(model) });
}

/**
 * The buyer owes something else by now. What was only proposed follows; what somebody has typed stays, and may be too much
 * then.
 */
export function changeRepayDebt(
  model: RepaymentModel,
  totalRepayAmount: number,
  inputs: CheckoutInputs,
): RepaymentModel {
  const next = { ...model, totalRepayAmount };
  if (model.amount === getDue(model)) return updateRepayAmountAndWarning(next, inputs);
  const due = getDue(next);
  return withOwed({ ...next, orderDynamicShowAmount: due, warning: model.amount > due });
}

export const changeRepayDiscount = (
  model: RepaymentModel,
  typed: Amount,
  inputs: CheckoutInputs,
): RepaymentModel =>
  updateRepayAmountAndWarning(
    { ...model, discountAmount: typed, discountWarning: num.minus(typed, model.totalRepayAmount) > 0 },
    inputs,
  );

export const changeRepayPrestore = (
  model: RepaymentModel,
  typed: Amount,
  inputs: CheckoutInputs,
): RepaymentModel => updateRepayAmountAndWarning({ ...model, prestoreAmountDeduct: typed }, inputs);

export const changeRepayBaskets = (
  model: RepaymentModel,
  buyerCreditBasketList: CreditBasketItem[],
  inputs: CheckoutInputs,
): RepaymentModel =>
  updateRepayAmountAndWarning(
    {
      ...model,
      buyerCreditBasketList,
      collectBasketAmount: getCreditBasketListCountAmount(buyerCreditBasketList),
    },
    inputs,
  );

/** A repayment is never split. */
export const changeRepayPayMethod = (model: RepaymentModel, payMethod: number): RepaymentModel => ({
  ...model,
  payMethod,
  payMethodAmountList: [{ payMethod, amount: model.amount }],
});
