import type { LazyScreens } from '../core/navigation/LazyScreens';

export const miniScreens = {
  MiniAddBuyer: async () => (await import('./buyers/MiniAddBuyer')).MiniAddBuyer,
  MiniSelectBuyer: async () => (await import('./buyers/MiniSelectBuyer')).MiniSelectBuyer,
  MiniTabsView: async () => (await import('./shell/MiniTabsView')).MiniTabsView,
} satisfies LazyScreens;
