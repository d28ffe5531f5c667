import type { GridGoods } from '@/business/cashier/grid/goodsList';
import type { StallUnit } from '@/business/goods/models';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';

// The stall's goods and units.

export interface ProductState {
  /** In the order of the goods picker. */
  cashProductList: GridGoods[];
  /** The units that count; absent until first loaded. */
  allUnitData?: StallUnit[];
}

export type ProductSliceAction =
  | { type: typeof MINI_ORDER_ACTION_TYPES.CASH_PRODUCT_LIST; data: GridGoods[] }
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
