import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '../common/component/layers/LayerHost';
import { fetchScreen } from '../core/navigation/fetchScreen';
import { topPage } from '../core/navigation/pageEntries';
import type { PageProps } from '../core/navigation/pageProps';
import type { OpeningOf } from '../core/navigation/RouteParams';
import { RouteScreen } from '../core/navigation/RouteScreen';
import type { RouteName } from '../core/navigation/routes';
import type { Counter } from './openCounter';
import { openTestPages } from './openTestPages';

/**
 * Opens the page of a route, with the dialogs and sheets that it shows, and waits for its first answers. The result is
 * the page's navigation: `dispatch` has heard of each page that it opened or left.
 */
export async function openScreen<Name extends RouteName>(
  { store, settled }: Pick<Counter, 'store' | 'settled'>,
  name: Name,
  ...[params]: OpeningOf<Name>
) {
  await fetchScreen(name);
  const navigation = {
    ...openTestPages(name),
    isFocused: () => true,
    canGoBack: () => true,
    setOptions: () => undefined,
    addListener: () => () => undefined,
  };
  // The real ones do much that no page needs in a test.
  const page = { navigation, route: { ...topPage(), params: params ?? {} } } as unknown as PageProps;
  render(
    <Provider store={store}>
      <NavigationContext.Provider value={page.navigation}>
        <RouteScreen {...page} />
      </NavigationContext.Provider>
      <LayerHost />
    </Provider>,
  );
  await act(settled);
  return navigation;
}
