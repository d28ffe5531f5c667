// The total of the batch settlement list.

export const FETCH_BATCHSALECOUNT_TOTAL = 'fetchBatchSaleCountTotal';

export interface BatchCountState {
  /** Batches that the settlement list's query matches; nothing while the answer to it hasn't come. */
  totalSize?: number;
}

export type BatchCountAction = { type: typeof FETCH_BATCHSALECOUNT_TOTAL; data: BatchCountState };

export function batchCountReducer(
  state: BatchCountState = { totalSize: 0 },
  action: BatchCountAction,
): BatchCountState {
  return action.type === FETCH_BATCHSALECOUNT_TOTAL ? { ...state, ...action.data } : state;
}
