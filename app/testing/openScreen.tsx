import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '../common/component/layers/LayerHost';
import { fetchScreen } from '../core/navigation/fetchScreen';
import type { OpeningOf } from '../core/navigation/RouteParams';
import { RouteScreen } from '../core/navigation/RouteScreen';
import type { RouteName } from '../core/navigation/routes';
import type { Counter } from './openCounter';
import { openTestPages } from './openTestPages';

/**
 * Opens the page of a route, with the dialogs and sheets that it shows, and waits for its first answers. The result is
 * the page's navigation: `dispatch` has heard of each page that it opened or left. `cover` lays another page over it
 * until its result is called; `comeBack` does both, and waits for the answers. `below` names those that lie under it.
 */
export async function openScreen<Name extends RouteName>(
  { store, settled, below = [] }: Pick<Counter, 'store' | 'settled'> & { below?: readonly RouteName[] },
  name: Name,
  ...[params]: OpeningOf<Name>
) {
  await fetchScreen(name);
  const pages = openTestPages(...below, name);
  const page = pages.topProps(params ?? {});
  render(
    <Provider store={store}>
      <NavigationContext.Provider value={page.navigation}>
        <NavigationRouteContext.Provider value={page.route}>
          <RouteScreen {...page} />
        </NavigationRouteContext.Provider>
      </NavigationContext.Provider>
      <LayerHost />
    </Provider>,
  );
  await act(settled);
  const cover = (by: RouteName) => {
    let close = () => {};
    act(() => {
      close = pages.open(by);
    });
    return () => act(close);
  };
  const comeBack = async () => {
    cover('Message')();
    await act(settled);
  };
  return { ...page.navigation, cover, comeBack };
}
