import type { CashType } from '../CashType';
import { httpRequest } from '../http/httpRequest';
import type { Operand } from '../num';
import type { Flag } from './orderLists';
import type { BasketPrintData } from './printRecords';
import type { Id, Maybe, Page } from './types';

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
  unitPrice?: Operand;
  /** "1" by weight, "2" by count. */
  goodsSaleType?: Maybe<Id>;
}

/** What returned goods had cost at the last stock-in. */
export interface ReturnCost {
  costUnitPrice?: Operand;
  /** 0 per count unit, 2 per weight unit. */
  purchaseUnitType?: Operand;
  unitKey?: Maybe<Id>;
  unitList?: Maybe<Pick<CashGoodsUnit, 'key' | 'unitName'>[]>;
}

export interface BasketKind {
  basketName: string;
  /** 0: without a basket. */
  basketType: Id;
  /** The deposit for one. */
  basketUnitPrice?: Operand;
}

/** A unit that split packs are sold in. */
export interface CashGoodsUnit {
  key: Id;
  unitName: string;
  price?: Operand;
  /** The unit's level. */
  type?: Operand;
  level?: Operand;
  stock?: Operand;
}

/** Goods as the cashier's lists get them. */
export interface CashGoods {
  productName: Maybe<string>;
  /** Names the goods within their batch or category. */
  batchItemId: Id;
  productId?: Maybe<Id>;
  batchId?: Maybe<Id>;
  categoryId?: Maybe<Id>;
  categoryName?: Maybe<string>;
  /** 1 on consignment, 2 the stall's own. */
  saleType?: Operand;
  supplierName?: Maybe<string>;
  /** The running number of the supplier's truck. */
  carNo?: Maybe<Id>;
  createTime?: Operand;
  /** 1 pinned to the top, 5 to the bottom. */
  orderNumberType?: Operand;
  /** The place among the pinned ones. */
  orderNumber?: Operand;

  packKind?: Operand;
  packWeight?: Operand;
  numberUnit?: Maybe<string>;
  unitList?: Maybe<CashGoodsUnit[]>;
  /** Id of the sale rule; without one the first rule of the pack kind holds. */
  calculateId?: Maybe<Id>;
  unitPrice?: Operand;
  tradeFee?: Operand;
  billFee?: Operand;
  packFee?: Operand;
  /** Taken off for each piece. */
  iceWeight?: Operand;
  /** The trade fee is part of the price. */
  isIncludeTrade?: Flag;
  /** 0: without baskets. */
  basketType?: Operand;
  basketName?: Maybe<string>;
  basketUnitPrice?: Operand;

  /** Above 0 for goods in several quality levels. */
  headId?: Operand;
  /** All levels share one stock. */
  uniteStock?: Maybe<boolean>;
  /** The levels, each a goods record of its own. */
  productResultVOList?: Maybe<CashGoods[]>;
  /** Of a level: its name. */
  level?: Maybe<string>;

  /** The stock in words. */
  stockDesc?: Maybe<string>;
  stockNumber?: Operand;
  stockWeight?: Operand;
  /** 2: selling more than there is is forbidden. */
  storageType?: Operand;
  warningNum?: Operand;
}

/** Goods as the management list of the phone minimal edition has them. */
export interface FreeStallProduct {
  id: Id;
  productName?: Maybe<string>;
  /** 0: disabled. */
  productStatus?: Maybe<Id>;
  existLevel?: Maybe<boolean>;
}

type StockField = 'stockDesc' | 'packKind' | 'stockNumber' | 'stockWeight' | 'numberUnit' | 'storageType';

/** How much there is of goods. */
export interface GoodsStock extends Pick<CashGoods, StockField | 'warningNum'> {
  /** The units of split packs. */
  unitList?: Maybe<readonly Pick<CashGoodsUnit, 'unitName' | 'stock'>[]>;
}

/** A line of the cart as the backend prices it, or as records of orders hold it. */
export interface PricedLine {
  /** Every pricing gives new ones. */
  id?: Maybe<Id>;
  productName?: Maybe<string>;
  /** The name, in records of orders. */
  attrName?: Maybe<string>;
  batchItemId?: Maybe<Id>;
  batchId?: Maybe<Id>;
  categoryId?: Maybe<Id>;
  productId?: Maybe<Id>;
  packKind?: Operand;
  packWeight?: Operand;
  /** 1 on consignment, 2 the stall's own. */
  saleType?: Operand;
  supplierName?: Maybe<string>;
  /** The running number of the supplier's truck. */
  carNo?: Maybe<Id>;
  batchCarNo?: Maybe<Id>;
  /** Id of the sale rule. */
  calculationKey?: Maybe<Id>;
  /** The sale rule, in records of orders. */
  extend2?: Maybe<Id>;

