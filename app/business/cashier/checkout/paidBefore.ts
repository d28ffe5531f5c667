import { orderAddStrategyEnum, PAY_STATUS } from '@/core/constants';
import type { ApiFailure } from '@/core/http/ApiResult';
import { createNoAnswerResult } from '@/core/http/httpClient';
import { RefusalCode } from '@/core/http/RefusalCode';
import { forgetSubmissions, getSubmissionToken } from '../cart/submissionToken';
import { type CheckoutRecord, findExistingOrder, isVoid } from './checkoutRequests';

export const isSettled = (order: CheckoutRecord): boolean =>
  Boolean(order.orderNo) && Number(order.payStatus) !== PAY_STATUS.ORDER_PAY_STATUS_TOPAY && !isVoid(order);

/** The app's own: no backend knows that the cart has been changed since. */
const paidBefore: ApiFailure = {
  code: RefusalCode.ORDER_EXISTS,
  msg: '购物车改动前的订单已收银，请移除已收银的货品后再提交',
};

/** Who misses this sells the paid goods a second time. */
export const isPaidBefore = (refusal: ApiFailure): boolean => refusal === paidBefore;

interface Body {
  cartId?: number;
  strategyEnum: string;
}

/**
 * The cart has been paid for, but the answer was lost and the cashier has gone on with it. What to do about that is up
 * to the cashier, who is told once; after that the cart counts as a new one.
 */
export function refusePaid({ cartId, strategyEnum }: Body): ApiFailure {
  forgetSubmissions(cartId, strategyEnum);
  return paidBefore;
}

/** Before the cart becomes a memo order: refuses if an order that it has made earlier was paid. */
export async function checkEarlierOrder({ cartId }: Body): Promise<ApiFailure | undefined> {
  const order = { cartId, strategyEnum: orderAddStrategyEnum.ADD_ORDER };
  const token = getSubmissionToken(order);
  if (!token) return undefined;
  const made = await findExistingOrder({}, token);
  if (!made) return createNoAnswerResult();
  return isSettled(made) ? refusePaid(order) : undefined;
}
