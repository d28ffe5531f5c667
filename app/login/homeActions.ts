import { SHOP_ACTION_TYPES } from '../business/cashier/cart/state';
import { homeActionTypes } from '../business/home/state';
import { Loading } from '../common/component/loading.screen/Loading';
import { apiService } from '../core/api/apiService';
import { formDB } from '../core/form/FormDB';
import { getMac } from '../core/getMac';
import { httpRequest } from '../core/http/httpRequest';
import { isWithoutAnswer } from '../core/http/isAnswer';
import { quietly, tellOfFailure } from '../core/http/tellOfFailure';
import type { AppThunk } from '../core/store/types';
import { deviceEvents } from '../platform/deviceEvents';
import { appActionTypes } from './appActionTypes';
import { fetchConfig } from './configActions';
import { forgetStall } from './forgetStall';
import { formatConfig } from './formatConfig';
import { homeEventKeys } from './homeEventKeys';
import { refreshLoginData } from './loginData';
import { createTurns, takeLoginTicket } from './loginTicket';
import { logOut } from './logOut';

export const getSupplierManagerData = () => apiService.supplierManagerHomeData();
export const getSaleManagerData = () => apiService.saleManagerHomeData();
export const getCashierHomeData = () => apiService.requestCashierHomeData();
export const getSellGoodsHomeData = () => apiService.requestSellGoodsHomeData();

export const requestMemoTotalCount = () => httpRequest.get<number>('vrnOrder/memo/memoTotalCount');
export const getPendingReserveOrderCount = () =>
  httpRequest.sassGetWithHideError<number>('index/pendingReserveOrderCount');

// An answer that was overtaken would take back what was sold meanwhile.
const takeFiguresTurn = createTurns();
const takeTrendTurn = createTurns();
const takeShopTurn = createTurns();

/** `callback` learns that a reply is in, whatever it says: the page ends its refresh mark then. */
export const getBusinessDetail =
  (callback?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeFiguresTurn();
    const result = await apiService.fetchSaleAmountAndSaleReceiptAmount();
    callback?.();
    if (result.code === 200 && isCurrent()) {
      dispatch({
        type: homeActionTypes.SALEAMOUNT_AND_SALERECEIPTAMOUNT,
        data: { ...result.data, payTypeResults: result.data?.payTypeResults ?? [] },
      });
    }
  };

export const getIncomeTrend =
  (type: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeTrendTurn();
    const result = await apiService.fetchSaleAmountAndCreditAmoutTrend(type);
    if (result.code === 200 && isCurrent()) {
      dispatch({
        type: homeActionTypes.INCOME_TREND,
        data: { trendData: result.data ?? null, trendType: type },
      });
    }
  };

export const getDefaultDate =
  (callback?: () => void): AppThunk =>
  (dispatch) => {
    dispatch(getBusinessDetail(callback));
    dispatch(getIncomeTrend(1));
  };

/** Orders that buyers have placed in the small online shop. */
export const getMyShopNumber = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isCurrent = takeShopTurn();
  const result = await getPendingReserveOrderCount();
  if (result.code === 200 && isCurrent()) {
    dispatch({ type: homeActionTypes.RESERVE_ORDER_COUNT, data: { reserveOrderCount: result.data } });
  }
};

export async function fetchAllStallList() {
  const result = await apiService.getStallListV640();
  return result.code === 200 ? (result.data ?? []) : [];
}

/**
 * A refused switch leaves everything as it is; one without an answer ends the session. Half-filled forms belong to the
 * stall that is left.
 */
export const changeStall =
  (stallId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const mac = await getMac();
    const endWait = Loading.waiting();
    const result = await quietly(() => apiService.selectStall({ selectStallId: stallId, mac, loginMode: 4 }));
    endWait();
    if (!isCurrent()) return;
    if (result.code === 200 || isWithoutAnswer(result)) void formDB.removeAllData();
    if (result.code === 200) {
      const showNewStall = () => {
        deviceEvents.emit(homeEventKeys.HOME_REFRESH_KEY, { loading: true });
        deviceEvents.emit('SWITCH_STALL_NOTICE');
        dispatch(fetchConfig());
      };
      dispatch(forgetStall());
      dispatch({ type: appActionTypes.STALL_LEFT });
      dispatch(refreshLoginData(formatConfig(result.data), showNewStall));
      dispatch({ type: SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA });
    } else {
      if (isWithoutAnswer(result)) dispatch(logOut());
      // Only now: a logout closes whatever lies above the screens.
      tellOfFailure(result);
    }
  };
