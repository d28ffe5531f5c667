import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import type { Id } from '../api/types';
import { serverNow } from '../http/serverClock';

/** All that is booked once. */
export type BookedKind =
  | 'payment'
  | 'order change'
  | 'repayment'
  | 'baskets'
  | 'credit slip'
  | 'slip change'
  | 'money entry'
  | 'hand-over'
  | 'stock-in'
  | 'stock-in change'
  | 'takeStock'
  | 'lostStock'
  | 'fee'
  | 'fee change'
  | 'goods'
  | 'goods change';

/** What tells one thing from another. */
export interface Subject {
  kind: BookedKind;
  /** Whose it is, if it belongs to one buyer or employee. */
  of?: Id;
  /** The form that it comes from, or what there can be only one of, such as the order that is paid. */
  id: Id;
}

/** Something that has gone out under a token, and whose end the user hasn't heard of yet. */
export interface Try extends Subject {
  token: string;
  /** What the user may have meant by it, as texts: any of them may be booked. */
  sent: string[];
  /** What he has to look for once he has gone on to another one. Nothing when he was told. */
  unheard?: string;
  /** When it went out last, by the backend's clock: it may be read after a restart, and the phone's may be put back. */
  time: number;
  /**
   * Only the very same still means it, from the form that has sent it: somebody has changed or undone things of its kind in
   * the books since, or has taken up its draft much later.
   */
  isClosed?: true;
}

/** Nobody waits longer with the money in hand. What is entered then may be meant for something new, as much as before. */
const SOON = 180_000;
/** A form may lie for weeks with what was typed. */
const KEPT = 30 * 24 * 3_600_000;
/** Longer than it takes to see what the screen says. */
const SEEN_AFTER = 1000;

/** Tokens whose end was shown in this run of the app. */
const told = new Set<string>();

/** Where no answer tells the time, it may lie ahead after a restart with the clock put back. */
export const isRecent = ({ time }: Try): boolean => Math.abs(serverNow() - time) <= SOON;

const isOf =
  (kind: BookedKind, of?: Id) =>
  (one: Subject): boolean =>
    one.kind === kind && String(one.of) === String(of);

const isSame = (one: Subject, { kind, of, id }: Subject): boolean =>
  isOf(kind, of)(one) && String(one.id) === String(id);

/** The tries of the person and the stall that are logged in now, whoever it is when an answer comes. */
export function openTries() {
  const key = getLocalStorageKey('unansweredTries');
  const read = () => (notes.getRecord<Try[]>(key) ?? []).filter(({ time }) => serverNow() - time < KEPT);
  const write = (tries: Try[]) => notes.setRecord(key, tries);
  const drop = (token: string) => write(read().filter((one) => one.token !== token));
  const open = () => read().filter(({ token }) => !told.has(token));
  const change = (isMeant: (one: Try) => boolean, changed: (one: Try) => Try) =>
    write(read().map((one) => (isMeant(one) ? changed(one) : one)));

  return {
    /** What the form has sent before and hasn't heard of. `text` is what it sends now. */
    find(subject: Subject, text?: string): Try | undefined {
      const own = open().filter((one) => isSame(one, subject));
      const isRepeated = ({ sent }: Try) => text !== undefined && sent.includes(text);
      return own.find(({ isClosed }) => !isClosed) ?? own.findLast(isRepeated);
    },

    findLatest: (kind: BookedKind, of?: Id): Try | undefined =>
      open()
        .filter(isOf(kind, of))
        .findLast(({ isClosed }) => !isClosed),

    /** Another form has lately sent this text. */
    findAlike: ({ kind, of }: Subject, text: string): Try | undefined =>
      open()
        .filter(isOf(kind, of))
        .findLast((one) => !one.isClosed && isRecent(one) && one.sent.includes(text)),

    /** Each subject has one that isn't closed, and no two have the same token. */
    keep: (next: Try): void =>
      write([
        ...read().filter((one) => one.token !== next.token && (one.isClosed || !isSame(one, next))),
        next,
      ]),

    drop,

    /** From now on other texts of these mean something new. */
    close: (isMeant: (one: Try) => boolean): void => change(isMeant, (one) => ({ ...one, isClosed: true })),

    /** Says of each, once, that it may be booked, too. The one with this token is known to be. */
    mention(kind: BookedKind, known: string, say: (notice: string) => void): void {
      for (const { unheard, token, kind: itsKind } of open()) {
        if (!unheard || token === known || itsKind !== kind) continue;
        say(unheard);
        change(
          (one) => one.token === token,
          ({ unheard, ...one }) => one,
        );
      }
    },

    /**
     * The app may be closed before anybody has read what it says. Until then its next run still has to know the token, and
     * can't know whether the same means another one there.
     */
    endTold(token: string): void {
      told.add(token);
      change(
        (one) => one.token === token,
        ({ unheard, ...one }) => ({ ...one, sent: [...one.sent, ...one.sent.slice(-1)] }),
      );
      setTimeout(() => {
        drop(token);
        told.delete(token);
      }, SEEN_AFTER);
    },
  };
}

/**
 * Whoever changes or undoes something in the books may have found there what was booked unheard, or something else. Under
 * the old token the next entry would pass for it, take its place, or be refused for ever. So it goes in for itself, and
 * the user is asked to look for the first.
 */
export const foundInBooks = (kind: BookedKind, of?: Id): void =>
  openTries().close((one) => one.kind === kind && (of === undefined || isOf(kind, of)(one)));

/**
 * The id of a form, which it keeps with its draft. Sent as it was, a draft means the same thing however long it lay;
 * changed, it is the next one unless it was sent a moment ago.
 */
export function nameForm(kind: BookedKind, draftId?: number): number {
  if (draftId === undefined) return Date.now();
  openTries().close((one) => one.kind === kind && one.id === draftId && !isRecent(one));
  return draftId;
}
