import type { KeyboardType } from '@/base/common/components/VRNKeyboard2.0/keyboardTypes';
import { KeyType } from '@/base/common/components/VRNKeyboard2.0/types';
import type { Id } from '@/core/api/types';
import { TemporaryBuyerName } from '@/core/constants';
import { configManager } from '@/login/config/configManager';
import { type CheckoutInputs, isPlainChange } from '../checkout/amounts/CheckoutInputs';
import {
  getCashParmaWithModel,
  getCreditParmaWithModel,
  getRepaymentParmaWithModel,
} from '../checkout/amounts/checkoutParams';
import { isCanPayAmount } from '../checkout/amounts/isCanPayAmount';
import {
  type CashierParams,
  OperatorType,
  type OrderModel,
  type RepaymentModel,
  type RepaymentParams,
} from '../checkout/amounts/types';

// The two keys that pay: one takes money, the other puts it on credit.

export type Payment = OrderModel | RepaymentModel;

export function getKeyboardType({ amount }: Payment, inputs: CheckoutInputs): KeyboardType {
  if (isPlainChange(inputs)) return 'orderChange';
  return amount < 0 ? 'basketOverCollect' : 'cash';
}

/** A whole order goes on credit only while nothing of it is paid otherwise. */
export function getDisabledKeys(model: Payment, inputs: CheckoutInputs): KeyType[] {
  const { amount, oweAmount, warning, prestoreWarning, discountWarning } = model;
  if (warning || prestoreWarning || discountWarning) return [KeyType.DEFAULT_CASH, KeyType.DEFAULT_CREDIT];
  if (isPlainChange(inputs) && oweAmount < 0) return [KeyType.DEFAULT_CASH];
  const mayCredit =
    amount < 0
      ? inputs.buyer.buyerId > 0 && !configManager.getEnableRefund()
      : model.operatorType === OperatorType.order && amount > 0 && oweAmount <= 0;
  return mayCredit ? [] : [KeyType.DEFAULT_CREDIT];
}

/** What a pay key leads to: a message, the question for a buyer, or a request. */
export type Outcome =
  | { kind: 'message'; text: string }
  | { kind: 'chooseBuyer'; reason: string }
  | { kind: 'order'; params: CashierParams }
  | { kind: 'repayment'; params: RepaymentParams; debt: number };

/** `isCash`: the key that takes money was pressed, not the one for credit. */
export function pressPayKey(
  model: Payment,
  isCash: boolean,
  cartOrderNo: Id | undefined,
  inputs: CheckoutInputs,
): Outcome {
  const limit = isCanPayAmount(model);
  if (limit.error) return { kind: 'message', text: limit.msg };
  const { buyerId } = inputs.buyer;
  const isRepayment = model.operatorType === OperatorType.repayment;
  if (isRepayment && buyerId <= 0) return { kind: 'chooseBuyer', reason: '请选择赊账客户进行还款' };
  if (!isRepayment && buyerId === 0 && (!isCash || model.oweAmount > 0)) {
    return { kind: 'chooseBuyer', reason: `${TemporaryBuyerName}无法赊账` };
  }
  // The press may come before the keyboard shows that the key is disabled.
  if (getDisabledKeys(model, inputs).includes(isCash ? KeyType.DEFAULT_CASH : KeyType.DEFAULT_CREDIT)) {
    return { kind: 'message', text: '请核对金额' };
  }
  if (isRepayment) {
    const params = getRepaymentParmaWithModel(model, inputs, isCash);
    return { kind: 'repayment', params, debt: model.totalRepayAmount };
  }
  const params =
    isCash || isAdjusted(model)
      ? getCashParmaWithModel(model, cartOrderNo, !isCash, inputs)
      : getCreditParmaWithModel(model, cartOrderNo, inputs);
  return { kind: 'order', params };
}

const isAdjusted = (model: OrderModel): boolean =>
  [
    model.oweAmount,
    model.discountAmount,
    model.overchargeAmount,
    model.collectBasketAmount,
    model.prestoreAmountDeduct,
  ].some((amount) => Number(amount) > 0);
