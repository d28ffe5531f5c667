import type { Id } from '@/core/api/types';
import type { AppThunk } from '@/core/store/types';
import { getOwner, type Owner } from '@/login/getLocalStorageKey';
import { takeLoginTicket } from '@/login/loginTicket';
import { getTimestampForLog } from '../cart/cartIdentity';

/** Which cart is paid, and for whom. */
export interface OpenSale {
  cartId?: number;
  /** The order that the cart changes. */
  changedOrderNo?: Id;
  buyerId: number;
  buyerName: string;
  /** Whoever has sold it. */
  owner: Owner;
  /** Whether his login still lasts. */
  isLoggedIn: () => boolean;
}

/**
 * The sale at the counter. Whoever sends a checkout takes it along: by the time that the answer comes, another buyer
 * may be at the counter, or another cashier.
 */
export const openSale = (): AppThunk<OpenSale> => (_dispatch, getState) => {
  const { shop, cash } = getState();
  const { buyerId, buyerName } = cash.buyer;
  const cartId = getTimestampForLog(shop, cash);
  const changedOrderNo = shop.isEditMemo ? undefined : shop.orderNo;
  return { cartId, changedOrderNo, buyerId, buyerName, owner: getOwner(), isLoggedIn: takeLoginTicket() };
};
