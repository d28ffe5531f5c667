import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { noteBooksChange } from '@/core/http/booksRevision';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { type Counter, type Disturbance, openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { employeeDetail } from '../employeeActions';
import { EmployeeDetail } from './EmployeeDetail';

let counter: Counter;
const navigation = { dispatch: jest.fn(), isFocused: () => true, addListener: () => () => {} } as never;
const [CASHIER, FINANCE, DISABLED] = [2, 3, 8];
const [CHANGE, SWITCH] = ['02.007.004', '02.007.005'];

const settle = () => act(() => counter.settled());
const open = (id: number) =>
  render(
    <Provider store={counter.store}>
      <EmployeeDetail navigation={navigation} route={{ key: 'a', name: 'EmployeeDetail', params: { id } }} />
    </Provider>,
  );
const offers = () => [screen.queryByText('修改') !== null, screen.queryByRole('switch') !== null];

beforeEach(async () => {
  counter = await openCounter();
});

it('offers nothing until the record of its own employee is there', async () => {
  resetPermissionList([CHANGE, SWITCH]);
  await counter.store.dispatch(employeeDetail({ id: CASHIER }));
  open(FINANCE);
  expect(screen.queryByText('周敏')).toBeNull();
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

it.each<[string, disturb: Disturbance, toasts: string[]]>([
  ['refused', refuse, ['系统繁忙']],
  [
    'lost',
    () => {
      throw new TypeError('Network request failed');
    },
    [],
  ],
])(
  'a reload that is %s is told once: what gets no answer by the page itself',
  async (_how, disturb, said) => {
    const toast = jest.spyOn(Toast, 'show').mockImplementation();
    const { comeBack } = await openScreen(counter, 'EmployeeDetail', { id: CASHIER });
    toast.mockClear();
    for (let tries = 0; tries < 3; tries++) counter.disturb('vrnUser/employ/view', disturb);
    noteBooksChange();
    await comeBack();
    screen.getByText('周敏');
    expect(toast.mock.calls.flat()).toEqual(said);
  },
);
