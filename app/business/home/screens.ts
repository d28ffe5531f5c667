import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const homeScreens = {
  Tabbar: async () => (await import('./Tabbar')).Tabbar,
} satisfies LazyScreens;
