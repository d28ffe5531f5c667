import { apiService } from '../../../core/api/apiService';
import { getSubmissionToken, isFreeToken } from '../cart/submissionToken';

type Token = string | null | undefined;

export async function fetchToken(): Promise<string | undefined> {
  const result = await apiService.getIdempotentToken();
  return result.code === 200 ? result.data : undefined;
}

/** The token of the cart's earlier submission, if its answer is missing, else the screen's own, else a fresh one. */
export async function chooseToken(
  body: Parameters<typeof isFreeToken>[0],
  screenToken: Token,
): Promise<string | undefined> {
  const kept = getSubmissionToken(body);
  if (kept) return kept;
  return screenToken && isFreeToken(body, screenToken) ? screenToken : fetchToken();
}
