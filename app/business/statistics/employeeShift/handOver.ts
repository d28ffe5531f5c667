import type { Id, Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { httpRequest } from '@/core/http/httpRequest';
import { bookOnce } from '@/core/once/bookOnce';
import { foundInBooks, openTries } from '@/core/once/openTries';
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

/**
 * Names the shift that is to be closed. One that hasn't begun can't be: whoever wants to has missed the answer for the
 * one before, and gets it now.
 */
function nameShift(employUid: Id, startTime: number): Id {
  const missed = startTime === 0 ? openTries().findLatest('hand-over', employUid) : undefined;
  return missed?.id ?? startTime;
}

/**
 * Closes a shift, once; the answer is its id. What has come in since a try without an answer belongs to the next one.
 */
export const bookHandOver = (shift: Shift, employUid: Id, tell: () => void): Promise<ApiResult<Maybe<Id>>> =>
  bookOnce({
    kind: 'hand-over',
    of: employUid,
    id: nameShift(employUid, shift.startTime),
    entered: {},
    send: (token) =>
      needsHelp(shift) ? requestClassesHandleWork(employUid, token) : requestClassesHandAccounts(token),
    tell: () => {
      // Nobody waits for the answers of earlier shifts any more.
      foundInBooks('hand-over', employUid);
      tell();
    },
  });
