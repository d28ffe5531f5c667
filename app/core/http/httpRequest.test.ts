/*
 * Runs the request methods and the client below them against a fake `fetch`, a fake network module
 * and a fake toast, and judges them by what comes out: addresses, headers, results, toasts,
 * dispatched actions and log records. Requests and log records leave through the same `fetchMock`,
 * so helpers tell them apart by address. The setup before each test puts back the shared context,
 * the log function and a default good answer; a test then queues the special answers it needs.
 * Queued answers are used up one per fetch, so the order of calls within a test matters.
 */
import { gzipSync, strToU8 } from 'fflate';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { deviceEvents } from '@/platform/deviceEvents';
import { addLog } from '../api/addLog';
import { appContext } from '../context/appContext';
import { booksRevision } from './booksRevision';
import { encryptString } from './encryption';
import { httpClient } from './httpClient';
import { getRemovedEmptyKey, httpRequest } from './httpRequest';

/**
 * Jest lifts `jest.mock` calls above the imports and lets a factory use outer variables only if
 * their names start with `mock`. This object is touched when something subscribes, not while the
 * factory runs, so it must be initialised by then.
 */
const mockNetwork = { report: (_connected: boolean) => {} };
jest.mock('@/platform/network', () => ({
  network: {
    current: () => true,
    // Keeps the latest listener, so that a test can play a change of the connection by calling
    // `mockNetwork.report`.
    subscribe: (listener: (connected: boolean) => void) => {
      mockNetwork.report = listener;
      return () => {};
    },
    isClosing: () => false,
  },
}));
jest.mock('@/base/common/components/VRNToast/Toast', () => ({ Toast: { show: jest.fn() } }));
jest.mock('@/base/common/components/VRNDialog/Modal', () => ({ Modal: { showTip: jest.fn() } }));

/**
 * A string goes out as it is, which allows bodies that are empty or not JSON; other values are
 * turned into JSON.
 */
const answer = (body: unknown, status = 200) =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
/**
 * A function rather than a constant, because the body of a `Response` can be read only once: a
 * shared one would fail at the second request.
 */
const success = () => answer({ code: 200, msg: '', data: 'done' });

const fetchMock = jest.fn<Promise<Response>, [string, RequestInit]>();
const dispatch = jest.fn();
const isLog = ([address]: [string, RequestInit]) => address.endsWith('/vrn-saas-api/app/log/add');
const sentRequests = () => fetchMock.mock.calls.filter((call) => !isLog(call));
/**
 * The message of a record is JSON inside the JSON of the body, hence the two rounds of parsing.
 */
const sentLogs = () =>
  fetchMock.mock.calls.filter(isLog).map(([, init]) => {
    const record = JSON.parse(String(init.body));
    return { ...record, message: JSON.parse(record.message) };
  });
const actions = () => dispatch.mock.calls.map(([action]) => action.type);

/**
 * The one result for several failures: a time-out, a lost connection, an empty address and data
 * that can't be opened.
 */
const noAnswer = {
  code: 100002,
  msg: '网络异常,请稍后重试',
  errorMsg: '网络异常,请稍后重试',
  errorShowType: 'ERROR_MSG',
};

beforeEach(() => {
  jest.clearAllMocks();
  // `clearAllMocks` forgets calls but keeps implementations. The reset also drops answers that an
  // earlier test queued and didn't use up.
  fetchMock.mockReset().mockImplementation(async () => success());
  globalThis.fetch = fetchMock as unknown as typeof fetch;
  appContext.appBaseConfigInfo.envName = 'dev';
  // Put back for each test, since the log-out test leaves another token behind.
  appContext.accessToken = 'secret-token';
  appContext.dispatch = dispatch;
  // With the real function, log records reach `fetchMock`, where `sentLogs` finds them. The last
  // test swaps it for a mock.
  httpClient.sendLog = addLog;
});

