import { removeRepeats } from '@/common/component/listView/removeRepeats';
import { apiService } from '@/core/api/apiService';
import type { ApiFailure } from '@/core/http/ApiResult';
import { num } from '@/core/num';
import type { AppThunk } from '@/core/store/types';
import { BATCHORDE_LIST_CLEAN_DATA, type BatchOrderListState, FETCH_BATCHORDE_LIST } from './state';

/** Which orders are listed. */
export type ShiftOrderQuery = Pick<
  BatchOrderListState,
  'searchName' | 'searchType' | 'pageSize' | 'pageNo' | 'startDate' | 'endDate'
>;

type Loading = AppThunk<Promise<ApiFailure | undefined>>;

const CREDIT = 3;
/** Orders that were made of memo orders. */
const FROM_MEMOS = 1;

/** Only the answer to the latest request counts, and none once the list has gone. */
let latestRequest = 0;
let latestAnswer = 0;

function request(query: ShiftOrderQuery, classesRequestParam?: object, isSaleManager = false) {
  if (classesRequestParam) return apiService.fetchClassesSaleCountOrderList(classesRequestParam);
  const { searchName, searchType, pageSize, pageNo, startDate, endDate } = query;
  const page = [searchName, searchType, pageSize, pageNo, startDate, endDate] as const;
  return isSaleManager
    ? apiService.saleManagerSaleOrderList(...page, FROM_MEMOS)
    : apiService.fetchBatchSaleOrderList(...page);
}

/**
 * Loads one page of the list. A refused request leaves everything as it is, and says why. A page that is larger than
 * usual brings all rows again that are there.
 */
export const saleOrderListRequest =
  (query: ShiftOrderQuery, classesRequestParam?: object, isSaleManager?: boolean): Loading =>
  async (dispatch, getState) => {
    latestRequest += 1;
    const own = latestRequest;
    const result = await request(query, classesRequestParam, isSaleManager);
    if (own !== latestRequest) return undefined;
    latestAnswer = own;
    if (result.code !== 200) return result;
    const { saleOrderPage, orderCount, saleAmount, totalCreditAmount } = result.data ?? {};
    const { orderList: shown, pageSize } = getState().batchOrderListReducer;
    const before = query.pageNo > 1 ? shown : [];
    // New orders push older ones on to the next page, where they come again.
    const orderList = [...before, ...removeRepeats(before, saleOrderPage?.pageList ?? [], 'orderNo')];
    dispatch({
      type: FETCH_BATCHORDE_LIST,
      data: {
        ...query,
        pageSize,
        pageNo: Math.max(query.pageNo, Math.ceil(orderList.length / pageSize)),
        orderList,
        originOrderList: orderList,
        orderCount: num.plus(orderCount, 0),
        saleAmount: num.plus(query.searchType === CREDIT ? totalCreditAmount : saleAmount, 0),
      },
    });
    return undefined;
  };

/** Loads the next page of the list, or its first one with what has changed in the query. */
export const getBatchOrderMangement =
  (
    change: Partial<Omit<ShiftOrderQuery, 'pageNo'>>,
    loadMore: boolean,
    classesRequestParam?: object,
    isSaleManager?: boolean,
  ): Loading =>
  async (dispatch, getState) => {
    // The end of a list that is about to be replaced must not get in the way of what replaces it.
    if (loadMore && latestAnswer !== latestRequest) return undefined;
    const stored = getState().batchOrderListReducer;
    const query: ShiftOrderQuery = {
      searchName: change.searchName ?? stored.searchName,
      searchType: change.searchType || stored.searchType,
      startDate: change.startDate || stored.startDate,
      endDate: change.endDate || stored.endDate,
      pageSize: change.pageSize ?? stored.pageSize,
      pageNo: loadMore ? stored.pageNo + 1 : 1,
    };
    return dispatch(saleOrderListRequest(query, classesRequestParam, isSaleManager));
  };

export const cleanSaleOrderListData = (): AppThunk => (dispatch) => {
  latestRequest += 1;
  latestAnswer = latestRequest;
  dispatch({ type: BATCHORDE_LIST_CLEAN_DATA });
};
