import { apiService } from '../../../core/api/apiService';
import type { AppThunk } from '../../../core/store/types';
import { BUYER_ACTION_TYPES } from '../state';

/** Makes the buyer the one of the credit note that is being entered, with what the buyer owes already. */
export const creditBTBuyer =
  (buyerName: string, buyerId: number, mainBuyerName?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await apiService.fetchBuyerCreditAmount(buyerId);
    if (reply.code !== 200) return;
    const { creditAmount, prestoreAmount, creditAlarm, firstCreditTime } = reply.data ?? {};
    dispatch({
      type: BUYER_ACTION_TYPES.BUYER_BT_SELECT,
      data: {
        buyerId,
        buyerName,
        mainBuyerName,
        creditAmount: Number(creditAmount ?? 0),
        prestoreAmount: Number(prestoreAmount ?? 0),
        creditAlarm: Number(creditAlarm ?? 0),
        firstCreditTime,
      },
    });
  };
