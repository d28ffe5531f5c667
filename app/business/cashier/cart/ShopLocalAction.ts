import type { AppThunk } from '../../../core/store/types';
import { cancelLocalMemo } from '../checkout/cancelLocalMemo';
import { getLocalMemoCashNo } from '../checkout/memoCashNo';
import { shopDB } from '../checkout/shopDB';
import { SHOP_ACTION_TYPES } from '../shopState';
import { CASH_ACTION_TYPES } from '../state';

export const ShopLocalAction = {
  /** Opens the parked cart that was at the counter last, or an empty one. */
  initializationLocalShoppingCartData: (): AppThunk => (dispatch) => {
    const cart = shopDB.loadLocalShopModel();
    dispatch({ type: SHOP_ACTION_TYPES.SHOP_INITIALIZATION_LOCAL_DATA, data: cart ?? {} });
    if (cart?.saleManager) {
      dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_SALE_MANAGER, data: cart.saleManager });
    }
  },

  /** Gives back a memo order whose payment ended with the app. */
  resetLocalMemoData: (): AppThunk<Promise<void>> => async (dispatch) => {
    const memoNo = await getLocalMemoCashNo();
    if (memoNo) await dispatch(cancelLocalMemo(memoNo));
  },
};
