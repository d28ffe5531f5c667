import type { StallSaleMethod } from '@/core/enums';
import type { StockInGoodsItem, SupplierRef } from '../models';

export type GoodsSelectParams = {
  /** Whose goods are offered. */
  stallSaleMethod: StallSaleMethod;
  onChosen: (goods: readonly StockInGoodsItem[]) => void;
} & (
  | {
      tag: 'SaleBatchAdd';
      /** What the batch has already is chosen from the start, and comes back with the rest. */
      goodsList: readonly StockInGoodsItem[];
      /** Gets what is chosen when the login ends. */
      onInterrupted?: (goods: readonly StockInGoodsItem[]) => void;
    }
  /** More goods of one supplier; opened by the page on which he was chosen, which closes with this one. */
  | {
      tag: 'SaleGoodAdd';
      supplier: SupplierRef;
      /** What he brought last is chosen at once. */
      enableFillLastProducts?: boolean;
    }
);

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    GoodsSelect: GoodsSelectParams;
  }
}
