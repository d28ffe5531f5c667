import { CashType } from '@/core/CashType';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { canCollectBaskets } from '../canCollectBaskets';
import { type CheckoutInputs, isRepaidChange } from './CheckoutInputs';
import { getCollectedBaskets } from './collectedBaskets';
import { initialGatheringModel } from './initialGatheringModel';
import { changeOrderBaskets } from './orderAmounts';
import {
  type GatheringModel,
  OperatorType,
  type OrderModel,
  type RepaymentModel,
  type ReturnModel,
} from './types';

const toNumber = (amount: number | string | null | undefined): number => num.plus(amount, 0);

function setUpOrder(inputs: CheckoutInputs, current?: GatheringModel): OrderModel {
  const { currentCashData: cash, pageType } = inputs;
  const held = current?.operatorType === OperatorType.order ? current : undefined;
  const [paid] = cash.payMethodAmountList ?? [];
  const payMethod = paid?.payMethod || configManager.getDefaultPayMethod();
  const amount = toNumber(paid?.amount);
  const model: OrderModel = {
    ...initialGatheringModel(),
    operatorType: OperatorType.order,
    payMethod,
    payMethodAmountList: [{ payMethod, amount }],
    amount,
    amountCanChange: amount > 0,
    orderDynamicShowAmount: amount,
    orderOriginalAmount: toNumber(cash.orderDynamicShowAmount),
    discountAmount: cash.discountAmount ?? 0,
    overchargeAmount: cash.overchargeAmount ?? 0,
    isDiscount: true,
    modifyBasketRecordVOS: getCollectedBaskets(held?.buyerCreditBasketList ?? []),
    modifyPaymentAmount: toNumber(cash.modifyPaymentAmount),
    replenishCreateTime: held?.replenishCreateTime ?? null,
  };
  return pageType === CashType.orderChange ? withEarlierCheckout(model, inputs) : model;
}

/**
 * A changed order starts with the baskets that it has taken back before. They count from the first moment: a cashier
 * who confirms before the buyer's basket account is loaded must not lose them.
 */
function withEarlierCheckout(model: OrderModel, inputs: CheckoutInputs): OrderModel {
  const { modifyBasketRecordVOS, modifyPrestoreAmount } = inputs.currentCashData;
  const deductsAgain = isRepaidChange(inputs) && !configManager.getEnableRefund();
  return changeOrderBaskets(
    { ...model, prestoreAmountDeduct: deductsAgain ? toNumber(modifyPrestoreAmount) : 0 },
    canCollectBaskets() ? (modifyBasketRecordVOS ?? []) : [],
    inputs,
  );
}

function setUpRepayment({ currentCashData: cash }: CheckoutInputs): RepaymentModel {
  const initial = initialGatheringModel();
  const amount = toNumber(cash.creditAmount);
  return {
    ...initial,
    operatorType: OperatorType.repayment,
    payMethodAmountList: [{ payMethod: initial.payMethod, amount }],
    amount,
    totalRepayAmount: amount,
    orderDynamicShowAmount: toNumber(cash.orderDynamicShowAmount),
    ...(cash.orderNoList ? { orderNoList: cash.orderNoList } : undefined),
    remark: '',
  };
}

/** A return first lowers what the buyer owes; only the rest is paid out. */
function setUpReturn({ currentCashData: cash, buyer }: CheckoutInputs): ReturnModel {
  const amount = toNumber(cash.orderDynamicShowAmount);
  // The temporary buyer can't owe anything.
  const isDebtKnown = buyer.buyerId <= 0 || buyer.creditAmount !== undefined;
  const dikou = Math.min(amount, toNumber(buyer.creditAmount));
  return {
    operatorType: OperatorType.returnGood,
    payMethod: configManager.getDefaultPayMethod(),
    amount,
    isDebtKnown,
    dikou,
    shitui: isDebtKnown ? num.minus(amount, dikou) : 0,
    orderNo: cash.orderNo ?? 0,
    returnOrderNo: cash.returnOrderNo,
  };
}

/** The amounts with which a checkout begins; nothing when the store holds no checkout (any more). */
export function setModelWithData(
  inputs: CheckoutInputs,
  current?: GatheringModel,
): GatheringModel | undefined {
  switch (inputs.currentCashData.operatorType) {
    case OperatorType.order:
      return setUpOrder(inputs, current);
    case OperatorType.repayment:
      return setUpRepayment(inputs);
    case OperatorType.returnGood:
      return setUpReturn(inputs);
    default:
      return undefined;
  }
}
