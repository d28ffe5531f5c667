import type { BuyerCategory } from './state';

// Device events by which the category screens tell open screens what has changed.

/** With the category under its new name. */
export const BUYER_CATE_EDIT = 'BUYER_CATE_EDIT';
/** With the category that is gone. */
export const BUYER_CATE_DELETE = 'BUYER_CATE_DELETE';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    [BUYER_CATE_EDIT]: BuyerCategory;
    [BUYER_CATE_DELETE]: Pick<BuyerCategory, 'id'>;
  }
}
