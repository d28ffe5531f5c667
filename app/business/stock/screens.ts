import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const stockScreens = {
  SortGoodsAndBatch: async () => (await import('./sorting/SortGoodsAndBatch')).SortGoodsAndBatch,
} satisfies LazyScreens;
