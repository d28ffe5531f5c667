import { apiService } from '../../core/api/apiService';
import type { Id } from '../../core/api/types';
import { httpRequest } from '../../core/http/httpRequest';
import { type BatchModel, type BatchRow, createBatchModelListWithDataList, type InSaleBatch } from './models';

/** The cashier's batches; nothing when the backend didn't give them, so that a lost network empties no list. */
export async function requestBatchModelList(showSaleOut = false): Promise<BatchModel[] | undefined> {
  const result = await apiService.fetchBatchList<BatchRow>(showSaleOut ? { showSaleOut } : {});
  return result.code === 200 ? createBatchModelListWithDataList(result.data) : undefined;
}

/** As `requestBatchModelList`, for callers to whom a failed load is an empty one. */
export const fetchBatchModelListNetWork = async (showSaleOut = false): Promise<BatchModel[]> =>
  (await requestBatchModelList(showSaleOut)) ?? [];

export const requestInSaleBatch4GoodsId = (goodsId: Id) =>
  httpRequest.get<InSaleBatch[]>(`batchResource/batchs/${goodsId}`);

/** The stock-in that brought a batch. */
export type StockDetail = Record<string, unknown>;

export async function fetchDMStockDetailListData(uuid: string): Promise<StockDetail> {
  const result = await httpRequest.sassGet<StockDetail | null>(`storage/stuff/view/${uuid}`);
  return (result.code === 200 && result.data) || {};
}
