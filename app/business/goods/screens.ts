/*
 * Maps the names of the goods screens to loaders, each of which imports its module only when
 * called and picks the component out by its named export. The satisfies check holds the map to
 * LazyScreens while the exact names stay in its type.
 */
import type { LazyScreens } from '@/core/navigation/LazyScreens';

export const goodsScreens = {
  GoodsManage: async () => (await import('./manage/GoodsManage')).GoodsManage,
  GoodsCategory: async () => (await import('./categories/GoodsCategory')).GoodsCategory,
  GoodsAdd: async () => (await import('./edit/GoodsAdd')).GoodsAdd,
  GoodsAdditionFee: async () => (await import('./settings/GoodsAdditionFee')).GoodsAdditionFee,
  GoodsSaleRule: async () => (await import('./settings/GoodsSaleRule')).GoodsSaleRule,
  GoodsStock: async () => (await import('./settings/GoodsStock')).GoodsStock,
  GoodsBasket: async () => (await import('./settings/GoodsBasket')).GoodsBasket,
  GoodsSmallShop: async () => (await import('./settings/GoodsSmallShop')).GoodsSmallShop,
} satisfies LazyScreens;
