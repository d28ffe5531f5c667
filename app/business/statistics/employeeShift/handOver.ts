import type { Id, Maybe } from '../../../core/api/types';
import { httpRequest } from '../../../core/http/httpRequest';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import type { BookingKind } from '../../../core/once/bookOnce';
import { openTries } from '../../../core/once/openTries';

/** Closes the user's own shift; the answer is its id. */
export const requestClassesHandAccounts = (idempotentToken?: string) =>
  httpRequest.post<Maybe<Id>>('vrnStat/data/duty/handAccRecOpera', {}, true, { tokenCheck: idempotentToken });

/** Closes the shift of somebody who can't do so himself. */
export const requestClassesHandleWork = (employUid: Id, idempotentToken?: string) =>
  httpRequest.post<Maybe<Id>>(`vrnStat/data/duty/handleWork/${employUid}`, {}, true, {
    tokenCheck: idempotentToken,
  });

/** A shift is closed once. What has come in since a try without an answer belongs to the next one. */
export const handOvers: BookingKind<{ onBehalfOf?: Id }, Maybe<Id>> = {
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
export function handOverSubject(employUid: Id, startTime: number): string {
  const start = `hand-over of ${employUid} since `;
  const missed = startTime === 0 ? openTries().findLatest(start) : undefined;
  return missed?.subject ?? `${start}${startTime}`;
}
