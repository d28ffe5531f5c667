import { fetchGoodsArrayFromContentMap } from '@/business/cashier/cart/contentMap';
import type { ShopGoodsModel, ShopModel } from '@/business/cashier/cart/state';
import { fetchRequestModelWithShopGoodsModel } from '@/business/cashier/cart/wireForm';
import type { PayMethodAmount } from '@/core/api/orderApi';
import type { Id } from '@/core/api/types';
import { orderAddStrategyEnum, PAY_STATUS } from '@/core/constants';
import { num } from '@/core/num';
import type { NormalOrderState } from './state';

// An order while it is changed: its goods are in the cart, the rest in a slice of its own.

export interface ChangedOrder extends Omit<NormalOrderState, 'paymentAmount'> {
  orderNo?: Id;
  lines: readonly ShopGoodsModel[];
  /** What the goods come to, with what was charged beside them. */
  orderSaleAmount: number;
  /** Something was paid for the order that stays: neither its buyer nor its payment can be changed. */
  hasPayments: boolean;
  /** Counts only if it stays; an order without such payments is paid anew. */
  paymentAmount: number;
}

export function readChangedOrder(shop: ShopModel, order: NormalOrderState): ChangedOrder {
  const hasPayments = Number(shop.payStatus) === PAY_STATUS.ORDER_PAY_STATUS_REPAY;
  return {
    ...order,
    orderNo: shop.orderNo,
    lines: fetchGoodsArrayFromContentMap(shop.contentMap),
    orderSaleAmount: num.plus(shop.orderSaleAmount, order.overchargeAmount),
    hasPayments,
    payAmount: hasPayments ? '' : order.payAmount,
    paymentAmount: hasPayments ? (order.paymentAmount ?? 0) : 0,
  };
}

/** An amount as it may be typed: to the cent, without leading zeros. */
export const isAmount = (text: string): boolean => text === '' || /^([1-9]\d*|0)(\.\d{0,2})?$/.test(text);

type Amounts = Pick<ChangedOrder, 'orderSaleAmount' | 'discountAmount' | 'payAmount'>;

/** What can't be about the discount and the payment. */
export interface AmountFault {
  ofDiscount: boolean;
  ofPayment: boolean;
  message: string;
}

export function getDisableStatus({
  orderSaleAmount,
  discountAmount,
  payAmount,
}: Amounts): AmountFault | undefined {
  if (num.minus(orderSaleAmount, discountAmount, payAmount) >= 0) return undefined;
  const [isFree, isUnpaid] = [num.isEqual(discountAmount, 0), num.isEqual(payAmount, 0)];
  if (isUnpaid) return { ofDiscount: true, ofPayment: false, message: '优惠不能大于应收' };
  if (isFree) return { ofDiscount: false, ofPayment: true, message: '实收不能大于应收' };
  return { ofDiscount: true, ofPayment: true, message: '实收不能大于应收减优惠' };
}

/** What the buyer owes for the order from then on; below 0 when more was paid. */
export const getCreditAmount = ({
  orderSaleAmount,
  discountAmount,
  payAmount,
  paymentAmount,
}: Amounts & Pick<ChangedOrder, 'paymentAmount'>): number =>
  num.minus(orderSaleAmount, discountAmount, payAmount, paymentAmount);

const inCash: PayMethodAmount = { payMethod: 1, amount: 0 };

/**
 * Nobody chooses here how an order is paid: the ways stay as they were, and the last one takes what has changed. Only
 * payments that can't be changed send none. By a 0 the backend knows who has opened the order before it was repaid.
 */
function paymentsOf({ hasPayments, payAmount, payments = [] }: ChangedOrder): PayMethodAmount[] {
  if (hasPayments) return [{ ...inCash, amount: '' }];
  const ways = payments.length > 0 ? payments : [inCash];
  let rest: string | number = payAmount || '0';
  return ways.map(({ payMethod, amount: before }, place) => {
    const part = place < ways.length - 1 ? Math.min(Number(before), Number(rest)) : rest;
    rest = num.minus(rest, part);
    return { payMethod, amount: part };
  });
}

/** What changes the order. */
export const createOrderParams = (order: ChangedOrder) => ({
  buyerUid: order.buyerInfo.personId,
  calculationItemList: order.lines.map((line) => fetchRequestModelWithShopGoodsModel(line, order.orderNo)),
  remark: order.remark ?? '',
  discountAmount: order.discountAmount,
  payMethodAmountList: paymentsOf(order),
  originOrderNo: order.orderNo,
  strategyEnum: orderAddStrategyEnum.MODIFY_ORDER,
});
