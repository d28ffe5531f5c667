import { createGridGoods } from '@/business/cashier/grid/goodsList';
import type { StallUnit } from '@/business/goods/models';
import { requestGoodsUnitList } from '@/business/goods/requests';
import { apiService } from '@/core/api/apiService';
import type { ApiResult } from '@/core/http/ApiResult';
import type { AppThunk } from '@/core/store/types';
import { takeLoginTicket } from '@/login/loginTicket';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';

const COUNTS = 1;

/** Keeps the stall's goods and units in the store. */
export const ProductAction = {
  /** Pinned to the top, then the newest, then pinned to the bottom. Each gets the key that the cart files it under. */
  productSort: createGridGoods,

  /** Without an answer the goods stay as they were. */
  getCashProductList: (): AppThunk<Promise<ApiResult<unknown>>> => async (dispatch) => {
    const isSameLogin = takeLoginTicket();
    const reply = await apiService.fetchFreeStallCashierProductList();
    if (reply.code !== 200) return reply;
    if (isSameLogin()) {
      const data = ProductAction.productSort(reply.data ?? []);
      dispatch({ type: MINI_ORDER_ACTION_TYPES.CASH_PRODUCT_LIST, data });
    }
    return reply;
  },

  /** The units that count. */
  getAllUnitData: (): AppThunk<Promise<ApiResult<StallUnit[]>>> => async (dispatch) => {
    const isSameLogin = takeLoginTicket();
    const reply = await requestGoodsUnitList();
    if (reply.code !== 200) return reply;
    const data = reply.data.filter(({ unitType }) => unitType === COUNTS);
    if (isSameLogin()) dispatch({ type: MINI_ORDER_ACTION_TYPES.PRODUCT_UNIT_DATA, data });
    return { ...reply, data };
  },
};
