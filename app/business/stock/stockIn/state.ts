// The batch being entered: other screens choose its supplier.

export const ADD_BATCH = 'ADD_BATCH';
export const INIT_ADD_BATCH = 'INIT_ADD_BATCH';

export interface AddBatchState {
  shipperName: string;
  /** Person id of the chosen supplier, -1 for none. */
  supplier_id: number;
  /** The batch number that the backend proposes for the supplier, -1 for none. */
  batchNumber: number;
  /** Take over the goods of the supplier's last batch. */
  enableFillLastProducts: boolean;
  /** Take over their stock too. */
  enableFillLastStocks?: boolean;
  /** 1 consignment, 2 own stock. */
  stallSaleMethod?: number;
}

export type AddBatchAction =
  { type: typeof ADD_BATCH; data: Partial<AddBatchState> } | { type: typeof INIT_ADD_BATCH };

export const initialAddBatchState: AddBatchState = {
  shipperName: '',
  supplier_id: -1,
  batchNumber: -1,
  enableFillLastProducts: false,
};

export function addBatchReducer(
  state: AddBatchState = initialAddBatchState,
  action: AddBatchAction,
): AddBatchState {
  switch (action.type) {
    case ADD_BATCH:
      return { ...state, ...action.data };
    case INIT_ADD_BATCH:
      return { ...initialAddBatchState };
    default:
      return state;
  }
}
