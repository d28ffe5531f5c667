import { type CheckoutInputs, isPlainChange } from '../checkout/amounts/CheckoutInputs';
import {
  changeOrderBaskets,
  changeOrderDiscount,
  changeOrderPayMethod,
  changeOrderPrestore,
  updateCashAmount,
} from '../checkout/amounts/orderAmounts';
import { changeRepayDiscount, rePayAmountChange } from '../checkout/amounts/repaymentAmounts';
import { type GatheringModel, OperatorType } from '../checkout/amounts/types';

const WECHAT = 2;
const BLUE = { basketName: '蓝筐', basketType: 1, basketUnitPrice: 15 };

/** Something that cashiers do with a payment. Some of it is refused. */
export function enterAmounts(model: GatheringModel, inputs: CheckoutInputs, roll: (sides: number) => number) {
  const typed = String(1 + roll(60));
  if (model.operatorType === OperatorType.repayment) {
    const repayment = rePayAmountChange(changeRepayDiscount(model, roll(3), inputs), typed);
    return { ...repayment, remark: '还款' };
  }
  if (model.operatorType === OperatorType.returnGood) return model;
  const changes = [
    () => model,
    () => changeOrderDiscount(model, typed, roll(2) > 0, inputs),
    () => changeOrderBaskets(model, [{ ...BLUE, basketCount: roll(20) }], inputs),
  ];
  // Where the earlier payments stay, nobody is asked for money.
  const payments = [
    () => model,
    () => updateCashAmount(model, typed, inputs),
    () => changeOrderPayMethod(updateCashAmount(model, typed, inputs), WECHAT, inputs),
    () => changeOrderPrestore(model, typed, inputs),
  ];
  const offered = isPlainChange(inputs) ? changes : [...changes, ...payments];
  return offered[roll(offered.length)]();
}
