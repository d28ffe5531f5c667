import type { Booking } from './bookOnce';

// A backend that books each token once, asked by an app that can be closed at any moment.

const mockNotes = new Map<string, unknown>();
let mockPerson = 'cashier';
const mockFetchToken = jest.fn();
const mockToast = jest.fn();
const mockAskToCheck = jest.fn();

jest.mock('@/platform/notes', () => ({
  notes: {
    getRecord: (key: string) => mockNotes.get(key),
    setRecord: (key: string, value: unknown) => mockNotes.set(key, value),
    getText: () => undefined,
  },
}));
jest.mock('@/login/getLocalStorageKey', () => ({
  getLocalStorageKey: (key: string) => `${mockPerson} ${key}`,
}));
jest.mock('../api/apiService', () => ({ apiService: { getIdempotentToken: mockFetchToken } }));
jest.mock('@/base/common/components/VRNToast/Toast', () => ({ Toast: { show: mockToast } }));
jest.mock('./askToCheck', () => ({ askToCheck: mockAskToCheck }));

type Loss = { count: number };
type Options = Partial<Booking<Loss, Loss>>;

const books = new Map<string, Loss>();
const lost = { code: 100002, msg: '网络异常' } as const;
const refused = { code: 4001, msg: '库存不足' } as const;
const MINUTE = 60_000;

const answers = {
  booked: (token: string, loss: Loss) => {
    const data = books.get(token) ?? loss;
    books.set(token, data);
    return { code: 200, data } as const;
  },
  lost: (token: string, loss: Loss) => {
    answers.booked(token, loss);
    return lost;
  },
  replaced: (token: string, data: Loss) => {
    books.set(token, data);
    return { code: 200, data } as const;
  },
  unreachable: () => lost,
  refused: () => refused,
  known: () => ({ code: 4000, msg: '已报损' }) as const,
};
type Answer = keyof typeof answers;

let app: typeof import('./bookOnce');
const tell = jest.fn();
const refresh = jest.fn();

/** What the app remembers besides its notes is gone. */
function restart(): void {
  jest.resetModules();
  app = require('./bookOnce');
}

const book = (answer: Answer, count = 3, options: Options = {}) =>
  app.bookOnce<Loss, Loss>({
    subject: 'loss of apples',
    content: { count },
    send: async (loss, token) => answers[answer](token, loss),
    toCheck: (booked) => `实际报损${booked.count}`,
    tell,
    refresh,
    ...options,
  });

const booked = () => [...books.values()].map(({ count }) => count);

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers({ now: 1_000_000 });
  for (const held of [mockNotes, books]) held.clear();
  mockPerson = 'cashier';
  let tokens = 0;
  mockFetchToken.mockImplementation(async () => ({ code: 200, data: `T${++tokens}` }));
  restart();
});
afterEach(() => jest.useRealTimers());

it.each<[string, (() => Promise<unknown>)[], number[], string[]]>([
  ['two of a kind, each with its answer', [() => book('booked'), () => book('booked')], [3, 3], []],
  ['the same again after a lost answer', [() => book('lost'), () => book('booked')], [3], []],
  ['another one after a lost answer', [() => book('lost'), () => book('booked', 5)], [3], ['实际报损3']],
  [
    'another one, and then the first again',
    [() => book('unreachable'), () => book('lost', 5), () => book('booked')],
    [5],
    ['实际报损5'],
  ],
  [
    'another one that takes its place',
    [() => book('lost'), () => book('replaced', 5, { toCheck: null })],
    [5],
    [],
  ],
  [
    'the same again, with a refusal in between',
    [() => book('lost'), () => book('refused'), () => book('booked')],
    [3],
    [],
  ],
  [
    'the next one after the backend has said that it knows the first',
    [() => book('lost'), () => book('known'), () => book('booked')],
    [3, 3],
    [],
  ],
  ['something else', [() => book('lost'), () => book('booked', 4, { subject: 'pears' })], [3, 4], []],
])('books %s', async (_name, sendings, expected, toCheck) => {
  for (const send of sendings) await send();
  expect([booked(), mockAskToCheck.mock.calls.flat()]).toEqual([expected, toCheck]);
});

it('knows what went out before the app was closed, and for how long it is still the same', async () => {
  await book('lost');
  restart();
  await book('booked');
  expect([booked(), mockAskToCheck.mock.calls]).toEqual([[3], []]);

  await book('lost');
  jest.advanceTimersByTime(10 * MINUTE);
  restart();
  // It may be meant for more.
  await book('booked');
  expect([booked(), mockAskToCheck.mock.calls]).toEqual([[3, 3], [['实际报损3']]]);

  await book('lost');
  jest.advanceTimersByTime(61 * MINUTE);
  await book('booked');
  expect(booked()).toEqual([3, 3, 3, 3]);

  const form = { subject: 'stock-in 17', toCheck: null };
  await book('lost', 8, form);
  jest.advanceTimersByTime(24 * 60 * MINUTE);
  await book('replaced', 9, form);
  expect(booked()).toEqual([3, 3, 3, 3, 9]);
});

