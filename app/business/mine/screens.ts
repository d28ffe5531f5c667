/*
 * Maps the route names of this area to loaders, so that a page's module is imported when the route
 * is first needed.
 */
import type { LazyScreens } from '@/core/navigation/LazyScreens';

/**
 * `satisfies` checks the loaders but keeps the exact route names in the type.
 */
export const mineScreens = {
  Setting: async () => (await import('./setting/Setting')).Setting,
  StallSetting: async () => (await import('./stallSetting/StallSetting')).StallSetting,
  CancelAccount: async () => (await import('./cancelAccount/CancelAccount')).CancelAccount,
  NoticeConfig: async () => (await import('./setting/NoticeConfig')).NoticeConfig,
  About: async () => (await import('./about/About')).About,
} satisfies LazyScreens;
