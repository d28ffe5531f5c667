/*
 * Maps the names of the web screens to loaders; each `import()` sits in a function, so a screen's
 * module loads only when its loader is called.
 */
import type { LazyScreens } from '../core/navigation/LazyScreens';

export const webScreens = {
  PublicWeb: async () => (await import('./publicWeb/PublicWeb')).PublicWeb,
  SaleCountWeb: async () => (await import('./saleCountWeb/SaleCountWeb')).SaleCountWeb,
  FinanceWeb: async () => (await import('./financeWeb/FinanceWeb')).FinanceWeb,
  MyShop: async () => (await import('./myShop/MyShop')).MyShop,
  DayPrice: async () => (await import('./DayPrice')).DayPrice,
} satisfies LazyScreens;
