// What the supplier screens share.

export const SUPPLIER_LIST_PAGE = {
  GET_SUPPLIER_LIST: 'GET_SUPPLIER_LIST',
} as const;

/** A contact of the phone that can be imported as a supplier. */
export interface SupplierContactEntry {
  name: string;
  phone: string;
}

export interface SupplierListPageState {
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

export interface SupplierManageAction {
  type: typeof SUPPLIER_LIST_PAGE.GET_SUPPLIER_LIST;
  data: Partial<SupplierListPageState>;
}

export const supplierInitState: SupplierListPageState = {
  supplierContactList: [],
  supplierNameList: [],
  supplierPhoneList: [],
  supplierContactData: [],
};

export function supplierManageReducer(
  state: SupplierManageState = { supplierListPage: supplierInitState },
  action: SupplierManageAction,
): SupplierManageState {
  if (action.type !== SUPPLIER_LIST_PAGE.GET_SUPPLIER_LIST) return state;
  return { ...state, supplierListPage: { ...state.supplierListPage, ...action.data } };
}
