import { apiService } from '@/core/api/apiService';
import { asNumbers } from '@/core/api/asNumbers';
import type { Id, Maybe, Page } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { getRemovedEmptyKey, httpRequest } from '@/core/http/httpRequest';
import { RefusalCode } from '@/core/http/RefusalCode';
import type { Operand } from '@/core/num';
import {
  type BatchModel,
  createBatchModelListWithDataList,
  type InSaleBatch,
  type StockInGoodsItem,
  type StorageDetail,
  type StorageDetailGoods,
  type StorageSaveParams,
  type StoredFee,
} from './models';

// Batches on sale.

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

// Stock-ins. `managerType` is 1 for batches and 2 for own goods without one (`STALL_SALE_MANAGE_TYPE`).

type ManagerType = StorageSaveParams['managerType'];

export const requestBatchAddSubmit = (params: StorageSaveParams, idempotentToken: string) =>
  httpRequest.sassPost<unknown>('storage/v670/add', params, false, { tokenCheck: idempotentToken });

export const requestBatchUpdateSubmit = (params: StorageSaveParams, idempotentToken: string) =>
  httpRequest.sassPut<unknown>('storage/v622/update', params, false, { tokenCheck: idempotentToken });

/** Goods of an earlier stock-in, with what is left of them. */
export interface LastGoods extends StockInGoodsItem {
  stockNumber?: Operand;
  stockWeight?: Operand;
}

const withGoodsNumbers = <Row extends StockInGoodsItem>(rows: Maybe<Row[]>): Row[] =>
  (rows ?? []).map((row) => {
    row.productName ??= '';
    asNumbers<StockInGoodsItem, keyof StockInGoodsItem>(row, [
      'id',
      'productId',
      'headId',
      'packKind',
      'productStatus',
      'status',
      'purchaseUnitType',
    ]);
    return row;
  });

/** The goods of the supplier's last stock-in. */
export async function requestGetLastBatchProducts(
  supplierId: Id,
  managerType: ManagerType,
  bringStock: boolean,
): Promise<ApiResult<LastGoods[]>> {
  const path = `batch/last/batch/products/${supplierId}/${managerType}`;
  const result = await httpRequest.sassParamGet<Maybe<{ productList?: Maybe<LastGoods[]> }>>(path, {
    bringStock,
  });
  return result.code === 200 ? { ...result, data: withGoodsNumbers(result.data?.productList) } : result;
}

/** How the fees of the stall's last stock-in were spread. */
export const getLastCapitationWayRequest = (managerType: ManagerType) =>
  httpRequest.sassGet<Maybe<number>>(`storage/last/batch/capitationWay/${managerType}`);

type DetailReply = Omit<StorageDetail, 'productList'> & { productList?: Maybe<StorageDetailGoods[]> };

function toDetail(result: ApiResult<Maybe<DetailReply>>): ApiResult<StorageDetail | null> {
  if (result.code !== 200) return result;
  if (!result.data) return { ...result, data: null };
  const detail = asNumbers<DetailReply, 'batchSaleType' | 'capitationWay'>({ ...result.data }, [
    'batchSaleType',
    'capitationWay',
  ]);
  return {
    ...result,
    data: {
      ...detail,
      productList: withGoodsNumbers(detail.productList),
      financeList: detail.financeList?.map((fee) =>
        asNumbers<StoredFee, 'id' | 'financeType'>(fee, ['id', 'financeType']),
      ),
    },
  };
}

/** The stock-in that brought a batch. */
export const stuffProductList = async (uuid: string): Promise<ApiResult<StorageDetail | null>> =>
  toDetail(await httpRequest.sassGet(`storage/stuff/view/${uuid}`));

/** A stock-in of own goods without a batch. */
export const personalProductList = async (uuid: string): Promise<ApiResult<StorageDetail | null>> =>
  toDetail(await httpRequest.sassGet(`storage/personal/view/${uuid}`));

/** Code 4000, too, means that it is deleted. */
export const deleteBatchById = (uuid: string) =>
  httpRequest.sassPost<unknown>('storage/v790/delete', { uuid }, 'showTip', {
    answered: [RefusalCode.DONE_ALREADY],
  });

/** A stock-in of own goods, as their list has it. */
export interface StorageRecordRow {
  uuid: string;
  supplierNameList?: Maybe<Maybe<string>[]>;
  createTime?: Operand;
  procurementCost?: Operand;
}

export const requestStorageListData = (params: {
  startTime?: number;
  endTime?: number;
  supplierName?: string;
  pageNo: number;
  pageSize: number;
  managerType: ManagerType;
  saleType: number;
}) =>
  httpRequest.sassPostWithoutChange<Maybe<Page<StorageRecordRow>>>(
    'storage/list',
    getRemovedEmptyKey(params),
  );

// Batches.

/** A batch, as the list of the stock has it. */
export interface StockBatchRow {
  id: Id;
  uuid: string;
  supplierName?: Maybe<string>;
  carNo?: Maybe<Id>;
  createTime?: Operand;
  createUid?: Maybe<Id>;
  procurementCost?: Operand;
}

interface StockBatchFilter {
  batchSaleType?: Id;
  supplierName?: string;
  pageNo: number;
  pageSize?: number;
}

export const requestStockBatchListData = ({ pageSize = 10, ...filter }: StockBatchFilter) =>
  httpRequest.sassParamGet<Maybe<Page<StockBatchRow>>>(
    'batch/v670/list',
    getRemovedEmptyKey({ ...filter, pageSize }),
  );

