/*
 * Finds the endpoint that answers a request. The features' tables are joined into one map whose
 * keys are method, short service name and path, and `findEndpoint` builds the same kind of key
 * from the URL.
 */
import type { Endpoint } from './call';

const prefixes: Readonly<Record<string, string>> = {
  'vrn-integrationApp': 'main',
  'vrn-integrationAppNew': 'main',
  'vrn-saas-api': 'saas',
  'vrn-vrnComServiceApi': 'print',
};

/** All features' tables in one. Two that answer the same request are a mistake of whoever came second. */
export function joinTables<Answer>(
  ...tables: readonly Readonly<Record<string, Answer>>[]
): ReadonlyMap<string, Answer> {
  const joined = new Map<string, Answer>();
  for (const [name, answer] of tables.flatMap((table) => Object.entries(table))) {
    // A map would silently keep just the later answer.
    if (joined.has(name)) throw new Error(`Two tables answer "${name}"`);
    joined.set(name, answer);
  }
  return joined;
}

export interface Found {
  endpoint: Endpoint;
  /** The path segments behind the endpoint's own path, decoded. */
  segments: string[];
}

export function findEndpoint(routes: ReadonlyMap<string, Endpoint>, request: Request): Found | undefined {
  const [prefix = '', ...rest] = new URL(request.url).pathname.slice(1).split('/');
  const parts = rest.filter((part) => part !== '');
  const named = (path: string) => routes.get(`${request.method} ${prefixes[prefix]} ${path}`);
  const exact = named(parts.join('/'));
  if (exact) return { endpoint: exact, segments: [] };
  for (let length = parts.length - 1; length > 0; length--) {
    const endpoint = named(`${parts.slice(0, length).join('/')}/*`);
    // Decoded only after the split, so an encoded slash stays inside its segment.
    if (endpoint) return { endpoint, segments: parts.slice(length).map(decodeURIComponent) };
  }
  return undefined;
}
