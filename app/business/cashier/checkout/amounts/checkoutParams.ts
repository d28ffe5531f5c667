import type { Id } from '@/core/api/types';
import { type CheckoutInputs, isPlainChange } from './CheckoutInputs';
import { readCashierTime } from './cashierTime';
import { getCollectedBaskets, getValuedBaskets } from './collectedBaskets';
import {
  type CashierParams,
  type OrderModel,
  type PayMethodAmount,
  type PaymentAmounts,
  PRESTORE_PAY_METHOD,
  type RepaymentModel,
  type RepaymentParams,
  type ReturnGoodParams,
  type ReturnModel,
} from './types';

// What the pay screen sends, made from its amounts.

const prestoreEntry = ({ prestoreAmountDeduct }: PaymentAmounts): PayMethodAmount[] =>
  Number(prestoreAmountDeduct) > 0 ? [{ amount: prestoreAmountDeduct, payMethod: PRESTORE_PAY_METHOD }] : [];

const refund = ({ amount, payMethod }: PaymentAmounts) => ({
  refundAmount: -amount,
  refundPayMethod: payMethod,
});

const backDatedTime = ({ replenishCreateTime }: PaymentAmounts): string | null =>
  readCashierTime(replenishCreateTime)?.toString() ?? null;

/**
 * An order change knows its order by the cart's number, unless the checkout has a number of its own. A missing one
 * must not hide the other: the change would be booked as a new sale.
 */
const orderFields = (model: OrderModel, cartOrderNo: Id | undefined, inputs: CheckoutInputs) => ({
  buyerUid: inputs.buyer.buyerId,
  buyerName: inputs.buyer.buyerName,
  discountAmount: model.discountAmount,
  overchargeAmount: model.overchargeAmount,
  orderNoList: [inputs.currentCashData.orderNoList?.[0] ?? ''],
  orderNo: inputs.currentCashData.orderNo || cartOrderNo,
  basketVoList: getCollectedBaskets(model.buyerCreditBasketList),
  replenishCreateTime: backDatedTime(model),
});

/** An order that is paid, in full or in part, or put on credit with a discount, baskets or the like. */
export function getCashParmaWithModel(
  model: OrderModel,
  cartOrderNo: Id | undefined,
  isCredit: boolean,
  inputs: CheckoutInputs,
): CashierParams {
  const { amount, oweAmount, payMethodAmountList } = model;
  const takesMoney = !isCredit && !isPlainChange(inputs);
  return {
    ...orderFields(model, cartOrderNo, inputs),
    isCredit,
    oweAmount,
    speechAmount: Math.max(amount, 0),
    payMethodAmountList: [...(takesMoney ? payMethodAmountList : []), ...prestoreEntry(model)],
    ...(takesMoney && amount < 0 ? { isRefund: true, ...refund(model) } : undefined),
    prestoreAmount: isCredit && amount < 0 ? -amount : 0,
  };
}

/** An order that is put on credit as it is. */
export const getCreditParmaWithModel = (
  model: OrderModel,
  cartOrderNo: Id | undefined,
  inputs: CheckoutInputs,
): CashierParams => ({
  ...orderFields(model, cartOrderNo, inputs),
  isCredit: true,
  speechAmount: model.orderOriginalAmount,
});

/** `isCash`: what the baskets are worth beyond the credit is paid out, not kept for the buyer. */
export function getRepaymentParmaWithModel(
  model: RepaymentModel,
  inputs: CheckoutInputs,
  isCash: boolean,
): RepaymentParams {
  const { amount, orderNoList, discountAmount, payMethodAmountList, remark } = model;
  const replenishCreateTime = inputs.isRepayment ? backDatedTime(model) : null;
  return {
    buyerUid: inputs.buyer.buyerId,
    ...(orderNoList ? { orderNoList } : undefined),
    discountAmount,
    payMethodAmountList: [...(amount > 0 ? payMethodAmountList : []), ...prestoreEntry(model)],
    basketVoList: getValuedBaskets(model.buyerCreditBasketList),
    prestoreAmount: !isCash && amount < 0 ? -amount : 0,
    ...(isCash && amount < 0 ? refund(model) : undefined),
    remark,
    ...(replenishCreateTime ? { replenishCreateTime } : undefined),
  };
}

export const getReturnGoodParmaWithModel = (
  model: ReturnModel,
  { buyer }: CheckoutInputs,
): ReturnGoodParams => ({
  speechAmount: model.amount,
  buyerName: buyer.buyerName,
  buyerUid: buyer.buyerId,
  orderNo: model.orderNo,
  originOrderNo: model.returnOrderNo || '',
  payMethodAmountList: model.shitui ? [{ amount: model.shitui, payMethod: model.payMethod }] : [],
});
