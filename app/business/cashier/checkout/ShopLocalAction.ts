import type { AppThunk } from '@/core/store/types';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { openParkedCart } from '../cart/changeCart';
import { shopDB } from '../cart/shopDB';
import { cancelForgottenMemos } from './memoLocks';

export const ShopLocalAction = {
  /** Opens the parked cart that was at the counter last, or an empty one. */
  initializationLocalShoppingCartData: (): AppThunk => (dispatch) => {
    const cart = shopDB.loadLocalShopModel();
    dispatch(openParkedCart(cart));
    if (cart?.saleManager) {
      dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_SALE_MANAGER, data: cart.saleManager });
    }
  },

  /** Gives back the memo orders that were taken out when the app ended. */
  resetLocalMemoData: (): AppThunk<Promise<void>> => () => cancelForgottenMemos(),
};
