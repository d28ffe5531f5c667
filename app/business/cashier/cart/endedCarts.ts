import { getLocalStorageKey, type Owner } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';

// A browser may show the counter in two tabs, which hold the same parked carts. What one of them has sold or closed is
// still on show in the other.

const STORAGE_KEY = 'endedCarts';
/** Nobody leaves a tab open for longer than that many sales, and then goes on with its cart. */
const MOST_KEPT = 200;

/** The counter may go on under the key of a cart that it has ended itself. */
const endedHere = new Set<number>();

const read = (owner?: Owner) => notes.getRecord<number[]>(getLocalStorageKey(STORAGE_KEY, owner)) ?? [];

export function noteEndedCart(cartId: number | undefined, owner?: Owner): void {
  if (!cartId || endedHere.has(cartId)) return;
  endedHere.add(cartId);
  notes.setRecord(getLocalStorageKey(STORAGE_KEY, owner), [...read(owner), cartId].slice(-MOST_KEPT));
}

export const isEndedElsewhere = (cartId: number | undefined): boolean =>
  cartId !== undefined && !endedHere.has(cartId) && read().includes(cartId);
