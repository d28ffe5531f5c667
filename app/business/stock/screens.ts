/*
 * Maps route names to loaders of the stock screens. A loader imports its module only when it is
 * called and then hands back one named export, so importing this map doesn't pull in the screens'
 * code. The keys are the names that callers navigate with, as the list of stock-ins does with
 * 'ZYStockDetail', so a renamed key must be changed in those calls and in `refreshStockPages` too.
 */
import type { LazyScreens } from '@/core/navigation/LazyScreens';

/**
 * `satisfies` checks the entries against `LazyScreens` and still keeps the exact keys in the type,
 * which an annotation would lose.
 */
export const stockScreens = {
  addBatchShipper: async () => (await import('./supplier/picker/AddBatchShipper')).AddBatchShipper,
  AddFee: async () => (await import('./fees/AddFee')).AddFee,
  AssignInvoicer: async () => (await import('./invoicers/AssignInvoicer')).AssignInvoicer,
  BatchCountV630: async () => (await import('./settlement/BatchCountV630')).BatchCountV630,
  DMStockDetail: async () => (await import('./batches/DMStockDetail')).DMStockDetail,
  ModifySupplierFormPage: async () =>
    (await import('./supplier/form/ModifySupplierFormPage')).ModifySupplierFormPage,
  SaleBatchAdd: async () => (await import('./entry/SaleBatchAdd')).SaleBatchAdd,
  SaleGoodAdd: async () => (await import('./entry/SaleGoodAdd')).SaleGoodAdd,
  SortGoodsAndBatch: async () => (await import('./sorting/SortGoodsAndBatch')).SortGoodsAndBatch,
  StockManage: async () => (await import('./batches/StockManage')).StockManage,
  SupplierDetails: async () => (await import('./supplier/detail/SupplierDetails')).SupplierDetails,
  SupplierImport: async () => (await import('./supplier/contacts/SupplierImport')).SupplierImport,
  SupplierManage: async () => (await import('./supplier/list/SupplierManage')).SupplierManage,
  ZYInputSpend: async () => (await import('./fees/ZYInputSpend')).ZYInputSpend,
  ZYStockDetail: async () => (await import('./receiptDetail/ZYStockDetail')).ZYStockDetail,
  EditStock: async () => (await import('./count/EditStock')).EditStock,
  StorageGoods: async () => (await import('./ownGoods/StorageGoods')).StorageGoods,
  StorageRecord: async () => (await import('./receiptList/StorageRecord')).StorageRecord,
  GoodsPutStock: async () => (await import('./quantities/GoodsPutStock')).GoodsPutStock,
  GoodsSelect: async () => (await import('./goodsChoice/GoodsSelect')).GoodsSelect,
} satisfies LazyScreens;
