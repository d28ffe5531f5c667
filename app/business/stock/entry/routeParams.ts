import type { StorageDetail, StorageDetailGoods, SupplierRef } from '../models';

/** Without parameters a form enters something new. What is changed must have been loaded: its record is sent back. */
type EntryParams<Stored> = { tag?: 'add'; data?: undefined } | { tag: 'edit'; data: Stored };

export type StoredBatch = StorageDetail & { uuid: string };

/** A stock-in of own goods, whose rows and fees name their suppliers as the form does. */
export type StoredOwnStockIn = Omit<StoredBatch, 'productList'> & {
  productList: (StorageDetailGoods & { selectedSupplier?: SupplierRef })[];
};

declare module '../../../core/navigation/RouteParams' {
  interface RouteParams {
    SaleBatchAdd: EntryParams<StoredBatch>;
    SaleGoodAdd: EntryParams<StoredOwnStockIn>;
  }
}
