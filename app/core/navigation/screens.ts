import type { ComponentType } from 'react';
import { cashierScreens } from '../../business/cashier/screens';
import { Login } from '../../login/Login';
import type { RouteName } from './routes';

/** Each screen asks for parameters of its own. `RouteParams` makes sure that whoever opens it gives them. */
type Screen = ComponentType<never>;

/** A feature's screens by route. Each is a file of its own in the browser, loaded when it is first shown. */
export type LazyScreens = Partial<Record<RouteName, () => Promise<Screen>>>;

/** Screens that come with the app's first file: a new phone begins with them. */
export const firstScreens: Partial<Record<RouteName, Screen>> = { Login };

/** All other screens that exist. */
export const screens: LazyScreens = {
  Tabbar: async () => (await import('./HomePlaceholder')).HomePlaceholder,
  MiniTabsView: async () => (await import('./HomePlaceholder')).HomePlaceholder,
  Privacy: async () => (await import('../../login/privacy/PrivacyPage')).PrivacyPage,
  SearchController: async () =>
    (await import('../../base/common/components/VRNSearch/SearchController')).SearchController,
  ...cashierScreens,
};
