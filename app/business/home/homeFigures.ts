import { apiService } from '@/core/api/apiService';
import type { HomeFigures, TrendPoint } from '@/core/api/statisticsApi';
import type { Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { AppThunk } from '@/core/store/types';
import { type Load, useLoad } from '@/core/useLoad';
import { createTurns } from '@/login/loginTicket';
import { homeActionTypes } from './state';

// An answer that was overtaken would take back what was sold meanwhile.
const takeFiguresTurn = createTurns();
const takeTrendTurn = createTurns();

export const getBusinessDetail = (): AppThunk<Promise<ApiResult<Maybe<HomeFigures>>>> => async (dispatch) => {
  const isCurrent = takeFiguresTurn();
  const result = await apiService.fetchSaleAmountAndSaleReceiptAmount();
  if (result.code === 200 && isCurrent()) {
    dispatch({
      type: homeActionTypes.SALEAMOUNT_AND_SALERECEIPTAMOUNT,
      data: { ...result.data, payTypeResults: result.data?.payTypeResults ?? [] },
    });
  }
  return result;
};

export const getIncomeTrend =
  (type: number): AppThunk<Promise<ApiResult<Maybe<TrendPoint[]>>>> =>
  async (dispatch) => {
    const isCurrent = takeTrendTurn();
    const result = await apiService.fetchSaleAmountAndCreditAmoutTrend(type);
    // Nobody waits for it any more, nor cares why it didn't come.
    if (!isCurrent()) return { code: 200, data: null };
    if (result.code === 200) {
      dispatch({
        type: homeActionTypes.INCOME_TREND,
        data: { trendData: result.data ?? [], trendType: type },
      });
    }
    return result;
  };

/** Loads the figures of the stall's day and its trend into the store. What is there stays until something newer comes. */
export function useStallFigures(trendType: number): readonly [figures: Load<unknown>, trend: Load<unknown>] {
  const dispatch = useAppDispatch();
  const figures = useAppSelector(({ home }) => home.figures);
  const trend = useAppSelector(({ home }) => home.trendData ?? undefined);
  return [
    { ...useLoad(() => dispatch(getBusinessDetail())), data: figures },
    { ...useLoad(() => dispatch(getIncomeTrend(trendType))), data: trend },
  ];
}