  saleNumber?: Operand;
  /** The unit of `saleNumber`. */
  unitName?: Maybe<string>;
  numberUnit?: Maybe<string>;
  /** Of split packs: the unit that was sold, and its level. */
  unitKey?: Maybe<Id>;
  unitType?: Operand;
  /** The weight that is paid for. */
  saleWeight?: Operand;
  /** The net weight as it was entered, before deductions. */
  originSaleWeight?: Operand;
  grossWeight?: Operand;
  tareWeight?: Operand;
  /** What comes off the weight for each piece, such as ice. */
  ice_exclude?: Operand;
  /** The unit of the gross weight. */
  weightUnit?: Maybe<string>;
  /** The sums as they were typed. */
  expression?: Maybe<{ saleNumberExpression?: Maybe<string>; saleWeightExpression?: Maybe<string> }>;

  unitPrice?: Operand;
  /** The measure of the price, such as "元/斤". */
  extend3?: Maybe<string>;
  goodsAmount?: Operand;
  tradeFee?: Operand;
  billFee?: Operand;
  packFee?: Operand;
  /** The trade fee is part of the price. */
  isIncludeTrade?: Flag;

  /** 0: without baskets. */
  basketType?: Operand;
  basketName?: Maybe<string>;
  basketCount?: Operand;
  basketUnitPrice?: Operand;

  // What the stall's own goods had cost, when they come back.
  returnPurchaseUnitPrice?: Operand;
  returnPurchaseUnitType?: Operand;
  returnUnitKey?: Maybe<Id>;

  remark?: Maybe<string>;
  salerUid?: Maybe<Id>;
  /** Weight or price was completed later. */
  replenishFlag?: Flag;
  packStatus?: Operand;
  /** Values that hold over the record's own. */
  goodsFieldsList?: Maybe<readonly { key: string; value?: unknown }[]>;
}

/** A priced cart, or the record of an order that is opened again. */
export interface CartRecord {
  calculationItemList?: Maybe<PricedLine[]>;
  /** The lines, in records of orders. */
  productVOList?: Maybe<PricedLine[]>;
  orderType?: Operand;
  payStatus?: Operand;
  orderBillFee?: Operand;
  orderDepositAmount?: Operand;
  orderDiscountAmount?: Operand;
  orderGoodsAmount?: Operand;
  orderOverchargeAmount?: Operand;
  orderPackFee?: Operand;
  orderSaleAmount?: Operand;
  orderTradeFee?: Operand;
  /** The fee on the whole order, under either name. */
  chargeOrderFee?: Operand;
  chargeOrderFree?: Operand;
  chargeOrderFeeRemark?: Maybe<string>;
  orderNo?: Maybe<Id>;
  originOrderNo?: Maybe<string>;
  cashType?: Maybe<CashType>;
  deliveryTime?: Maybe<number | string>;
  remark?: Maybe<string>;
  imgs?: Maybe<string[]>;
  /** The memo number. */
  extend5?: Maybe<Id>;
  salerUid?: Maybe<Id>;
}

export const cashierApi = {
  fetchSaleAllProductList: (body: CashierGoodsFilter) =>
    httpRequest.sassPostWithoutChange<Maybe<Page<CashGoods>>>('cashier/product/list', body),
  fetchFreeStallProductList: () =>
    httpRequest.sassParamGet<Maybe<FreeStallProduct[]>>('product/free/stall/productList', {}),
  fetchFreeStallCashierProductList: () =>
    httpRequest.sassParamGet<Maybe<CashGoods[]>>('cashier/free/stall/productList', {}, true),
  /** Pins goods to the top or the bottom of the cashier's list; product 0 stands for the batch itself. */
  productSort: (body: { batchId: Id; productId: Id; top: boolean }) =>
    httpRequest.sassPut<unknown>('cashier/product/order/update', body),
  orderSaleCalculate: (body: object) =>
    httpRequest.sassPostWithoutChange<CartRecord>('cashier/calculate', body, false, { syncKey: 'calculate' }),
  getLastUnitPrice: (buyerId: Id, batchItemId: Id, unitKey?: string) =>
    httpRequest.sassParamGet<Maybe<LastUnitPrice>>(
      `cashier/product/lastUnitPrice/${buyerId}/${batchItemId}`,
      unitKey ? { unitKey } : {},
      true,
    ),
  getReturnProductCost: ({ productId, unitKey, batchId }: { productId: Id; unitKey?: string; batchId: Id }) =>
    httpRequest.sassParamGet<Maybe<ReturnCost>>(
      `cashier/return/product/cost/${batchId}/${productId}`,
      unitKey ? { unitKey } : {},
    ),
  getProductStockInfo: (batchId: Id, productId: Id) =>
    httpRequest.sassPostWithoutChange<Maybe<GoodsStock[]>>('stock/batchProductStock', {
      batchProductIdList: [{ batchId, productId }],
    }),
  getBasketConfigList: (noBasket: boolean) =>
    httpRequest.sassParamGet<Maybe<BasketKind[]>>('basket/basketList', { noBasket }, true),
  recycleBasketFetch: (body: object, idempotentToken?: string) =>
    httpRequest.sassPost<Maybe<BasketPrintData>>('basket/receive/add', body, false, {
      tokenCheck: idempotentToken,
    }),
  scanParamRequest: (body: object) =>
    httpRequest.sassPost('scanParam/add', body, false, { responseType: 'arraybuffer' }),
};
