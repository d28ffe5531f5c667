import type { Id } from '../../core/api/types';

declare module '../../core/navigation/RouteParams' {
  interface RouteParams {
    StatementCenter: object;
    StatisticsWeb: {
      /** The period that the page opens with. */
      time?: string;
      /** The tab that it opens with. */
      tab?: string;
    };
    GoodsSaleDetail: { batchItemId: Id; startDate?: number; endDate?: number };
    BatchSaleDetail: {
      batchItemId: Id;
      batchId: Id;
      startDate?: number;
      endDate?: number;
      /** What the batch's supplier gets, instead of what buyers have paid. */
      isSupplierDetail?: boolean;
    };
  }
}
