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

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** An order was changed: it has another number from now on, if that could be learnt. */
    orderRenumbered: { from: Id; to?: Maybe<Id> };
  }
}
