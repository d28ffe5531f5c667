/*
 * Loads the tab screen and the home body side by side and hands out the screen when both are
 * there; if either fails, the whole load fails.
 */
import type { LazyScreens } from '@/core/navigation/LazyScreens';
import { fetchHomeBody } from '../home/homeBodies';

export const tabScreens = {
  Tabbar: async () => {
    const [{ Tabbar }] = await Promise.all([import('./Tabbar'), fetchHomeBody()]);
    return Tabbar;
  },
} satisfies LazyScreens;
