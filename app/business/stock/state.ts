// The total of the batch settlement list.

export const FETCH_BATCHSALECOUNT_TOTAL = 'fetchBatchSaleCountTotal';

export interface BatchCountState {
  /** Batches that the settlement list's query matches. */
  totalSize: number;
}

export type BatchCountAction = { type: typeof FETCH_BATCHSALECOUNT_TOTAL; data: BatchCountState };

export function batchCountReducer(
  state: BatchCountState = { totalSize: 0 },
  action: BatchCountAction,
): BatchCountState {
  return action.type === FETCH_BATCHSALECOUNT_TOTAL ? { ...state, ...action.data } : state;
}

// The batch being entered: other screens choose its supplier.

export const ADD_BATCH = 'ADD_BATCH';
export const INIT_ADD_BATCH = 'INIT_ADD_BATCH';
export const ADD_BATCH_GOODS_LIST = 'ADD_BATCH_GOODS_LIST';

export interface AddBatchState {
  shipperName: string;
  /** Person id of the chosen supplier, -1 for none. */
  supplier_id: number;
  /** The batch number that the backend proposes for the supplier, -1 for none. */
  batchNumber: number;
  addProductModelList: unknown[];
  /** Take over the goods of the supplier's last batch. */
  enableFillLastProducts: boolean;
  /** Take over their stock too. */
  enableFillLastStocks?: boolean;
  /** 1 consignment, 2 own stock. */
  stallSaleMethod?: number;
}

export type AddBatchAction =
  | { type: typeof ADD_BATCH; data: Partial<AddBatchState> }
  | { type: typeof INIT_ADD_BATCH }
  | { type: typeof ADD_BATCH_GOODS_LIST; data: AddBatchState['addProductModelList'] };

const initialAddBatchState: AddBatchState = {
  shipperName: '',
  supplier_id: -1,
  batchNumber: -1,
  addProductModelList: [],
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
    case ADD_BATCH_GOODS_LIST:
      return { ...state, addProductModelList: action.data };
    default:
      return state;
  }
}

// What the supplier screens share.

export const SUPPLIER_LIST_PAGE = { GET_SUPPLIER_LIST: 'GET_SUPPLIER_LIST' } as const;

/** A contact of the phone that can be imported as a supplier. */
export interface SupplierContactEntry {
  name: string;
  phone: string;
}

export interface SupplierListPageState {
  supplierListMap: Map<string, unknown>;
  supplierList: { title: string; data: unknown[] }[];
  isRefreshSupplier: boolean;
  supplierCount: number;
  /** The contacts in sections by the first letter of their names. */
  supplierContactList: { title: string; data: SupplierContactEntry[] }[];
  /** Names and phones of all suppliers, each once. */
  supplierNameList: string[];
  supplierPhoneList: string[];
  supplierContactData: SupplierContactEntry[];
}

export interface SupplierManageState {
  supplierListPage: SupplierListPageState;
}

export type SupplierManageAction = {
  type: typeof SUPPLIER_LIST_PAGE.GET_SUPPLIER_LIST;
  data: Partial<SupplierListPageState>;
};

export const supplierInitState: SupplierListPageState = {
  supplierListMap: new Map(),
  supplierList: [],
  isRefreshSupplier: false,
  supplierCount: 0,
  supplierContactList: [],
  supplierNameList: [],
  supplierPhoneList: [],
  supplierContactData: [],
};

export function supplierManageReducer(
  state: SupplierManageState = { supplierListPage: supplierInitState },
  action: SupplierManageAction,
): SupplierManageState {
  return action.type === SUPPLIER_LIST_PAGE.GET_SUPPLIER_LIST
    ? { supplierListPage: { ...state.supplierListPage, ...action.data } }
    : state;
}
