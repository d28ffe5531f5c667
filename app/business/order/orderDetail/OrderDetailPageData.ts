import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import type { Flag } from '@/core/api/orderLists';
import { membersOf, textOf } from '@/web/H5BridgeMessage';

/** The order as its page has reported it. The app has no other record of it. */
export interface OrderDetailPageData {
  orderNo: string;
  /** An `ORDER_TYPE`; other values are ordinary sales. */
  orderType: number;
  orderStatus: number;
  payStatus: number;
  statusWatermark: number;
  /** False once the order is void. */
  enable: boolean;
  /** The shift whose accounts hold the order; 0 while they are open. */
  handId: number;
  /** Not empty when the buyer has signed. */
  signPicUrl: string;
  buyerName: string;
  /** 0 for the temporary buyer. */
  buyerUid: number;
  creditAmount: number;
  needPaymentAmount: number;
  orderCreateTime: number;
  hasBaskets: boolean;
  sharedFlag: boolean;
  // Of a credit slip.
  originOrderSaleAmount: string;
  createTime: number;
  imgs: string[];
  remark: string;
  btModifyFlag?: number;
}

const numberOf = (value: unknown): number => Number(textOf(value)) || 0;
const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** Nothing as long as the page names no order. */
export function readOrder(data: unknown): OrderDetailPageData | undefined {
  const order = membersOf(data);
  const orderNo = textOf(order.orderNo);
  if (!orderNo) return undefined;
  const enable = order.enable as Flag;
  return {
    orderNo,
    orderType: numberOf(order.orderType),
    orderStatus: numberOf(order.orderStatus),
    payStatus: numberOf(order.payStatus),
    statusWatermark: numberOf(order.statusWatermark),
    enable: enable === undefined || enable === null || isOn(enable),
    handId: numberOf(order.handId),
    signPicUrl: textOf(order.signPicUrl),
    buyerName: textOf(order.buyerName),
    buyerUid: numberOf(order.buyerUid),
    creditAmount: numberOf(order.creditAmount),
    needPaymentAmount: numberOf(order.needPaymentAmount),
    orderCreateTime: numberOf(order.orderCreateTime),
    hasBaskets: listOf(order.receiveBasketList).length > 0,
    sharedFlag: isOn(order.sharedFlag as Flag),
    originOrderSaleAmount: textOf(order.originOrderSaleAmount),
    createTime: numberOf(order.createTime),
    imgs: listOf(order.imgs).map(textOf).filter(Boolean),
    remark: textOf(order.remark),
    btModifyFlag: numberOf(order.btModifyFlag) || undefined,
  };
}
