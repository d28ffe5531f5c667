export const GET_REPAT_LIST = 'getRepayList';

/** The period whose repayments were listed last, in milliseconds; 0 before that. */
export interface RepayListState {
  startDate: number;
  endDate: number;
}

export type RepayListAction = { type: typeof GET_REPAT_LIST; data: RepayListState };

const initialRepayListState: RepayListState = { startDate: 0, endDate: 0 };

export function repayListReducer(
  state: RepayListState = initialRepayListState,
  action: RepayListAction,
): RepayListState {
  return action.type === GET_REPAT_LIST ? { ...state, ...action.data } : state;
}
