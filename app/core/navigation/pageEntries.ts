import { beginLogPage, endLogPage } from '@/platform/analytics';
import type { PageProps } from './pageProps';

/** What the tool keeps of a page that it opened, or that entered itself. */
export interface PageStackEntry {
  title: string;
  /** The page must refresh when it is next shown; `extra` came with that wish. */
  refresh: boolean;
  routeName: string;
  extra?: unknown;
}

type Page = Pick<PageProps['route'], 'key' | 'name'>;

/** By the key that the navigator gave the page. */
const entries = new Map<string, PageStackEntry>();

let pagesOnShow: () => readonly Page[] = () => [];

/** The page on top, whether it has an entry or not. */
export const topPage = (): Page | undefined => pagesOnShow().at(-1);

/** False from the moment that the page is popped, though it still slides out. */
export const isPageOpen = (key: string): boolean => {
  const pages = pagesOnShow();
  return pages.length === 0 || pages.some((page) => page.key === key);
};

/** Whether no other page of its kind lies above this one. */
export const isHighestOfKind = ({ key, name }: Page): boolean =>
  (pagesOnShow().findLast((page) => page.name === name)?.key ?? key) === key;

/** This page and those below it, the highest first, without the tabs. All pages once it has gone. */
export function pagesFrom(key: string): readonly Page[] {
  const pages = pagesOnShow().slice(1).reverse();
  return pages.slice(
    Math.max(
      pages.findIndex((page) => page.key === key),
      0,
    ),
  );
}

/**
 * Taken with a press, before anything is awaited. It tells later whether the same page is still on show: what follows from
 * a late answer must not come up over another one. Pages that know their navigation ask its `isFocused`.
 */
export function watchPage(): () => boolean {
  const page = topPage()?.key;
  return () => topPage()?.key === page;
}

/** Tells later whether somebody has gone on to a page that is not open yet. */
export function watchForNewPage(): () => boolean {
  const open = new Set(pagesOnShow().map(({ key }) => key));
  return () => {
    const page = topPage();
    return page !== undefined && !open.has(page.key);
  };
}

/** The entries of the open pages, lowest first. A page that has been popped is out at once. */
export const pageStack = (): PageStackEntry[] => pagesOnShow().flatMap(({ key }) => entries.get(key) ?? []);

export const entryOf = (page: Page | undefined): PageStackEntry | undefined => page && entries.get(page.key);

/** Enters an open page. Hosts of web pages do so themselves, as only they know the title. */
export function addAnalyticsPage(title: string, { key, name }: Page): void {
  beginLogPage(title);
  entries.set(key, { title, refresh: false, routeName: name });
}

/** Ends the entries of pages that have closed, however they were closed, the newest first. */
export function endClosedPages(): void {
  const open = new Set(pagesOnShow().map(({ key }) => key));
  for (const [key, { title }] of [...entries].reverse()) {
    if (open.has(key)) continue;
    entries.delete(key);
    endLogPage(title);
  }
}

/** Takes the open pages from this navigator until the result is called. */
export function followPages(read: () => readonly Page[]): () => void {
  pagesOnShow = read;
  return () => {
    // The next navigator may have taken over already.
    if (pagesOnShow === read) pagesOnShow = () => [];
    endClosedPages();
  };
}
