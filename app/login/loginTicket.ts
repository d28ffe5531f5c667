import { getLocalStorageKey } from './getLocalStorageKey';

/**
 * Remembers who is logged in, and where, when a request is sent. A reply that arrives after a logout or a
 * change of stall must not bring back what belonged to the old one: the returned test then says no.
 */
export function takeLoginTicket(): () => boolean {
  const taken = getLocalStorageKey('');
  return () => getLocalStorageKey('') === taken;
}
