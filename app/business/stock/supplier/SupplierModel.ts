import type { Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';

/** A supplier as their list has them. Further fields come along unchanged. */
export interface SupplierModel {
  personId: number;
  name?: Maybe<string>;
  phone?: Maybe<string>;
  /** false: disabled. */
  enable?: Maybe<boolean>;
  noPaidAmount?: Operand;
  /** 1 on consignment, 2 the stall buys from them. */
  saleType: number;
}

/** Tells pages that somebody's name has changed. */
export interface EditedSupplier {
  type: 'NewBatchEditSupplier';
}
