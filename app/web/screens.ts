import type { LazyScreens } from '../core/navigation/LazyScreens';

export const webScreens = {
  PublicWeb: async () => (await import('./publicWeb/PublicWeb')).PublicWeb,
  SaleCountWeb: async () => (await import('./saleCountWeb/SaleCountWeb')).SaleCountWeb,
  FinanceWeb: async () => (await import('./financeWeb/FinanceWeb')).FinanceWeb,
} satisfies LazyScreens;
