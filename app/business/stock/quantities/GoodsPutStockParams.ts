import type { StallSaleMethod } from '@/core/enums';
import type { StockInGoodsItem } from '../models';

export interface GoodsPutStockParams {
  /** All goods of the form, at least one. They are read, never changed. */
  goodsList: readonly StockInGoodsItem[];
  /** The goods to begin with. */
  index: number;
  /** Of the batch; the stall's own without it. */
  stallSaleMethod?: StallSaleMethod;
  /** Each of the goods has a supplier of its own, who can be changed. */
  hasOwnSuppliers: boolean;
  /** Gets all goods back, with their figures. */
  onEntered: (goods: readonly StockInGoodsItem[]) => void;
  /** Gets them when the login ends. */
  onInterrupted?: (goods: readonly StockInGoodsItem[]) => void;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    GoodsPutStock: GoodsPutStockParams;
  }
}
