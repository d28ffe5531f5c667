import type { BatchFeeEntry, StockInGoodsItem, SupplierRef } from './models';

// What the pages of stock hand back to each other. Each entry moves beside its screen once that is built.

interface NewOrder {
  type: 'sortProductList';
  /** The former places of the goods, in their new order. */
  data: readonly number[];
}

/** Somebody's name has changed. */
interface EditedSupplier {
  type: 'NewBatchEditSupplier';
}

type StockInMark =
  /** Goods that were chosen. */
  | { type: 'productList'; data: readonly StockInGoodsItem[] }
  /** All goods, with their figures. */
  | { type: 'stockList'; data: readonly StockInGoodsItem[] }
  | { type: 'financeList'; tag: 'add'; data: BatchFeeEntry }
  | { type: 'financeList'; tag: 'edit'; index: number; data: BatchFeeEntry }
  | NewOrder
  | EditedSupplier;

declare module '../../core/navigation/RefreshMarks' {
  interface RefreshMarks {
    SaleBatchAdd: StockInMark;
    SaleGoodAdd: StockInMark;
    StockManage: EditedSupplier;
    /** With "SaleGoodAdd" somebody has been added: he is chosen as if his row had been tapped. */
    addBatchShipper: { type: 'SaleGoodAdd'; data: SupplierRef } | EditedSupplier;
    /** For the hosted page in it. */
    SupplierDetails: Readonly<Record<string, unknown>>;
  }
}
