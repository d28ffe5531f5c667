/*
 * Ties the route names of the buyer screens to functions that import a screen's module and resolve
 * to its component. No screen is imported at the top, so a module is loaded by the first call that
 * asks for it, and later calls get the same module again.
 */
import type { LazyScreens } from '@/core/navigation/LazyScreens';

/**
 * The keys are the names pages are opened by, as in `push('SelectBuyerMerge', ...)`, so a renamed
 * key needs the same change there and in `RouteParams`. `satisfies` checks the entries against
 * `LazyScreens` and still keeps the exact keys in the type.
 */
export const buyerScreens = {
  BuyerManage: async () => (await import('./manage/BuyerManage')).BuyerManage,
  AddBuyerFormPage: async () => (await import('./form/AddBuyerFormPage')).AddBuyerFormPage,
  BuyerClass: async () => (await import('./categories/BuyerClass')).BuyerClass,
  BuyerClassManagement: async () => (await import('./categories/BuyerClassManagement')).BuyerClassManagement,
  AddBuyer: async () => (await import('./picker/AddBuyer')).AddBuyer,
  RelevancyBuyer: async () => (await import('./subBuyers/RelevancyBuyer')).RelevancyBuyer,
  SelectBuyerMerge: async () => (await import('./subBuyers/SelectBuyerMerge')).SelectBuyerMerge,
  TotalCreditList: async () => (await import('./creditList/TotalCreditList')).TotalCreditList,
  CreditList: async () => (await import('./creditList/CreditList')).CreditList,
  ShareFriendCircle: async () => (await import('./posters/ShareFriendCircle')).ShareFriendCircle,
  SelectCreditOrderShare: async () =>
    (await import('./orderChoice/SelectCreditOrderShare')).SelectCreditOrderShare,
  RepayList: async () => (await import('./repayments/RepayList')).RepayList,
  RepayRecord: async () => (await import('./repayments/RepayRecord')).RepayRecord,
  RepayDetail: async () => (await import('./repayments/RepayDetail')).RepayDetail,
  CreditImportFormPage: async () => (await import('./creditSlip/CreditImportFormPage')).CreditImportFormPage,
  // This one comes from the common components and not from the buyer folder. As everywhere here
  // the path is a plain literal, since the bundler has to resolve it at build time.
  ImportSetting: async () =>
    (await import('@/common/component/business/contacts/ImportSetting')).ImportSetting,
  BuyerImport: async () => (await import('./contacts/BuyerImport')).BuyerImport,
  BuyerDetail: async () => (await import('./detail/BuyerDetail')).BuyerDetail,
  BuyerCreditList: async () => (await import('./detail/BuyerCreditList')).BuyerCreditList,
  BuyerRepaymentList: async () => (await import('./detail/BuyerRepaymentList')).BuyerRepaymentList,
  AddContact: async () => (await import('./contacts/AddContact')).AddContact,
} satisfies LazyScreens;
