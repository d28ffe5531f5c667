/*
 * Sends forms while another page covers them or while they slide out, and holds the open pages
 * against the number of requests sent. openFilled lays the form over some pages, fills it in and
 * gives the means to cover it and to count its requests. The cases then decide through
 * counter.disturb when its answer comes or whether it is lost, which has to be arranged before the
 * button is pressed.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { pressText } from '@/testing/press';
import { settleForm } from '@/testing/settleForm';
import { take } from '@/testing/take';
import { openForm, type TestForm, testForms } from '@/testing/testForms';
import { pageStack } from './pageEntries';
import type { RouteName } from './routes';

const forms = [
  testForms['an expense'],
  testForms['a fee'],
  testForms['new goods'],
  testForms['a changed truck'],
];

/** Opened by a picker that goes with it. */
const newBuyer = { ...testForms['a buyer'], params: () => ({ tag: 'CashBuyer' }) };

afterEach(Modal.hidden);

const openPages = () => pageStack().map(({ routeName }) => routeName);

async function openFilled(form: TestForm, ...below: RouteName[]) {
  const counter = await openCounter();
  resetPermissionList(Object.values(CodeMappingCodePermission));
  const { cover } = await openForm(counter, form, { below });
  await settleForm(counter);
  await take(form.fill('77'), async () => {});
  const sent = () => counter.requests.filter(({ path }) => path === form.path).length;
  return { counter, cover, sent };
}

// A picker lies between CashHome and the form and must go with it: of CashHome, AddBuyer and the
// form only CashHome is left, with Message above.
it.each([...forms.map((form) => ({ ...form, picker: [] })), { ...newBuyer, picker: ['AddBuyer'] as const }])(
  '$route goes when its answer comes below a notification, after a double tap',
  async (form) => {
    const { counter, cover, sent } = await openFilled(form, 'CashHome', ...form.picker);
    let answer = () => {};
    counter.disturb(form.path, async (reply) => {
      await new Promise<void>((resolve) => {
        answer = resolve;
      });
      return reply();
    });
    // Nothing is awaited between the presses, so the second falls while the first request is under
    // way and must not send another.
    for (const _tap of [1, 2]) fireEvent.press(screen.getAllByText(form.send).slice(-1)[0]);
    // The request has to reach the handler first. Until then answer is the empty function, and
    // calling it would leave the reply waiting for good.
    await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
    cover('Message');
    answer();
    await act(counter.settled);
    expect([openPages(), sent()]).toEqual([['CashHome', 'Message'], 1]);
  },
);

it.each(forms)('$route stays when its answer is lost there, and goes with the next try', async (form) => {
  const { counter, cover, sent } = await openFilled(form, 'CashHome');
  counter.disturb(form.path, loseAnswer);
  const press = () => pressText(counter, form.send);
  // Not awaited yet, because Message must lie on top before the form learns of the loss.
  const pressed = press();
  const uncover = cover('Message');
  await pressed;
  expect([openPages(), sent()]).toEqual([['CashHome', form.route, 'Message'], 1]);
  uncover();
  // The header takes a second press for a slip at first.
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 3000);
  await press();
  // The lost request counts too, so 2 means one new one.
  expect([openPages(), sent()]).toEqual([['CashHome'], 2]);
});

it.each([...forms, testForms['own goods with a fee'], newBuyer])(
  '$route takes no press while it slides out',
  async (form) => {
    const { counter, sent } = await openFilled(form, 'CashHome');
    await pressText(counter, form.send);
    expect([openPages(), sent()]).toEqual([['CashHome'], 1]);
    // The form has left pageStack, but its buttons are still drawn and can be pressed.
    const wayBack = screen.getAllByRole('button', { name: '返回' })[0];
    for (const button of [screen.getAllByText(form.send)[0], wayBack]) {
      // No second tap any more, but the press of somebody who waits.
      fireEvent.press(button, { nativeEvent: { timeStamp: performance.now() + 5000 } });
      await act(counter.settled);
      expect([openPages(), sent(), Modal.isHidden()]).toEqual([['CashHome'], 1, true]);
    }
    act(() => deviceEvents.emit('hardwareBackPress'));
    expect([openPages(), Modal.isHidden()]).toEqual([['CashHome'], true]);
  },
);
