import { addQuery, toQuery } from '@/core/http/addressQuery';
import { envBaseUrls } from '@/core/http/envBaseUrls';

/** `url` is a path on the page host or a whole address, and may hold a query. */
export function getPublicWebAddress(url: string, sn: string | number = ''): string {
  const base = /^https?:\/\//i.test(url) ? url : envBaseUrls.getStatisticsH5Host() + url;
  return addQuery(base, toQuery({ sn: sn === '' ? undefined : sn, openType: 'app' }));
}
