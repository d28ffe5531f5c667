import {
  NavigationContainer,
  type NavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { useEffect, useRef } from 'react';
import { onBackKey } from '@/platform/backKey';
import { fetchWhenIdle } from '../fetchWhenIdle';
import { useAppSelector } from '../store/hooks';
import { unfetchedCode } from './fetchScreen';
import { navigatorTool } from './navigatorTool';
import { type ChooseTransition, PageStack } from './PageStack';
import { RouteScreen } from './RouteScreen';
import { loginRoutes, type RouteData, type RouteName, routes, type StackName, shownName } from './routes';
import { chooseTransition, defaultTransition } from './transitions';

export { loginRoutes as LoginNavigators, MINI_ROUTE_NAME, ROUTE_NAME, routes as navigators } from './routes';

type StackRoute = [RouteName, Pick<RouteData, 'backSwipe'>];

const namesOf = <Name extends string>(table: Record<Name, unknown>) => Object.keys(table) as Name[];

const routesOf = (stack: StackName): StackRoute[] =>
  namesOf(routes)
    .filter((name) => routes[name].stacks.includes(stack))
    .map((name) => [shownName(name), routes[name]]);

const mainRoutes = routesOf('main');
const miniRoutes = routesOf('mini');
const loginStackRoutes = namesOf(loginRoutes).map((name): StackRoute => [name, {}]);

const screenOptions: StackNavigationOptions = {
  headerShown: false,
  // Otherwise a page that fills the browser window would grow with its content, and no list in it would scroll.
  headerMode: 'float',
  ...defaultTransition,
};

interface NavigatorProps {
  first: RouteName;
  stackRoutes: StackRoute[];
  choose: ChooseTransition;
}

/** One stack with its own history. A page's handler of the back key is asked before the stack goes back. */
function Navigator({ first, stackRoutes, choose }: NavigatorProps) {
  const container = useRef<NavigationContainerRef<ParamListBase>>(null);
  useEffect(
    () =>
      onBackKey(() => {
        if (!container.current?.canGoBack()) return false;
        container.current.goBack();
        return true;
      }),
    [],
  );
  useEffect(() => {
    // Until a page has opened another one, as for browser tests, which open pages from outside.
    if (container.current) navigatorTool.setProps({ navigation: container.current });
  }, []);
  const hasConfig = useAppSelector(({ config }) => config.haveConfig);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the icons of the ways to pay come with the configuration
  useEffect(() => fetchWhenIdle(unfetchedCode()), [hasConfig]);
  return (
    <NavigationContainer ref={container} documentTitle={{ enabled: false }}>
      <PageStack.Navigator initialRouteName={first} screenOptions={screenOptions} chooseTransition={choose}>
        {stackRoutes.map(([name, { backSwipe }]) => (
          <PageStack.Screen
            key={name}
            name={name}
            component={RouteScreen}
            options={backSwipe === undefined ? undefined : { gestureEnabled: backSwipe }}
          />
        ))}
      </PageStack.Navigator>
    </NavigationContainer>
  );
}

/** The full editions. */
export const VRNNavigator = () => (
  <Navigator first="Tabbar" stackRoutes={mainRoutes} choose={chooseTransition} />
);

/** The smallest edition. */
export const MiniNavigator = () => (
  <Navigator first="MiniTabsView" stackRoutes={miniRoutes} choose={chooseTransition} />
);

export const VRNLoginNavigator = () => (
  <Navigator first="Login" stackRoutes={loginStackRoutes} choose={() => defaultTransition} />
);
