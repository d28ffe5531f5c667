import type { ComponentType } from 'react';
import { Login } from '../../login/Login';
import type { RouteName } from './routes';

/** A screen may ask for its own parameters: whoever opens it has to give them. */
type Screen = ComponentType<never>;

export type LoadScreen = () => Promise<{ default: Screen }>;

/** Screens that come with the app's first file: a new phone begins with them. */
export const firstScreens: Partial<Record<RouteName, Screen>> = { Login };

/** All other screens that exist. Each is a file of its own in the browser, loaded when it is first shown. */
export const screens: Partial<Record<RouteName, LoadScreen>> = {
  Tabbar: () => import('./HomePlaceholder').then(({ HomePlaceholder }) => ({ default: HomePlaceholder })),
  MiniTabsView: () =>
    import('./HomePlaceholder').then(({ HomePlaceholder }) => ({ default: HomePlaceholder })),
  Privacy: () =>
    import('../../login/privacy/PrivacyPage').then(({ PrivacyPage }) => ({ default: PrivacyPage })),
  CashHome: () =>
    import('../../business/cashier/home/CashHome').then(({ CashHome }) => ({ default: CashHome })),
  SelectCashGood: () =>
    import('../../business/cashier/grid/SelectCashGood').then(({ SelectCashGood }) => ({
      default: SelectCashGood,
    })),
  CashGoodsAdd: () =>
    import('../../business/cashier/goodsEntry/CashGoodsAdd').then(({ CashGoodsAdd }) => ({
      default: CashGoodsAdd,
    })),
  CashGoodsUpdate: () =>
    import('../../business/cashier/goodsEntry/CashGoodsUpdate').then(({ CashGoodsUpdate }) => ({
      default: CashGoodsUpdate,
    })),
  ShopCar: () =>
    import('../../business/cashier/cartScreen/ShopCar').then(({ ShopCar }) => ({ default: ShopCar })),
  Gathering: () =>
    import('../../business/cashier/cartScreen/standIns/Gathering').then(({ Gathering }) => ({
      default: Gathering,
    })),
  AddBuyer: () =>
    import('../../business/cashier/cartScreen/standIns/AddBuyer').then(({ AddBuyer }) => ({
      default: AddBuyer,
    })),
  AudioOrder: () =>
    import('../../business/cashier/quickOrder/AudioOrder').then(({ AudioOrder }) => ({
      default: AudioOrder,
    })),
  SearchController: () =>
    import('../../base/common/components/VRNSearch/SearchController').then(({ SearchController }) => ({
      default: SearchController,
    })),
};
