import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const buyerScreens = {
  BuyerManage: async () => (await import('./manage/BuyerManage')).BuyerManage,
  AddBuyerFormPage: async () => (await import('./form/AddBuyerFormPage')).AddBuyerFormPage,
  BuyerClass: async () => (await import('./categories/BuyerClass')).BuyerClass,
  BuyerClassManagement: async () => (await import('./categories/BuyerClassManagement')).BuyerClassManagement,
  AddBuyer: async () => (await import('./picker/AddBuyer')).AddBuyer,
  RelevancyBuyer: async () => (await import('./subBuyers/RelevancyBuyer')).RelevancyBuyer,
  SelectBuyerMerge: async () => (await import('./subBuyers/SelectBuyerMerge')).SelectBuyerMerge,
} satisfies LazyScreens;
