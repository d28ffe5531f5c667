import type { LazyScreens } from '../core/navigation/LazyScreens';

export const webScreens = {
  PublicWeb: async () => (await import('./publicWeb/PublicWeb')).PublicWeb,
} satisfies LazyScreens;
