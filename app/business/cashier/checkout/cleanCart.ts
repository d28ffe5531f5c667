import type { AppThunk } from '../../../core/store/types';
import { getTimestampForLog } from '../cart/cartIdentity';
import { ShopAction } from '../cart/ShopAction';
import { CASH_ACTION_TYPES } from '../state';
import { shopDB } from './shopDB';
import { forgetSubmissions } from './submissionToken';

/**
 * Ends the cart that an answer belongs to. Another one may be at the counter by the time that the answer comes: that
 * one stays, and only the parked copy and the buyer tab of the ended cart go.
 */
export const cleanCart =
  (cartId?: number): AppThunk =>
  (dispatch, getState) => {
    const { shop, cash } = getState();
    if (getTimestampForLog(shop, cash) === cartId) {
      dispatch(ShopAction.cleanShop());
      return;
    }
    shopDB.cleanShop(cartId);
    forgetSubmissions(cartId);
    const data = cash.buyerList.filter(({ timestamp }) => timestamp !== cartId);
    dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_BUYER_LIST, data });
  };
