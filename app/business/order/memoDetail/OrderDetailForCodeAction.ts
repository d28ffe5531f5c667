import { apiService } from '../../../core/api/apiService';
import type { Id } from '../../../core/api/types';
import type { AppThunk } from '../../../core/store/types';
import { FETCH_ORDER_DETAIL_FOR_CODE, RESET_ORDERDETAIL_FOR_CODE_DATA } from './state';

/** Counts loads and resets: only the answer to the latest load belongs to what is on show. */
let latest = 0;

const fetchOrderDetailForCodeByOrderNo =
  (orderNo: Id, onFailure: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    latest += 1;
    const own = latest;
    const reply = await apiService.fetchOrderDetailForCodeByOrderNo(orderNo);
    if (own !== latest) return;
    if (reply.code === 200 && reply.data) {
      dispatch({ type: FETCH_ORDER_DETAIL_FOR_CODE, data: reply.data, orderNo: String(orderNo) });
    } else {
      onFailure();
    }
  };

const resetOrderDetailForCodeData = (): AppThunk => (dispatch) => {
  latest += 1;
  dispatch({ type: RESET_ORDERDETAIL_FOR_CODE_DATA, data: { orderNo: '', orderDetailForCodeData: {} } });
};

/** What the page of a memo order does with its record in the store. */
export const OrderDetailForCodeAction = { fetchOrderDetailForCodeByOrderNo, resetOrderDetailForCodeData };

export const fetchDeleteOrderForCodeByOrderNo = (orderNo: Id) => apiService.deleteMemo(orderNo);
