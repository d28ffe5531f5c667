import type { Id, Maybe } from '@/core/api/types';

export interface OrderDetailParams {
  /** The order's number. */
  p: Id;
  /** Who opens the page. "buyerDetail" and "saleGoodsDetail" have pages of theirs refreshed after a change. */
  tag?: string;
  /** The page offers nothing to do. */
  hideAll?: boolean;
  /** For the page. */
  orderTag?: string;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    OrderDetail: OrderDetailParams;
  }
}

declare module '@/core/navigation/RefreshMarks' {
  interface RefreshMarks {
    /** The order to show from now on; without one the same again. */
    OrderDetail: { orderNo?: Maybe<Id> };
  }
}
