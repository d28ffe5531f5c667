import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import type { ApiFailure } from '@/core/http/ApiResult';
import type { AppThunk } from '@/core/store/types';
import { createTurns } from '@/login/loginTicket';
import { GET_GOODSSALEDETAIL_PRODUCT_LIST } from '../state';

export interface GoodsSaleQuery {
  batchItemId: Id;
  batchId?: Id;
  /** In milliseconds. */
  startDate: number;
  endDate: number;
  /** Loads so many rows at once. */
  pageSize?: number;
}

const takeTurn = createTurns();

/**
 * Puts the first page of a goods' sales into the store, or adds the next one. Resolves with why it didn't come; it is
 * then still the next one.
 */
export const getGoodsSaleProductList =
  (
    { batchId = 0, ...query }: GoodsSaleQuery,
    loadMore: boolean,
    isSupplierDetail = false,
  ): AppThunk<Promise<ApiFailure | undefined>> =>
  async (dispatch, getState) => {
    const isLatest = takeTurn();
    const { pageNo, pageSize, productSaleVOList } = getState().goodsSaleDetail;
    const page = {
      ...query,
      batchId,
      pageNo: loadMore ? pageNo + 1 : 1,
      pageSize: query.pageSize ?? pageSize,
    };
    const result = await apiService.fetchGoodsSaleProductList(page, isSupplierDetail);
    if (!isLatest()) return undefined;
    if (result.code !== 200) return result;
    const rows = [...(loadMore ? productSaleVOList : []), ...(result.data ?? [])];
    dispatch({
      type: GET_GOODSSALEDETAIL_PRODUCT_LIST,
      data: {
        ...page,
        pageSize,
        pageNo: Math.max(page.pageNo, Math.ceil(rows.length / pageSize)),
        productSaleVOList: rows,
      },
    });
    return undefined;
  };
