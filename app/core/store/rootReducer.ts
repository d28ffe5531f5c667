import { combineReducers } from 'redux';
import {
  buyerListReducer,
  creditBuyerReducer,
  creditListReducer,
  repayListReducer,
} from '../../business/buyer/state';
import { shop } from '../../business/cashier/cart/state';
import { cashReducer } from '../../business/cashier/checkout/state';
import { audioCashReducer } from '../../business/cashier/quickOrder/state';
import { employeeManageReducer } from '../../business/employee/state';
import { homeReducer, navigationReducer, noviceReducer } from '../../business/home/state';
import {
  batchOrderListReducer,
  orderDetailForCodeReducer,
  orderModeReducer,
} from '../../business/order/state';
import { goodsSaleDetailReducer } from '../../business/statistics/state';
import { addBatchReducer, batchCountReducer, supplierManageReducer } from '../../business/stock/state';
import {
  configReducer,
  idempotentTokenReducer,
  myReducer,
  refreshPermissionReducer,
  userReducer,
} from '../../login/state';
import { miniHomeReducer, miniWhiteOrderReducer, normalOrderReducer, productReducer } from '../../mini/state';
import { netWorkErrorReducer } from './netWorkError';

/** The keys are fixed: screens and actions address the slices by them. */
export const rootReducer = combineReducers({
  navigation: navigationReducer,
  user: userReducer,
  shop,
  cash: cashReducer,
  audioCash: audioCashReducer,
  config: configReducer,
  idempotentToken: idempotentTokenReducer,
  orderMode: orderModeReducer,
  novice: noviceReducer,
  goodsSaleDetail: goodsSaleDetailReducer,
  batchCount: batchCountReducer,
  buyerList: buyerListReducer,
  creditList: creditListReducer,
  orderDetailForCode: orderDetailForCodeReducer,
  addBatch: addBatchReducer,
  home: homeReducer,
  supplierManage: supplierManageReducer,
  employeeManage: employeeManageReducer,
  myReducer,
  repayListReducer,
  netWorkErrorReducer,
  batchOrderListReducer,
  creditBuyer: creditBuyerReducer,
  refreshPermissionReducer,
  miniWhiteOrder: miniWhiteOrderReducer,
  miniNormalOrder: normalOrderReducer,
  miniProduct: productReducer,
  miniHome: miniHomeReducer,
});
