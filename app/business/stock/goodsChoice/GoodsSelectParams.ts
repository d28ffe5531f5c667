import type { STALL_SALE_METHOD, StallSaleMethod } from '../../../core/enums';
import type { StockInGoodsItem, SupplierRef } from '../models';

export type GoodsSelectParams =
  /** The goods of a batch. Those that it has already are chosen from the start, and come back with the others. */
  | {
      tag: 'SaleBatchAdd';
      stallSaleMethod?: StallSaleMethod;
      goodsList: readonly StockInGoodsItem[];
    }
  /** More goods of one supplier; opened by the page on which he was chosen, which closes with this one. */
  | {
      tag: 'SaleGoodAdd';
      stallSaleMethod: (typeof STALL_SALE_METHOD)['self_support'];
      supplier: SupplierRef;
      /** What he brought last is chosen at once. */
      enableFillLastProducts?: boolean;
    };

declare module '../../../core/navigation/RouteParams' {
  interface RouteParams {
    GoodsSelect: GoodsSelectParams;
  }
}
