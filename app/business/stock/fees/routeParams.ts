import type { BatchFeeEntry, SupplierRef } from '../models';

interface FeeFormHost {
  /** The suppliers of the stock-in; none for a batch. */
  supplierList?: readonly SupplierRef[];
  /** A fee is shared among suppliers, so that it belongs to `SaleGoodAdd`; otherwise it does to `SaleBatchAdd`. */
  averageSupplier?: boolean;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ZYInputSpend: FeeFormHost & ({ tag: 'add' } | { tag: 'edit'; data: BatchFeeEntry; index: number });
    /** Comes from a hosted page: the screen checks what it needs of it. */
    AddFee: Readonly<Record<string, unknown>>;
  }
}
