import { useStore } from 'react-redux';
import { useHasLeft } from '../../../common/component/page/useHasLeft';
import type { PageNavigation } from '../../../core/navigation/pageProps';
import type { AppStore } from '../../../core/store/types';
import { TABS } from '../state';

/** Tells at any moment whether the home tab is on show: a late answer must not open anything over a sale. */
export function useIsHomeShown(navigation: PageNavigation): () => boolean {
  const hasLeft = useHasLeft();
  const { getState } = useStore() as AppStore;
  return () => !hasLeft.current && navigation.isFocused() && getState().navigation.tab === TABS.HOME;
}
