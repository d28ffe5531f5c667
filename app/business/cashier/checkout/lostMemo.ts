import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import { orderAddStrategyEnum } from '@/core/constants';
import type { ApiResult } from '@/core/http/ApiResult';
import { isAnswer } from '@/core/http/isAnswer';
import { quietly } from '@/core/http/tellOfFailure';
import { forgetSubmissions } from '../cart/submissionToken';
import { isVoid } from './checkoutRequests';
import { isSettled, refusePaid } from './paidBefore';

/**
 * A submission whose answer was lost may have made a memo order. The body then gets its number, so that the cart is
 * written into it and its goods don't stand in the books twice.
 */
export async function intoLostMemo<Body extends { cartId?: number; orderNo?: Id }>(
  body: Body,
  lostToken: string | undefined,
): Promise<ApiResult<Body>> {
  if (!lostToken) return { code: 200, data: body };
  const made = await apiService.getOrderNoByIdempotentToken(lostToken);
  if (made.code !== 200) return made;
  const orderNo = made.data;
  if (!orderNo) return { code: 200, data: body };
  const memo = await quietly(() => apiService.takeCodeOrder(orderNo));
  if (memo.code === 200) return { code: 200, data: { ...body, orderNo } };
  if (!isAnswer(memo)) return memo;
  // Whoever has it and whatever is wrong: it counts, unless it has been paid and is an order by now.
  const order = await apiService.requestMajorCashPrintData(orderNo);
  const sold = order.code === 200 && order.data ? { orderNo, ...order.data } : undefined;
  const kind = { cartId: body.cartId, strategyEnum: orderAddStrategyEnum.CARTMEMO_ORDER };
  if (sold && isVoid(sold)) {
    forgetSubmissions(kind.cartId, kind.strategyEnum);
    return { code: 200, data: body };
  }
  return sold && isSettled(sold) ? refusePaid(kind) : memo;
}
