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

const books = new Map<string, Loss>();
const lost = { code: 100002, msg: '网络异常' } as const;
const refused = { code: 4001, msg: '库存不足' } as const;
const MINUTE = 60_000;
const START = 1_000_000;

const answers = {
  /** The books keep what came first under the token. */
  booked: (token: string, loss: Loss) => {
    const data = books.get(token) ?? loss;
    books.set(token, data);
    return { code: 200, data } as const;
  },
  lost: (token: string, loss: Loss) => {
    answers.booked(token, loss);
    return lost;
  },
  /** They take what came last. */
  replaced: (token: string, data: Loss) => {
    books.set(token, data);
    return { code: 200, data } as const;
  },
  unreachable: () => lost,
  refused: () => refused,
  known: () => ({ code: 4000, msg: '已报损' }) as const,
};
type Answer = keyof typeof answers;

type App = typeof import('./bookOnce') &
  typeof import('./openTries') &
  typeof import('./photoContents') &
  typeof import('../http/serverClock') &
  typeof import('../steadyNow');
let app: App;
const tell = jest.fn();

/** What the app remembers besides its notes is gone. */
function restart(): void {
  jest.resetModules();
  app = {
    ...require('./bookOnce'),
    ...require('./openTries'),
    ...require('./photoContents'),
    ...require('../http/serverClock'),
    ...require('../steadyNow'),
  };
}

/** Sends a form for lost apples, of which there may be several alike. */
const send = (form: number, answer: Answer, count = 3, options: Partial<Booking<Loss>> = {}) =>
  app.bookOnce<Loss>({
    kind: 'lostStock',
    id: form,
    entered: { count },
    send: async (token) => answers[answer](token, { count }),
    unheard: `找第${form}张`,
    toCheck: (booked) => `实际报损${booked.count}`,
    tell,
    ...options,
  });

/** With a photo that was uploaded for this form. */
const sendPhoto = (form: number, answer: Answer, content: string) => {
  app.photoContents.keep(`${form}.jpg`, content);
  return send(form, answer, 3, { entered: { imgs: [`${form}.jpg`] } });
};

/** Sends a form that was taken up from its draft. */
const sendDraft = (draft: number, answer: Answer, count?: number) =>
  send(app.nameForm('lostStock', draft), answer, count);

const booked = () => [...books.values()].map(({ count }) => count);
const asked = () => mockAskToCheck.mock.calls.flat();

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers({ now: START });
  for (const held of [mockNotes, books]) held.clear();
  mockPerson = 'cashier';
  let tokens = 0;
  mockFetchToken.mockImplementation(async () => ({ code: 200, data: `T${++tokens}` }));
  restart();
});
afterEach(() => jest.useRealTimers());

type Step = () => unknown;
const wait = (minutes: number) => () => jest.advanceTimersByTime(minutes * MINUTE);
const restarted = () => restart();
const putClockBack = () => jest.setSystemTime(Date.now() - 60 * MINUTE);
const putClockForward = () => jest.setSystemTime(Date.now() + 60 * MINUTE);
/** An answer tells the time: nobody puts the backend's clock back. */
const answered = () => app.noteServerTime(new Date(START + performance.now()).toUTCString(), app.steadyNow());

