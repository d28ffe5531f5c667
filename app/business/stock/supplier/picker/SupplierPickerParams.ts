import type { StockInGoodsItem, SupplierRef } from '@/business/stock/models';
import type { STALL_SALE_MANAGE_TYPE, STALL_SALE_METHOD, StallSaleMethod } from '@/core/enums';

type ManageType = typeof STALL_SALE_MANAGE_TYPE;

export type SupplierPickerParams =
  /** The supplier of a batch; `mixed` offers both kinds. With `editBatchMode` a stored batch is changed. */
  | { managerType: ManageType['sale_batch']; stallSaleMethod: StallSaleMethod; editBatchMode?: boolean }
  /** The supplier of own goods: he alone is asked for, or goods of his that are chosen next. */
  | ({
      managerType: ManageType['sale_goods'];
      stallSaleMethod: (typeof STALL_SALE_METHOD)['self_support'];
    } & (
      | { onChosen: (supplier: SupplierRef) => void }
      | { onGoodsChosen: (goods: readonly StockInGoodsItem[]) => void }
    ));

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    addBatchShipper: SupplierPickerParams;
  }
}
