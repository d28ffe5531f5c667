import { buyerScreens } from '@/business/buyer/screens';
import { cashierScreens } from '@/business/cashier/screens';
import { employeeScreens } from '@/business/employee/screens';
import { goodsScreens } from '@/business/goods/screens';
import { messageScreens } from '@/business/message/screens';
import { mineScreens } from '@/business/mine/screens';
import { orderScreens } from '@/business/order/screens';
import { statisticsScreens } from '@/business/statistics/screens';
import { stockScreens } from '@/business/stock/screens';
import { tabScreens } from '@/business/tabs/screens';
import { Login } from '@/login/Login';
import { miniScreens } from '@/mini/screens';
import { printingScreens } from '@/printing/screens';
import { webScreens } from '@/web/screens';
import { loadPinyin } from '../pinyin';
import { browserPieces } from './browserPieces';
import type { Screen } from './LazyScreens';
import type { RouteName } from './routes';

/** Screens that come with the app's first file: a new phone begins with them. */
export const firstScreens: Partial<Record<RouteName, Screen>> = { Login };

/**
 * What isn't a screen and is fetched when it is first needed. All of it is fetched ahead: the app stays open for days, and
 * a new build takes the place of the files.
 */
export const pieces: readonly (() => Promise<unknown>)[] = [
  () => import('@/business/cashier/home/goToCounter'),
  () => import('@/business/cashier/quickOrder/showQuickOrder'),
  () => import('@/common/component/business/share/showResultCard'),
  () => import('@/printing/jobs/printDocument'),
  () => import('../http/encryption'),
  loadPinyin,
  ...browserPieces,
];

/** All other screens: a feature lists its own. A route that none of them lists doesn't compile. */
export const screens: Record<Exclude<RouteName, 'Login' | 'Privacy2'>, () => Promise<Screen>> = {
  Privacy: async () => (await import('@/login/privacy/PrivacyPage')).PrivacyPage,
  SearchController: async () =>
    (await import('@/base/common/components/VRNSearch/SearchController')).SearchController,
  ...cashierScreens,
  ...printingScreens,
  ...webScreens,
  ...miniScreens,
  ...orderScreens,
  ...buyerScreens,
  ...goodsScreens,
  ...stockScreens,
  ...statisticsScreens,
  ...tabScreens,
  ...messageScreens,
  ...employeeScreens,
  ...mineScreens,
};
