/*
 * Holds the batch order list in the store: the query last loaded, its rows and its totals. One
 * action merges new values into the state, the other puts back the initial ones.
 */
import type { OrderListItem } from '@/core/api/orderLists';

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
  startDate: number;
  endDate: number;
  /** The orders on show. */
  orderList: OrderListItem[];
  /** All orders loaded. */
  originOrderList: OrderListItem[];
  /**
   * Taken from the reply, not counted from the rows, so it can exceed the orders loaded so far.
   */
  orderCount: number;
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
      // The merge is shallow: fields left out stay, but orderList is replaced whole, so the sender
      // must join the pages beforehand.
      return { ...state, ...action.data };
    case BATCHORDE_LIST_CLEAN_DATA:
      return { ...initialBatchOrderListState };
    default:
      // The same object goes back, so foreign actions count as no change.
      return state;
  }
}
