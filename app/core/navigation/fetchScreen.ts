import type { ComponentType } from 'react';
import type { PageProps } from './pageProps';
import { firstScreens, pieces, screens } from './screens';

type Screen = ComponentType<PageProps>;

const loaders: Readonly<Record<string, () => Promise<unknown>>> = screens;
const fetched = new Map(Object.entries(firstScreens) as [string, Screen][]);

/** The screen of a route that can be drawn at once; nothing when its code has to be fetched first. */
export const screenAtHand = (route: string): Screen | undefined => fetched.get(route);

/** Only a fetch that succeeded is kept: the next page that needs the screen tries again after a failure. */
export async function fetchScreen(route: string): Promise<Screen> {
  const known = fetched.get(route);
  if (known) return known;
  // The parameters that a screen asks for come from whoever pushed it; the stack only hands them on.
  const screen = (await loaders[route]()) as Screen;
  fetched.set(route, screen);
  return screen;
}

/** One fetch for each screen that hasn't been shown yet, and for all else that is fetched late. */
export const unfetchedCode = (): (() => Promise<unknown>)[] => [
  ...Object.keys(loaders)
    .filter((route) => !fetched.has(route))
    .map((route) => () => fetchScreen(route)),
  ...pieces,
];
