import { envBaseUrls } from '../core/http/envBaseUrls';

function originOf(address: string): string | undefined {
  try {
    const { origin } = new URL(address);
    // What pages without an origin of their own have, such as those written into another page.
    return origin === 'null' ? undefined : origin;
  } catch {
    return undefined;
  }
}

/** The two hosts whose pages may know the login and use the app. Pages from anywhere else are foreign. */
export const getPageOrigins = (): string[] =>
  [envBaseUrls.getStatisticsH5Host(), envBaseUrls.getFinanceApiHost()].flatMap(
    (host) => originOf(host) ?? [],
  );

export function isOnPageHost(address: string): boolean {
  const origin = originOf(address);
  return origin !== undefined && getPageOrigins().includes(origin);
}
