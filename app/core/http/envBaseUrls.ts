import { appBaseConfigInfo } from '../context/appBaseConfigInfo';
import { settings } from '../settings';

type HostSet = keyof typeof settings.hosts;

const hostSets = new Map<string, HostSet>([
  ['portal', 'production'],
  ['store', 'production'],
  ['prep', 'preProduction'],
  ['test', 'test'],
  ['dev', 'development'],
  ['local', 'development'],
]);

function serviceUrl(service: 'main' | 'print' | 'saas', prefix: string): string {
  const hostSet = hostSets.get(appBaseConfigInfo.envName);
  return hostSet ? settings.hosts[hostSet][service] + prefix : '';
}

function pageHost(service: 'statistics' | 'finance'): string {
  return settings.hosts[hostSets.get(appBaseConfigInfo.envName) ?? 'development'][service];
}

/**
 * Works an address out once. An answer given before the environment's name has arrived isn't kept, or the
 * first early request would cut the app off from its backend until the next start.
 */
function keepOnceKnown(workOut: () => string): () => string {
  let kept: string | undefined;
  return () => {
    if (kept !== undefined) return kept;
    const address = workOut();
    if (hostSets.has(appBaseConfigInfo.envName)) kept = address;
    return address;
  };
}

const getMainUrl = keepOnceKnown(() =>
  serviceUrl('main', appBaseConfigInfo.envName === 'test' ? 'vrn-integrationAppNew/' : 'vrn-integrationApp/'),
);

/** The base addresses, each ending in "/". A service without an address in this environment gives ''. */
export const envBaseUrls = {
  getServerUrl(): string {
    const { customServiceUrl } = appBaseConfigInfo;
    return customServiceUrl ? `http://${customServiceUrl}:8088/vrn-integrationApp/` : getMainUrl();
  },
  getPrintUrl: keepOnceKnown(() => serviceUrl('print', 'vrn-vrnComServiceApi/')),
  getSassUrl: keepOnceKnown(() => serviceUrl('saas', 'vrn-saas-api/')),
  getStatisticsH5Host: keepOnceKnown(() => pageHost('statistics')),
  getFinanceApiHost: () => pageHost('finance'),
};
