import { httpRequest } from '../http/httpRequest';
import type { Id, Page } from './types';

export interface CashierGoodsFilter {
  stockZoreUnShow: boolean;
  isMine: boolean;
  showSaleOut: boolean;
  /** Goods come either by category or by batch. */
  categoryId?: Id;
  batchId?: Id;
  saleType?: number;
}

export interface LastUnitPrice {
  /** Missing when the buyer never bought the goods. */
  unitPrice?: number | null;
  /** "1" by weight, "2" by count. */
  goodsSaleType: string;
}

export interface ReturnCost {
  costUnitPrice: number;
  /** 0 per count unit, 2 per weight unit. */
  purchaseUnitType?: number;
  unitKey: string;
  unitList: { key: string; unitName: string }[];
}

export interface GoodsStock {
  stockDesc: string;
  packKind: number;
  stockNumber: number;
  stockWeight: number;
  numberUnit: string;
  /** 2: selling more than there is is forbidden. */
  storageType: number;
  warningNum: number;
  /** Only for goods that are sold in parts. */
  unitList?: { stock: number; unitName: string }[];
}

export interface BasketKind {
  basketName: string;
  basketType: Id;
  basketUnitPrice: number;
}

export const cashierApi = {
  fetchSaleAllProductList: <Goods = unknown>(body: CashierGoodsFilter) =>
    httpRequest.sassPost<Page<Goods>>('cashier/product/list', body),
  fetchFreeStallProductList: <Goods = unknown>(query: object = {}) =>
    httpRequest.sassParamGet<Goods[]>('product/free/stall/productList', query),
  fetchFreeStallCashierProductList: <Goods = unknown>(query: object = {}) =>
    httpRequest.sassParamGet<Goods[]>('cashier/free/stall/productList', query),
  /** Pins goods to the top or the bottom of the cashier's list; product 0 stands for the batch itself. */
  productSort: (body: { batchId: Id; productId: Id; top: boolean }) =>
    httpRequest.sassPut<unknown>('cashier/product/order/update', body),
  orderSaleCalculate: <Cart = unknown>(body: object) =>
    httpRequest.sassPost<Cart>('cashier/calculate', body, true, { syncKey: 'calculate' }),
  getLastUnitPrice: (buyerId: Id, batchItemId: Id, unitKey?: string) =>
    httpRequest.sassParamGet<LastUnitPrice>(
      `cashier/product/lastUnitPrice/${buyerId}/${batchItemId}`,
      unitKey ? { unitKey } : {},
    ),
  getReturnProductCost: ({ productId, unitKey, batchId }: { productId: Id; unitKey?: string; batchId: Id }) =>
    httpRequest.sassParamGet<ReturnCost>(
      `cashier/return/product/cost/${batchId}/${productId}`,
      unitKey ? { unitKey } : {},
    ),
  getProductStockInfo: (batchId: Id, productId: Id) =>
    httpRequest.sassPost<GoodsStock[]>('stock/batchProductStock', {
      batchProductIdList: [{ batchId, productId }],
    }),
  getBasketConfigList: (noBasket: boolean) =>
    httpRequest.sassParamGet<BasketKind[]>('basket/basketList', { noBasket }),
  recycleBasketFetch: <Data = unknown>(body: object) =>
    httpRequest.sassPost<Data>('basket/receive/add', body),
  scanParamRequest: (body: object) =>
    httpRequest.sassPost('scanParam/add', body, false, { responseType: 'arraybuffer' }),
};
