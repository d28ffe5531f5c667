import type { SupplierRef } from '@/business/stock/models';

export type SupplierFormParams =
  /** From the list of suppliers. */
  | { tag: 'AddSupplier'; selectedSaleType?: number }
  /** From the picker, which goes on with whoever was added. */
  | { tag: 'NewBatchAddSupplier'; routeSaleType: number; onAdded: (supplier: SupplierRef) => void }
  | { tag: 'EditSupplier'; routeSaleType: number; personId: number };

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ModifySupplierFormPage: SupplierFormParams;
  }
}
