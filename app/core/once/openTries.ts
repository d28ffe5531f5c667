import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import type { Id } from '../api/types';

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
  /** When it went out last. */
  time: number;
}

/** Nobody waits longer with the money in hand. What is entered then may be meant for something new, as much as before. */
const SOON = 180_000;
/** A form may lie for weeks with what was typed. */
const KEPT = 30 * 24 * 3_600_000;
/** Longer than it takes to see what the screen says. */
const SEEN_AFTER = 1000;

/** Tokens whose end was shown in this run of the app. */
const told = new Set<string>();

export const isRecent = ({ time }: Try): boolean => Date.now() - time <= SOON;

const isOf =
  (kind: BookedKind, of?: Id) =>
  (one: Subject): boolean =>
    one.kind === kind && String(one.of) === String(of);

const isSame = (one: Subject, { kind, of, id }: Subject): boolean =>
  isOf(kind, of)(one) && String(one.id) === String(id);

/** The tries of the person and the stall that are logged in now, whoever it is when an answer comes. */
export function openTries() {
  const key = getLocalStorageKey('unansweredTries');
  const read = () => (notes.getRecord<Try[]>(key) ?? []).filter(({ time }) => Date.now() - time < KEPT);
  const write = (tries: Try[]) => notes.setRecord(key, tries);
  const drop = (token: string) => write(read().filter((one) => one.token !== token));
  const open = () => read().filter(({ token }) => !told.has(token));

  return {
    find: (subject: Subject): Try | undefined => open().find((one) => isSame(one, subject)),

    findLatest: (kind: BookedKind, of?: Id): Try | undefined => open().findLast(isOf(kind, of)),

    /** Whether this form has been sent lately, for whomever. */
    hasSent: (kind: BookedKind, id: Id): boolean =>
      open().some((one) => one.kind === kind && one.id === id && isRecent(one)),

    /** Another form has lately sent this text. */
    findAlike: ({ kind, of }: Subject, text: string): Try | undefined =>
      open()
        .filter(isOf(kind, of))
        .findLast((one) => isRecent(one) && one.sent.includes(text)),

    /** Each subject has one, and no two have the same token. */
    keep: (next: Try): void =>
      write([...read().filter((one) => !isSame(one, next) && one.token !== next.token), next]),

    drop,

    /** All of the kind, or those of one buyer. */
    forget: (kind: BookedKind, of?: Id): void =>
      write(read().filter((one) => one.kind !== kind || (of !== undefined && !isOf(kind, of)(one)))),

    /** Says of each, once, that it may be booked, too. The one with this token is known to be. */
    mention(kind: BookedKind, known: string, say: (notice: string) => void): void {
      for (const { unheard, ...one } of open()) {
        if (!unheard || one.token === known || one.kind !== kind) continue;
        say(unheard);
        this.keep(one);
      }
    },

    /**
     * The app may be closed before anybody has read what it says. Until then its next run still has to know the token, and
     * can't know whether the same means another one there.
     */
    endTold(token: string): void {
      told.add(token);
      const end = ({ unheard, ...one }: Try): Try => ({ ...one, sent: [...one.sent, ...one.sent.slice(-1)] });
      write(read().map((one) => (one.token === token ? end(one) : one)));
      setTimeout(() => {
        drop(token);
        told.delete(token);
      }, SEEN_AFTER);
    },
  };
}

/**
 * Whoever changes or undoes something in the books has found it there, though its answer may be missing: the same means
 * something new from now on. Under the old token it would pass for booked, or be refused for ever.
 */
export const foundInBooks = (kind: BookedKind, of?: Id): void => openTries().forget(kind, of);

/**
 * The id of a form, which it keeps with its draft. Taken up again soon after it was sent, it is still the same form; later
 * it is the next one.
 */
export const nameForm = (kind: BookedKind, draftId?: number): number =>
  draftId !== undefined && openTries().hasSent(kind, draftId) ? draftId : Date.now();
