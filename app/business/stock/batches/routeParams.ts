import type { Id } from '@/core/api/types';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    /** `uuid` names the stock-in that brought the batch. */
    DMStockDetail: { batchId: Id; uuid: string };
    ZYStockDetail: { uuid: string };
    AssignInvoicer: { batchId: Id };
    BatchCountV630: {
      /** The tab: a `BatchSaleStatusTypeV630`. */
      type?: Id;
      /** The home page sends it; the list begins with all batches all the same. */
      newType?: number;
      supplierName?: string;
      supplierPersonId?: Id;
      showSearch?: boolean;
    };
  }
}
