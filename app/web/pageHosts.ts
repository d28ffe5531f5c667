import { envBaseUrls } from '../core/http/envBaseUrls';
import { originOf } from '../core/originOf';

/** The two hosts whose pages may know the login and use the app. Pages from anywhere else are foreign. */
export const getPageOrigins = (): string[] =>
  [envBaseUrls.getStatisticsH5Host(), envBaseUrls.getFinanceApiHost()].flatMap(
    (host) => originOf(host) ?? [],
  );

export function isOnPageHost(address: string): boolean {
  const origin = originOf(address);
  return origin !== undefined && getPageOrigins().includes(origin);
}
