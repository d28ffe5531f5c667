/*
 * Maps the cashier's route names to loaders that import a screen's module when they are called, so
 * this map alone doesn't load the screens at start-up. `satisfies` checks the shape and still
 * keeps the exact route names.
 */
import type { LazyScreens } from '@/core/navigation/LazyScreens';

export const cashierScreens = {
  CashHome: async () => (await import('./home/CashHome')).CashHome,
  SelectCashGood: async () => (await import('./home/SelectCashGood')).SelectCashGood,
  CashGoodsAdd: async () => (await import('./goodsEntry/CashGoodsAdd')).CashGoodsAdd,
  CashGoodsUpdate: async () => (await import('./goodsEntry/CashGoodsUpdate')).CashGoodsUpdate,
  ShopCar: async () => (await import('./cartScreen/ShopCar')).ShopCar,
  AudioOrder: async () => (await import('./quickOrder/AudioOrder')).AudioOrder,
  Gathering: async () => (await import('./gathering/Gathering')).Gathering,
  ReturnBasket: async () => (await import('./baskets/ReturnBasket')).ReturnBasket,
} satisfies LazyScreens;
