import type { Maybe } from '@/core/api/types';

/** What the form shows of a supplier: pages give the short names, the picker the long ones. */
export interface SupplierValues {
  personId: number;
  name?: Maybe<string>;
  supplierName?: Maybe<string>;
  phone?: Maybe<string>;
  supplierPhone?: Maybe<string>;
  address?: Maybe<string>;
  supplierAddress?: Maybe<string>;
  remark?: Maybe<string>;
  supplierRemark?: Maybe<string>;
  showSupplier?: Maybe<boolean>;
  transferGoods?: Maybe<boolean>;
}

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
  | { tag: 'EditSupplier' | 'NewBatchEditSupplier'; routeSaleType: number; supplierBaseInfo: SupplierValues };

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ModifySupplierFormPage: SupplierFormParams;
  }
}
