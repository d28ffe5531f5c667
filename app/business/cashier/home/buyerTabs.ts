import { analyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import type { AppThunk } from '@/core/store/types';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { initTemporaryBuyerData } from '../cart/buyerData';
import { type BaseBuyerModel, parkedBuyer } from '../cart/buyerModel';
import { clearCounter, openParkedCart } from '../cart/changeCart';
import { isPricing } from '../cart/pricing';
import { ShopAction } from '../cart/ShopAction';
import { shopDB } from '../cart/shopDB';

/** As many buyers as the counter serves at once. */
export const MOST_TABS = 3;

/** A real buyer has one tab at most; temporary ones are told apart by their numbers. */
export const isSameTab = (a: BaseBuyerModel, b: BaseBuyerModel): boolean =>
  a.buyerId === b.buyerId && (a.buyerId !== 0 || (a.buyerIndex ?? 0) === (b.buyerIndex ?? 0));

/**
 * Keeps the buyer's cart and takes it from the counter. A tab that was never used has no record yet: it gets one, or
 * it would be gone after a restart. Gives the buyer with the key of that record.
 */
const park =
  (buyer: BaseBuyerModel, spareKey: number): AppThunk<BaseBuyerModel> =>
  (dispatch) => {
    const timestamp = buyer.timestamp || spareKey;
    dispatch(ShopAction.updateLocalShopDataBuyerData({ ...parkedBuyer(buyer), timestamp }, timestamp));
    dispatch(ShopAction.updateLocalShopDataActive(false, timestamp));
    return { ...buyer, timestamp };
  };

/** Brings the cart of another tab to the counter. */
export const switchBuyer =
  (buyer: BaseBuyerModel, tabs: readonly BaseBuyerModel[]): AppThunk =>
  (dispatch, getState) => {
    // The reply would find another cart open, and the goods that were just added would be lost.
    if (isPricing()) return;
    const { timestamp } = getState().cash.buyer;
    dispatch(clearCounter());
    dispatch(ShopAction.updateLocalShopDataActive(false, timestamp));
    dispatch(ShopAction.updateLocalShopDataActive(true, buyer.timestamp));
    const cart = shopDB.loadLocalShopModelByTimestamp(buyer.timestamp);
    dispatch(openParkedCart(cart));
    dispatch({
      type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA,
      data: buyer,
      buyerList: [...tabs],
      saleManager: cart?.saleManager,
    });
  };

/** Opens an empty cart for a buyer without an account, beside those that are open. */
export const addBuyerTab =
  (tabs: readonly BaseBuyerModel[]): AppThunk =>
  (dispatch, getState) => {
    if (isPricing() || tabs.length >= MOST_TABS) return;
    const now = Date.now();
    const before = getState().cash.buyer;
    const parked = dispatch(park(before, now + 1));
    const added = initTemporaryBuyerData(now, tabs);
    const others = tabs.map((tab) => (tab === before || isSameTab(tab, before) ? parked : tab));
    dispatch(clearCounter());
    dispatch({
      type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA,
      data: added,
      buyerList: [...others, added],
    });
    dispatch(ShopAction.updateLocalShopDataBuyerData(added, now));
    serviceAnalytics(analyticEvent.OrderMultiCustom);
  };
