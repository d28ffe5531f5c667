/*
 * Fetches the tab bar and the home body side by side, so the tab opens only when both have come.
 */
import type { LazyScreens } from '../../core/navigation/LazyScreens';
import { fetchHomeBody } from './homeBodies';

export const homeScreens = {
  Tabbar: async () => {
    const [{ Tabbar }] = await Promise.all([import('./Tabbar'), fetchHomeBody()]);
    return Tabbar;
  },
} satisfies LazyScreens;
