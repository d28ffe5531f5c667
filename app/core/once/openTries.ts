import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';

/** Something that has gone out under a token, and whose end the user hasn't heard of yet. */
export interface Try {
  subject: string;
  token: string;
  /** All that has gone out under it, as texts: any of it may be booked. */
  sent: string[];
  /** What the user has to check once he has gone on to another one. Nothing when he was told. */
  unheard?: string;
  /** When it went out. */
  time: number;
  /** From then on the subject means something new. */
  until: number;
}

/** Among what was sent: it may as well be meant for something else. */
export const UNKNOWN = '';

/** Longer than it takes to see what the screen says. */
const SEEN_AFTER = 1000;

/** Tokens whose end was shown in this run of the app. */
const told = new Set<string>();

/**
 * Somebody has found in the books what had got no answer, and undone it there: the same for this buyer means something
 * new from now on. Under the old token it would pass for booked, or be refused for ever.
 */
export function forgetTriesFor(buyerUid: unknown, ...kinds: readonly string[]): void {
  const { drop, all } = openTries();
  for (const { subject, token } of all()) {
    if (subject.endsWith(` ${buyerUid}`) && kinds.some((kind) => subject.startsWith(kind))) drop(token);
  }
}

/** The tries of the person and the stall that are logged in now, whoever it is when an answer comes. */
export function openTries() {
  const key = getLocalStorageKey('unansweredTries');
  const read = () => (notes.getRecord<Try[]>(key) ?? []).filter(({ until }) => Date.now() < until);
  const write = (tries: Try[]) => notes.setRecord(key, tries);
  const drop = (token: string) => write(read().filter((one) => one.token !== token));
  const open = () => read().filter(({ token }) => !told.has(token));

  return {
    all: open,

    find: (subject: string): Try | undefined => open().find((one) => one.subject === subject),

    /** The latest one that has sent this text, was used since then, and whose subject begins so. */
    findSame: (start: string, text: string, since: number): Try | undefined =>
      open()
        .filter(({ subject, sent, time }) => subject.startsWith(start) && sent.includes(text) && time > since)
        .at(-1),

    /** The latest one whose subject begins so. */
    findLatest: (start: string): Try | undefined =>
      open()
        .filter(({ subject }) => subject.startsWith(start))
        .at(-1),

    /** Each subject has one, and no two have the same. */
    keep: (next: Try): void =>
      write([
        ...read().filter(({ subject, token }) => subject !== next.subject && token !== next.token),
        next,
      ]),

    drop,

    /** Somebody has found in the books whatever had got no answer: the same means something new from now on. */
    forget: (start: string): void => write(read().filter(({ subject }) => !subject.startsWith(start))),

    /** Says of each, once, that it may be booked, too. The one with this token is known to be. */
    mention(start: string, known: string | undefined, say: (notice: string) => void): void {
      for (const { unheard, ...one } of open()) {
        if (!unheard || one.token === known || !one.subject.startsWith(start)) continue;
        say(unheard);
        this.keep(one);
      }
    },

    /**
     * The app may be closed before anybody has read what it says. Until then its next run still has to know the token, and
     * can't know what the same means there.
     */
    endTold(token: string): void {
      told.add(token);
      const end = (one: Try): Try => ({ ...one, sent: [...one.sent, UNKNOWN], unheard: undefined });
      write(read().map((one) => (one.token === token ? end(one) : one)));
      setTimeout(() => {
        drop(token);
        told.delete(token);
      }, SEEN_AFTER);
    },
  };
}
