import type { AppThunk } from '@/core/store/types';
import { fetchGoodsArrayFromContentMap } from './contentMap';
import { setLastGoodsGrossWeight } from './lastGoodsGrossWeight';
import type { ParkedCart } from './shopDB';
import { SHOP_ACTION_TYPES } from './state';

// One cart makes room for another. The truck that is being loaded goes with its cart: it is no other buyer's tare.

/** Empties the counter. */
export const clearCounter = (): AppThunk => (dispatch) => {
  dispatch({ type: SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA });
  setLastGoodsGrossWeight(0);
};

/** Brings a parked cart to the counter; without one, an empty cart is there. */
export const openParkedCart =
  (cart: ParkedCart | null): AppThunk =>
  (dispatch) => {
    dispatch({ type: SHOP_ACTION_TYPES.SHOP_INITIALIZATION_LOCAL_DATA, data: cart ?? {} });
    const last = fetchGoodsArrayFromContentMap(cart?.contentMap).at(-1);
    setLastGoodsGrossWeight(Number(last?.grossWeight) || 0);
  };
