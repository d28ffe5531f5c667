/*
 * Holds the memo order on show in the store. A fetch replaces the record and its number together,
 * so the two belong to the same order; a reset merges the partial state that its action carries.
 */
import type { MemoDetailData } from '@/core/api/memoApi';

// The memo order on the memo detail screen.

export const FETCH_ORDER_DETAIL_FOR_CODE = 'FETCH_ORDER_DETAIL_FOR_CODE';
export const RESET_ORDERDETAIL_FOR_CODE_DATA = 'RESET_ORDERDETAIL_FOR_CODE_DATA';

export interface OrderDetailForCodeState {
  orderNo: string;
  orderDetailForCodeData: MemoDetailData;
  orderType?: number;
}

export type OrderDetailForCodeAction =
  | { type: typeof FETCH_ORDER_DETAIL_FOR_CODE; data: MemoDetailData; orderNo: string }
  | { type: typeof RESET_ORDERDETAIL_FOR_CODE_DATA; data: Partial<OrderDetailForCodeState> };

const initialOrderDetailForCodeState: OrderDetailForCodeState = { orderNo: '', orderDetailForCodeData: {} };

export function orderDetailForCodeReducer(
  state: OrderDetailForCodeState = initialOrderDetailForCodeState,
  action: OrderDetailForCodeAction,
): OrderDetailForCodeState {
  switch (action.type) {
    case FETCH_ORDER_DETAIL_FOR_CODE:
      // The spread gives the store its own top-level object; nested values are still shared with
      // the reply.
      return { ...state, orderDetailForCodeData: { ...action.data }, orderNo: action.orderNo };
    case RESET_ORDERDETAIL_FOR_CODE_DATA:
      // Fields that the payload leaves out keep their values.
      return { ...state, ...action.data };
    default:
      return state;
  }
}