test('whatever may have changed the books, or tells that they have changed, makes what was loaded before old', async () => {
  // Compares the revision before and after one request. `reply` is called inside an async
  // function, so a reply that throws becomes a rejected fetch, as with a broken connection.
  const isCounted = async (send: () => Promise<unknown>, reply: () => Response = success) => {
    const before = booksRevision();
    fetchMock.mockImplementationOnce(async () => reply());
    await send();
    return booksRevision() > before;
  };
  const lost = () => {
    throw new TypeError('Network request failed');
  };
  const sell = () => httpRequest.sassPost('order/add', {});
  expect(await isCounted(sell)).toBe(true);
  // A lost answer or a 502 doesn't prove that the backend did nothing, so both count as a change.
  expect(await isCounted(sell, lost)).toBe(true);
  expect(await isCounted(sell, () => answer('', 502))).toBe(true);
  // The sale was refused for lack of stock, which tells that the stock differs from what the page
  // showed.
  expect(await isCounted(sell, () => answer({ code: 1000, msg: '库存不足' }))).toBe(true);
  expect(await isCounted(() => httpRequest.put('order/cancel'))).toBe(true);
  expect(await isCounted(() => httpRequest.sassDelete('order'))).toBe(true);
  // A GET counts here only because this method sets `changesBooks`; the plain GET below doesn't.
  expect(await isCounted(() => httpRequest.sassParamGetChange('memo/take', {}))).toBe(true);
  expect(await isCounted(() => httpRequest.sassPostWithoutChange('order/list', {}))).toBe(false);
  expect(await isCounted(() => httpRequest.sassGet('order/1'))).toBe(false);
  expect(await isCounted(() => httpRequest.sassUpload('photo', new FormData()))).toBe(false);
});

