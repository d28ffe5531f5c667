import { Toast } from '@/base/common/components/VRNToast/Toast';
import { fakeTime } from '@/testing/fakeTime';
import { type Counter, neverAnswer, openCounter, refuse } from '@/testing/openCounter';
import { readScreen } from '@/testing/readScreen';
import { fullForms, reshapeReplies } from '@/testing/replyForms';
import { startAnew } from '@/testing/startAnew';
import { take } from '@/testing/take';
import { openForm, type TestForm, testForms } from '@/testing/testForms';

// What hasn't come isn't chosen: each form, with each of the requests that it sends while it opens refused, late or never
// answered, books the same as on a good network, or nothing, and then the user is told or asked.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/printing/startPrinter');
jest.mock('@/common/component/business/share/showToastOrPicShare');

const time = fakeTime();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
/** Longer than the client waits and tries again. */
const GIVEN_UP = 40_000;

let counter: Counter;
let sendAs: ReturnType<typeof reshapeReplies>;
beforeAll(async () => {
  counter = await openCounter({ orders: 60 });
  sendAs = reshapeReplies();
});

interface Network {
  /** The form opens on it. */
  breakDown?: () => void;
  /** What happens between the last field and the button. */
  change?: () => Promise<void>;
}

/** Fills the form in and sends it; the backend refuses what would be booked, so that each time is the first. */
async function send(form: TestForm, { breakDown, change }: Network = {}) {
  time.rewind();
  sendAs();
  await startAnew(counter);
  let before = 0;
  let isTold = false;
  const pause = async (milliseconds = 1000) => {
    await time.pass(counter, milliseconds);
    const { page, above } = readScreen();
    // Whoever has answered a dialog has read it.
    isTold ||=
      toast.mock.calls.length > 0 || [...page, ...above].some((text) => /系统繁忙|网络|加载/.test(text));
  };
  await openForm(counter, form, {
    below: ['Tabbar'],
    onTheWay() {
      toast.mockClear();
      before = counter.requests.length;
      breakDown?.();
    },
  });
  await pause();
  const asked = new Set(counter.requests.slice(before).map(({ path }) => path));
  counter.breakDown(form.path, refuse);
  const fill = () => take(form.fill('30'), pause);
  let isFilled = await fill();
  await change?.();
  // Whoever found no form fills it in once it is there.
  isFilled ||= await fill();
  if (isFilled) await take([form.send], pause);
  await pause();
  // The form may wait for an answer itself.
  const sent = () => counter.requests.slice(before).filter(({ path }) => path === form.path);
  if (sent().length === 0) await pause(GIVEN_UP);
  // Lines of a cart get another number each time.
  const booked = sent().map(({ body }) => body.replace(/"id":"?\d+"?,/g, ''));
  return { asked, booked, isTold: isTold || readScreen().above.length > 0 };
}

/** The answer comes when the form has been filled in. */
function delay(path: string): Network {
  const waiting: (() => void)[] = [];
  return {
    breakDown: () =>
      counter.breakDown(path, async (answer) => {
        await new Promise<void>((resolve) => waiting.push(resolve));
        return answer();
      }),
    async change() {
      for (const goOn of waiting.splice(0)) goOn();
      await time.pass(counter, 1000);
    },
  };
}

test.each(Object.entries<TestForm>(testForms))('%s', async (_, form) => {
  const { asked, booked, isTold } = await send(form);
  expect([booked.length, isTold]).toEqual(form.asks ? [0, true] : [1, true]);
  for (const path of asked) {
    if (path.startsWith('app/log/')) continue;
    const networks: Record<string, Network> = {
      refused: { breakDown: () => counter.breakDown(path, refuse) },
      'on its way': { breakDown: () => counter.breakDown(path, neverAnswer) },
      unanswered: {
        breakDown: () => counter.breakDown(path, neverAnswer),
        change: () => time.pass(counter, GIVEN_UP),
      },
      late: delay(path),
    };
    for (const [answer, network] of Object.entries(networks)) {
      const outcome = await send(form, network);
      const isSafe = outcome.booked.length === 0 && outcome.isTold;
      if (!isSafe) expect([path, answer, outcome.booked]).toEqual([path, answer, booked]);
    }
  }
});

/** The backend takes a number as a text, too. */
const withPlainNumbers = (body: string) => body.replace(/"(-?\d+(\.\d+)?)"/g, '$1');

test.each(Object.entries<TestForm>(testForms))(
  '%s is booked the same in whichever form the backend sends what it begins with',
  async (_, form) => {
    const { booked } = await send(form);
    for (const reply of fullForms) {
      const outcome = await send(form, { breakDown: () => sendAs(reply) });
      expect(outcome.booked.map(withPlainNumbers)).toEqual(booked.map(withPlainNumbers));
    }
  },
);
