import type { PageNavigation } from '@/core/navigation/pageProps';

/** What the home page of each role gets, and its parts. */
export interface HomeBodyProps {
  navigation: PageNavigation;
}
