import type { SupplierRef } from '@/business/stock/models';
import type { STALL_SALE_MANAGE_TYPE, STALL_SALE_METHOD, StallSaleMethod } from '@/core/enums';

type ManageType = typeof STALL_SALE_MANAGE_TYPE;

export type SupplierPickerParams =
  /** The supplier of a batch; `mixed` offers both kinds. With `editBatchMode` a stored batch is changed. */
  | { managerType: ManageType['sale_batch']; stallSaleMethod: StallSaleMethod; editBatchMode?: boolean }
  /** The supplier of own goods: of those that are chosen next, or of those whose quantities are entered. */
  | {
      managerType: ManageType['sale_goods'];
      stallSaleMethod: (typeof STALL_SALE_METHOD)['self_support'];
      tag: 'SaleGoodAdd' | 'addFromGoodPutStock';
    };

declare module '@/core/navigation/RefreshMarks' {
  interface RefreshMarks {
    /** With "SaleGoodAdd" somebody has been added: he is chosen as if his row had been tapped. */
    addBatchShipper: { type: 'SaleGoodAdd'; data: SupplierRef };
  }
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    addBatchShipper: SupplierPickerParams;
  }
}
