import type { Id, Maybe } from '@/core/api/types';
import type { StockProductRow } from '../requests';

/** Goods whose stock is counted: of a batch, or own goods with the batch id 0 and their product as `batchItemId`. */
export interface CountedGoods extends StockProductRow {
  batchItemId: Id;
  batchId: Id;
  supplierName?: Maybe<string>;
  carNo?: Maybe<Id>;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    EditStock: { type?: 'takeStock' | 'lostStock'; goods: CountedGoods };
  }
}
