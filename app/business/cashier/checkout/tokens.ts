import { apiService } from '../../../core/api/apiService';
import type { ApiResult } from '../../../core/http/ApiResult';
import { getSubmissionToken, isFreeToken } from '../cart/submissionToken';

/**
 * The token of the cart's earlier submission, if its answer is missing, else the screen's own, else a fresh one. Without
 * a token nothing may be sent: the backend couldn't tell a repetition.
 */
export async function chooseToken(
  body: Parameters<typeof isFreeToken>[0],
  screenToken: string | null | undefined,
): Promise<ApiResult<string>> {
  const kept = getSubmissionToken(body);
  if (kept) return { code: 200, data: kept };
  return screenToken && isFreeToken(body, screenToken)
    ? { code: 200, data: screenToken }
    : apiService.getIdempotentToken();
}
