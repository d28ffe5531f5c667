import { httpRequest } from '../http/httpRequest';
import type { Id } from './types';

export interface BatchFilter {
  page: number;
  status?: number;
  supplierName?: string;
  supplierId?: Id;
  saleType?: number;
}

/** Batches and goods. */
export const goodsApi = {
  /** The number that the supplier's next batch gets. */
  fetchBatchNumber: ({ supplier_id }: { supplier_id: Id }) =>
    httpRequest.sassGet<number>(`batch/newCarNo/${supplier_id}`),
  fetchBatchList: <Batch = unknown>(query: object = {}) =>
    httpRequest.sassParamGet<Batch[]>('batch/cashier/list', query),
  addBatch: <Data = unknown>(body: object) => httpRequest.post<Data>('vrnBatch/batch/add', body),
  fetchBatchDetail: <Data = unknown>(batchId: Id) =>
    httpRequest.post<Data>('vrnBatch/batch/products', { batchId }, true),
  fetchBatchMangementList: <Data = unknown>(body: object) =>
    httpRequest.post<Data>('vrnBatch/batch/all', body),
  requestBatchListWithType: <Data = unknown>({
    page,
    status = 0,
    supplierName,
    supplierId,
    saleType,
  }: BatchFilter) =>
    httpRequest.post<Data>('settlementResource/batchList', {
      pageSize: 10,
      pageNo: page,
      saleType,
      ...(supplierName ? { supplierName } : undefined),
      ...(supplierId ? { supplierId } : undefined),
      ...(status > 0 ? { status } : undefined),
    }),
  batchStop: (body: object) => httpRequest.post<unknown>('vrnBatch/batch/status', body),
  batchRemoveConnectProduct: (batchId: Id, productIdList: Id[]) =>
    httpRequest.post<unknown>('vrnBatch/batch/remove', { batchId, productIdList }),
  fetchRelatedProduct: <Data = unknown>(body: object) =>
    httpRequest.post<Data>('vrnBatch/batch/relatedProduct', body),
  fetchProductList: <Data = unknown>(body: object, hideError = false) =>
    httpRequest.post<Data>('vrnBatch/product/list', body, hideError),
  fetchProductById: <Goods = unknown>(ids: Record<string, Id>) =>
    httpRequest.get<Goods>('vrnBatch/product/view', ids),
  getAddGoods: <Data = unknown>(body: object) =>
    httpRequest.post<Data>('vrnBatch/product/add', body, false, { syncKey: 'productAdd' }),
  getEditGoods: <Data = unknown>(body: object) => httpRequest.post<Data>('vrnBatch/product/update', body),
  deleteProductById: (body: object) => httpRequest.post<unknown>('vrnBatch/product/delete', body),
  goodsUpAndDown: (body: object) => httpRequest.post<unknown>('vrnBatch/product/upAndDown', body),
};
