import type { PictureList } from '../common/component/form/pictures/PictureItem';
import type { CashGoods } from '../core/api/cashierApi';

export const MINI_ORDER_ACTION_TYPES = {
  MINI_HOME_TAB: 'MINI_HOME_TAB',
  NORMAL_ORDER_UPDATE: 'NORMAL_ORDER_UPDATE',
  NORMAL_ORDER_CLEAN: 'NORMAL_ORDER_CLEAN',
  WHITE_ORDER_UPDATE: 'WHITE_ORDER_UPDATE',
  WHITE_ORDER_CLEAN: 'WHITE_ORDER_CLEAN',
  CHANGE_WHITE_ORDER_UPDATE: 'CHANGE_WHITE_ORDER_UPDATE',
  CHANGE_WHITE_ORDER_CLEAN: 'CHANGE_WHITE_ORDER_CLEAN',
  CASH_PRODUCT_LIST: 'CASH_PRODUCT_LIST',
  PRODUCT_UNIT_DATA: 'PRODUCT_UNIT_DATA',
} as const;

/** The buyer of an order or a credit slip; `personId` 0 is the temporary buyer. */
export interface MiniBuyerInfo {
  personId?: number;
  name?: string;
  /** What the buyer owes, once it is known. */
  creditAmount?: number;
}

// A change of an order: what the cart itself doesn't hold.

export interface NormalOrderState {
  /** Replaced as a whole, never merged. */
  buyerInfo: MiniBuyerInfo;
  /** Discount and payment as typed. */
  discountAmount: string;
  payAmount: string;
  remark?: string;
  /** As "YYYY年MM月DD日HH:mm". */
  replenishCreateTime?: string | null;
  /** What was paid before. */
  paymentAmount?: number;
  /** For the next submission. */
  idempotentToken?: string;
}

export type NormalOrderAction =
  | { type: typeof MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_UPDATE; data: Partial<NormalOrderState> }
  | { type: typeof MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_CLEAN };

const initialNormalOrderState: NormalOrderState = { buyerInfo: {}, discountAmount: '', payAmount: '' };

export function normalOrderReducer(
  state: NormalOrderState = initialNormalOrderState,
  action: NormalOrderAction,
): NormalOrderState {
  switch (action.type) {
    case MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_UPDATE:
      return { ...state, ...action.data };
    case MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_CLEAN:
      return { ...initialNormalOrderState };
    default:
      return state;
  }
}

// Credit slips: one being written and one being changed.

export interface WhiteOrderData {
  buyerInfo: MiniBuyerInfo;
  /** The pictures, followed by the place of the add-picture button. */
  imgs: PictureList;
  /** As "YYYY年MM月DD日HH:mm"; null for the current time. */
  creditTime?: string | null;
  /** As typed. */
  creditAmount?: string;
  creditAmountValid?: unknown;
  remark?: string;
  // Only on a slip that is changed.
  orderNo?: string;
  /** 2: something was repaid, so the buyer stays. */
  btModifyFlag?: number;
}

export interface WhiteOrderState {
  normalData: WhiteOrderData;
  changeData?: Partial<WhiteOrderData>;
}

export type WhiteOrderAction =
  | {
      type:
        | typeof MINI_ORDER_ACTION_TYPES.WHITE_ORDER_UPDATE
        | typeof MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_UPDATE;
      data: Partial<WhiteOrderData>;
    }
  | {
      type:
        | typeof MINI_ORDER_ACTION_TYPES.WHITE_ORDER_CLEAN
        | typeof MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_CLEAN;
    };

const emptyWhiteOrder = (): WhiteOrderData => ({ buyerInfo: {}, imgs: [] });

export function miniWhiteOrderReducer(
  state: WhiteOrderState = { normalData: emptyWhiteOrder() },
  action: WhiteOrderAction,
): WhiteOrderState {
  switch (action.type) {
    case MINI_ORDER_ACTION_TYPES.WHITE_ORDER_UPDATE:
      return { ...state, normalData: { ...state.normalData, ...action.data } };
    case MINI_ORDER_ACTION_TYPES.WHITE_ORDER_CLEAN:
      // The next slip often belongs to the same day.
      return { normalData: { ...emptyWhiteOrder(), creditTime: state.normalData.creditTime } };
    case MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_UPDATE:
      return { ...state, changeData: { ...state.changeData, ...action.data } };
    case MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_CLEAN:
      return { ...state, changeData: emptyWhiteOrder() };
    default:
      return state;
  }
}

// The stall's goods and units.

export interface StallUnit {
  unitKey: string;
  unitName: string;
  /** 1 counts, any other weighs. */
  unitType: number;
}

export interface ProductState {
  /** In the order of the goods picker. */
  cashProductList: CashGoods[];
  /** The units that count; absent until first loaded. */
  allUnitData?: StallUnit[];
}

export type ProductSliceAction =
  | { type: typeof MINI_ORDER_ACTION_TYPES.CASH_PRODUCT_LIST; data: CashGoods[] }
  | { type: typeof MINI_ORDER_ACTION_TYPES.PRODUCT_UNIT_DATA; data: StallUnit[] };

export function productReducer(
  state: ProductState = { cashProductList: [] },
  action: ProductSliceAction,
): ProductState {
  switch (action.type) {
    case MINI_ORDER_ACTION_TYPES.CASH_PRODUCT_LIST:
      return { ...state, cashProductList: action.data };
    case MINI_ORDER_ACTION_TYPES.PRODUCT_UNIT_DATA:
      return { ...state, allUnitData: action.data };
    default:
      return state;
  }
}

// The home page.

export interface MiniHomeState {
  activeTab: string;
}

export type MiniHomeAction = { type: typeof MINI_ORDER_ACTION_TYPES.MINI_HOME_TAB; data: string };

export function miniHomeReducer(
  state: MiniHomeState = { activeTab: '1' },
  action: MiniHomeAction,
): MiniHomeState {
  return action.type === MINI_ORDER_ACTION_TYPES.MINI_HOME_TAB ? { ...state, activeTab: action.data } : state;
}
