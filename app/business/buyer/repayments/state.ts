import type { RepaidOrder } from '@/core/api/statisticsApi';

// The repayments of a shift, loaded page by page.

export const GET_REPAT_LIST = 'getRepayList';

export interface RepayListState {
  /** The search text. */
  condition: string;
  startDate: number;
  endDate: number;
  /** The page last loaded. */
  pageNo: number;
  pageSize: number;
  // Undefined until they have come.
  totalRepayAmount?: number;
  repayCustomerCount?: number;
  repayCount?: number;
  pageList: RepaidOrder[];
}

export type RepayListAction = { type: typeof GET_REPAT_LIST; data: Partial<RepayListState> };

const initialRepayListState: RepayListState = {
  condition: '',
  startDate: 0,
  endDate: 0,
  pageNo: 1,
  pageSize: 10,
  pageList: [],
};

export function repayListReducer(
  state: RepayListState = initialRepayListState,
  action: RepayListAction,
): RepayListState {
  return action.type === GET_REPAT_LIST ? { ...state, ...action.data } : state;
}
