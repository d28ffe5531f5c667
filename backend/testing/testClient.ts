/*
 * Lets tests speak to a backend in the same process as the app would: it signs requests, logs a
 * person in and hands out functions that carry the session. The login asks for a code, reads it
 * from the backend's state instead of a message, and trades it for an access token. API calls send
 * that token as a header, hosted pages have it in their address.
 */
import { signForParams } from '@/core/http/signForParams';
import type { Backend } from '../createBackend';

const origin = 'http://127.0.0.1';
const prefixes = { main: 'vrn-integrationApp', saas: 'vrn-saas-api' };

/** A request as the app would send it. */
export function createRequest(
  method: string,
  path: string,
  body: object | undefined,
  headers: Record<string, string> = {},
): Request {
  // Without a body the query is signed in its place. Headers given by the caller come after the
  // signature, so a test can replace it.
  const query = Object.fromEntries(new URL(`${origin}${path}`).searchParams);
  const paramGet = path.includes('?') || undefined;
  return new Request(`${origin}${path}`, {
    method,
    body: body && JSON.stringify(body),
    headers: {
      appType: 'INTEGRATIONAPP',
      appBrand: 'varno',
      versionCode: '1',
      time: '1',
      xsign: signForParams({ ...(body ?? query) }, method.toLowerCase(), { paramGet }),
      ...headers,
    },
  });
}

/** Logs a person of the demo stalls in; the person's requests are written as "POST saas order/add". */
export async function logIn(backend: Backend, phone: string) {
  const answer = async (request: Request) => (await backend.fetch(request)).json();
  await answer(createRequest('POST', `/${prefixes.main}/vrnUser/smsSend`, { phone }));
  const code = backend.state.smsCodes.get(phone)?.code;
  const login = await answer(createRequest('POST', `/${prefixes.saas}/v720/login`, { phone, code }));
  const { accessToken } = login.data;
  const ask = (call: string, body?: object, idempotentToken = '') => {
    // Splits at every space, so a path with a space in it would lose its end. Any service but main
    // is taken for saas.
    const [method, service, path] = call.split(' ');
    const prefix = prefixes[service === 'main' ? 'main' : 'saas'];
    return answer(createRequest(method, `/${prefix}/${path}`, body, { accessToken, idempotentToken }));
  };
  /** Opens a hosted page, or posts what it would post to itself. */
  const openPage = async (page: string, body?: object): Promise<Response> => {
    const address = `${origin}/${page}${page.includes('?') ? '&' : '?'}accessToken=${accessToken}`;
    // Without a body the options are undefined, which makes this a GET.
    return backend.fetch(new Request(address, body && { method: 'POST', body: JSON.stringify(body) }));
  };
  return { accessToken, ask, openPage };
}

/** Leaves somebody what everybody may do. */
export function takeRoles({ state }: Backend, phone: string): void {
  const person = state.people.find((candidate) => candidate.phone === phone);
  if (!person) throw new Error(`Nobody has the number ${phone}`);
  // The memberships stay, so the person still belongs to the stall and can log in.
  person.memberships = person.memberships.map((one) => ({ ...one, roles: [] }));
}
