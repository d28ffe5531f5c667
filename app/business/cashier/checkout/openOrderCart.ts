import { Modal } from '@/base/common/components/VRNDialog/Modal';
import type { CartRecord } from '@/core/api/cashierApi';
import type { Id, Maybe } from '@/core/api/types';
import { CashType } from '@/core/CashType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { AppThunk } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { isOrderEditingCart } from '../cart/cartIdentity';
import { clearCounter } from '../cart/changeCart';
import { ShopAction } from '../cart/ShopAction';
import { SHOP_ACTION_TYPES } from '../cart/state';
import { changeBuyer, changeSaleManager } from './changeBuyer';

type OrderKind = (typeof CashType)['orderChange' | 'cashMemo' | 'returnGood'];

interface OrderToOpen {
  order: CartRecord;
  /** Without a kind, a memo order is changed. */
  kind?: OrderKind;
  buyerUid?: Maybe<Id>;
  buyerName?: Maybe<string>;
  /** Who looks after the order. */
  manager?: { name?: Maybe<string>; id?: Maybe<Id> };
  isHideTruckWeight?: boolean;
}

/**
 * Puts an order into the cart. Only here does the sale leave the counter, when there is something to take its place; it
 * stays parked and comes back with `cleanShop`.
 */
export const openOrderCart =
  ({ order, kind, buyerUid, buyerName, manager, isHideTruckWeight }: OrderToOpen): AppThunk =>
  (dispatch) => {
    // What the order lacks must not come from the sale.
    dispatch(clearCounter());
    dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_SALE_MANAGER, data: null });
    // First the kind: the order's buyer and manager would be written into the parked sale.
    dispatch(
      kind === undefined
        ? ShopAction.beginEditMemo()
        : { type: SHOP_ACTION_TYPES.SHOP_CASH_TYPE, data: kind },
    );
    if (configManager.getSalesManagerIsMust() && manager?.id) {
      dispatch(changeSaleManager(manager.name ?? '', Number(manager.id)));
    }
    const record = kind === undefined ? order : { ...order, cashType: kind };
    void dispatch(ShopAction.updateCalculateShopModelWithData(record, isHideTruckWeight));
    void dispatch(changeBuyer(buyerName ?? '', Number(buyerUid), kind ?? CashType.cash));
  };

/**
 * Only a sale is parked: an order that is changed or returned on a page below would be gone. Whoever wants to open another
 * one above it hears that it comes first.
 */
export const mustWaitForOrder = (): AppThunk<boolean> => (_, getState) => {
  const isOpen = isOrderEditingCart(getState().shop) && navigatorTool.pageRouteNameIndex('ShopCar') >= 0;
  // The second of two taps finds the cart that the first one has opened.
  const isAbove = isOpen && !navigatorTool.currentPageRouteNameIsEqualTo('ShopCar');
  if (isAbove) Modal.showTip({ message: '购物车内有订单正在修改或退货，请先处理' });
  return isOpen;
};
