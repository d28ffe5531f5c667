import { apiService } from '@/core/api/apiService';
import type { ApiFailure, ApiResult } from '@/core/http/ApiResult';
import { RefusalCode } from '@/core/http/RefusalCode';
import { quietly } from '@/core/http/tellOfFailure';
import { isEndedElsewhere } from '../cart/endedCarts';
import { getSubmissionToken, isFreeToken } from '../cart/submissionToken';

/** The app's own: no backend can tell a cart that is sold twice from a second one with the same goods. */
export const endedElsewhere: ApiFailure = {
  code: RefusalCode.DONE_ALREADY,
  msg: '这个购物车已在另一个页面结算或关闭，不能重复提交',
};

/**
 * The token of the cart's earlier submission, if its answer is missing, else the screen's own, else a fresh one. Without
 * a token nothing may be sent: the backend couldn't tell a repetition.
 */
export async function chooseToken(
  body: Parameters<typeof isFreeToken>[0],
  screenToken: string | null | undefined,
): Promise<ApiResult<string>> {
  if (isEndedElsewhere(body.cartId)) return endedElsewhere;
  const kept = getSubmissionToken(body);
  if (kept) return { code: 200, data: kept };
  return screenToken && isFreeToken(body, screenToken)
    ? { code: 200, data: screenToken }
    : quietly(() => apiService.getIdempotentToken());
}
