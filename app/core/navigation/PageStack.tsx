import {
  createNavigatorFactory,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import {
  type StackNavigationEventMap,
  type StackNavigationOptions,
  type StackNavigatorProps,
  StackView,
} from '@react-navigation/stack';
import { type ComponentType, useEffect, useLayoutEffect, useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { rememberPress } from '@/common/component/press/lastPress';
import { SecondTapShield } from '@/common/component/press/SecondTapShield';
import { endClosedPages, followPages } from './pageEntries';
import type { PageProps } from './pageProps';
import { pageRouter } from './pageRouter';

/** Gets the parameters of the page that becomes visible. */
export type ChooseTransition = (params?: object) => StackNavigationOptions;

type State = StackNavigationState<ParamListBase>;

/**
 * Gives the moving page of each change the options of that change. The toolkit alone would move a page off as it
 * came in, and reads a removed page's options from the time before the change.
 */
function useMoves<D extends { options: StackNavigationOptions }>(
  state: State,
  descriptors: Record<string, D>,
  choose: ChooseTransition,
): Record<string, D> {
  const shown = state.routes[state.index];
  const last = useRef({ key: shown.key, descriptors });
  const chosen = useRef<Record<string, StackNavigationOptions>>({});
  const { key, descriptors: before } = last.current;

  const all = { ...descriptors };
  if (key !== shown.key) {
    const isBack = shown.key in before;
    if (isBack) all[key] = before[key];
    chosen.current[isBack ? key : shown.key] = choose(shown.params);
  }
  for (const [route, options] of Object.entries(chosen.current)) {
    if (route in all) all[route] = { ...all[route], options: { ...all[route].options, ...options } };
    else delete chosen.current[route];
  }
  useEffect(() => {
    last.current = { key: shown.key, descriptors };
  });
  return all;
}

const hasMoved = (before: string, now: string): boolean => now !== before;

/** Sees every touch, also those on keys that answer without a press area, and takes none. */
const noticeTouch = (event: GestureResponderEvent): boolean => {
  rememberPress(event);
  return false;
};

interface Props extends Pick<StackNavigatorProps, 'children' | 'initialRouteName' | 'screenOptions'> {
  chooseTransition: ChooseTransition;
}

function Stack({ children, initialRouteName, screenOptions, chooseTransition }: Props) {
  const { state, describe, descriptors, navigation, render } = useNavigationBuilder<
    State,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    StackNavigationOptions,
    StackNavigationEventMap
  >(pageRouter, {
    children,
    initialRouteName,
    screenOptions,
  });
  const moving = useMoves(state, descriptors, chooseTransition);
  // Before the pages' own effects, which may open further pages.
  useLayoutEffect(() => followPages(() => navigation.getState().routes), [navigation]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each change of the pages
  useEffect(endClosedPages, [state.routes]);

  return render(
    <View style={styles.pages} onStartShouldSetResponderCapture={noticeTouch}>
      <StackView
        direction="ltr"
        state={state}
        describe={describe}
        descriptors={moving}
        navigation={navigation}
      />
      <SecondTapShield shown={state.routes[state.index].key} hasChanged={hasMoved} />
    </View>,
  );
}

interface ScreenProps {
  name: string;
  component: ComponentType<PageProps>;
  options?: StackNavigationOptions;
}

/** A stack of pages that chooses the movement of each change. */
export const PageStack: { Navigator: ComponentType<Props>; Screen: ComponentType<ScreenProps> } =
  createNavigatorFactory(Stack)();

const styles = StyleSheet.create({ pages: { flex: 1 } });
