import type { LazyScreens } from '../core/navigation/LazyScreens';

export const miniScreens = {
  MiniTabsView: async () => (await import('./shell/MiniTabsView')).MiniTabsView,
} satisfies LazyScreens;
