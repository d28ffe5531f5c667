import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { TakenOutMemo } from '@/core/api/memoApi';
import type { Id } from '@/core/api/types';
import { CashType } from '@/core/CashType';
import type { ApiResult } from '@/core/http/ApiResult';
import { watchPage } from '@/core/navigation/pageEntries';
import type { AppThunk } from '@/core/store/types';
import { ConfigData } from '../cart/ConfigData';
import { getTimestampForLog } from '../cart/cartIdentity';
import { setLastGoodsGrossWeight } from '../cart/lastGoodsGrossWeight';
import { requestCreateMemoOrderForPay } from '../requests';
import { cleanCart } from './cleanCart';
import { createCashData } from './createCashData';
import { cancelMemoWithComplement, takeMemo } from './memoLocks';
import { mustWaitForOrder, openOrderCart } from './openOrderCart';

// Memo orders that are changed or paid.

/** Makes a memo order ready to be paid. */
export const createMemoOrder =
  (
    buyerUid: number,
    buyerName: string,
    memoNo: string,
    onDone: (success: boolean) => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (dispatch(mustWaitForOrder())) return onDone(false);
    const isHere = watchPage();
    const endWait = Loading.waitingTouch();
    const reply = await takeMemo(memoNo, () => requestCreateMemoOrderForPay(buyerUid, memoNo));
    endWait();
    const isReady = reply.code === 200 && isHere();
    if (isReady) {
      dispatch(createCashData({ ...reply.data, buyerUid, memoNo }, CashType.cashMemo));
      dispatch(openOrderCart({ order: {}, kind: CashType.cashMemo, buyerUid, buyerName }));
    } else if (reply.code === 200) {
      void cancelMemoWithComplement(memoNo);
    }
    onDone(isReady);
  };

let isIdle = true;

/** Takes a memo order out into the cart to be changed. Does nothing while another one is on its way. */
export const memoFetch =
  (orderNo: Id, onReply: (reply: ApiResult<TakenOutMemo>) => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!isIdle || dispatch(mustWaitForOrder())) return;
    isIdle = false;
    const isHere = watchPage();
    const reply = await takeMemo(orderNo, () => apiService.takeCodeOrder(orderNo));
    isIdle = true;
    if (reply.code === 200 && !isHere()) {
      void cancelMemoWithComplement(orderNo);
      return;
    }
    if (reply.code === 200) dispatch(openMemo(reply.data));
    onReply(reply);
  };

const openMemo =
  ({ buyerUid, buyerName, reserverPersonName, reserverPersonPhone, ...order }: TakenOutMemo): AppThunk =>
  (dispatch) => {
    const lines = order.calculationItemList ?? [];
    const { saleMangerName: name, saleMangerPersonId: id } = lines[0] ?? {};
    dispatch(openOrderCart({ order, buyerUid, buyerName, manager: { name, id } }));
    setLastGoodsGrossWeight(Number(lines.at(-1)?.grossWeight) || 0);
    if (reserverPersonName || reserverPersonPhone) {
      ConfigData.getIntance().bookInfo = {
        reserverPersonName: reserverPersonName ?? '',
        reserverPersonPhone: reserverPersonPhone ?? '',
      };
    }
  };

/**
 * Gives back the memo order that the cart edits or pays. The cart ends at once: what the cashier sells while the answer
 * is on its way belongs to the next one.
 */
export const cancelMemo =
  (onDone?: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { shop, cash } = getState();
    const memoNo = shop.orderNo || cash.memoNo;
    if (!memoNo) return;
    dispatch(cleanCart(getTimestampForLog(shop, cash)));
    await cancelMemoWithComplement(memoNo);
    onDone?.();
  };
