import { Toast } from '@/base/common/components/VRNToast/Toast';
import { fakeTime } from '@/testing/fakeTime';
import { type Counter, openCounter, refuse } from '@/testing/openCounter';
import { readScreen } from '@/testing/readScreen';
import { startAnew } from '@/testing/startAnew';
import { take } from '@/testing/take';
import { openForm, type TestForm, testForms } from '@/testing/testForms';
import { RefusalCode } from '../http/RefusalCode';

// Whoever has sent a form may have opened a notification when an answer comes: no question of the form comes up there. Each
// form is sent once for each request that follows, which is refused below another page.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/printing/startPrinter');
jest.mock('@/common/component/business/share/showToastOrPicShare');
jest.spyOn(Toast, 'show').mockImplementation();

const time = fakeTime();
let counter: Counter;
beforeAll(async () => {
  counter = await openCounter({ orders: 60 });
});

interface LateAnswer {
  path: string;
  /** It had been refused when the form was opened, too. */
  wasMissing?: boolean;
  code?: number;
}

/** Opens a form, fills it in and sends it. Another page is laid over it while `late` is on its way. */
async function send(form: TestForm, late?: LateAnswer) {
  time.rewind();
  await startAnew(counter);
  const pause = () => time.pass(counter, 1000);
  let opened = 0;
  const { cover } = await openForm(counter, form, {
    below: ['Tabbar'],
    onTheWay() {
      opened = counter.requests.length;
      if (late?.wasMissing) counter.breakDown(late.path, refuse);
    },
  });
  await pause();
  await take(form.fill('30'), pause);
  const pressed = counter.requests.length;
  counter.breakDown(form.path, refuse);
  let isCovered = false;
  if (late) {
    counter.breakDown(late.path, () => {
      if (!isCovered) cover('Message');
      isCovered = true;
      return Response.json({ code: late.code ?? 5000, msg: '系统繁忙' });
    });
  }
  await take([form.send], pause);
  for (let pauses = 0; pauses < 2; pauses++) await pause();
  const paths = counter.requests.map(({ path }) => path);
  return {
    opening: new Set(paths.slice(opened, pressed)),
    following: new Set(paths.slice(pressed)),
    above: isCovered ? readScreen().above : [],
  };
}

test.each(Object.entries<TestForm>(testForms))('%s', async (_, form) => {
  const { opening, following } = await send(form);
  const answers: LateAnswer[] = [
    ...[...following].map((path) => ({ path })),
    ...[...opening].map((path) => ({ path, wasMissing: true })),
    ...[RefusalCode.ABNORMAL, RefusalCode.STOCK_SHORT].map((code) => ({ path: form.path, code })),
  ];
  const questions = [];
  for (const late of answers) {
    const { above } = await send(form, late);
    if (above.length > 0) questions.push([late, above]);
  }
  expect(questions).toEqual([]);
});
