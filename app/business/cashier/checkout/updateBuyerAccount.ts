import { CashType } from '@/core/CashType';
import type { AppThunk } from '@/core/store/types';
import { storeFigures } from './changeBuyer';
import { fetchBuyerAccount } from './fetchBuyerAccount';

/** What the buyer at the counter owes by now. He may have repaid something, or bought more, since he was chosen. */
export const updateBuyerAccount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { buyer } = getState().cash;
  if (buyer.buyerId <= 0) return;
  const account = await fetchBuyerAccount(buyer.buyerId);
  if (account) dispatch(storeFigures({ ...buyer, ...account }, CashType.cash));
};
