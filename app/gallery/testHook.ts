import { fetchGoodsArrayFromContentMap } from '../business/cashier/cart/contentMap';
import { ShopAction } from '../business/cashier/cart/ShopAction';
import type { ShopGoodsModel } from '../business/cashier/cart/state';
import { CashAction } from '../business/cashier/checkout/CashAction';
import { showToastOrPicShare } from '../common/component/business/share/showToastOrPicShare';
import { apiService } from '../core/api/apiService';
import type { CartRecord } from '../core/api/cashierApi';
import { appContext } from '../core/context/appContext';
import { navigatorTool } from '../core/navigation/navigatorTool';
import type { AppDispatch } from '../core/store/types';

/** What browser tests reach as `app`. Only development and test builds hold it. */
export const testHook = {
  apiService,
  appContext,
  navigatorTool,
  /** What the pages of orders, memo orders and buyers open the cart and the pay screen with. */
  CashAction,
  showToastOrPicShare,
  /** The lines of the open cart. */
  cartLines(): ShopGoodsModel[] {
    const dispatch = appContext.dispatch as AppDispatch;
    return dispatch((_, getState) => fetchGoodsArrayFromContentMap(getState().shop.contentMap));
  },
  /** Takes an order into the cart, as the pages of orders do. */
  openOrder(order: CartRecord): Promise<void> {
    const dispatch = appContext.dispatch as AppDispatch;
    return dispatch(ShopAction.updateCalculateShopModelWithData(order));
  },
};

Object.assign(globalThis, { app: testHook });
