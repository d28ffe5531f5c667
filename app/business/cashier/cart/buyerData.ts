import { TemporaryBuyerName } from '@/core/constants';
import type { AppThunk } from '@/core/store/types';
import { CASH_ACTION_TYPES } from '../actionTypes';
import type { BaseBuyerModel } from './buyerModel';
import { shopDB } from './shopDB';

const TAB_NUMBERS = [0, 1, 2];

/** The lowest number that no temporary buyer of the tabs has. */
export function getBuyerIndex(buyerList: readonly BaseBuyerModel[]): number {
  const taken = buyerList.filter(({ buyerId }) => buyerId === 0).map(({ buyerIndex }) => buyerIndex ?? 0);
  return TAB_NUMBERS.find((index) => !taken.includes(index)) ?? 0;
}

/** A buyer without an account, for the tab that the timestamp names. */
export const initTemporaryBuyerData = (
  timestamp: number | undefined,
  buyerList: readonly BaseBuyerModel[],
): BaseBuyerModel => ({
  buyerName: TemporaryBuyerName,
  buyerId: 0,
  creditAmount: 0,
  mainBuyerName: '',
  prestoreAmount: 0,
  creditAlarm: 0,
  timestamp,
  buyerIndex: getBuyerIndex(buyerList),
});

/**
 * Loads the buyers of the parked carts, the one at the counter first. Without any, a new cart begins, with a key of its
 * own: neither the backend nor the table of parked carts may take it for an earlier one of this run.
 */
export const initializationLocalCashBuyerData = (): AppThunk => (dispatch) => {
  const parked = shopDB.loadLocalShopBuyerList();
  const data = parked ? shopDB.loadLocalShopModelBuyer() : initTemporaryBuyerData(Date.now(), []);
  const buyerList = parked ?? (data && [data]);
  dispatch({ type: CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA, data, buyerList });
};