describe('a request', () => {
  it('carries its parameters where its kind puts them', async () => {
    // The space, the `&` and the Chinese characters show the difference between the two kinds of
    // GET: values in the path reach `fetch` unencoded, values in the query string are encoded.
    const filter = { name: '张 三&李四', page: 2 };
    await httpRequest.post('a/b', filter);
    await httpRequest.sassPut('a/b');
    await httpRequest.get('a/b', filter);
    await httpRequest.get('a/b', {});
    await httpRequest.sassParamGet('a/b', filter);
    // Without parameters the query form still ends in a bare `?`, whereas the path form adds
    // nothing for an empty record.
    await httpRequest.sassParamGet('a/b');
    // The slash before a path value is added even if the path already ends in one, so `a/b/` with
    // 7 gives `a/b//7`.
    await httpRequest.sassDelete('a/b/', { id: 7 });
    await httpRequest.sassDeleteParam('a/b', { id: 7 });

    const main = 'http://127.0.0.1:8420/vrn-integrationApp/';
    const saas = 'http://127.0.0.1:8420/vrn-saas-api/';
    expect(fetchMock.mock.calls.map(([address, { method, body }]) => [method, address, body])).toEqual([
      ['POST', `${main}a/b`, JSON.stringify(filter)],
      ['PUT', `${saas}a/b`, '{}'],
      ['GET', `${main}a/b/张 三&李四/2`, undefined],
      ['GET', `${main}a/b`, undefined],
      ['GET', `${saas}a/b?name=${encodeURIComponent(filter.name)}&page=2`, undefined],
      ['GET', `${saas}a/b?`, undefined],
      ['DELETE', `${saas}a/b//7`, undefined],
      ['DELETE', `${saas}a/b?id=7`, undefined],
    ]);
  });

  it('carries the fixed headers, and an idempotency token only when it has one', async () => {
    await httpRequest.sassPost('a', {}, false, { tokenCheck: 'once' });
    await httpRequest.sassPost('a', {});
    const [first, second] = fetchMock.mock.calls.map(([, init]) => init.headers);
    // The signature and the time differ from run to run, so only their shape is checked: 32
    // hexadecimal digits, and 13 digits as in a present-day time in milliseconds.
    expect(first).toEqual({
      'Content-Type': 'application/json;charset=UTF-8',
      appType: 'INTEGRATIONAPP',
      appBrand: 'varno',
      xsign: expect.stringMatching(/^[0-9a-f]{32}$/),
      versionCode: '1',
      accessToken: 'secret-token',
      time: expect.stringMatching(/^\d{13}$/),
      idempotentToken: 'once',
    });
    // `toEqual` would overlook a header whose value is undefined; this makes sure that the key
    // itself is absent.
    expect(second).not.toHaveProperty('idempotentToken');
  });

  it('leaves the type of an upload to the HTTP layer, which adds the boundary', async () => {
    const form = new FormData();
    await httpRequest.sassUpload('files', form);
    const [, { method, body, headers }] = fetchMock.mock.calls[0];
    expect([method, body]).toEqual(['POST', form]);
    // A type set by hand would lack the boundary that separates the parts of the form, and the
    // server couldn't split the body.
    expect(headers).not.toHaveProperty('Content-Type');
    expect(headers).toHaveProperty('appType');
  });

  it('goes nowhere in an unknown environment, and finds its way once the environment is known', async () => {
    // Loads fresh copies of both modules, so the changes to `info` don't leak into the context
    // that the other tests use.
    jest.isolateModules(() => {
      const { envBaseUrls } = require('./envBaseUrls');
      const info = require('../context/appBaseConfigInfo').appBaseConfigInfo;
      expect(envBaseUrls.getSassUrl()).toBe('');
      // The address follows a later change of the environment, so it must be worked out at each
      // call and not once at loading.
      info.envName = 'test';
      expect(envBaseUrls.getSassUrl()).toMatch(/vrn-saas-api\/$/);
      expect(envBaseUrls.getServerUrl()).toMatch(/vrn-integrationAppNew\/$/);
      // A custom service address takes precedence over the one of the environment until it is
      // unset.
      info.customServiceUrl = '10.0.0.8';
      expect(envBaseUrls.getServerUrl()).toBe('http://10.0.0.8:8088/vrn-integrationApp/');
      info.customServiceUrl = undefined;
      info.envName = 'dev';
      expect(envBaseUrls.getServerUrl()).toMatch(/vrn-integrationAppNew\/$/);
    });
    await expect(httpClient.doFetch('', 'post', {})).resolves.toEqual(noAnswer);
    expect(sentRequests()).toEqual([]);
  });
});

