import { getLocalStorageKey } from './getLocalStorageKey';
import { UserInfoManager } from './UserInfoManager';

/** The same person may log in to the same stall again: only the token tells the two logins apart. */
const getLogin = () => getLocalStorageKey(UserInfoManager.getInstance().getAccessToken());

/**
 * Remembers who is logged in, and where, when a request is sent. A reply that arrives after a logout or a
 * change of stall must not bring back what belonged to the old one: the returned test then says no.
 */
export function takeLoginTicket(): () => boolean {
  const taken = getLogin();
  return () => getLogin() === taken;
}

/**
 * For what is asked for again and again: whoever takes a turn ends the earlier ones, whose tests then say no. They do so
 * after a logout or a change of stall, too.
 */
export function createTurns(): () => () => boolean {
  let latest = 0;
  return () => {
    latest += 1;
    const own = latest;
    const isSameLogin = takeLoginTicket();
    return () => own === latest && isSameLogin();
  };
}
