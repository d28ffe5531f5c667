import type { CartRecord } from '@/core/api/cashierApi';
import type { AppThunk } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { isOrderEditingCart } from './cartIdentity';
import { updateShopModelWithData as rebuildCart } from './rebuildCart';
import { shopDB } from './shopDB';
import { SHOP_ACTION_TYPES } from './state';

/** Parks the open cart with its buyer. */
export const updateLocalShopDataAction = (): AppThunk => (_dispatch, getState) => {
  const { shop, cash } = getState();
  if (isOrderEditingCart(shop)) return;
  try {
    shopDB.updateLocalShopData(shop, cash.buyer);
  } catch (error) {
    // The cart itself is right: whoever changed it has to go on, or the cashier enters the line a second time.
    console.warn('The cart was not parked', error);
  }
};

export const updateShopModelWithData =
  (record: CartRecord): AppThunk =>
  (dispatch, getState) => {
    dispatch({ type: SHOP_ACTION_TYPES.SHOP_UPDATE, data: rebuildCart(record, getState().shop) });
    dispatch(updateLocalShopDataAction());
  };

/** The part of the total that the fee on the whole order makes: none of it when the stall pays it itself. */
export const feeOfBuyer = (fee = 0): number =>
  configManager.getChargeOrderFreeName().chargeOrderFeeProvideByBuyer ? fee : 0;

/** A cart without lines costs its order-level fee. */
export const emptyCart = (): AppThunk => (dispatch, getState) => {
  const cart = rebuildCart({}, getState().shop);
  dispatch({
    type: SHOP_ACTION_TYPES.SHOP_UPDATE,
    data: { ...cart, orderSaleAmount: feeOfBuyer(cart.chargeOrderFree) },
  });
  dispatch(updateLocalShopDataAction());
};