/** What to search batches for. */
export const requestBatchSearchNameList = () => httpRequest.sassGet<Maybe<string[]>>('batch/firstChar/list');

/** Code 4000, too, means that the batch is sold out. */
export const requestStockSaleout = (batchId: Id) =>
  httpRequest.sassPut<unknown>(`batch/status/update/${batchId}/0`, {}, false, {
    answered: [RefusalCode.DONE_ALREADY],
  });

interface SaleSwitch {
  /** Absent for grades with one stock. */
  productId?: Id;
  batchId: Id;
  headId?: Maybe<Id>;
  startSale: boolean;
}

/** Stops the sale of one goods of a batch, or starts it again. */
export const requestBatchProductUpdateStatus = ({ startSale, ...goods }: SaleSwitch) =>
  httpRequest.sassPost<unknown>('batch/product/status/update', { ...goods, status: startSale ? 5 : 6 });

/** Somebody who may take orders from a batch. */
export interface Invoicer {
  personId: Id;
  personName: string;
  check?: Maybe<boolean>;
}

export const requestGetInvoicerList = (batchId: Id) =>
  httpRequest.sassGet<Maybe<Invoicer[]>>(`batch/assign/list/${batchId}`);

export const requestAssignInvoicer = (batchId: Id, personIds: Id[]) =>
  httpRequest.post<unknown>('batchResource/assignInvoicer', { batchId, personIds });

/** A batch, as the list of settlements has it. */
export interface BatchSettlementRow {
  batchId: Id;
  supplierName?: Maybe<string>;
  carNo?: Maybe<Id>;
  /** "1" on sale, "0" sold out. */
  salesStatus?: Maybe<Id>;
  /** "1" settled. */
  settlementStatus?: Maybe<Id>;
  createTime?: Operand;
  sellOutTime?: Operand;
  settleTime?: Operand;
  stockFlag?: Maybe<boolean>;
}

export const getBatchSettlementList = (params: {
  pageNo: number;
  pageSize: number;
  supplierName?: string;
  supplierPersonId?: Id;
  saleStatus?: string;
  settlementStatus?: string;
}) => httpRequest.sassPostWithoutChange<Maybe<Page<BatchSettlementRow>>>('batchSettlement/list', params);

// Fees, and whatever else enters or leaves the till without a buyer.

/** An income or expense of the stall; silent, as its caller tells of a refusal. */
export const requestAddAgentPay = (params: object, idempotentToken?: string) =>
  httpRequest.sassPost<unknown>('agentPay/add', params, true, { tokenCheck: idempotentToken });

/** A fee of a stored stock-in, as its form sends it. Amounts have no sign: the item tells who gets the money. */
export interface SingleFee {
  amount: string;
  code: Maybe<Id>;
  remark: string;
  imgs: readonly string[];
  batchId?: Id;
  /** Of own goods that came without a batch, with the supplier whose fee it is. */
  uuid?: string;
  supplierPersonId?: Id;
  /** Of the fee that is changed. */
  id?: Id;
}

/** A fee of a batch. */
export const addBatchFinance = (fee: SingleFee, idempotentToken: string) =>
  httpRequest.sassPost<unknown>('batchFinance/add', fee, true, { tokenCheck: idempotentToken });

/** A fee of own goods that came without a batch. */
export const addZYBatchFinance = (fee: SingleFee, idempotentToken: string) =>
  httpRequest.sassPost<unknown>('batchFinance/addStorageFinance', fee, true, { tokenCheck: idempotentToken });

export const updateBatchFinance = (fee: SingleFee) =>
  httpRequest.sassPut<unknown>('batchFinance/update', fee);

// Stock takes and losses.

/** What is counted, or lost, of one goods: of its shared stock if it has no `batchItemId`. */
export interface StockCountItem {
  batchItemId?: Id;
  batchId?: Id;
  headId?: Id;
  remark: string;
  number?: Operand;
  weight?: Operand;
  /** Of split packs, by the level of the unit. */
  unitChangeVOS?: { level: number; number: Operand }[];
}

export interface StockCountParams {
  productList: [StockCountItem];
}

export const takeStock = (params: StockCountParams, idempotentToken: string) =>
  httpRequest.sassPost<unknown>('stock/v782/takeStock', params, false, { tokenCheck: idempotentToken });

export const lostStock = (params: StockCountParams, idempotentToken: string) =>
  httpRequest.sassPost<unknown>('stock/v782/lostStock', params, false, { tokenCheck: idempotentToken });

/** One of the stall's own goods with its stock. */
export interface StockProductRow extends StockInGoodsItem {
  /** The name and its first letters. */
  searchProductName?: Maybe<string>;
  storageType?: Operand;
  warningNum?: Operand;
  stockNumber?: Operand;
  stockWeight?: Operand;
  stockDesc?: Maybe<string>;
}

export async function getStockProductList(params: {
  saleType: number;
  categoryId?: number;
  withStock: boolean;
}): Promise<ApiResult<StockProductRow[]>> {
  const result = await httpRequest.sassParamGet<Maybe<StockProductRow[]>>(
    'stock/productList',
    getRemovedEmptyKey(params),
  );
  return result.code === 200 ? { ...result, data: withGoodsNumbers(result.data) } : result;
}
