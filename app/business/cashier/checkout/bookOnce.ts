import { apiService } from '../../../core/api/apiService';
import type { ApiResult } from '../../../core/http/ApiResult';
import { isAnswer } from '../../../core/http/isAnswer';
import { getLocalStorageKey } from '../../../login/getLocalStorageKey';
import { notes } from '../../../platform/notes';

/** A token that has gone out and got no answer. */
interface Unanswered {
  subject: string;
  token: string;
  time: number;
}

const STORAGE_KEY = 'unansweredPayments';
/** Whoever sends the same after that means another payment. */
const REPETITION_TIME = 3_600_000;

const read = (): Unanswered[] =>
  (notes.getRecord<Unanswered[]>(getLocalStorageKey(STORAGE_KEY)) ?? []).filter(
    ({ time }) => Date.now() - time < REPETITION_TIME,
  );

function keep(subject: string, token?: string): void {
  const others = read().filter((one) => one.subject !== subject);
  const next = token ? [...others, { subject, token, time: Date.now() }] : others;
  notes.setRecord(getLocalStorageKey(STORAGE_KEY), next);
}

/**
 * Sends money that must be booked once, however often it is sent. `subject` tells what it is for: its token stays the
 * same until the backend answers, also if the cashier leaves and comes back, or the app is closed.
 */
export async function bookOnce<T>(
  subject: string,
  request: (idempotentToken: string) => Promise<ApiResult<T>>,
): Promise<ApiResult<T>> {
  let token = read().find((one) => one.subject === subject)?.token;
  if (!token) {
    const fetched = await apiService.getIdempotentToken();
    if (fetched.code !== 200) return fetched;
    token = fetched.data;
  }
  keep(subject, token);
  const reply = await request(token);
  if (isAnswer(reply)) keep(subject);
  return reply;
}
