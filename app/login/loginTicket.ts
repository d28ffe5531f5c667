import { getLocalStorageKey } from './getLocalStorageKey';

/**
 * Remembers who is logged in, and where, when a request is sent. A reply that arrives after a logout or a
 * change of stall must not bring back what belonged to the old one: the returned test then says no.
 */
export function takeLoginTicket(): () => boolean {
  const taken = getLocalStorageKey('');
  return () => getLocalStorageKey('') === taken;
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
