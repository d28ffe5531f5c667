/*
 * Keeps an order's due, payments, debt and warnings in step, and returns a new model for each
 * change. Discounts, deductions and baskets alter the due and go through one full reckoning, which
 * puts the whole due on a single pay method and so drops a part payment typed before. Typing an
 * amount or choosing a method leaves the due alone and works from the one stored by the last
 * reckoning.
 */
import { num } from '@/core/num';
import { type CheckoutInputs, isPlainChange } from './CheckoutInputs';
import { checkPrestore } from './checkPrestore';
import { getCollectedBaskets, getCreditBasketListCountAmount } from './collectedBaskets';
import { isPaid, sumOf, updatePayMethodList, withAmount } from './payMethodAmounts';
import type { Amount, CreditBasketItem, OrderModel } from './types';

/**
 * For example 256.5 - 6.5 + 0 - 60 - 50 = 140. The result may be negative, when baskets or the
 * deduction exceed the order.
 */
const getDue = (model: OrderModel): number =>
  num.minus(
    num.plus(num.minus(model.orderOriginalAmount, model.discountAmount), model.overchargeAmount),
    model.collectBasketAmount,
    model.prestoreAmountDeduct,
  );

/** Below zero when more was paid than the changed order is worth. */
const withOwedOfPlainChange = (model: OrderModel): OrderModel => ({
  ...model,
  oweAmount: num.minus(getDue(model), model.modifyPaymentAmount),
});

/**
 * Reads the due and the amount from the model, so both must be set before; paying too much owes 0.
 */
const withOwed = (model: OrderModel): OrderModel => ({
  ...model,
  oweAmount: Math.max(num.minus(model.orderDynamicShowAmount, model.amount), 0),
});

/** Reckons an order anew after anything that changes what is due: all of it counts as paid. */
export function updateAmountAndWarning(model: OrderModel, inputs: CheckoutInputs): OrderModel {
  const isPlain = isPlainChange(inputs);
  const due = getDue(model);
  const amount = isPlain ? 0 : due;
  // The check needs the new amount, not the old one: a negative amount is how it notices that the
  // deduction exceeds the due.
  const reckoned = checkPrestore(
    {
      ...updatePayMethodList(model, due),
      orderDynamicShowAmount: due,
      amount,
      amountCanChange: amount > 0,
      warning: amount > due,
    },
    inputs,
  );
  return isPlain ? withOwedOfPlainChange(reckoned) : withOwed(reckoned);
}

/** Takes what was typed for the chosen pay method. */
export function updateCashAmount(model: OrderModel, typed: Amount, inputs: CheckoutInputs): OrderModel {
  // Stored as typed, so that '60.' can be typed further; only the sum is a number.
  const payMethodAmountList = withAmount(model.payMethodAmountList, model.payMethod, typed);
  const amount = sumOf(payMethodAmountList);
  const warning = amount > model.orderDynamicShowAmount;
  return withOwed(
    checkPrestore({ ...model, payMethodAmountList, amount, amountCanChange: true, warning }, inputs),
  );
}

/** Takes a discount (优惠), or else an extra charge (多收). One ends the other. */
export function changeOrderDiscount(
  model: OrderModel,
  typed: Amount,
  isDiscount: boolean,
  inputs: CheckoutInputs,
): OrderModel {
  const discountAmount = isDiscount ? typed : 0;
  const overchargeAmount = isDiscount ? 0 : typed;
  // Compared with the original amount alone: on 100, a discount of 100 passes and 100.01 warns.
  const discountWarning =
    num.minus(discountAmount, model.orderOriginalAmount) > 0 && Number(discountAmount) > 0;
  return updateAmountAndWarning(
    { ...model, isDiscount, discountAmount, overchargeAmount, discountWarning },
    inputs,
  );
}

export const changeOrderPrestore = (model: OrderModel, typed: Amount, inputs: CheckoutInputs): OrderModel =>
  updateAmountAndWarning({ ...model, prestoreAmountDeduct: typed }, inputs);

/**
 * The full list stays for display, while the record holds only kinds with a count, by which
 * mergeBaskets restores them after loading.
 */
export const changeOrderBaskets = (
  model: OrderModel,
  buyerCreditBasketList: CreditBasketItem[],
  inputs: CheckoutInputs,
): OrderModel =>
  updateAmountAndWarning(
    {
      ...model,
      buyerCreditBasketList,
      collectBasketAmount: getCreditBasketListCountAmount(buyerCreditBasketList),
      modifyBasketRecordVOS: getCollectedBaskets(buyerCreditBasketList),
    },
    inputs,
  );

/** Another method takes over the whole payment, or what a part payment has left open. */
export function changeOrderPayMethod(
  model: OrderModel,
  payMethod: number,
  inputs: CheckoutInputs,
): OrderModel {
  const { payMethodAmountList: list, orderDynamicShowAmount: due } = model;
  const chosen = { ...model, payMethod };
  const rest = num.minus(due, sumOf(list));
  const paid = list.filter(isPaid);
  // The old method is emptied first, or both would count and 100 would become 200.
  if (paid.length === 1 && rest === 0) {
    const payMethodAmountList = withAmount(list, paid[0].payMethod, 0);
    return updateCashAmount({ ...chosen, payMethodAmountList }, due, inputs);
  }
  // Only a method without an amount takes the rest: with 100 of 140 in cash, another one gets 40.
  // One already in use keeps its amount.
  const isFree = !paid.some((entry) => entry.payMethod === payMethod);
  return rest > 0 && isFree ? updateCashAmount(chosen, rest, inputs) : chosen;
}
