import { CASH_ACTION_TYPES } from '../actionTypes';
import { getBuyerIndex, initializationLocalCashBuyerData, initTemporaryBuyerData } from '../cart/buyerData';
import { cancelLocalMemo } from './cancelLocalMemo';
import { canChangeBuyer, changeBuyer, changeSaleManager } from './changeBuyer';
import { createCashData } from './createCashData';
import { createCashOrder } from './createCashOrder';
import { cancelMemo, memoCreate, reCreateMemoOrder } from './memoOrders';
import { gatheringSuccess, returnGoodSuccess } from './saleCompletion';

/** What carries a sale from the cart to the backend. */
export const CashAction = {
  createCashData,
  changeBuyer,
  canChangeBuyer,
  initTemporaryBuyerData,
  getBuyerIndex,
  changeSaleManager,
  createCashOrder,
  reCreateMemoOrder,
  memoCreate,
  initializationLocalCashBuyerData,
  cleanCashData: () => ({ type: CASH_ACTION_TYPES.CASH_CLEAN_CACHE_DATA }),
  cancelMemo,
  cancelLocalMemo,
  gatheringSuccess,
  returnGoodSuccess,
};
