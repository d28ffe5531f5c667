import type { CheckoutInputs } from '../checkout/amounts/CheckoutInputs';
import { checkPrestore } from '../checkout/amounts/checkPrestore';
import { changeOrderDiscount, updateCashAmount } from '../checkout/amounts/orderAmounts';
import { changeRepayDebt, changeRepayPrestore } from '../checkout/amounts/repaymentAmounts';
import { setModelWithData } from '../checkout/amounts/setModelWithData';
import { type GatheringModel, OperatorType, type OrderModel } from '../checkout/amounts/types';

type Inputs = Pick<CheckoutInputs, 'buyer' | 'currentCashData'>;

/** An order that is made anew for another buyer may have lost goods that can't be sold any more. */
function takeOrder(model: OrderModel, hasNewBuyer: boolean, now: CheckoutInputs): OrderModel {
  const orderOriginalAmount = Number(now.currentCashData.orderDynamicShowAmount ?? 0);
  if (!hasNewBuyer && orderOriginalAmount === model.orderOriginalAmount) return model;
  const { isDiscount, discountAmount, overchargeAmount } = model;
  const prestoreAmountDeduct = hasNewBuyer ? 0 : model.prestoreAmountDeduct;
  const next = changeOrderDiscount(
    { ...model, orderOriginalAmount, prestoreAmountDeduct },
    isDiscount ? discountAmount : overchargeAmount,
    isDiscount,
    now,
  );
  return model.oweAmount > 0 ? keepPartPayment(next, model, now) : next;
}

/** A buyer is chosen just because something stays owed: what was taken for the order must not become all of it. */
function keepPartPayment(next: OrderModel, held: OrderModel, now: CheckoutInputs): OrderModel {
  const { payMethod, payMethodAmountList } = held;
  const typed = payMethodAmountList.find((entry) => entry.payMethod === payMethod)?.amount ?? 0;
  const kept = updateCashAmount({ ...next, payMethod, payMethodAmountList }, typed, now);
  return kept.warning ? next : kept;
}

/** Keeps the amounts true to the checkout when that changes while they are on show. */
export function followCheckout(model: GatheringModel, before: Inputs, now: CheckoutInputs): GatheringModel {
  const next = takeCheckout(model, before, now);
  if (next.operatorType === OperatorType.returnGood) return next;
  // What was typed before may be too much for the balance by now, or not any more.
  const checked = checkPrestore(next, now);
  return checked.prestoreWarningTip === next.prestoreWarningTip ? next : checked;
}

function takeCheckout(model: GatheringModel, before: Inputs, now: CheckoutInputs): GatheringModel {
  const hasNewBuyer = before.buyer.buyerId !== now.buyer.buyerId;
  switch (model.operatorType) {
    case OperatorType.order:
      return takeOrder(model, hasNewBuyer, now);
    case OperatorType.repayment: {
      // What was taken from the balance of one buyer isn't there for another.
      if (hasNewBuyer) return changeRepayPrestore(model, 0, now);
      const debt = Number(now.currentCashData.creditAmount ?? 0);
      return debt === model.totalRepayAmount ? model : changeRepayDebt(model, debt, now);
    }
    case OperatorType.returnGood: {
      // What the buyer owes may come after the page has opened.
      const hasNewDebt = hasNewBuyer || before.buyer.creditAmount !== now.buyer.creditAmount;
      const next = hasNewDebt ? setModelWithData(now) : undefined;
      return next ? { ...next, payMethod: model.payMethod } : model;
    }
  }
}
