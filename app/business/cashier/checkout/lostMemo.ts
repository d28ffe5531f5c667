import { apiService } from '../../../core/api/apiService';
import { orderAddStrategyEnum } from '../../../core/constants';
import type { ApiResult } from '../../../core/http/ApiResult';
import { isAnswer } from '../../../core/http/isAnswer';
import { forgetSubmissions } from '../cart/submissionToken';

/**
 * A submission whose answer was lost may have made a memo order. The body then gets its number, so that the cart is
 * written into it and its goods don't stand in the books twice.
 */
export async function intoLostMemo<Body extends { cartId?: number }>(
  body: Body,
  lostToken: string | undefined,
): Promise<ApiResult<Body>> {
  if (!lostToken) return { code: 200, data: body };
  const made = await apiService.getOrderNoByIdempotentToken(lostToken);
  if (made.code !== 200) return made;
  if (!made.data) return { code: 200, data: body };
  const memo = await apiService.takeCodeOrder(made.data);
  if (memo.code === 200) return { code: 200, data: { ...body, orderNo: made.data } };
  // Somebody else has it. The cashier is told so, and after that the cart may become an order of its own.
  if (isAnswer(memo)) forgetSubmissions(body.cartId, orderAddStrategyEnum.CARTMEMO_ORDER);
  return memo;
}
