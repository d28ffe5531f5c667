/*
 * Sends requests through the real client with a mocked fetch and network, and records what reaches
 * the user by toast or dialog. The table crosses kinds of failure with ways of telling; the tests
 * after it cover what silences a message: an answered code, a quiet call, another login or another
 * page. Each test starts from an own token, a connected network and emptied records.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { appContext } from '../context/appContext';
import { followPages } from '../navigation/pageEntries';
import { httpRequest } from './httpRequest';
import { RefusalCode } from './RefusalCode';
import { quietly, tellOfFailure } from './tellOfFailure';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use only outside variables whose
 * names begin with "mock". `report` does nothing until somebody subscribes.
 */
const mockNetwork = { report: (_connected: boolean) => {} };
jest.mock('@/platform/network', () => ({
  network: {
    current: () => true,
    subscribe: (listener: (connected: boolean) => void) => {
      mockNetwork.report = listener;
      return () => {};
    },
    isClosing: () => false,
  },
}));

const toast = jest.spyOn(Toast, 'show').mockImplementation();
const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
const fetchMock = jest.spyOn(globalThis, 'fetch');
/**
 * Toasts come before dialogs here, whatever their order in time.
 */
const heard = () => [
  ...toast.mock.calls.map(([text]) => text),
  ...tip.mock.calls.map(([{ message }]) => message),
];

type Answer = () => Promise<Response>;
/**
 * Builds a new response for each call, since the body of one can be read only once.
 */
const refuse =
  (body: object, status = 500): Answer =>
  async () =>
    new Response(JSON.stringify(body), { status });
/**
 * A rejected fetch carries a TypeError when the connection fails.
 */
const lose: Answer = async () => {
  throw new TypeError('Network request failed');
};
const refused = refuse({ code: 7002, msg: '库存不足' });

beforeEach(async () => {
  appContext.appBaseConfigInfo.envName = 'dev';
  appContext.accessToken = 'own';
  fetchMock.mockImplementation(refuse({ code: 200 }, 200));
  await httpRequest.sassGet('a');
  // Brings back the network that the offline cases take away.
  mockNetwork.report(true);
  // Forgets the calls so far but keeps the mocked implementations.
  jest.clearAllMocks();
});

const NO_ANSWER = '网络异常,请稍后重试';
const NO_NETWORK = '网络未连接，请检查网络';

describe.each([
  { failure: 'refused', answer: refused, reason: '库存不足' },
  {
    failure: 'refused with a good HTTP status',
    answer: refuse({ code: 1, msg: '已停用' }, 200),
    reason: '已停用',
  },
  { failure: 'refused without a reason', answer: refuse({ code: 7002, msg: ' ' }), reason: '接口无数据返回' },
  { failure: 'without an answer', answer: lose, reason: NO_ANSWER },
  { failure: 'without a network', answer: undefined, reason: NO_NETWORK },
])('a request $failure', ({ answer, reason }) => {
  const save = (hideError?: boolean | 'showTip') => httpRequest.sassPost('order/add', {}, hideError);
  it.each([
    { way: 'by a toast', send: () => save(), toasts: [[reason]], tips: [] },
    {
      way: 'once, however often it is tried',
      send: () => httpRequest.sassGet('a'),
      toasts: [[reason]],
      tips: [],
    },
    { way: 'by a dialog', send: () => save('showTip'), toasts: [], tips: [[{ message: reason }]] },
    { way: 'to nobody by a silent endpoint', send: () => save(true), toasts: [], tips: [] },
    { way: 'to nobody who shows it himself', send: () => quietly(() => save()), toasts: [], tips: [] },
  ])('is told $way', async ({ send, toasts, tips }) => {
    // Offline, the good answer from `beforeEach` stays in place: a request that went out all the
    // same would come back with 200 and fail the check below.
    if (answer) fetchMock.mockImplementation(answer);
    else mockNetwork.report(false);
    // Failures come back as results; nothing is thrown.
    expect((await send()).code).not.toBe(200);
    // Each entry is the argument list of one call, so [[reason]] means exactly one message.
    expect([toast.mock.calls, tip.mock.calls]).toEqual([toasts, tips]);
  });
});

it('leaves a refusal that the caller answers to him, but no other one', async () => {
  // `hideError` is false, so only the answered code can explain the silence.
  const send = () => httpRequest.sassPut('sellOut', {}, false, { answered: [RefusalCode.DONE_ALREADY] });
  fetchMock.mockImplementationOnce(refuse({ code: 4000, msg: '批次已售罄' }));
  await send();
  expect(heard()).toEqual([]);
  fetchMock.mockImplementationOnce(refused);
  await send();
  expect(heard()).toEqual(['库存不足']);
});

it('tells of a missing right even where the endpoint is silent, but not beside a notice', async () => {
  fetchMock.mockImplementation(refuse({ code: 403, msg: '无操作权限' }));
  // Inside `quietly` there is no teller at all, so the code is never looked at. The silent
  // endpoint below has one, which lets a missing right through.
  await quietly(() => httpRequest.sassGet('a'));
  expect(heard()).toEqual([]);
  await httpRequest.sassGetWithHideError('a');
  expect(heard()).toEqual(['无操作权限']);
});

it('tells nobody who has logged in since', async () => {
  fetchMock.mockImplementationOnce(async () => {
    // The teller has kept "own" from when the request went out and now finds "other".
    appContext.accessToken = 'other';
    return refused();
  });
  await httpRequest.post('a', {});
  expect(heard()).toEqual([]);
});

it('tells whoever has gone on to another page of what he has changed, not of what he has asked for', async () => {
  let key = 'first';
  const stop = followPages(() => [{ key, name: 'OrderManage' }]);
  fetchMock.mockImplementation(async () => {
    // Changing the key while the request runs stands for leaving the page.
    key = 'second';
    return refused();
  });
  await httpRequest.sassGet('a');
  expect(heard()).toEqual([]);
  // The change must go out from the first page too, so that it is left in the same way.
  key = 'first';
  await httpRequest.sassPut('a');
  stop();
  expect(heard()).toEqual(['库存不足']);
});

it('lets whoever has asked quietly tell of it himself', () => {
  tellOfFailure({ code: 7002, msg: '库存不足' });
  // An empty text counts as no reason, just as null does.
  tellOfFailure({ msg: '' });
  tellOfFailure({ msg: '' }, '刷新失败');
  expect(heard()).toEqual(['库存不足', '接口无数据返回', '刷新失败']);
});

it('says what the endpoint has for a refusal without a reason', async () => {
  fetchMock.mockImplementationOnce(refuse({ code: 5000, msg: null }));
  await httpRequest.post('a', {}, false, { unexplained: '保存失败' });
  expect(heard()).toEqual(['保存失败']);
});
