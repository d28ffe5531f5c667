import { Toast } from '@/base/common/components/VRNToast/Toast';
import { fakeTime } from '@/testing/fakeTime';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { readScreen } from '@/testing/readScreen';
import { startAnew } from '@/testing/startAnew';
import { take } from '@/testing/take';
import { openForm, type TestForm, testForms } from '@/testing/testForms';

// Whoever has changed something without an answer sends it once more. What is stored by then is his own: no form may tell
// him of somebody else, however he has typed it and however the backend writes it.

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/printing/startPrinter');
jest.spyOn(Toast, 'show').mockImplementation();

const time = fakeTime();
const changes = Object.entries<TestForm>(testForms).filter(([name]) => name.includes('changed'));
const cases = [0, 1, 2].flatMap((rough) => changes.map(([name, form]) => [name, rough, form] as const));

test.each(cases)('%s, written in way %i', async (_name, rough, form) => {
  time.rewind();
  const counter = await openCounter({ rough });
  await startAnew(counter);
  const pause = () => time.pass(counter, 2500);
  const sent = () => counter.requests.filter(({ path }) => path === form.path).length;
  await openForm(counter, form, { below: ['Tabbar'] });
  await pause();
  // No name has a point.
  const isName = form.fill('').flat().includes('姓名');
  await take(form.fill(isName ? '王小明' : '12.50'), pause);
  counter.disturb(form.path, loseAnswer);
  await take([form.send], pause);
  await pause();
  expect(sent()).toBe(1);
  await take(['我知道了'], pause);
  await take([form.send], pause);
  await pause();
  expect([sent(), readScreen().above]).toEqual([2, []]);
});
