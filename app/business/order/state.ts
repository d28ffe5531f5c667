/*
 * Holds three separate pieces of store state: how order lists show an order, the memo order on its
 * detail screen, and the order list behind a shift figure. Each has its own action types and a
 * pure reducer that returns the same state object for actions it does not know. No reducer reads
 * the state of another.
 */
import type { MemoDetailData } from '../../core/api/memoApi';
import type { OrderListItem } from '../../core/api/orderLists';
import { appActionTypes } from '../../login/appActionTypes';

// How order lists show an order.

/** "1": overview, "2": with its goods lines. */
export type OrderShowModel = '1' | '2';

export interface OrderModeState {
  showModel: OrderShowModel;
}

/**
 * The model sits on the action itself, not under data as in the other actions here.
 */
export type OrderModeAction = { type: typeof appActionTypes.ORDER_MODE_SWITCH; showModel: OrderShowModel };

export function orderModeReducer(
  state: OrderModeState = { showModel: '1' },
  action: OrderModeAction,
): OrderModeState {
  // Lists start with the overview, "1", until the first switch.
  return action.type === appActionTypes.ORDER_MODE_SWITCH ? { ...state, showModel: action.showModel } : state;
}

// The memo order on the memo detail screen.

export const FETCH_ORDER_DETAIL_FOR_CODE = 'FETCH_ORDER_DETAIL_FOR_CODE';
export const RESET_ORDERDETAIL_FOR_CODE_DATA = 'RESET_ORDERDETAIL_FOR_CODE_DATA';

export interface OrderDetailForCodeState {
  /**
   * Empty until a memo order has been loaded.
   */
  orderNo: string;
  orderDetailForCodeData: MemoDetailData;
  /**
   * Only the reset action can set this; loading an order keeps the value that is there.
   */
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
      // The former order's data is replaced, not merged, so none of its fields can show up in the
      // next order. The number is set in the same step, which keeps the two together.
      return { ...state, orderDetailForCodeData: { ...action.data }, orderNo: action.orderNo };
    case RESET_ORDERDETAIL_FOR_CODE_DATA:
      // The sender decides what is reset: fields missing from data keep their values, and an empty
      // object changes none.
      return { ...state, ...action.data };
    default:
      return state;
  }
}

// The orders behind a figure of the shift statistics.

export const FETCH_BATCHORDE_LIST = 'fetchBatchOrderList';
export const BATCHORDE_LIST_CLEAN_DATA = 'BATCHORDE_LIST_CLEAN_DATA';

export interface BatchOrderListState {
  searchName: string;
  /** 1 all, 2 settled, 3 credit. */
  searchType: number;
  pageSize: number;
  /** The page last loaded. */
  pageNo: number;
  /**
   * 0 in either date sets no limit.
   */
  startDate: number;
  endDate: number;
  /** The orders on show. */
  orderList: OrderListItem[];
  /** All orders loaded. */
  originOrderList: OrderListItem[];
  orderCount: number;
  /**
   * On credit lists this is the sum still owed, otherwise the sales.
   */
  saleAmount: number;
}

export type BatchOrderListAction =
  | { type: typeof FETCH_BATCHORDE_LIST; data: Partial<BatchOrderListState> }
  | { type: typeof BATCHORDE_LIST_CLEAN_DATA };

export const initialBatchOrderListState: BatchOrderListState = {
  searchName: '',
  searchType: 1,
  pageSize: 10,
  pageNo: 1,
  startDate: 0,
  endDate: 0,
  orderList: [],
  originOrderList: [],
  orderCount: 0,
  saleAmount: 0,
};

export function batchOrderListReducer(
  state: BatchOrderListState = initialBatchOrderListState,
  action: BatchOrderListAction,
): BatchOrderListState {
  switch (action.type) {
    case FETCH_BATCHORDE_LIST:
      // Rows in data take the place of the stored ones; nothing is appended here.
      return { ...state, ...action.data };
    case BATCHORDE_LIST_CLEAN_DATA:
      // A copy, so the state is a new object and the shared initial one is not handed out.
      return { ...initialBatchOrderListState };
    default:
      return state;
  }
}