it('is the same in the next form that is soon filled in the same way, and something else in any other', async () => {
  const form = (id: number) => ({ subject: `fee ${id}`, forms: 'fee ', toCheck: null });
  await book('lost', 3, form(1));
  restart();
  await book('lost', 4, form(2));
  await book('replaced', 3, form(3));
  expect(booked()).toEqual([3, 4]);
  // It has been told by now.
  await book('booked', 3, form(4));
  expect(booked()).toEqual([3, 4, 3]);

  await book('lost', 5, form(5));
  await book('unreachable', 5, form(6));
  await book('replaced', 6, form(6));
  expect(booked()).toEqual([3, 4, 3, 6]);

  await book('lost', 7, form(7));
  jest.advanceTimersByTime(4 * MINUTE);
  await book('booked', 7, form(8));
  expect(booked()).toEqual([3, 4, 3, 6, 7, 7]);
});

it('is whatever a form has sent, is looked for once after the next form, and is known after a change', async () => {
  const form = (id: number) => ({
    subject: `fee ${id}`,
    forms: 'fee ',
    toCheck: null,
    unheard: '请核对费用',
  });
  await book('lost', 3, form(1));
  await book('lost', 4, form(1));
  await book('replaced', 4, form(2));
  expect([booked(), mockAskToCheck.mock.calls]).toEqual([[4], []]);

  await book('lost', 5, form(3));
  await book('replaced', 6, form(4));
  await book('replaced', 7, form(5));
  expect([booked(), mockAskToCheck.mock.calls]).toEqual([[4, 5, 6, 7], [['请核对费用']]]);

  await book('replaced', 9, { ...form(0), subject: 'change of fee 3', isChange: true });
  await book('replaced', 5, form(6));
  expect(booked()).toEqual([4, 5, 6, 7, 9, 5]);
});

it('is the same still when the app is closed before anybody can have read that it is booked', async () => {
  await book('booked');
  jest.advanceTimersByTime(500);
  restart();
  await book('booked');
  expect([booked(), mockAskToCheck.mock.calls]).toEqual([[3], [['实际报损3']]]);
  jest.advanceTimersByTime(1500);
  restart();
  await book('booked');
  expect(booked()).toEqual([3, 3]);
});

it('has one token for two that go out at once', async () => {
  await Promise.all([book('booked'), book('booked')]);
  expect(booked()).toEqual([3]);
});

it('tells the user, and has the figures loaded again unless nothing has changed', async () => {
  const order: string[] = [];
  tell.mockImplementationOnce(() => order.push('told'));
  refresh.mockImplementationOnce(() => order.push('marked'));
  await book('booked');
  expect(order).toEqual(['marked', 'told']);

  await book('refused');
  expect([refresh, tell, mockToast].map((spy) => spy.mock.calls.length)).toEqual([1, 1, 1]);
  await book('lost');
  expect([refresh, tell, mockToast].map((spy) => spy.mock.calls.length)).toEqual([2, 1, 2]);
  const refuse = jest.fn();
  await book('refused', 3, { refuse });
  expect([refuse.mock.calls, mockToast.mock.calls]).toEqual([[[refused]], [['库存不足'], ['网络异常']]]);
  await book('refused', 3, { send: async () => ({ code: 4001, msg: '' }) });
  expect(mockToast).toHaveBeenLastCalledWith('接口无数据返回');
});

it('tells nobody else of it, and its sender once he is back', async () => {
  await book('booked', 3, {
    send: async (loss, token) => {
      mockPerson = 'colleague';
      return answers.booked(token, loss);
    },
  });
  expect([refresh, tell].map((spy) => spy.mock.calls.length)).toEqual([0, 0]);
  await book('booked', 4);
  mockPerson = 'cashier';
  await book('booked');
  expect([booked(), tell.mock.calls]).toEqual([
    [3, 4],
    [
      [{ count: 4 }, false],
      [{ count: 3 }, false],
    ],
  ]);
});

it('sends nothing in the name of somebody who has logged in since', async () => {
  const waiting = book('booked');
  mockPerson = 'colleague';
  await waiting;
  expect([booked(), mockToast.mock.calls]).toEqual([[], []]);
});

it('sends nothing without a token, unless the caller can do without', async () => {
  mockFetchToken.mockResolvedValue(lost);
  expect(await book('booked')).toBe(lost);
  expect([booked(), mockToast.mock.calls]).toEqual([[], [['网络异常']]]);
  mockFetchToken.mockResolvedValue({ code: 200, data: null });
  expect(await book('booked')).toMatchObject({ code: 100002 });
  await book('booked', 3, { canLackToken: true });
  expect([...books]).toEqual([['', { count: 3 }]]);
});
