import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const orderScreens = {
  OrderManage: async () => (await import('./manage/OrderManage')).OrderManage,
} satisfies LazyScreens;
