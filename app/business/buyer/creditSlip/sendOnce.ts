import { apiService } from '../../../core/api/apiService';
import { FormManager } from '../../../core/form/FormManager';
import type { ApiResult } from '../../../core/http/ApiResult';
import { isAnswer } from '../../../core/http/isAnswer';

/** The field of a form that holds the token; its user has no hand in it. */
export const SUBMISSION_TOKEN = 'submissionToken';

/**
 * Sends what a form holds, so that it is booked once however often it is sent. The token stays with the form until that
 * has happened, also if the app is closed, and goes when the form is emptied.
 */
export async function sendOnce<T>(
  formName: string,
  request: (idempotentToken: string) => Promise<ApiResult<T>>,
): Promise<ApiResult<T>> {
  const unanswered = FormManager.getValue(formName, SUBMISSION_TOKEN);
  let token = unanswered;
  if (!token) {
    const fetched = await apiService.getIdempotentToken();
    if (fetched.code !== 200) return fetched;
    token = fetched.data;
    FormManager.updateValue(formName, SUBMISSION_TOKEN, token);
  }
  const reply = await request(token);
  // A refusal tells nothing about an earlier try whose answer is missing.
  if (reply.code === 200 || (!unanswered && isAnswer(reply)))
    FormManager.updateValue(formName, SUBMISSION_TOKEN, '');
  return reply;
}