describe('an HTTP error answer', () => {
  const upset = '系统错误，正在紧张排查中';
  const busy = '系统繁忙，请稍后再试';
  // With 400 and 404 the body is ignored, even its code 401, and a fixed text is shown. With 502
  // to 505 the status itself becomes the code. With 500 the body decides: the text '7002' becomes
  // the number 7002, and a null or blank message becomes '' while the toast shows a substitute.
  // Codes 6001 and 9005 hand their message to the caller without a toast.
  it.each([
    { status: 400, body: { code: 401, msg: 'x' }, code: undefined, msg: upset, toast: upset },
    { status: 404, body: 'not JSON', code: undefined, msg: upset, toast: upset },
    { status: 502, body: '', code: 502, msg: busy, toast: busy },
    { status: 503, body: {}, code: 503, msg: busy, toast: busy },
    { status: 504, body: {}, code: 504, msg: busy, toast: busy },
    { status: 505, body: {}, code: 505, msg: busy, toast: busy },
    { status: 500, body: { code: 7002, msg: '库存不足' }, code: 7002, msg: '库存不足', toast: '库存不足' },
    { status: 500, body: { code: 500, msg: null }, code: 500, msg: '', toast: '接口无数据返回' },
    { status: 500, body: { code: 500, msg: ' \n' }, code: 500, msg: '', toast: '接口无数据返回' },
    { status: 500, body: '<html>', code: undefined, msg: '', toast: '接口无数据返回' },
    { status: 500, body: { code: '7002', msg: '库存不足' }, code: 7002, msg: '库存不足', toast: '库存不足' },
    { status: 200, body: { code: '200', msg: '', data: [null, 1] }, code: 200, msg: '', toast: undefined },
    { status: 500, body: { code: 6001, msg: '财务' }, code: 6001, msg: '财务', toast: undefined },
    { status: 500, body: { code: 9005, msg: '无权限' }, code: 9005, msg: '无权限', toast: undefined },
  ])(
    '$status $body resolves with code $code and shows $toast',
    async ({ status, body, code, msg, toast }) => {
      fetchMock.mockResolvedValueOnce(answer(body, status));
      const result = await httpRequest.post('a', {});
      expect([result.code, result.msg]).toEqual([code, msg]);
      expect(jest.mocked(Toast.show).mock.calls).toEqual(toast ? [[toast]] : []);
      // Log records would count here too, so this shows that an HTTP error answer is neither
      // repeated nor logged.
      expect(fetchMock).toHaveBeenCalledTimes(1);
    },
  );

  it('logs out on code 401, which a good answer with that code does not', async () => {
    const loggedOut = jest.fn();
    const subscription = deviceEvents.addListener('logOutNotice', loggedOut);
    // Status 200 with code 401 is handed over unchanged. The same body with status 500 raises the
    // notice.
    fetchMock.mockResolvedValueOnce(answer({ code: 401, msg: '' }));
    expect(await httpRequest.post('a', {})).toEqual({ code: 401, msg: '' });
    expect(loggedOut).not.toHaveBeenCalled();
    fetchMock.mockResolvedValueOnce(answer({ code: 401, msg: '' }, 500));
    expect(await httpRequest.post('a', {})).toEqual({ code: 401, msg: '', errorShowType: 'ERROR_MSG' });
    expect(loggedOut).toHaveBeenCalledTimes(1);

    // Somebody else logs in before the answer arrives.
    fetchMock.mockImplementationOnce(async () => {
      // The request left with the old token, so its 401 says nothing about the new login. The
      // count stays at 1, and the new user isn't thrown out.
      appContext.accessToken = 'next-token';
      return answer({ code: 401, msg: '' }, 500);
    });
    await httpRequest.post('a', {});
    expect(loggedOut).toHaveBeenCalledTimes(1);
    subscription.remove();
  });

  it('flags a missing permission', async () => {
    fetchMock.mockResolvedValueOnce(answer({ code: 403, msg: '无操作权限' }, 500));
    // The flag is dispatched although the caller asked to hide errors.
    await httpRequest.post('a', {}, true);
    expect(actions()).toEqual(['ACTION_NET_WORK_ERROR']);
  });
});

