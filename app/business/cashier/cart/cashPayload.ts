import type { SubmittedOrder } from '@/core/api/orderApi';
import type { Id, Maybe } from '@/core/api/types';
import { CashType } from '@/core/CashType';
import { configManager } from '@/login/config/configManager';
import { OperatorType } from '../checkout/amounts/types';
import type { CashData, CashState } from '../checkout/state';
import { getTimestampForLog } from './cartIdentity';
import { readDeliveryDate } from './readDeliveryDate';
import type { ShopModel } from './state';
import { type CalculationItem, fetchRequestGoodsArrayFromContentMap } from './wireForm';

// The records between the cart and the pay screen. They pick fields and compute nothing.

/** The backend's answer to an order, with the token that made it. */
export interface OrderReply extends SubmittedOrder {
  idempotentToken?: string;
}

/** What the earlier checkout of a changed order took, and what else the pay screen is handed as it is. */
const passedOn = (data: Partial<OrderReply>) => ({
  idempotentToken: data.idempotentToken,
  isHaveExample: data.isHaveExample ?? false,
  tag: data.tag,
  modifyFlag: data.modifyFlag,
  modifyPaymentAmount: Number(data.modifyPaymentAmount ?? 0),
  modifyBasketRecordVOS: data.modifyBasketRecordVOS ?? [],
  modifyRepayTrackVOS: data.modifyRepayTrackVOS ?? [],
  modifyCreditAmount: Number(data.modifyCreditAmount ?? 0),
  modifyPrestoreAmount: Number(data.modifyPrestoreAmount ?? 0),
  modifyBasketPrestoreAmount: Number(data.modifyBasketPrestoreAmount ?? 0),
});

/** An order that was just made, whether a memo order or not. */
function paymentOf({ buyerUid, buyerName, orderNo, orderSaleAmount }: SubmittedOrder) {
  const amount = Number(orderSaleAmount ?? 0);
  return {
    buyerUid: Number(buyerUid ?? 0),
    buyerName: buyerName ?? '',
    discountAmount: 0,
    overchargeAmount: 0,
    orderNoList: [orderNo],
    // All at once, until the cashier splits it.
    payMethodAmountList: [{ payMethod: configManager.getDefaultPayMethod(), amount }],
    operatorType: OperatorType.order,
    orderDynamicShowAmount: amount,
  };
}

export const createCashierWithData = (data: OrderReply): CashData => ({
  ...paymentOf(data),
  ...passedOn(data),
});

/** A memo order that is about to be paid. */
export interface MemoForPay
  extends Pick<SubmittedOrder, 'buyerUid' | 'buyerName' | 'orderNo' | 'orderSaleAmount'> {
  memoNo?: string;
}

export const createMemoCashWithData = (data: MemoForPay): CashData => ({
  ...paymentOf(data),
  memoNo: data.memoNo,
});

export interface RepayingBuyer {
  buyerId: number;
  buyerName: string;
  creditAmount: number;
  orderNoList?: string[];
  /** Nobody could look up what these orders owe by now. */
  isUnchecked?: boolean;
}

export const createRepaymentWithBuyerInfoData = (data: RepayingBuyer): CashData => ({
  buyerUid: data.buyerId,
  ...(data.orderNoList ? { orderNoList: data.orderNoList, isUnchecked: data.isUnchecked } : undefined),
  buyerName: data.buyerName,
  creditAmount: data.creditAmount,
  operatorType: OperatorType.repayment,
  orderDynamicShowAmount: data.creditAmount,
});

/** A quick repayment may start before there is a buyer. */
export const createQuickRepaymentData = (data?: Partial<RepayingBuyer> | null): CashData => ({
  buyerUid: data?.buyerId || -1,
  buyerName: data?.buyerName || '',
  creditAmount: data?.creditAmount || 0,
  operatorType: OperatorType.repayment,
  orderDynamicShowAmount: data?.creditAmount || 0,
});

export interface ReturnReply extends Partial<OrderReply> {
  buyerId?: Maybe<Id>;
  returnOrderNo?: string;
}

export const createReturnGoodData = (data: ReturnReply): CashData => ({
  ...passedOn(data),
  buyerUid: Number(data.buyerId) || -1,
  buyerName: data.buyerName || '',
  orderNo: data.orderNo || 0,
  operatorType: OperatorType.returnGood,
  orderDynamicShowAmount: Number(data.orderSaleAmount ?? 0),
  returnOrderNo: data.returnOrderNo,
});

/** The body that creates an order or a memo order; the caller adds its `strategyEnum`. */
export interface OrderParams {
  buyerUid: number;
  calculationItemList: CalculationItem[];
  /** The memo order that is saved. */
  orderNo?: string | number;
  /** The order that is changed, or that goods come back from. */
  originOrderNo?: string | number;
  saleId?: number;
  remark: string;
  imgs: string[];
  chargeOrderFee: number;
  chargeOrderFeeRemark: string;
  validateStock: boolean;
  cartId?: number;
  /** The first moment of the day, in milliseconds as text. */
  deliveryTime?: string;
}

function orderReference(shop: ShopModel): Pick<OrderParams, 'orderNo' | 'originOrderNo'> {
  const { cashType, isEditMemo, orderNo, returnOrderNo } = shop;
  if (cashType === CashType.returnGood && returnOrderNo) return { originOrderNo: returnOrderNo };
  if (!orderNo) return {};
  return isEditMemo ? { orderNo } : { originOrderNo: orderNo };
}

function deliveryDay(date: string | undefined): Pick<OrderParams, 'deliveryTime'> {
  const day = readDeliveryDate(date);
  return day ? { deliveryTime: String(day.getTime()) } : {};
}

export const createOrderParams = (shop: ShopModel, cash: CashState, validateStock: boolean): OrderParams => ({
  buyerUid: cash.buyer.buyerId,
  calculationItemList: fetchRequestGoodsArrayFromContentMap(shop.contentMap, shop.orderNo),
  ...orderReference(shop),
  ...(configManager.getSalesManagerIsMust() && cash.saleManager
    ? { saleId: cash.saleManager.saleId }
    : undefined),
  remark: shop.remark || '',
  imgs: shop.imgs ?? [],
  chargeOrderFee: shop.chargeOrderFree || 0,
  chargeOrderFeeRemark: shop.chargeOrderFeeRemark || '',
  validateStock,
  cartId: getTimestampForLog(shop, cash),
  ...deliveryDay(shop.deliveryTime),
});
