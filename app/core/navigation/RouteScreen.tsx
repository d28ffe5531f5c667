import { type ComponentType, lazy, Suspense, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { color } from '../../common/style/color';
import { NotBuiltYet } from './NotBuiltYet';
import type { PageProps } from './pageProps';
import { screens } from './screens';

type Screen = ComponentType<PageProps>;

const loadedScreens = new Map<string, Screen>();
const loaders: Readonly<Record<string, (typeof screens)[keyof typeof screens]>> = screens;

function screenOf(name: string): Screen {
  const load = loaders[name];
  if (!load) return NotBuiltYet;
  // Only a fetch that succeeded is kept: the next page that needs the screen tries again after a failure.
  return loadedScreens.get(name) ?? lazy(() => fetchScreen(name, load));
}

async function fetchScreen(name: string, load: NonNullable<(typeof loaders)[string]>) {
  // The parameters that a screen asks for come from whoever pushed it; the stack only hands them on.
  const screen = (await load()).default as Screen;
  loadedScreens.set(name, screen);
  return { default: screen };
}

// Some browsers can't tell when they are idle.
const whenIdle: (run: () => void) => void = globalThis.requestIdleCallback ?? ((run) => setTimeout(run, 200));

/**
 * Fetches the screens that weren't shown yet, one by one while nothing else is going on, so that they open without a
 * blank moment. One that fails is fetched when it is needed. Returns the function that stops it.
 */
export function fetchScreensWhenIdle(): () => void {
  const waiting = Object.keys(loaders).filter((name) => !loadedScreens.has(name));
  const fetchNext = async () => {
    const name = waiting.shift();
    const load = name && loaders[name];
    if (!load) return;
    await fetchScreen(name, load).catch(() => undefined);
    whenIdle(fetchNext);
  };
  whenIdle(fetchNext);
  return () => {
    waiting.length = 0;
  };
}

/** Shows the screen of its route. The first time it is fetched, afterwards it draws at once. */
export function RouteScreen(props: PageProps) {
  const [Shown] = useState(() => screenOf(props.route.name));
  return (
    <Suspense fallback={<View style={styles.blank} />}>
      <Shown {...props} />
    </Suspense>
  );
}

const styles = StyleSheet.create({ blank: { flex: 1, backgroundColor: color.background_page_common } });
