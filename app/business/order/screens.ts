import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const orderScreens = {
  OrderManage: async () => (await import('./manage/OrderManage')).OrderManage,
  OrderDetailForCode: async () => (await import('./memoDetail/OrderDetailForCode')).OrderDetailForCode,
} satisfies LazyScreens;
