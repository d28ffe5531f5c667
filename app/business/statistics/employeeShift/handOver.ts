import type { Id, Maybe } from '../../../core/api/types';
import { httpRequest } from '../../../core/http/httpRequest';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import type { BookingKind } from '../../../core/once/bookOnce';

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
