export type SupplierFormParams =
  /** From the list of suppliers. */
  | { tag: 'AddSupplier'; selectedSaleType?: number }
  /** From the picker, for the page below it: with `isSaleBatch` a batch. */
  | {
      tag: 'NewBatchAddSupplier';
      routeSaleType: number;
      addFromGoodPutStock?: boolean;
      isSaleBatch?: boolean;
    }
  | { tag: 'EditSupplier' | 'NewBatchEditSupplier'; routeSaleType: number; personId: number };

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ModifySupplierFormPage: SupplierFormParams;
  }
}
