import { apiService } from '@/core/api/apiService';
import type { ApiFailure } from '@/core/http/ApiResult';
import type { AppThunk } from '@/core/store/types';
import { createTurns } from '@/login/loginTicket';
import { homeActionTypes } from './state';

// An answer that was overtaken would take back what was sold meanwhile.
const takeFiguresTurn = createTurns();
const takeTrendTurn = createTurns();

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

/** Resolves with why the trend didn't come. Nobody is told of it: mostly nobody has asked. */
export const getIncomeTrend =
  (type: number): AppThunk<Promise<ApiFailure | undefined>> =>
  async (dispatch) => {
    const isCurrent = takeTrendTurn();
    const result = await apiService.fetchSaleAmountAndCreditAmoutTrend(type);
    if (!isCurrent()) return undefined;
    if (result.code !== 200) return result;
    dispatch({
      type: homeActionTypes.INCOME_TREND,
      data: { trendData: result.data ?? null, trendType: type },
    });
    return undefined;
  };

export const getDefaultDate =
  (callback?: () => void): AppThunk =>
  (dispatch) => {
    dispatch(getBusinessDetail(callback));
    dispatch(getIncomeTrend(1));
  };
