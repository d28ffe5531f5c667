import { createContext, useContext, useEffect, useReducer, useState } from 'react';
import { booksRevision, noteBooksChange, notePageShown } from '../http/booksRevision';
import { useLatest } from '../useLatest';

/** No revision: what failed to load again stays behind. */
const OLD = -1;

/** Something that a page has loaded of the stall's books and shows. */
export class PageLoad {
  /** What the books had come to when it was asked for; nothing before that. */
  private revision?: number;
  /** It was asked for again in vain, so what is on show may be old. */
  isOutdated = false;

  constructor(
    readonly page: OpenPage,
    readonly load: () => void,
  ) {}

  /** It is asked for now. */
  begin(): void {
    this.revision = booksRevision();
  }

  /** What came of it. `isOutdated`: nothing, while something older is on show. */
  end(isOutdated: boolean): void {
    if (isOutdated) this.revision = OLD;
    if (this.isOutdated === isOutdated) return;
    this.isOutdated = isOutdated;
    this.page.announce();
  }

  /** The backend refuses it: it is gone, or no longer for this user. The page that has led to it is old, too. */
  refuse(): void {
    noteBooksChange();
    this.begin();
    this.end(false);
  }

  /** Something has been booked since it was asked for. */
  isBehind(): boolean {
    return this.revision !== undefined && this.revision !== booksRevision();
  }
}

let marks = 0;

/**
 * An open page, or a tab of the first one. What it shows of the books loads again once it is back on show, if anything
 * has been booked meanwhile, wherever that was.
 */
export class OpenPage {
  /** Ends the names that only this page uses (`useOwnName`). Sheets share the plain ones. */
  readonly mark: string;

  /** `hasFrame`: it says itself that something on it may be old. */
  constructor(readonly hasFrame = true) {
    this.mark = hasFrame ? `@${++marks}` : '';
  }

  private readonly loads = new Set<PageLoad>();
  private readonly listeners = new Set<() => void>();

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  announce(): void {
    for (const listener of this.listeners) listener();
  }

  add(load: PageLoad): () => void {
    this.loads.add(load);
    return () => {
      this.loads.delete(load);
      if (load.isOutdated) this.announce();
    };
  }

  readonly isOutdated = (): boolean => [...this.loads].some((load) => load.isOutdated);
  readonly isBehind = (): boolean => [...this.loads].some((load) => load.isBehind());

  // One by one: a list may load the sum above it, too.

  readonly catchUp = (): void => {
    for (const load of [...this.loads]) if (load.isBehind()) load.load();
  };

  readonly retry = (): void => {
    for (const load of [...this.loads].filter(({ isOutdated }) => isOutdated)) {
      // The notice answers the tap by going. It comes back if this is in vain, too.
      load.end(false);
      load.load();
    }
  };
}

/** Sheets lie above the pages and share one of their own, which never comes back on show: they stay as they are. */
export const OpenPageContext = createContext(new OpenPage(false));

/** For the frame of a page: call the result when it is back on show. */
export function useCatchUp(page: OpenPage): () => void {
  const [returns, countReturn] = useReducer((count: number) => count + 1, 0);
  // Not before it is drawn as its refresh mark wants it: a list that gives way to another isn't loaded once more.
  useEffect(() => {
    if (returns > 0) page.catchUp();
  }, [page, returns]);
  return () => {
    notePageShown(page.catchUp);
    if (page.isBehind()) countReturn();
  };
}

/**
 * For whatever loads a part of the books and shows it: `load` is called when the page is back on show and the part may be
 * old. The result has to hear when a load begins and how it ends. What doesn't `follow` the books is loaded for a form.
 */
export function usePageLoad(load: () => void, follows = true): PageLoad {
  const page = useContext(OpenPageContext);
  const latest = useLatest(load);
  const [own] = useState(() => new PageLoad(page, () => latest.current()));
  useEffect(() => (follows ? page.add(own) : undefined), [page, own, follows]);
  return own;
}
