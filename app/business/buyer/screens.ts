import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const buyerScreens = {
  BuyerManage: async () => (await import('./manage/BuyerManage')).BuyerManage,
} satisfies LazyScreens;
