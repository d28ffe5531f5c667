import { useEffect, useEffectEvent } from 'react';
import { addAnalyticsPage } from '../core/navigation/pageEntries';
import type { PageProps } from '../core/navigation/pageProps';

/** Enters a screen of hosted pages into the page stack: only it knows the title. */
export function usePageEntry(title: string, route: PageProps['route']): void {
  const enter = useEffectEvent(() => addAnalyticsPage(title, route));
  useEffect(() => enter(), []);
}
