import type { Id, Maybe } from '@/core/api/types';
import { httpRequest } from '@/core/http/httpRequest';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { type BookingKind, bookOnce } from '@/core/once/bookOnce';
import { openTries } from '@/core/once/openTries';
import type { ClassesCountDataModel } from '../shift/ClassesCountDataModel';

/** Whose figures are on show. */
type Shift = Pick<ClassesCountDataModel, 'startTime' | 'employType'>;

/** The type of employees who can't hand over themselves. */
const NEEDS_HELP = 13;

export const needsHelp = ({ employType }: Pick<Shift, 'employType'>): boolean => employType === NEEDS_HELP;

/** Closes the user's own shift; the answer is its id. */
export const requestClassesHandAccounts = (idempotentToken?: string) =>
  httpRequest.post<Maybe<Id>>('vrnStat/data/duty/handAccRecOpera', {}, false, {
    tokenCheck: idempotentToken,
  });

/** Closes the shift of somebody who can't do so himself. */
export const requestClassesHandleWork = (employUid: Id, idempotentToken?: string) =>
  httpRequest.post<Maybe<Id>>(`vrnStat/data/duty/handleWork/${employUid}`, {}, false, {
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

/**
 * Names the shift that is to be closed. One that hasn't begun can't be: whoever wants to has missed the answer for the
 * one before, and gets it now.
 */
function handOverSubject(employUid: Id, startTime: number): string {
  const start = `hand-over of ${employUid} since `;
  const missed = startTime === 0 ? openTries().findLatest(start) : undefined;
  return missed?.subject ?? `${start}${startTime}`;
}

/** Closes a shift; the answer is its id. */
export const bookHandOver = (shift: Shift, employUid: Id, tell: () => void) =>
  bookOnce({
    ...handOvers,
    subject: handOverSubject(employUid, shift.startTime),
    content: needsHelp(shift) ? { onBehalfOf: employUid } : {},
    tell,
  });
