/*
 * Runs the detail screen against a simulated counter and checks what it offers under different
 * permissions, and how the switch stands up to double taps and to late, lost or refused answers.
 * Each test starts with a fresh counter. Requests have to settle before an expectation, or the
 * screen would still show the state before the answer.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { noteBooksChange } from '@/core/http/booksRevision';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { type Counter, type Disturbance, loseAnswer, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { EmployeeDetail } from './EmployeeDetail';

let counter: Counter;
/**
 * The screen counts as focused, and addListener returns a function because callers of React
 * Navigation expect one for unsubscribing.
 */
const navigation = { dispatch: jest.fn(), isFocused: () => true, addListener: () => () => {} } as never;
/**
 * Ids in the counter's data: 2 and 3 are enabled at the start, 8 is locked out.
 */
const [CASHIER, FINANCE, DISABLED] = [2, 3, 8];
/**
 * The first permission code brings the edit button, the second the switch.
 */
const [CHANGE, SWITCH] = ['02.007.004', '02.007.005'];

/**
 * With an id after it, this path names the record of one employee.
 */
const VIEW = 'vrnUser/employ/view';

const settle = () => act(() => counter.settled());
const open = (id: number) =>
  render(
    <Provider store={counter.store}>
      <EmployeeDetail navigation={navigation} route={{ key: 'a', name: 'EmployeeDetail', params: { id } }} />
    </Provider>,
  );
/**
 * Reads as edit button, then switch: [true, false] means that the employee can be changed but not
 * switched.
 */
const offers = () => [screen.queryByText('修改') !== null, screen.queryByRole('switch') !== null];

beforeEach(async () => {
  counter = await openCounter();
});

it('offers nothing until the record is there', async () => {
  // Both permissions are held, so the missing record is the sole reason for offering nothing at
  // first.
  resetPermissionList([CHANGE, SWITCH]);
  open(FINANCE);
  expect(offers()).toEqual([false, false]);
  await settle();
  screen.getByText('吴芳');
  expect(offers()).toEqual([true, true]);
});

it.each([
  [[CHANGE], CASHIER, [true, false]],
  [[SWITCH], CASHIER, [false, true]],
  [[CHANGE, SWITCH], DISABLED, [false, true]],
])('with the rights %j employee %s can be changed and switched: %j', async (rights, id, offered) => {
  resetPermissionList(rights);
  open(id);
  await settle();
  expect(offers()).toEqual(offered);
});

it('the second of two taps takes nothing back', async () => {
  resetPermissionList([CHANGE, SWITCH]);
  open(DISABLED);
  await settle();
  fireEvent.press(screen.getByRole('switch'));
  await settle();
  // Comes within the pause that follows the first press. If it got through, it would send `false`
  // and bring the stamp back.
  fireEvent.press(screen.getByRole('switch'));
  await settle();
  expect(screen.queryByLabelText('已停用')).toBeNull();
});

it('whoever is switched on again can be changed at once', async () => {
  resetPermissionList([CHANGE, SWITCH]);
  open(DISABLED);
  await settle();
  screen.getByLabelText('已停用');
  fireEvent.press(screen.getByRole('switch'));
  await settle();
  expect(offers()).toEqual([true, true]);
  expect(screen.queryByLabelText('已停用')).toBeNull();
});

const isEnabled = () => screen.getByRole('switch').props.accessibilityState.checked;

it('neither an answer from before the switch nor one that is missing afterwards turns it back', async () => {
  resetPermissionList([SWITCH]);
  const { comeBack } = await openScreen(counter, 'EmployeeDetail', { id: CASHIER });
  let letGo = () => {};
  // Fetches the record while the employee is still enabled, but holds it back until letGo is
  // called, which happens after the switch was pressed.
  counter.disturb(VIEW, async (answer) => {
    const early = await answer();
    await new Promise<void>((resolve) => {
      letGo = resolve;
    });
    return early;
  });
  noteBooksChange();
  const back = comeBack();
  // Gives the reload time to send its request, so that the break-down set up next hits the later
  // ones.
  await new Promise(setImmediate);
  counter.breakDown(`${VIEW}/${CASHIER}`, loseAnswer);
  fireEvent.press(screen.getByRole('switch'));
  await new Promise(setImmediate);
  letGo();
  await back;
  // The one record that arrives is from before the switch and says enabled. Had it replaced the
  // record on the screen, the switched value, which is bound to that object, would have lapsed.
  expect(isEnabled()).toBe(false);
});

it('a lock-out whose answer was lost shows all the same', async () => {
  resetPermissionList([SWITCH]);
  await openScreen(counter, 'EmployeeDetail', { id: CASHIER });
  // The change is carried out but its reply is lost, so the page gets no code 200 and sets no
  // value of its own. The reload afterwards brings the new state.
  counter.disturb(`employ/v640/enable/${CASHIER}/false`, loseAnswer);
  fireEvent.press(screen.getByRole('switch'));
  await settle();
  expect(isEnabled()).toBe(false);
});

// A refusal takes the place of the record with its message, while after a lost answer the
// employee's name stays on the screen.
it.each<[string, disturb: Disturbance, shown: string]>([
  ['refused', refuse, '系统繁忙'],
  ['lost', loseAnswer, '周敏'],
])('a reload that is %s is told once, by the page itself', async (_how, disturb, shown) => {
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  const { comeBack } = await openScreen(counter, 'EmployeeDetail', { id: CASHIER });
  // Forgets messages from opening the screen, so that those of the reload alone count.
  toast.mockClear();
  // Set up three times, in case the reload asks more than once.
  for (let tries = 0; tries < 3; tries++) counter.disturb(VIEW, disturb);
  noteBooksChange();
  await comeBack();
  screen.getByText(shown);
  expect(toast).not.toHaveBeenCalled();
});
