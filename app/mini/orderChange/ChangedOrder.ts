import { fetchGoodsArrayFromContentMap } from '@/business/cashier/cart/contentMap';
import type { ShopGoodsModel, ShopModel } from '@/business/cashier/cart/state';
import { fetchRequestModelWithShopGoodsModel } from '@/business/cashier/cart/wireForm';
import type { Id } from '@/core/api/types';
import { orderAddStrategyEnum, PAY_STATUS } from '@/core/constants';
import { num } from '@/core/num';
import type { NormalOrderState } from './state';

// An order while it is changed: its goods are in the cart, the rest in a slice of its own.

export interface ChangedOrder extends Omit<NormalOrderState, 'paymentAmount'> {
  orderNo?: Id;
  lines: readonly ShopGoodsModel[];
  /** What the goods come to. */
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
    orderSaleAmount: shop.orderSaleAmount ?? 0,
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

const CASH = 1;

/** What changes the order. */
export const createOrderParams = (order: ChangedOrder) => ({
  buyerUid: order.buyerInfo.personId,
  calculationItemList: order.lines.map((line) => fetchRequestModelWithShopGoodsModel(line, order.orderNo)),
  remark: order.remark ?? '',
  discountAmount: order.discountAmount,
  payMethodAmountList: [{ payMethod: CASH, amount: order.payAmount }],
  originOrderNo: order.orderNo,
  strategyEnum: orderAddStrategyEnum.MODIFY_ORDER,
});
