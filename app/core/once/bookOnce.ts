import { takeLoginTicket } from '@/login/loginTicket';
import { apiService } from '../api/apiService';
import type { ApiFailure, ApiResult } from '../http/ApiResult';
import { createNoAnswerResult } from '../http/httpClient';
import { isAnswer } from '../http/isAnswer';
import { RefusalCode } from '../http/RefusalCode';
import { quietly, tellOfFailure } from '../http/tellOfFailure';
import { askToCheck } from './askToCheck';
import { openTries, UNKNOWN } from './openTries';

const HOUR = 3_600_000;
const MONTH = 30 * 24 * HOUR;
/** Longer than anybody waits with the money in hand: it may be meant for something new, as much as before. */
const RETRY_TIME = 180_000;

/** What all bookings of one kind share. */
export interface BookingKind<Content extends object, Booked> {
  /** `isRepeated` tells that something for the same subject has gone out before, and no answer has come. */
  send: (content: Content, idempotentToken: string, isRepeated: boolean) => Promise<ApiResult<Booked>>;
  /** Marks the pages that show the figures. It also runs when no answer has come: the booking may be in the books. */
  refresh: () => void;
  /**
   * What the user has to check where the books may hold an earlier try instead of this one. Null where the backend puts
   * the later try in the place of the earlier one.
   */
  toCheck: ((booked: Booked) => string | undefined) | null;
  /** Goes out even if there is no token to be had. A lost answer may double it then. */
  canLackToken?: boolean;
  /** `tell` also runs when somebody else is logged in by now, and sees to that itself. */
  outlivesLogin?: boolean;
}

export interface Booking<Content extends object, Booked> extends BookingKind<Content, Booked> {
  /** What it is for, such as "repayment 7". While the user doesn't know what has become of one, the next is the same. */
  subject: string;
  /**
   * Where `subject` names a form: how it begins for all forms of the kind. Whoever has left one without an answer, and soon
   * fills in the next one in the same way, repeats the first.
   */
  forms?: string;
  /** What the user has to check who has left such a form without an answer, and has filled in the next one otherwise. */
  unheard?: string;
  /** It changes what such a form has booked: whoever does so has found there what he had heard nothing of. */
  isChange?: boolean;
  /** By what the backend knows a repetition if not by a token: an order is paid once, and has a number. */
  knownBy?: string;
  content: Content;
  /** What the user has entered of it, where the backend has proposed the rest: the next form may get another proposal. */
  entered?: object;
  /** Shows the user that it is booked, and leaves the page. `isDoubtful`: the books may hold an earlier try instead. */
  tell: (booked: Booked, isDoubtful: boolean) => void;
  /** In place of the toast with the reason. */
  refuse?: (refusal: ApiFailure) => void;
}

const doneCodes: readonly unknown[] = [
  RefusalCode.ORDER_EXISTS,
  RefusalCode.DONE_ALREADY,
  RefusalCode.CHECKED_OUT,
];

/**
 * Books what must be booked once, however often it is sent. Its token stays the same until the user has been told what
 * has become of it, also if he leaves the screen and comes back, or the app is closed.
 */
export async function bookOnce<Content extends object, Booked>({
  subject,
  forms,
  isChange = false,
  knownBy,
  content,
  entered = content,
  send,
  tell,
  refuse = tellOfFailure,
  refresh,
  toCheck,
  unheard,
  canLackToken = false,
  outlivesLogin = false,
}: Booking<Content, Booked>): Promise<ApiResult<Booked>> {
  const isSameLogin = takeLoginTicket();
  const tries = openTries();
  const text = JSON.stringify(entered);
  if (isChange && forms) tries.forget(forms);
  const findEarlier = () =>
    tries.find(subject) ?? (forms ? tries.findSame(forms, text, Date.now() - RETRY_TIME) : undefined);
  let earlier = findEarlier();
  let token = earlier?.token ?? knownBy;
  if (!token) {
    const fetched = await quietly(() => apiService.getIdempotentToken());
    // It would be booked in the name of whoever is logged in by now, maybe in another stall.
    if (!isSameLogin()) return createNoAnswerResult();
    // Another try may have gone out meanwhile: with two tokens both would be booked.
    earlier = findEarlier();
    token = earlier?.token ?? (fetched.code === 200 ? fetched.data : undefined);
    if (!token && !canLackToken) {
      const refusal = fetched.code === 200 ? createNoAnswerResult() : fetched;
      refuse(refusal);
      return refusal;
    }
  }

  const now = Date.now();
  const mayBeAnother = !knownBy && earlier !== undefined && now - earlier.time > RETRY_TIME;
  const sent = [...new Set([...(earlier?.sent ?? []), ...(mayBeAnother ? [UNKNOWN] : []), text])];
  const isDoubtful = sent.length > 1;
  // A form may lie for days, and an order is paid once. Else the same can mean another one after a while.
  const until = now + (forms || knownBy || !toCheck ? MONTH : HOUR);
  if (token) tries.keep({ subject, token, sent, unheard, time: now, until });
  const reply = await quietly(() => send(content, token ?? '', earlier !== undefined));

  const isBooked = reply.code === 200 || doneCodes.includes(reply.code);
  // What is refused now tells nothing about an earlier try whose answer is missing.
  if (!isBooked && isAnswer(reply) && token) {
    if (earlier) tries.keep({ ...earlier, sent });
    else tries.drop(token);
  }
  // Somebody else may be logged in by now. The token stays for who has sent it.
  if (!isSameLogin()) {
    if (outlivesLogin && reply.code === 200) tell(reply.data, isDoubtful);
    return reply;
  }
  if (isBooked || !isAnswer(reply)) refresh();
  if (reply.code === 200) {
    tell(reply.data, isDoubtful);
    const notice = isDoubtful && toCheck?.(reply.data);
    if (notice) askToCheck(notice);
    if (forms) tries.mention(forms, token, askToCheck);
  } else refuse(reply);
  if (isBooked && token) tries.endTold(token);
  return reply;
}
