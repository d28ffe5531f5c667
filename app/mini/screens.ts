/*
 * Maps the name of each screen to a function that imports the screen's module and hands out its
 * component. A module is loaded only when its function is called, which keeps it out of the start
 * of the app. The paths are literals because the bundler has to find them at build time.
 * `satisfies` checks the table but keeps the exact names and component types for those who derive
 * types from it.
 */
import type { LazyScreens } from '../core/navigation/LazyScreens';

export const miniScreens = {
  MiniAddBuyer: async () => (await import('./buyers/MiniAddBuyer')).MiniAddBuyer,
  MiniAddProduct: async () => (await import('./goods/MiniAddProduct')).MiniAddProduct,
  MiniBuyerDetail: async () => (await import('./buyers/MiniBuyerDetail')).MiniBuyerDetail,
  MiniBuyerList: async () => (await import('./buyers/MiniBuyerList')).MiniBuyerList,
  MiniCashGoodsAdd: async () => (await import('./orderChange/MiniCashGoodsAdd')).MiniCashGoodsAdd,
  MiniCashProduct: async () => (await import('./goods/MiniCashProduct')).MiniCashProduct,
  MiniChangeOrder: async () => (await import('./orderChange/MiniChangeOrder')).MiniChangeOrder,
  MiniChangeWhiteOrder: async () => (await import('./creditSlip/MiniChangeWhiteOrder')).MiniChangeWhiteOrder,
  MiniProductManage: async () => (await import('./goods/MiniProductManage')).MiniProductManage,
  MiniSelectBuyer: async () => (await import('./buyers/MiniSelectBuyer')).MiniSelectBuyer,
  MiniTabsView: async () => (await import('./shell/MiniTabsView')).MiniTabsView,
  VideoTutorial: async () => (await import('./tutorials/VideoTutorial')).VideoTutorial,
} satisfies LazyScreens;