it.each<[string, Step[], number[], string[]]>([
  ['two forms, each with its answer', [() => send(1, 'booked'), () => send(2, 'booked')], [3, 3], []],
  // The same form.
  ['a form that is sent again', [() => send(1, 'lost'), () => send(1, 'booked')], [3], []],
  [
    'a form that is sent again weeks later',
    [() => send(1, 'lost'), wait(20_000), restarted, () => send(1, 'booked')],
    [3],
    ['实际报损3'],
  ],
  [
    'a form that was corrected, where the first counts',
    [() => send(1, 'lost'), () => send(1, 'booked', 5)],
    [3],
    ['实际报损3'],
  ],
  [
    'a form that was corrected, where the last counts',
    [() => send(1, 'lost'), () => send(1, 'replaced', 5, { toCheck: undefined })],
    [5],
    [],
  ],
  [
    'a form that was corrected and back again',
    [() => send(1, 'unreachable'), () => send(1, 'lost', 5), () => send(1, 'booked')],
    [5],
    ['实际报损5'],
  ],
  [
    'a form that was refused in between',
    [() => send(1, 'lost'), () => send(1, 'refused'), () => send(1, 'booked')],
    [3],
    [],
  ],
  [
    'a form after the backend has said that it knows the first',
    [() => send(1, 'lost'), () => send(1, 'known'), () => send(1, 'booked')],
    [3, 3],
    [],
  ],
  // The next form.
  ['the same soon after', [() => send(1, 'lost'), restarted, () => send(2, 'booked')], [3], []],
  [
    'the same with its photo uploaded anew',
    [() => sendPhoto(1, 'lost', 'receipt'), restarted, () => sendPhoto(2, 'booked', 'receipt')],
    [3],
    [],
  ],
  [
    'the same with another photo',
    [() => sendPhoto(1, 'lost', 'receipt'), () => sendPhoto(2, 'booked', 'other receipt')],
    [3, 3],
    ['找第1张'],
  ],
  [
    'the same after two lost answers',
    [() => send(1, 'lost'), () => send(2, 'lost'), () => send(3, 'booked'), () => send(4, 'booked')],
    [3, 3],
    [],
  ],
  [
    'the same, refused at first',
    [() => send(1, 'lost'), wait(2), () => send(2, 'refused'), wait(2), () => send(2, 'booked')],
    [3],
    ['实际报损3'],
  ],
  ['the same later', [() => send(1, 'lost'), wait(4), () => send(2, 'booked')], [3, 3], ['找第1张']],
  ['another one', [() => send(1, 'lost'), () => send(2, 'booked', 5)], [3, 5], ['找第1张']],
  [
    'others after two lost answers, of which each is looked for once',
    [() => send(1, 'lost'), () => send(2, 'lost', 4), () => send(3, 'booked', 5), () => send(4, 'booked', 6)],
    [3, 4, 5, 6],
    ['找第1张', '找第2张'],
  ],
  [
    'the same for another buyer',
    [() => send(1, 'lost', 3, { of: 7 }), () => send(2, 'booked', 3, { of: 8 })],
    [3, 3],
    ['找第1张'],
  ],
  [
    'the same of what there can be only one of',
    [() => send(1, 'lost', 3, { unheard: undefined }), () => send(2, 'booked', 3, { unheard: undefined })],
    [3, 3],
    [],
  ],
  [
    'the same later, though the clock was put back',
    [() => send(1, 'lost'), putClockBack, wait(4), () => send(2, 'booked')],
    [3, 3],
    ['找第1张'],
  ],
  [
    'the same after a restart when the clock was put back',
    [() => send(1, 'lost'), putClockBack, restarted, () => send(2, 'booked')],
    [3, 3],
    ['找第1张'],
  ],
  [
    'the same an hour after the clock was put back by an hour',
    [() => send(1, 'lost'), putClockBack, restarted, answered, wait(60), () => send(2, 'booked')],
    [3, 3],
    ['找第1张'],
  ],
  [
    'the same soon after, though the clock was put forward',
    [answered, () => send(1, 'lost'), putClockForward, answered, () => send(2, 'booked')],
    [3],
    [],
  ],
  // A draft.
  [
    'a draft soon after, corrected',
    [() => send(1, 'lost'), () => sendDraft(1, 'replaced', 5)],
    [5],
    ['实际报损5'],
  ],
  [
    'a draft as it was, weeks later',
    [
      () => send(1, 'lost'),
      wait(20_000),
      restarted,
      () => sendDraft(1, 'lost'),
      wait(9),
      () => sendDraft(1, 'booked'),
    ],
    [3],
    ['实际报损3'],
  ],
  [
    'a draft with something else, later',
    [() => send(1, 'lost'), wait(4), () => sendDraft(1, 'lost', 5), () => sendDraft(1, 'booked', 5)],
    [3, 5],
    ['找第1张'],
  ],
  // Somebody looks into the books.
  [
    'the same once something was found and changed or undone',
    [() => send(1, 'lost'), () => app.foundInBooks('lostStock'), () => send(2, 'booked')],
    [3, 3],
    ['找第1张'],
  ],
  [
    'the same form once something was found, maybe another one',
    [() => send(1, 'lost'), () => app.foundInBooks('lostStock'), () => send(1, 'booked')],
    [3],
    ['实际报损3'],
  ],
  [
    'a form that holds something else since something was found',
    [() => send(1, 'lost'), () => app.foundInBooks('lostStock'), () => send(1, 'replaced', 5)],
    [3, 5],
    ['找第1张'],
  ],
  [
    'the same, though that of another buyer was found',
    [
      () => send(1, 'lost', 3, { of: 7 }),
      () => app.foundInBooks('lostStock', 8),
      () => send(2, 'booked', 3, { of: 7 }),
    ],
    [3],
    [],
  ],
])('books %s', async (_name, steps, expected, toCheck) => {
  for (const step of steps) await step();
  expect([booked(), asked()]).toEqual([expected, toCheck]);
});

