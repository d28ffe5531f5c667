import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import type { ApiFailure } from '@/core/http/ApiResult';
import { createNoAnswerResult } from '@/core/http/httpClient';
import { quietly } from '@/core/http/tellOfFailure';
import type { AppThunk } from '@/core/store/types';
import { createTurns } from '@/login/loginTicket';
import { FETCH_ORDER_DETAIL_FOR_CODE, RESET_ORDERDETAIL_FOR_CODE_DATA } from './state';

/** Loads and resets take it: only the answer to the latest load belongs to what is on show. */
const takeTurn = createTurns();

const fetchOrderDetailForCodeByOrderNo =
  (orderNo: Id, onFailure: (failure: ApiFailure) => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isLatest = takeTurn();
    const reply = await quietly(() => apiService.fetchOrderDetailForCodeByOrderNo(orderNo));
    if (!isLatest()) return;
    if (reply.code === 200 && reply.data) {
      dispatch({ type: FETCH_ORDER_DETAIL_FOR_CODE, data: reply.data, orderNo: String(orderNo) });
    } else onFailure(reply.code === 200 ? createNoAnswerResult() : reply);
  };

const resetOrderDetailForCodeData = (): AppThunk => (dispatch) => {
  takeTurn();
  dispatch({ type: RESET_ORDERDETAIL_FOR_CODE_DATA, data: { orderNo: '', orderDetailForCodeData: {} } });
};

/** What the page of a memo order does with its record in the store. */
export const OrderDetailForCodeAction = { fetchOrderDetailForCodeByOrderNo, resetOrderDetailForCodeData };

export const fetchDeleteOrderForCodeByOrderNo = (orderNo: Id) => apiService.deleteMemo(orderNo);
