import type { StorageDetail, StorageDetailGoods, SupplierRef } from '../models';

/** Without parameters a form enters something new. */
type EntryParams = { tag?: 'add' } | { tag: 'edit'; uuid: string };

export type StoredBatch = StorageDetail & { uuid: string };

/** A stock-in of own goods, whose rows and fees name their suppliers as the form does. */
export type StoredOwnStockIn = Omit<StoredBatch, 'productList'> & {
  productList: (StorageDetailGoods & { selectedSupplier?: SupplierRef })[];
};

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    SaleBatchAdd: EntryParams;
    SaleGoodAdd: EntryParams;
  }
}
