import { toQuery } from '@/core/http/addressQuery';
import { envBaseUrls } from '@/core/http/envBaseUrls';
import type { OrderDetailParams } from './OrderDetailParams';

/** The page that shows an order. Each `refreshId` is a new load. */
export function getOrderPageAddress(
  refreshId: number,
  orderNo: string,
  { tag, orderTag, hideAll }: OrderDetailParams,
): string {
  // The page knows what wasn't given by the text "undefined".
  const query = { refreshId, orderNo, tag: `${tag}`, orderTag: `${orderTag}`, hideBottom: hideAll ? 1 : 0 };
  return `${envBaseUrls.getStatisticsH5Host()}h5-order-detail?${toQuery(query)}`;
}
