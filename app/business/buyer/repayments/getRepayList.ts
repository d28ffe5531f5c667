import { apiService } from '@/core/api/apiService';
import type { ApiFailure } from '@/core/http/ApiResult';
import { getRemovedEmptyKey } from '@/core/http/httpRequest';
import { num } from '@/core/num';
import type { AppThunk } from '@/core/store/types';
import { takeLoginTicket } from '@/login/loginTicket';
import { GET_REPAT_LIST, type RepayListState } from './state';

export type RepayQuery = Partial<Pick<RepayListState, 'condition' | 'startDate' | 'endDate' | 'pageSize'>>;

const nothingLoaded = {
  totalRepayAmount: undefined,
  repayCustomerCount: undefined,
  repayCount: undefined,
  pageList: [],
};

/** Only the answer to the latest request counts, and one page is loaded at a time. */
let latestRequest = 0;
let latestAnswer = 0;
let hasEnded = false;

/**
 * Loads the next page of the repayments, or the first one with what has changed in the query. A refused request leaves
 * the rows as they are, and says why. A `pageSize` loads so many rows at once.
 */
export const getRepayList =
  (query: RepayQuery, loadMore: boolean): AppThunk<Promise<ApiFailure | undefined>> =>
  async (dispatch, getState) => {
    if (loadMore && (hasEnded || latestAnswer !== latestRequest)) return undefined;
    latestRequest += 1;
    const own = latestRequest;
    const isSameLogin = takeLoginTicket();
    const { repayListReducer: stored } = getState();
    const condition = query.condition ?? stored.condition;
    const startDate = query.startDate || stored.startDate;
    const endDate = query.endDate || stored.endDate;
    const pageNo = loadMore ? stored.pageNo + 1 : 1;
    if (!loadMore) {
      const isOtherPeriod = startDate !== stored.startDate || endDate !== stored.endDate;
      // Rows of another period must not stand under the new dates.
      dispatch({
        type: GET_REPAT_LIST,
        data: { condition, startDate, endDate, ...(isOtherPeriod && nothingLoaded) },
      });
    }

    const { pageSize = stored.pageSize } = query;
    const dates = { startDate: startDate || undefined, endDate: endDate || undefined };
    const reply = await apiService.fetchRepayList(
      getRemovedEmptyKey({ condition, ...dates, pageNo, pageSize }),
    );
    if (own !== latestRequest || !isSameLogin()) return undefined;
    latestAnswer = own;
    if (reply.code !== 200) return reply;
    const { page, totalRepayAmount, repayCustomerCount, repayCount } = reply.data ?? {};
    const rows = page?.pageList ?? [];
    hasEnded = rows.length === 0;
    dispatch({
      type: GET_REPAT_LIST,
      data: {
        pageNo: Math.max(pageNo, Math.ceil(rows.length / stored.pageSize)),
        totalRepayAmount: num.plus(totalRepayAmount, 0),
        repayCustomerCount: num.plus(repayCustomerCount, 0),
        repayCount: num.plus(repayCount, 0),
        pageList: loadMore ? [...getState().repayListReducer.pageList, ...rows] : rows,
      },
    });
    return undefined;
  };
