import { CashType } from '../../../core/CashType';
import { configManager } from '../../../login/config/configManager';
import { OperatorType } from '../checkout/amounts/types';
import type { CashData, CashState } from '../checkout/state';
import { getTimestampForLog } from './cartIdentity';
import type { ShopModel } from './state';
import { type CalculationItem, fetchRequestGoodsArrayFromContentMap } from './wireForm';

// The records between the cart and the pay screen. They pick fields and compute nothing.

/** All by the stall's usual pay method, until the cashier splits it. */
const paidAtOnce = (amount: number) => [{ payMethod: configManager.getDefaultPayMethod(), amount }];

type PassedOn = Pick<
  CashData,
  | 'idempotentToken'
  | 'isHaveExample'
  | 'tag'
  | 'modifyFlag'
  | 'modifyPaymentAmount'
  | 'modifyBasketRecordVOS'
  | 'modifyRepayTrackVOS'
  | 'modifyCreditAmount'
  | 'modifyPrestoreAmount'
  | 'modifyBasketPrestoreAmount'
>;

/** The backend's answer to an order. */
export interface OrderReply extends PassedOn {
  buyerUid: number;
  buyerName: string;
  orderNo: string;
  orderSaleAmount: number;
}

export const createCashierWithData = (data: OrderReply): CashData => ({
  idempotentToken: data.idempotentToken,
  buyerUid: data.buyerUid,
  buyerName: data.buyerName,
  discountAmount: 0,
  overchargeAmount: 0,
  orderNoList: [data.orderNo],
  payMethodAmountList: paidAtOnce(data.orderSaleAmount),
  operatorType: OperatorType.order,
  isHaveExample: data.isHaveExample ?? false,
  tag: data.tag,
  orderDynamicShowAmount: data.orderSaleAmount,
  modifyFlag: data.modifyFlag,
  modifyPaymentAmount: data.modifyPaymentAmount ?? 0,
  modifyBasketRecordVOS: data.modifyBasketRecordVOS ?? [],
  modifyRepayTrackVOS: data.modifyRepayTrackVOS ?? [],
  modifyCreditAmount: data.modifyCreditAmount ?? 0,
  modifyPrestoreAmount: data.modifyPrestoreAmount ?? 0,
  modifyBasketPrestoreAmount: data.modifyBasketPrestoreAmount ?? 0,
});

/** A memo order that is about to be paid. */
export interface MemoForPay {
  buyerUid: number;
  buyerName: string;
  orderNo: string;
  orderSaleAmount: number;
  memoNo?: string;
}

export const createMemoCashWithData = (data: MemoForPay): CashData => ({
  buyerUid: data.buyerUid,
  buyerName: data.buyerName,
  memoNo: data.memoNo,
  discountAmount: 0,
  overchargeAmount: 0,
  orderNoList: [data.orderNo],
  payMethodAmountList: paidAtOnce(data.orderSaleAmount),
  operatorType: OperatorType.order,
  orderDynamicShowAmount: data.orderSaleAmount,
});

export interface RepayingBuyer {
  buyerId: number;
  buyerName: string;
  creditAmount: number;
  orderNoList?: string[];
}

export const createRepaymentWithBuyerInfoData = (data: RepayingBuyer): CashData => ({
  buyerUid: data.buyerId,
  ...(data.orderNoList ? { orderNoList: data.orderNoList } : undefined),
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

export interface ReturnReply extends PassedOn {
  buyerId?: number;
  buyerName?: string;
  orderNo?: string | number;
  orderSaleAmount?: number;
  returnOrderNo?: string;
}

export const createReturnGoodData = (data: ReturnReply): CashData => ({
  ...data,
  buyerUid: data.buyerId || -1,
  buyerName: data.buyerName || '',
  orderNo: data.orderNo || 0,
  operatorType: OperatorType.returnGood,
  orderDynamicShowAmount: data.orderSaleAmount || 0,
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
  const [, year, month, day] = /^(\d+)年(\d+)月(\d+)日$/.exec(date ?? '') ?? [];
  return day
    ? { deliveryTime: String(new Date(Number(year), Number(month) - 1, Number(day)).getTime()) }
    : {};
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
