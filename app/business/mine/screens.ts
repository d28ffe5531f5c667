import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const mineScreens = {
  Setting: async () => (await import('./setting/Setting')).Setting,
  NoticeConfig: async () => (await import('./setting/NoticeConfig')).NoticeConfig,
  About: async () => (await import('./about/About')).About,
} satisfies LazyScreens;
