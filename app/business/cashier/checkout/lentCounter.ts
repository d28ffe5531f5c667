import type { AppThunk } from '@/core/store/types';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { isOrderEditingCart } from '../cart/cartIdentity';
import { ShopAction } from '../cart/ShopAction';

// Who repays takes the place of the buyer at the counter. A sale is parked meanwhile; an order that is changed or returned
// isn't, and may still lie in the cart of a page below.

/** Before the debtor is there. */
export const lendCounter = (): AppThunk => (dispatch, getState) => {
  const { shop, cash } = getState();
  const orderBuyer = isOrderEditingCart(shop) ? cash.buyer : undefined;
  dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_DATA, data: { orderBuyer } });
};

/** The cashier finds the counter as it was. */
export const takeBackCounter = (): AppThunk => (dispatch, getState) => {
  const { shop, cash } = getState();
  const { orderBuyer: data, buyerList, saleManager } = cash;
  if (data && isOrderEditingCart(shop)) {
    dispatch({
      type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA,
      data,
      buyerList,
      saleManager,
    });
  } else dispatch(ShopAction.initShopFromLocal());
};