describe('a request without an answer', () => {
  it('is cancelled after its time-out, and reported', async () => {
    jest.useFakeTimers();
    // Settles only when the signal aborts, so the request can end in no other way than by its own
    // time-out.
    fetchMock.mockImplementationOnce((_, { signal }) => {
      return new Promise((_resolve, reject) => {
        signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      });
    });
    const settled = jest.fn();
    const result = httpRequest.post('slow', {}).finally(settled);
    // The limit is 12000 ms: at 11999 the request is still open, and one more millisecond ends it.
    await jest.advanceTimersByTimeAsync(11999);
    expect(settled).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(await result).toEqual(noAnswer);
    expect(fetchMock.mock.calls[0][1].signal?.aborted).toBe(true);
    expect(actions()[0]).toBe('ACTION_NET_WORK_ERROR');
    expect(sentLogs()).toHaveLength(1);
    await jest.advanceTimersByTimeAsync(0);
    // Neither the request nor its log record may leave a timer running.
    expect(jest.getTimerCount()).toBe(0);
    jest.useRealTimers();
  });

  it('is told from one whose answer has come while the device slept', async () => {
    jest.useFakeTimers();
    let answerNow = (_: Response) => {};
    fetchMock.mockReturnValueOnce(
      new Promise((resolve) => {
        answerNow = resolve;
      }),
    );
    const result = httpRequest.post('slow', {});
    // On waking up: what is due runs first, however long that was.
    jest.runOnlyPendingTimers();
    answerNow(success());
    expect(await result).toMatchObject({ code: 200 });
    jest.useRealTimers();
  });

  it('is tried three times if it is a GET, once otherwise', async () => {
    fetchMock.mockRejectedValue(new TypeError('Network request failed'));
    expect(await httpRequest.sassGet('a')).toEqual(noAnswer);
    // The log requests are rejected as well. Three records for three tries show that a failed log
    // is neither repeated nor logged itself.
    expect([sentRequests().length, sentLogs().length]).toEqual([3, 3]);
    fetchMock.mockClear();
    await httpRequest.sassGet('a', {}, false);
    await httpRequest.post('a', {});
    await httpRequest.sassDelete('a');
    // One try each for the GET with `retry` false, the POST and the DELETE; `mockClear` has left
    // the rejection in place.
    expect(sentRequests()).toHaveLength(3);
  });

  it('is logged without the access token, SMS codes and passwords', async () => {
    fetchMock.mockRejectedValue(new TypeError('Network request failed'));
    // These five requests carry the secret in different places: in the body, under a freely named
    // key, in the path and in the query string. The sixth has a `code` that is an ordinary product
    // code and must stay readable.
    await httpRequest.sassPost('v720/login', { phone: '13800000000', code: '4821' });
    await httpRequest.sassPost('org/v640/account/stall/list', { phone: '13800000000', code: '4821' });
    await httpRequest.post('vrnUser/pwd/update', { anyName: 'my-password' });
    await httpRequest.put('vrnUser/disableStall/13800000000/4821');
    await httpRequest.sassPut('employ/v640/enable/5/true?code=4821');
    await httpRequest.post('vrnBatch/product/add', { code: 'A4821' });
    const logs = sentLogs();
    // Leaves out the sixth record, whose product code contains the same digits as the SMS code.
    const text = JSON.stringify(logs.slice(0, 5));
    expect(logs).toHaveLength(6);
    expect(text).not.toMatch(/4821|my-password|secret-token/);
    expect(text).toContain('13800000000');
    expect(logs[0].message.config.headers.xsign).toBe('***');
    expect(logs[5]).toEqual({
      messageType: '3',
      messageTime: expect.any(Number),
      message: {
        config: {
          method: 'post',
          url: 'http://127.0.0.1:8420/vrn-integrationApp/vrnBatch/product/add',
          headers: expect.objectContaining({ appType: 'INTEGRATIONAPP' }),
          data: { code: 'A4821' },
        },
      },
    });
  });
});

it('opens encrypted data, and counts data it cannot open as no answer', async () => {
  // Packs in the order that opening has to undo: JSON, gzip, base64, then encryption.
  const packed = Buffer.from(gzipSync(strToU8('{"list":["张三"]}'))).toString('base64');
  fetchMock.mockResolvedValueOnce(answer({ code: 200, data: encryptString(packed) }));
  expect(await httpRequest.sassPost('a', {}, false, { decrypt: true })).toEqual({
    code: 200,
    data: { list: ['张三'] },
  });
  // Opening can fail at different steps: the second text isn't encrypted at all, while the third
  // decrypts well but holds no gzip data.
  for (const data of ['', 'plain text', encryptString('not packed')]) {
    fetchMock.mockResolvedValueOnce(answer({ code: 200, data }));
    expect(await httpRequest.sassPost('a', {}, false, { decrypt: true })).toEqual(noAnswer);
  }
  expect(sentLogs()).toHaveLength(3);
  // With an error code the data stays as it came, even though `decrypt` is set; trying to open it
  // would hide code 7002 behind the result for no answer.
  fetchMock.mockResolvedValueOnce(answer({ code: 7002, msg: 'x', data: 'plain' }));
  expect(await httpRequest.sassPost('a', {}, false, { decrypt: true })).toMatchObject({ data: 'plain' });
});

