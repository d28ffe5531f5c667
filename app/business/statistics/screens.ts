import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const statisticsScreens = {
  RevenueManage: async () => (await import('./feeItems/RevenueManage')).RevenueManage,
} satisfies LazyScreens;
