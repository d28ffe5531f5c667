import type { Id } from '../../../core/api/types';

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

declare module '../../../core/navigation/RouteParams' {
  interface RouteParams {
    OrderDetail: OrderDetailParams;
  }
}
