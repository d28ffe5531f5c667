import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const stockScreens = {
  SaleBatchAdd: async () => (await import('./entry/SaleBatchAdd')).SaleBatchAdd,
  SaleGoodAdd: async () => (await import('./entry/SaleGoodAdd')).SaleGoodAdd,
  SortGoodsAndBatch: async () => (await import('./sorting/SortGoodsAndBatch')).SortGoodsAndBatch,
  ZYInputSpend: async () => (await import('./fees/ZYInputSpend')).ZYInputSpend,
  addBatchShipper: async () => (await import('./supplier/picker/AddBatchShipper')).AddBatchShipper,
  ModifySupplierFormPage: async () =>
    (await import('./supplier/form/ModifySupplierFormPage')).ModifySupplierFormPage,
  SupplierDetails: async () => (await import('./supplier/detail/SupplierDetails')).SupplierDetails,
  SupplierImport: async () => (await import('./supplier/contacts/SupplierImport')).SupplierImport,
  SupplierManage: async () => (await import('./supplier/list/SupplierManage')).SupplierManage,
} satisfies LazyScreens;
