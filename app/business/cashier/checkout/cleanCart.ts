import type { AppThunk } from '@/core/store/types';
import { getOwner } from '@/login/getLocalStorageKey';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { getTimestampForLog } from '../cart/cartIdentity';
import { ShopAction } from '../cart/ShopAction';
import { shopDB } from '../cart/shopDB';
import { forgetSubmissions } from '../cart/submissionToken';
import { fetchRequestGoodsArrayFromContentMap, goodsText } from '../cart/wireForm';
import { forgetMemo } from './memoLocks';
import type { OpenSale } from './openSale';

/** What a cart sells, at the counter or parked; nothing for one that is gone. */
export const soldIn =
  (cartId?: number): AppThunk<string | undefined> =>
  (_dispatch, getState) => {
    const { shop, cash } = getState();
    const isOpen = getTimestampForLog(shop, cash) === cartId;
    const cart = isOpen ? shop : shopDB.loadLocalShopModelByTimestamp(cartId);
    if (!cart) return undefined;
    return goodsText(fetchRequestGoodsArrayFromContentMap(cart.contentMap), cart.chargeOrderFree);
  };

/**
 * Ends the cart that an answer belongs to. Another one may be at the counter by the time that the answer comes: that
 * one stays, and only the parked copy and the buyer tab of the ended cart go.
 */
export const cleanCart =
  (cartId?: number): AppThunk =>
  (dispatch, getState) => {
    const { shop, cash } = getState();
    if (getTimestampForLog(shop, cash) === cartId) {
      if (shop.isEditMemo && shop.orderNo) forgetMemo(shop.orderNo);
      dispatch(ShopAction.cleanShop());
      return;
    }
    shopDB.cleanShop(cartId);
    forgetSubmissions(cartId);
    const data = cash.buyerList.filter(({ timestamp }) => timestamp !== cartId);
    dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_BUYER_LIST, data });
  };

/**
 * Ends a cart that was sold by a login that has ended meanwhile: it must not come back with the next one. Should the same
 * person be at the counter again, he may have changed it by now, and sending it tells what has become of it.
 */
export function dropCart({ cartId, owner }: OpenSale): void {
  const { personId, stallId } = getOwner();
  if (personId === owner.personId && stallId === owner.stallId) return;
  shopDB.cleanShop(cartId, owner);
  forgetSubmissions(cartId, undefined, owner);
}
