import type { StallSaleMethod } from '@/core/enums';
import type { StockInGoodsItem, SupplierRef } from '../models';

export interface GoodsPutStockParams {
  /** The form that gets the goods back, with all their figures. */
  tag: 'SaleBatchAdd' | 'SaleGoodAdd';
  /** All goods of the form, at least one. They are read, never changed. */
  goodsList: readonly StockInGoodsItem[];
  /** The goods to begin with. */
  index: number;
  /** Of the batch; the stall's own without it. */
  stallSaleMethod?: StallSaleMethod;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    GoodsPutStock: GoodsPutStockParams;
  }
}

declare module '@/core/navigation/RefreshMarks' {
  interface RefreshMarks {
    /** The supplier of the goods on show. */
    GoodsPutStock: SupplierRef;
  }
}
