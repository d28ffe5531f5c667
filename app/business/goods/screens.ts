import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const goodsScreens = {
  GoodsManage: async () => (await import('./manage/GoodsManage')).GoodsManage,
  GoodsCategory: async () => (await import('./categories/GoodsCategory')).GoodsCategory,
} satisfies LazyScreens;
