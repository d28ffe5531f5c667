import { envBaseUrls } from '@/core/http/envBaseUrls';

/** `url` is a path on the page host or a whole address, and may hold a query. */
export function getPublicWebAddress(url: string, sn: string | number = ''): string {
  const base = /^https?:\/\//i.test(url) ? url : envBaseUrls.getStatisticsH5Host() + url;
  return `${base}${url.includes('?') ? '&' : '?'}${sn === '' ? '' : `sn=${sn}&`}openType=app`;
}
