/*
 * Joins the slice reducers into one state tree and wraps them, so that leaving a stall clears what
 * belonged to it. An action passes through `rootReducer`, which first picks the state to go on
 * from; `slices` then gives each reducer its own part of that state together with the action. The
 * types of state and actions are inferred from the same record, and the store's own types build on
 * them.
 */
import { combineReducers } from 'redux';
import { creditBuyerReducer } from '@/business/buyer/creditSlip/state';
import { repayListReducer } from '@/business/buyer/repayments/state';
import { buyerListReducer } from '@/business/buyer/state';
import { shop } from '@/business/cashier/cart/state';
import { cashReducer } from '@/business/cashier/checkout/state';
import { audioCashReducer } from '@/business/cashier/quickOrder/state';
import { employeeManageReducer } from '@/business/employee/state';
import { homeReducer, navigationReducer, noviceReducer } from '@/business/home/state';
import { orderDetailForCodeReducer } from '@/business/order/memoDetail/state';
import { addBatchReducer } from '@/business/stock/stockIn/state';
import { supplierManageReducer } from '@/business/stock/supplier/state';
import { orderModeReducer } from '@/common/component/business/orderRows/state';
import { appActionTypes } from '@/login/appActionTypes';
import {
  configReducer,
  idempotentTokenReducer,
  myReducer,
  refreshPermissionReducer,
  userReducer,
} from '@/login/state';
import { miniWhiteOrderReducer } from '@/mini/creditSlip/state';
import { productReducer } from '@/mini/goods/state';
import { normalOrderReducer } from '@/mini/orderChange/state';
import { netWorkErrorReducer } from './netWorkError';

/** The keys are fixed: screens and actions address the slices by them. */
const slices = combineReducers({
  navigation: navigationReducer,
  user: userReducer,
  shop,
  cash: cashReducer,
  audioCash: audioCashReducer,
  config: configReducer,
  idempotentToken: idempotentTokenReducer,
  orderMode: orderModeReducer,
  novice: noviceReducer,
  buyerList: buyerListReducer,
  orderDetailForCode: orderDetailForCodeReducer,
  addBatch: addBatchReducer,
  home: homeReducer,
  supplierManage: supplierManageReducer,
  employeeManage: employeeManageReducer,
  myReducer,
  repayListReducer,
  netWorkErrorReducer,
  creditBuyer: creditBuyerReducer,
  refreshPermissionReducer,
  miniWhiteOrder: miniWhiteOrderReducer,
  miniNormalOrder: normalOrderReducer,
  miniProduct: productReducer,
});

/**
 * Follows from the record above, so a slice added there shows up here by itself. `withoutStall`
 * does not follow: a new slice is emptied with the stall unless it is listed there as well.
 */
type State = ReturnType<typeof slices>;
type SliceAction = Parameters<typeof slices>[1];
/**
 * `STALL_LEFT` is added by hand because `rootReducer` itself acts on it.
 */
type RootAction = SliceAction | { type: typeof appActionTypes.STALL_LEFT };

/** Of the person and the device. Everything else belongs to the open stall: its buyers, staff, lists and checkouts. */
const withoutStall = (state: State): Partial<State> => ({
  navigation: state.navigation,
  user: state.user,
  orderMode: state.orderMode,
  novice: state.novice,
  myReducer: state.myReducer,
  netWorkErrorReducer: state.netWorkErrorReducer,
  refreshPermissionReducer: state.refreshPermissionReducer,
});

/** A change of stall begins with empty slices, as a new login does. */
export function rootReducer(state: State | undefined, action: RootAction): State {
  // Undefined on the first call, when there is no state yet. After `STALL_LEFT`, `shop` for
  // instance is missing, so its reducer gets undefined, while `user` arrives as the same object.
  // The slices still see the action.
  const isLeft = state && action.type === appActionTypes.STALL_LEFT;
  // Slices that are missing start from their initial records.
  return slices((isLeft ? withoutStall(state) : state) as State | undefined, action as SliceAction);
}
