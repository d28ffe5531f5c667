/*
 * Hands out the books of a stall, creating and filling them at the first request. Later calls get
 * the same object from `state.books`, so changes made through it are seen by everyone who opens
 * the stall.
 */
import { type Books, createBooks } from './books';
import { SMALL_STALL_GOODS } from './demo/goods';
import { fillMessages } from './demo/messages';
import { fillMinimalStall } from './demo/minimalStall';
import { findOwner, MINIMAL_EDITION } from './demo/people';
import { settleEarlierTrucks } from './demo/settleEarlierTrucks';
import { writeStockIns } from './demo/stockIns';
import { addUnsoldGoods } from './demo/unsoldGoods';
import { writeDebtsDown } from './demo/writeDebtsDown';
import { Refusal } from './protocol';
import type { BackendState } from './state';

export const FEW_BUYERS = 30;

/** A stall's books are filled when somebody first looks into them: a start doesn't wait for large stalls. */
export function openBooks(state: BackendState, stallId: number, now = Date.now()): Books {
  const known = state.books.get(stallId);
  if (known) return known;
  const stall = state.stalls.find(({ id }) => id === stallId);
  if (!stall) throw new Refusal(10004, '商行不存在');
  // Either size may be left out of `stallSize` and then falls back to that of a small stall.
  const { goods = SMALL_STALL_GOODS, buyers = FEW_BUYERS } = state.stallSize;
  const opening = { stall, now, goods, buyers };
  const books = createBooks(opening);
  writeDebtsDown(books);
  fillMessages(books, now);
  if (stall.type === MINIMAL_EDITION) fillMinimalStall(books, now);
  // Registered before `onNewBooks` runs, so opening the stall from there finds these books and
  // doesn't start a second filling. Stock-ins, earlier trucks and unsold goods are still to come
  // at that point.
  state.books.set(stallId, books);
  state.onNewBooks(stallId, now);
  // A stall without an owner among the people gets 0 as the person.
  writeStockIns(books, findOwner(state.people, stallId)?.personId ?? 0, now);
  settleEarlierTrucks(books, now);
  addUnsoldGoods(books, opening);
  return books;
}
