import type { CashType } from '../../../core/CashType';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import type { AppDispatch } from '../../../core/store/types';
import type { HostNavigation } from '../../../web/popPage';

/** The screen on which something is done with an order. */
export interface OrderPage {
  navigation: HostNavigation;
  dispatch: AppDispatch;
  /** Who has opened it. */
  tag?: string;
  /** Shows the order as it is by now. */
  reload: () => void;
}

export const refreshStatistics = (): void => navigatorTool.setPageNeedRefreshWithRouteName('StatisticsWeb');

/** Opens the cart that the order, or what comes back of it, is in by now. */
export const openCart =
  ({ navigation, tag }: OrderPage, cashType: (typeof CashType)['orderChange' | 'returnGood']) =>
  (): void => {
    navigatorTool.setProps({ navigation }).push('ShopCar', { cashType });
    if (tag === 'saleGoodsDetail') refreshStatistics();
  };
