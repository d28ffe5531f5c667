import { isDeepStrictEqual } from 'node:util';
import { booksOf, type Call } from '../call';
import { book, unbook } from './journal';
import type { MoneyEntry } from './MoneyEntry';

type Given = Omit<MoneyEntry, 'time' | 'createUid'> & Partial<Pick<MoneyEntry, 'time'>>;

/**
 * Books money that has entered or left the till without a buyer, in the place of what stood there under its id. Call it
 * once nothing can refuse the document any more that the money belongs to.
 */
export function bookMoney(call: Call, given: Given): MoneyEntry {
  const { moneyEntries } = booksOf(call);
  const earlier = moneyEntries.get(given.id);
  const { time = call.now, createUid = call.session.personId } = earlier ?? {};
  const entry = { time, createUid, ...given };
  if (earlier && isDeepStrictEqual(entry, earlier)) return earlier;
  book(call, entry, earlier && unbook(call, earlier));
  moneyEntries.set(entry.id, entry);
  return entry;
}

/** The money has never moved. */
export function unbookMoney(call: Call, id: number): void {
  const { moneyEntries } = booksOf(call);
  const entry = moneyEntries.get(id);
  if (!entry) return;
  unbook(call, entry);
  moneyEntries.delete(id);
}
