import { apiService } from '../../core/api/apiService';
import type { Id, Maybe } from '../../core/api/types';
import type { ApiResult } from '../../core/http/ApiResult';
import { httpRequest } from '../../core/http/httpRequest';
import { type BatchModel, createBatchModelListWithDataList, type InSaleBatch } from './models';

/** The cashier's batches. */
export async function requestBatchModelList(showSaleOut = false): Promise<ApiResult<BatchModel[]>> {
  const result = await apiService.fetchBatchList(showSaleOut ? { showSaleOut } : {});
  return result.code === 200 ? { ...result, data: createBatchModelListWithDataList(result.data) } : result;
}

/** As `requestBatchModelList`, for callers to whom a failed load is an empty one. */
export async function fetchBatchModelListNetWork(showSaleOut = false): Promise<BatchModel[]> {
  const result = await requestBatchModelList(showSaleOut);
  return result.code === 200 ? result.data : [];
}

export const requestInSaleBatch4GoodsId = (goodsId: Id) =>
  httpRequest.get<Maybe<InSaleBatch[]>>(`batchResource/batchs/${goodsId}`);

/** The stock-in that brought a batch. */
export type StockDetail = Record<string, unknown>;

export async function fetchDMStockDetailListData(uuid: string): Promise<StockDetail> {
  const result = await httpRequest.sassGet<StockDetail | null>(`storage/stuff/view/${uuid}`);
  return (result.code === 200 && result.data) || {};
}
