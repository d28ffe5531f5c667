import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const stockScreens = {
  SortGoodsAndBatch: async () => (await import('./sorting/SortGoodsAndBatch')).SortGoodsAndBatch,
  ZYInputSpend: async () => (await import('./fees/ZYInputSpend')).ZYInputSpend,
} satisfies LazyScreens;
