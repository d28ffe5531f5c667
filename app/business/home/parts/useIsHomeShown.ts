import { useHasLeft } from '@/common/component/page/useHasLeft';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useAppStore } from '@/core/store/hooks';
import { TABS } from '../state';

/** Tells at any moment whether the home tab is on show: a late answer must not open anything over a sale. */
export function useIsHomeShown(navigation: PageNavigation): () => boolean {
  const hasLeft = useHasLeft();
  const { getState } = useAppStore();
  return () => !hasLeft.current && navigation.isFocused() && getState().navigation.tab === TABS.HOME;
}
