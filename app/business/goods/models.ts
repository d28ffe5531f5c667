import type { StockRecord } from '../cashier/cart/stockText';

export interface GoodsCategoryModel {
  categoryId: number;
  categoryName: string;
}

/** A unit that split packs are sold in. */
export interface CashGoodsUnit {
  key: number | string;
  unitName: string;
  price: number;
  type?: number;
  level?: number;
}

/** Goods as the cashier's lists get them. */
export type CashGoods = StockRecord & {
  productName: string;
  /** Names the goods within their batch or category. */
  batchItemId: number;
  productId?: number;
  batchId?: number;
  categoryId?: number;
  categoryName?: string;
  /** 2 for the stall's own goods. */
  saleType?: number;
  packKind?: number;
  packWeight?: number;
  unitPrice?: number;
  unitList?: CashGoodsUnit[] | null;
  basketType?: number;
  basketName?: string;
  supplierName?: string;
  carNo?: number | string | null;
  createTime?: number;
  /** 1 pinned to the top, 5 to the bottom. */
  orderNumberType?: number;
  /** The place among the pinned ones. */
  orderNumber?: number;
  /** Above 0 for goods in several quality levels. */
  headId?: number;
  /** All levels share one stock. */
  uniteStock?: boolean;
  /** The levels, each a goods record of its own. */
  productResultVOList?: CashGoods[] | null;
  /** Of a level: its name. */
  level?: string;
};
