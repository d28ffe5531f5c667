import { takeLoginTicket } from '@/login/loginTicket';
import { apiService } from '../api/apiService';
import type { ApiFailure, ApiResult } from '../http/ApiResult';
import { showLateChange } from '../http/booksRevision';
import { createNoAnswerResult } from '../http/httpClient';
import { isAnswer } from '../http/isAnswer';
import { RefusalCode } from '../http/RefusalCode';
import { serverNow } from '../http/serverClock';
import { quietly, tellOfFailure } from '../http/tellOfFailure';
import { askToCheck } from './askToCheck';
import { isRecent, openTries, type Subject } from './openTries';
import { photoContents } from './photoContents';

export interface Booking<Booked> extends Subject {
  /** What the user has entered: by this the next form knows the same again. */
  entered: object;
  /** `isRepeated` tells that something of the same subject has gone out before, and no answer has come. */
  send: (idempotentToken: string, isRepeated: boolean) => Promise<ApiResult<Booked>>;
  /** Shows the user that it is booked, and leaves the page. `isDoubtful`: the books may hold an earlier try instead. */
  tell: (booked: Booked, isDoubtful: boolean) => void;
  /** In place of the toast with the reason. */
  refuse?: (refusal: ApiFailure) => void;
  /**
   * Where several may be alike: what the user has to look for who has left this one without an answer and has gone on to
   * another one. The next form that he soon fills in in the same way repeats it.
   */
  unheard?: string;
  /**
   * What he has to check where the books may hold an earlier try instead of this one. Not needed where the backend puts
   * the later try in the place of the earlier one.
   */
  toCheck?: (booked: Booked) => string | undefined;
  /** By what the backend knows a repetition if not by a token: an order is paid once, and has a number. */
  knownBy?: string;
  /** Done twice it is the same as once, so it goes out even while no token is to be had. */
  isRepeatable?: true;
}

const doneCodes: readonly unknown[] = [
  RefusalCode.ORDER_EXISTS,
  RefusalCode.DONE_ALREADY,
  RefusalCode.CHECKED_OUT,
];

/** The fields of all forms that hold photos. */
const photoFields = ['imgs', 'goodsImgList'];
const describe = (entered: object): string =>
  JSON.stringify(entered, (name, value: unknown) =>
    Array.isArray(value) && photoFields.includes(name) ? photoContents.of(value) : value,
  );

/**
 * Books what must be booked once, however often it is sent. Its token stays the same until the user has been told what
 * has become of it, also if he leaves the screen and comes back, or the app is closed.
 */
export async function bookOnce<Booked>(booking: Booking<Booked>): Promise<ApiResult<Booked>> {
  const { kind, of, id, entered, send, tell, refuse = tellOfFailure, unheard, toCheck } = booking;
  const { knownBy, isRepeatable } = booking;
  const isSameLogin = takeLoginTicket();
  const tries = openTries();
  const subject: Subject = { kind, of, id };
  const text = describe(entered);
  const findEarlier = () =>
    tries.find(subject, text) ?? (unheard ? tries.findAlike(subject, text) : undefined);
  let earlier = findEarlier();
  let token = earlier?.token ?? knownBy;
  if (!token) {
    const fetched = await quietly(() => apiService.getIdempotentToken());
    // It would be booked in the name of whoever is logged in by now, maybe in another stall.
    if (!isSameLogin()) return createNoAnswerResult();
    // Another try may have gone out meanwhile: with two tokens both would be booked.
    earlier = findEarlier();
    token = (earlier?.token ?? (fetched.code === 200 ? fetched.data : undefined)) || '';
    if (!token && !isRepeatable) {
      const refusal = fetched.code === 200 ? createNoAnswerResult() : fetched;
      refuse(refusal);
      return refusal;
    }
  }

  const before = earlier?.sent ?? [];
  const mayBeAnother =
    earlier !== undefined && unheard !== undefined && (earlier.isClosed || !isRecent(earlier));
  const sent = before.includes(text) && !mayBeAnother ? before : [...before, text];
  const isDoubtful = sent.length > 1;
  const current = { ...subject, token, sent, unheard, time: serverNow() };
  if (token) tries.keep(current);
  const reply = await quietly(() => send(token, earlier !== undefined));

  const isBooked = reply.code === 200 || doneCodes.includes(reply.code);
  // What is refused now tells nothing about an earlier try whose answer is missing.
  if (!isBooked && isAnswer(reply)) {
    if (earlier) tries.keep({ ...current, time: earlier.time, isClosed: earlier.isClosed });
    else tries.drop(token);
  }
  // The token stays for who has sent it.
  if (!isSameLogin()) return reply;
  if (reply.code === 200) {
    tell(reply.data, isDoubtful);
    const notice = isDoubtful && (toCheck?.(reply.data) ?? (earlier?.isClosed && unheard));
    if (notice) askToCheck(notice);
    tries.mention(kind, token, askToCheck);
  } else {
    refuse(reply);
    // It mostly tells of a change made elsewhere, which the page doesn't show yet.
    if (isAnswer(reply)) showLateChange();
  }
  if (isBooked) tries.endTold(token);
  return reply;
}
