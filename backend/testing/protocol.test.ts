/*
 * Checks how the backend treats sessions and refused requests, and that tables of endpoints can't
 * overlap. Requests go straight to the backend's fetch, and the clock is a function over a local
 * variable, so a month passes by adding to a number.
 */
import { createBackend } from '../createBackend';
import { joinTables } from '../routing';
import { createRequest, logIn } from './testClient';

test('a login opens a session that expires and can be revoked', async () => {
  let now = 1_000_000;
  const backend = createBackend({ now: () => now });
  const { accessToken } = await logIn(backend, '13800000001');
  const ask = async () => {
    const reply = await backend.fetch(
      createRequest('GET', '/vrn-saas-api/config/app', undefined, { accessToken }),
    );
    return [reply.status, (await reply.json()).code];
  };
  expect(await ask()).toEqual([200, 200]);
  now += 31 * 86_400_000;
  expect(await ask()).toEqual([401, 401]);
  // The clock goes back first, so that time alone no longer explains the refusal once the sessions
  // are cleared.
  now -= 31 * 86_400_000;
  backend.state.sessions.clear();
  expect(await ask()).toEqual([401, 401]);
});

test.each([
  ['a wrong signature', { xsign: '0' }, 'POST', '/vrn-integrationApp/vrnUser/smsSend', 10002],
  ['a missing header', { appBrand: '' }, 'POST', '/vrn-integrationApp/vrnUser/smsSend', 10001],
  ['an unknown path', {}, 'POST', '/vrn-saas-api/no/such/path', 501],
  ['a request without login', {}, 'POST', '/vrn-saas-api/user/baseData', 401],
])(
  '%s is refused with an HTTP error and readable from another port',
  async (_, headers, method, path, code) => {
    // The headers of the case are spread last in createRequest, so they replace the valid ones,
    // such as the computed signature.
    const reply = await createBackend().fetch(createRequest(method, path, { phone: '13800000001' }, headers));
    expect(reply.ok).toBe(false);
    expect(reply.headers.get('Access-Control-Allow-Origin')).toBe('*');
    expect(await reply.json()).toMatchObject({ code, data: null });
  },
);

test('an endpoint can be there only once', () => {
  // The same table goes in twice with an empty one between, and the error has to name the key that
  // collides.
  const routes = { 'GET saas index': { answer: () => 1 } };
  expect(() => joinTables(routes, {}, routes)).toThrow('GET saas index');
});
