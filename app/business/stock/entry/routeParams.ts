import type {
  BatchFeeEntry,
  StockInGoodsItem,
  StorageDetail,
  StorageDetailGoods,
  SupplierRef,
} from '../models';

/** Without parameters a form enters something new. */
type EntryParams = { tag?: 'add' } | { tag: 'edit'; uuid: string };

export type StoredBatch = StorageDetail & { uuid: string };

/** A stock-in of own goods, whose rows and fees name their suppliers as the form does. */
export type StoredOwnStockIn = Omit<StoredBatch, 'productList'> & {
  productList: (StorageDetailGoods & { selectedSupplier?: SupplierRef })[];
};

/** What the pages that a form opens hand back to it. */
type StockInMark =
  /** Goods that were chosen. */
  | { type: 'productList'; data: readonly StockInGoodsItem[] }
  /** All goods, with their figures. */
  | { type: 'stockList'; data: readonly StockInGoodsItem[] }
  /** The former places of the goods, in their new order. */
  | { type: 'sortProductList'; data: readonly number[] }
  | { type: 'financeList'; tag: 'add'; data: BatchFeeEntry }
  | { type: 'financeList'; tag: 'edit'; index: number; data: BatchFeeEntry };

declare module '@/core/navigation/RefreshMarks' {
  interface RefreshMarks {
    SaleBatchAdd: StockInMark;
    SaleGoodAdd: StockInMark;
  }
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    SaleBatchAdd: EntryParams;
    SaleGoodAdd: EntryParams;
  }
}
