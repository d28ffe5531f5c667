/*
 * Gathers the steps of a checkout, from buyer and order to memo and completed sale, into one
 * object, so that screens reach them through a single import. The steps live in their own modules;
 * callers such as the buyer list dispatch what these functions return.
 */
import { CASH_ACTION_TYPES } from '../actionTypes';
import { getBuyerIndex, initializationLocalCashBuyerData, initTemporaryBuyerData } from '../cart/buyerData';
import { canChangeBuyer, changeBuyer, changeSaleManager } from './changeBuyer';
import { createCashData } from './createCashData';
import { createCashOrder } from './createCashOrder';
import { memoCreate } from './memoCreate';
import { cancelLocalMemo, cancelMemoWithComplement } from './memoLocks';
import { cancelMemo, createMemoOrder, memoFetch } from './memoOrders';
import { reCreateMemoOrder } from './reCreateMemoOrder';
import { changeBasicOrder, changeOrder, returnGood } from './reopenedOrders';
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
  createMemoOrder,
  reCreateMemoOrder,
  changeOrder,
  changeBasicOrder,
  returnGood,
  memoCreate,
  initializationLocalCashBuyerData,
  // Built here because it is a plain action without a payload, with no work to do before the
  // dispatch.
  cleanCashData: () => ({ type: CASH_ACTION_TYPES.CASH_CLEAN_CACHE_DATA }),
  memoFetch,
  cancelMemo,
  cancelMemoWithComplement,
  cancelLocalMemo,
  gatheringSuccess,
  returnGoodSuccess,
};