it('is the same still when the app is closed before anybody can have read that it is booked', async () => {
  await send(1, 'booked');
  jest.advanceTimersByTime(500);
  restart();
  await send(2, 'booked');
  expect([booked(), asked()]).toEqual([[3], ['实际报损3']]);
  jest.advanceTimersByTime(1500);
  restart();
  await send(3, 'booked');
  expect(booked()).toEqual([3, 3]);
});

it('has one token for two that go out at once', async () => {
  await Promise.all([send(1, 'booked'), send(1, 'booked')]);
  expect(booked()).toEqual([3]);
});

it('tells the user what has become of it', async () => {
  await send(1, 'booked');

  await send(2, 'refused');
  expect([tell, mockToast].map((spy) => spy.mock.calls.length)).toEqual([1, 1]);
  await send(2, 'lost');
  expect([tell, mockToast].map((spy) => spy.mock.calls.length)).toEqual([1, 2]);
  const refuse = jest.fn();
  await send(2, 'refused', 3, { refuse });
  expect([refuse.mock.calls, mockToast.mock.calls]).toEqual([[[refused]], [['库存不足'], ['网络异常']]]);
  await send(2, 'refused', 3, { send: async () => ({ code: 4001, msg: '' }) });
  expect(mockToast).toHaveBeenLastCalledWith('接口无数据返回');
});

it('tells nobody else of it, and its sender once he is back', async () => {
  await send(1, 'booked', 3, {
    send: async (token) => {
      mockPerson = 'colleague';
      return answers.booked(token, { count: 3 });
    },
  });
  expect(tell).not.toHaveBeenCalled();
  await send(2, 'booked', 4);
  mockPerson = 'cashier';
  await send(3, 'booked');
  expect([booked(), tell.mock.calls]).toEqual([
    [3, 4],
    [
      [{ count: 4 }, false],
      [{ count: 3 }, false],
    ],
  ]);
});

it('sends nothing in the name of somebody who has logged in since', async () => {
  const waiting = send(1, 'booked');
  mockPerson = 'colleague';
  await waiting;
  expect([booked(), mockToast.mock.calls]).toEqual([[], []]);
});

it('sends nothing without a token', async () => {
  mockFetchToken.mockResolvedValue(lost);
  expect(await send(1, 'booked')).toBe(lost);
  expect([booked(), mockToast.mock.calls]).toEqual([[], [['网络异常']]]);
  mockFetchToken.mockResolvedValue({ code: 200, data: null });
  expect(await send(1, 'booked')).toMatchObject({ code: 100002 });
});

it('sends without a token what is the same when it is done twice', async () => {
  mockFetchToken.mockResolvedValueOnce(lost);
  await send(1, 'lost', 3, { isRepeatable: true });
  await send(1, 'booked', 3, { isRepeatable: true });
  expect([[...books.keys()], tell.mock.calls.length]).toEqual([['', 'T1'], 1]);
});
