import { httpRequest } from '../http/httpRequest';
import type { Operand } from '../num';
import type { Id, Maybe } from './types';

export interface BatchFilter {
  page: number;
  status?: number;
  supplierName?: string;
  supplierId?: Id;
  saleType?: number;
}

/** A truck load of one supplier, as the cashier's lists get it. */
export interface BatchRow {
  id: Id;
  /** The running number of the supplier's truck, under either name. */
  carNo?: Maybe<Id>;
  batchCarNo?: Maybe<Id>;
  batchName?: Maybe<string>;
  /** The supplier, under either name. */
  supplierId?: Maybe<Id>;
  createUid?: Maybe<Id>;
  supplierName?: Maybe<string>;
  /** First letters of the supplier's name. */
  supplierNameFirstSpell?: Maybe<string>;
  enable?: Maybe<boolean>;
  createTime?: Operand;
  /** Of the stock-in that brought the batch. */
  uuid?: Maybe<string>;
  plateNumber?: Maybe<string>;
}

/** Batches and goods. */
export const goodsApi = {
  /** The number that the supplier's next batch gets. */
  fetchBatchNumber: ({ supplier_id }: { supplier_id: Id }) =>
    httpRequest.sassGet<number>(`batch/newCarNo/${supplier_id}`),
  fetchBatchList: (query: object = {}) =>
    httpRequest.sassParamGet<Maybe<BatchRow[]>>('batch/cashier/list', query),
  addBatch: (body: object) => httpRequest.post<unknown>('vrnBatch/batch/add', body),
  fetchBatchDetail: (batchId: Id) =>
    httpRequest.postWithoutChange<unknown>('vrnBatch/batch/products', { batchId }, true),
  fetchBatchMangementList: (body: object) =>
    httpRequest.postWithoutChange<unknown>('vrnBatch/batch/all', body),
  requestBatchListWithType: ({ page, status = 0, supplierName, supplierId, saleType }: BatchFilter) =>
    httpRequest.postWithoutChange<unknown>('settlementResource/batchList', {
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
  fetchRelatedProduct: (body: object) =>
    httpRequest.postWithoutChange<unknown>('vrnBatch/batch/relatedProduct', body),
  fetchProductList: (body: object, hideError = false) =>
    httpRequest.postWithoutChange<unknown>('vrnBatch/product/list', body, hideError),
  fetchProductById: (ids: Record<string, Id>) => httpRequest.get<unknown>('vrnBatch/product/view', ids),
  getAddGoods: (body: object) =>
    httpRequest.post<unknown>('vrnBatch/product/add', body, false, { syncKey: 'productAdd' }),
  getEditGoods: (body: object) => httpRequest.post<unknown>('vrnBatch/product/update', body),
  deleteProductById: (body: object) => httpRequest.post<unknown>('vrnBatch/product/delete', body),
  goodsUpAndDown: (body: object) => httpRequest.post<unknown>('vrnBatch/product/upAndDown', body),
};