it('hands raw bytes on', async () => {
  // The byte 255 can't occur in UTF-8, so it would be lost if the body were read as text on the
  // way.
  fetchMock.mockResolvedValueOnce(new Response(new Uint8Array([1, 255])));
  const bytes = await httpRequest.sassPost('a', {}, false, { responseType: 'arraybuffer' });
  // The result may also be a failure object. In that case the expression is false and the
  // comparison fails.
  expect(bytes instanceof ArrayBuffer && [...new Uint8Array(bytes)]).toEqual([1, 255]);
});

it('refuses a duplicate until the first request has settled', async () => {
  // Holds one resolver per fetch. Refused requests add none, and neither does the error answer,
  // which isn't logged, so `finish[1]` belongs to the third request.
  const finish: ((response: Response) => void)[] = [];
  fetchMock.mockImplementation(() => new Promise((resolve) => finish.push(resolve)));
  const send = () => httpRequest.sassPost('a', {}, false, { syncKey: 'createOrder' });
  const first = send();
  expect(await send()).toMatchObject({ code: 100003, msg: '重复请求' });
  // The refused request must not have freed the key of the first one.
  expect(await send()).toMatchObject({ code: 100003 });
  expect(fetchMock).toHaveBeenCalledTimes(1);
  // The first request ends in an error, which must free the key just as success does.
  finish[0](answer({}, 500));
  await first;
  const third = send();
  // Works only because the client calls `fetch` before `send` returns; an await ahead of it would
  // leave `finish[1]` undefined.
  finish[1](success());
  expect(await third).toMatchObject({ code: 200 });
});

it('sends nothing while the device is offline, and clears the flag with the next request', async () => {
  await httpRequest.get('a');
  dispatch.mockClear();
  fetchMock.mockClear();
  mockNetwork.report(false);
  expect(actions()).toEqual(['ACTION_NET_NO_INTERNET_ERROR']);
  // The second round shows that a request refused for being offline gives its key back: otherwise
  // it would get 100003 instead of 100001.
  for (let i = 0; i < 2; i += 1) {
    expect(await httpRequest.sassPost('a', {}, false, { syncKey: 'calculate' })).toMatchObject({
      code: 100001,
      msg: '网络未连接，请检查网络',
    });
  }
  expect(await httpRequest.get('a')).toMatchObject({ code: 100001 });
  expect(fetchMock).not.toHaveBeenCalled();

  mockNetwork.report(true);
  // Being connected again doesn't clear the flag by itself. The next request does, and already
  // when it starts, before its answer is there.
  expect(actions()).toHaveLength(1);
  const pending = httpRequest.get('a');
  expect(actions()).toEqual(['ACTION_NET_NO_INTERNET_ERROR', 'ACTION_NET_NO_ERROR']);
  await pending;
});

it('cleans filters of what is empty, and only of that', () => {
  // Zero and false are real filter values, so a plain truthiness check would drop too much.
  expect(getRemovedEmptyKey({ a: '', b: null, c: undefined, d: 0, e: false, f: 'x' })).toEqual({
    d: 0,
    e: false,
    f: 'x',
  });
  expect([getRemovedEmptyKey(null), getRemovedEmptyKey('text')]).toEqual([{}, {}]);
});

test('a request without an address fails, and writes no log record that would have no address either', async () => {
  // Replaced at its entry rather than counted in `fetchMock`, so that even a record that got no
  // further would be noticed.
  httpClient.sendLog = jest.fn();
  expect(await httpClient.doFetch('', 'get')).toEqual(noAnswer);
  expect(httpClient.sendLog).not.toHaveBeenCalled();
});
