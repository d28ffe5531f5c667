import type { AppThunk } from '../../../core/store/types';
import { getTimestampForLog } from '../cart/cartIdentity';

/** Which cart is paid, and for whom. */
export interface OpenSale {
  cartId?: number;
  buyerId: number;
  buyerName: string;
}

/**
 * The sale at the counter. Whoever sends a checkout takes it along: by the time that the answer comes, another buyer
 * may be at the counter.
 */
export const openSale = (): AppThunk<OpenSale> => (_dispatch, getState) => {
  const { shop, cash } = getState();
  const { buyerId, buyerName } = cash.buyer;
  return { cartId: getTimestampForLog(shop, cash), buyerId, buyerName };
};
