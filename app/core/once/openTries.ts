import { getLocalStorageKey } from '../../login/getLocalStorageKey';
import { notes } from '../../platform/notes';

/** Something that has gone out under a token, and whose end the user hasn't heard of yet. */
export interface Try {
  subject: string;
  token: string;
  /** What went out, as text. An empty one where several things did: any of them may be booked. */
  content: string;
  /** When it went out. */
  time: number;
  /** From then on the subject means something new. */
  until: number;
}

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
  const key = getLocalStorageKey('unanswered');
  const read = () => (notes.getRecord<Try[]>(key) ?? []).filter(({ until }) => Date.now() < until);
  const write = (tries: Try[]) => notes.setRecord(key, tries);
  const drop = (token: string) => write(read().filter((one) => one.token !== token));
  const open = () => read().filter(({ token }) => !told.has(token));

  return {
    all: open,

    find: (subject: string): Try | undefined => open().find((one) => one.subject === subject),

    /** The latest one that was sent since then with this content, and whose subject begins so. */
    findSame: (start: string, content: string, since: number): Try | undefined =>
      open()
        .filter((one) => one.subject.startsWith(start) && one.content === content && one.time > since)
        .at(-1),

    /** The latest one whose subject begins so. */
    findLatest: (start: string): Try | undefined =>
      open()
        .filter(({ subject }) => subject.startsWith(start))
        .at(-1),

    /** Each subject has one. */
    keep: (next: Try): void => write([...read().filter(({ subject }) => subject !== next.subject), next]),

    drop,

    /**
     * The app may be closed before anybody has read what it says. Until then its next run still has to know the token, and
     * can't know what the same means there.
     */
    endTold(token: string): void {
      told.add(token);
      write(read().map((one) => (one.token === token ? { ...one, content: '' } : one)));
      setTimeout(() => {
        drop(token);
        told.delete(token);
      }, SEEN_AFTER);
    },
  };
}
