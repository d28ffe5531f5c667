import { Modal } from '../../../base/common/components/VRNDialog/Modal';
import { apiService } from '../../../core/api/apiService';
import { FormManager } from '../../../core/form/FormManager';
import type { ApiResult } from '../../../core/http/ApiResult';
import { isAnswer } from '../../../core/http/isAnswer';

/** The field of a form that holds what was sent and not answered; its user has no hand in it. */
export const UNANSWERED = 'unanswered';

/** What a submission is about. Another id means that something else is sent. */
interface Subject {
  id: string;
  buyerName: string;
  /** Of a new slip, as typed. */
  amount?: string;
}

interface Unanswered extends Subject {
  token: string;
}

/**
 * Sends what a form holds, so that it is booked once however often it is sent. The token stays with the form until that
 * has happened, also if the app is closed, and goes when the form is emptied. A slip for another buyer gets a token of
 * its own: under the old one it would take the first slip's place, and a debt would be gone.
 */
export async function sendOnce<T>(
  formName: string,
  subject: Subject,
  request: (idempotentToken: string) => Promise<ApiResult<T>>,
): Promise<ApiResult<T>> {
  const held = FormManager.getValue<Unanswered>(formName, UNANSWERED) || undefined;
  const isSame = held?.id === subject.id;
  let token = isSame ? held?.token : undefined;
  if (!token) {
    const fetched = await apiService.getIdempotentToken();
    if (fetched.code !== 200) return fetched;
    token = fetched.data;
    FormManager.updateValue(formName, UNANSWERED, { ...subject, token });
  }
  const reply = await request(token);
  // A refusal tells nothing about an earlier try whose answer is missing.
  if (reply.code === 200 || (!isSame && isAnswer(reply))) FormManager.updateValue(formName, UNANSWERED, '');
  // With another amount it may have been meant as a second slip, but has taken the place of the first.
  const hasReplaced = isSame && reply.code === 200 && held?.amount !== subject.amount;
  if (held && (!isSame || hasReplaced)) {
    Modal.showTip({ message: `“${held.buyerName}”的赊欠提交后未收到回复，请到该买家的账单核对` });
  }
  return reply;
}
