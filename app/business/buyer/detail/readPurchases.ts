import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import type { PurchasedOrder } from '@/core/api/buyerApi';
import type { Maybe } from '@/core/api/types';
import { getStatusWaterMark } from '@/core/constants';

const isGiven = <Value>(value: Maybe<Value>): value is Value => value !== undefined && value !== null;

/** The orders with their stamps, by which the rows tell how each one stands. */
export const readPurchases = (orders: Maybe<readonly PurchasedOrder[]>): PurchasedOrder[] =>
  (orders ?? []).filter(Boolean).map((order) => ({
    ...order,
    statusWatermark: getStatusWaterMark({
      enable: !isGiven(order.enable) || isOn(order.enable),
      orderStatus: Number(order.orderStatus),
      payStatus: Number(order.payStatus),
    }),
  }));

/** The buyer hasn't signed for it. What doesn't say so needs no signature. */
export const isUnsigned = ({ signFlag }: PurchasedOrder): boolean => isGiven(signFlag) && !isOn(signFlag);
