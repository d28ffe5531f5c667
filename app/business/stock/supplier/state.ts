// What the supplier screens share.

export const SUPPLIER_LIST_PAGE = {
  GET_SUPPLIER_LIST: 'GET_SUPPLIER_LIST',
  SET_REFRESH_SUPPLIER_LIST: 'SUPPLIER_LIST_PAGE.REFRESH_SUPPLIER_LIST',
} as const;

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

export type SupplierManageAction =
  | { type: typeof SUPPLIER_LIST_PAGE.GET_SUPPLIER_LIST; data: Partial<SupplierListPageState> }
  | { type: typeof SUPPLIER_LIST_PAGE.SET_REFRESH_SUPPLIER_LIST };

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
  const change = (data: Partial<SupplierListPageState>): SupplierManageState => ({
    ...state,
    supplierListPage: { ...state.supplierListPage, ...data },
  });
  switch (action.type) {
    case SUPPLIER_LIST_PAGE.GET_SUPPLIER_LIST:
      return change(action.data);
    case SUPPLIER_LIST_PAGE.SET_REFRESH_SUPPLIER_LIST:
      return change({ isRefreshSupplier: true });
    default:
      return state;
  }
}
