import type { BatchFeeEntry, SupplierRef } from '../models';

interface FeeFormHost {
  /** The suppliers of the stock-in; none for a batch. */
  supplierList?: readonly SupplierRef[];
  /** A fee is shared among them. */
  averageSupplier?: boolean;
  /** Gets the fee as it was entered. */
  onEntered: (fee: BatchFeeEntry) => void;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ZYInputSpend: FeeFormHost & ({ tag: 'add' } | { tag: 'edit'; data: BatchFeeEntry });
    /** Comes from a hosted page: the screen checks what it needs of it. */
    AddFee: Readonly<Record<string, unknown>>;
  }
}
