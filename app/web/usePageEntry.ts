import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { noteBooksChange } from '../core/http/booksRevision';
import { addAnalyticsPage } from '../core/navigation/pageEntries';
import type { PageProps } from '../core/navigation/pageProps';

/**
 * Enters a screen of hosted pages into the page stack: only it knows the title. What such a page has booked the app doesn't
 * see, so whatever lies below it counts as old.
 */
export function usePageEntry(title: string, route: PageProps['route']): void {
  const enter = useEffectEvent(() => addAnalyticsPage(title, route));
  useEffect(() => enter(), []);
  // Before the page below learns that it is back on show.
  useLayoutEffect(() => noteBooksChange, []);
}
