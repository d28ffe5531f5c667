import type { Id, Maybe } from '../../../core/api/types';
import { httpRequest } from '../../../core/http/httpRequest';
import { isAnswer } from '../../../core/http/isAnswer';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import { type BookingKind, bookOnce } from '../../../core/once/bookOnce';
import { openTries } from '../../../core/once/openTries';
import type { ClassesCountDataModel } from '../shift/ClassesCountDataModel';

/** Whose figures are on show. */
type Shift = Pick<ClassesCountDataModel, 'startTime' | 'employType'>;

/** The type of employees who can't hand over themselves. */
const NEEDS_HELP = 13;

export const needsHelp = ({ employType }: Pick<Shift, 'employType'>): boolean => employType === NEEDS_HELP;

/** Closes the user's own shift; the answer is its id. */
export const requestClassesHandAccounts = (idempotentToken?: string) =>
  httpRequest.post<Maybe<Id>>('vrnStat/data/duty/handAccRecOpera', {}, true, { tokenCheck: idempotentToken });

/** Closes the shift of somebody who can't do so himself. */
export const requestClassesHandleWork = (employUid: Id, idempotentToken?: string) =>
  httpRequest.post<Maybe<Id>>(`vrnStat/data/duty/handleWork/${employUid}`, {}, true, {
    tokenCheck: idempotentToken,
  });

/** A shift is closed once. What has come in since a try without an answer belongs to the next one. */
const handOvers: BookingKind<{ onBehalfOf?: Id }, Maybe<Id>> = {
  send: ({ onBehalfOf }, token) =>
    onBehalfOf === undefined
      ? requestClassesHandAccounts(token)
      : requestClassesHandleWork(onBehalfOf, token),
  refresh: () => navigatorTool.setPageNeedRefreshWithRouteName('ChooseClasses'),
  toCheck: null,
};

const startOfSubject = (employUid: Id) => `hand-over of ${employUid} since `;

/**
 * Names the shift that is to be closed. One that hasn't begun can't be: whoever wants to has missed the answer for the
 * one before, and gets it now.
 */
function handOverSubject(employUid: Id, startTime: number): string {
  const start = startOfSubject(employUid);
  const missed = startTime === 0 ? openTries().findLatest(start) : undefined;
  return missed?.subject ?? `${start}${startTime}`;
}

const contentOf = (shift: Shift, employUid: Id) => (needsHelp(shift) ? { onBehalfOf: employUid } : {});

/** Closes a shift; the answer is its id. */
export const bookHandOver = (shift: Shift, employUid: Id, tell: () => void) =>
  bookOnce({
    ...handOvers,
    subject: handOverSubject(employUid, shift.startTime),
    content: contentOf(shift, employUid),
    tell,
  });

/**
 * The id of an earlier shift whose hand-over has got no answer. Ask only after a hand-over: a backend that doesn't know
 * the earlier one would close the shift that is open now.
 */
export async function findMissedShift(shift: Shift, employUid: Id): Promise<Maybe<Id>> {
  const missed = openTries().findLatest(startOfSubject(employUid));
  if (!missed) return undefined;
  const ignore = () => undefined;
  const { subject, token } = missed;
  const content = contentOf(shift, employUid);
  const reply = await bookOnce({ ...handOvers, subject, content, tell: ignore, refuse: ignore });
  if (reply.code === 200) return reply.data;
  // It was never carried out: what was in that shift has just been handed over.
  if (isAnswer(reply)) openTries().drop(token);
  return undefined;
}
