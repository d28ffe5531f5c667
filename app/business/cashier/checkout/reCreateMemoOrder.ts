import { CashType } from '@/core/CashType';
import type { AppThunk } from '@/core/store/types';
import { requestCreateMemoOrderForPay } from '../requests';
import { createCashData } from './createCashData';

/** Makes the memo order that is being paid ready for the buyer who is set now. */
export const reCreateMemoOrder =
  (onDone: (success: boolean) => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { memoNo, buyer } = getState().cash;
    if (!memoNo) {
      onDone(false);
      return;
    }
    const buyerUid = buyer.buyerId;
    const reply = await requestCreateMemoOrderForPay(buyerUid, memoNo);
    const { cash } = getState();
    // The buyer may have been changed once more, or the payment left.
    const isReady = reply.code === 200 && cash.memoNo === memoNo && cash.buyer.buyerId === buyerUid;
    if (isReady) dispatch(createCashData({ ...reply.data, buyerUid, memoNo }, CashType.cashMemo));
    onDone(isReady);
  };
