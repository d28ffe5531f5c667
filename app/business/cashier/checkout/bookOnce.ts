import { apiService } from '../../../core/api/apiService';
import type { ApiResult } from '../../../core/http/ApiResult';
import { isAnswer } from '../../../core/http/isAnswer';
import { RefusalCode } from '../../../core/http/RefusalCode';
import { getLocalStorageKey } from '../../../login/getLocalStorageKey';
import { notes } from '../../../platform/notes';

/** A token that has gone out and got no answer. */
interface Unanswered {
  subject: string;
  token: string;
  time: number;
  /** What went out, as text; an empty one after a correction, as either may have been booked. */
  content?: string;
}

const STORAGE_KEY = 'unansweredPayments';
/** Whoever sends the same after that means another payment. */
const REPETITION_TIME = 3_600_000;
/** Longer than anybody waits with the money in hand: the buyer may have come again, with as much as before. */
const RETRY_TIME = 180_000;

const read = (): Unanswered[] =>
  (notes.getRecord<Unanswered[]>(getLocalStorageKey(STORAGE_KEY)) ?? []).filter(
    ({ time }) => Date.now() - time < REPETITION_TIME,
  );

const find = (subject: string) => read().find((one) => one.subject === subject);

function keep(subject: string, sent?: Omit<Unanswered, 'subject'>): void {
  const others = read().filter((one) => one.subject !== subject);
  const next = sent ? [...others, { ...sent, subject }] : others;
  notes.setRecord(getLocalStorageKey(STORAGE_KEY), next);
}

const doneCodes: readonly unknown[] = [
  RefusalCode.ORDER_EXISTS,
  RefusalCode.DONE_ALREADY,
  RefusalCode.CHECKED_OUT,
];

/**
 * Whether another payment may have gone out under the token that these parameters will get. Only one of the two is booked,
 * and the cashier has to be told which.
 */
export function isDoubtful(subject: string, params: object): boolean {
  const earlier = find(subject);
  if (earlier?.content === undefined) return false;
  return earlier.content !== JSON.stringify(params) || Date.now() - earlier.time > RETRY_TIME;
}

/**
 * Sends money that must be booked once, however often it is sent. `subject` tells what it is for: its token stays the
 * same until it is known what has become of it, also if the cashier leaves and comes back, or the app is closed.
 */
export async function bookOnce<Params extends object, T>(
  subject: string,
  params: Params,
  request: (params: Params, idempotentToken: string) => Promise<ApiResult<T>>,
): Promise<ApiResult<T>> {
  const earlier = find(subject);
  let token = earlier?.token;
  if (!token) {
    const fetched = await apiService.getIdempotentToken();
    if (fetched.code !== 200) return fetched;
    token = fetched.data;
  }
  const content = isDoubtful(subject, params) ? '' : JSON.stringify(params);
  keep(subject, { token, content, time: Date.now() });
  const reply = await request(params, token);
  if (reply.code === 200 || doneCodes.includes(reply.code)) keep(subject);
  // What is refused now tells nothing about an earlier try whose answer is missing.
  else if (isAnswer(reply)) keep(subject, earlier);
  return reply;
}
