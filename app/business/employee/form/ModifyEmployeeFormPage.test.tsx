/*
 * Runs the employee page against a counter, which brings a store and a backend whose state the
 * tests read and change. A test opens the page, works it by its labels, saves and lets things
 * settle. It then looks at the people in the backend and at the mocked navigation, where a
 * dispatch means that the page has closed.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { settleForm } from '@/testing/settleForm';
import type { EmployeeFormParams } from './EmployeeFormParams';
import { ModifyEmployeeFormPage } from './ModifyEmployeeFormPage';

let counter: Counter;
/**
 * Belongs to the navigation, not to the store: one call is one closed page.
 */
const dispatch = jest.fn();
/**
 * Only a part of a navigation object, which `as never` lets pass for the whole type.
 */
const navigation = { dispatch, isFocused: () => true, addListener: () => () => {} } as never;

const settle = () => settleForm(counter);

async function open(params: EmployeeFormParams) {
  const name = 'ModifyEmployeeFormPage';
  const page = render(
    <Provider store={counter.store}>
      <ModifyEmployeeFormPage navigation={navigation} route={{ key: 'a', name, params }} />
      <LayerHost />
    </Provider>,
  );
  await settle();
  return page;
}

const fill = () => {
  fireEvent.changeText(screen.getByLabelText('姓名'), '小钱');
  fireEvent.changeText(screen.getByLabelText('电话号码'), '13900000001');
};
const save = () => fireEvent.press(screen.getByRole('button', { name: '保存' }));
/**
 * Looks for the number that fill types, in the backend and not on the screen.
 */
const isHired = () => counter.backend.state.people.some(({ phone }) => phone === '13900000001');
beforeEach(async () => {
  // The modal and the mocked dispatch are shared by all tests here, so both are cleared before
  // each one.
  Modal.hidden();
  dispatch.mockClear();
  counter = await openCounter();
});

it('hires nobody without a role', async () => {
  await open({ tag: 'add' });
  fill();
  // Exactly one box is checked, the preselected role. Tapping it leaves none, which toggleRole
  // allows only where there is more than one role.
  fireEvent.press(screen.getByRole('checkbox', { checked: true }));
  save();
  await settle();
  screen.getByText('请选择人员角色');
  expect(isHired()).toBe(false);
});

it('gives the first role to whoever is hired before the roles have come', async () => {
  await open({ tag: 'add' });
  fill();
  save();
  await settle();
  expect(isHired()).toBe(true);
});

it('finds whoever was hired without an answer, at once or with the next try', async () => {
  // The employee is hired but the answer is lost, and so are three answers of the list. The first
  // save therefore can't learn that it worked, and the page stays open.
  counter.disturb('employ/v640/add', loseAnswer);
  for (let tries = 0; tries < 3; tries++) counter.disturb('vrnUser/employ/v3170/list', loseAnswer);
  await open({ tag: 'add' });
  fill();
  save();
  await settle();
  expect(isHired()).toBe(true);
  expect(dispatch).not.toHaveBeenCalled();
  letTimePass();
  save();
  await settle();
  expect(dispatch).toHaveBeenCalledTimes(1);
});

it('an answer that comes after the form has gone closes no other page', async () => {
  const page = await open({ tag: 'add' });
  fill();
  save();
  // Unmounting before settling makes the answer arrive at a form that has already set hasLeft.
  page.unmount();
  await settle();
  expect(isHired()).toBe(true);
  expect(dispatch).not.toHaveBeenCalled();
});

it('gives a further role and closes, also when the list could not load the roles', async () => {
  // A reference into the backend's state and not a copy, so the expectation below sees what saving
  // has written.
  const held = counter.backend.state.people.find(({ personId }) => personId === 2)?.memberships[0];
  await open({ tag: 'edit', id: 2 });
  fireEvent.press(screen.getByRole('checkbox', { name: '财务' }));
  save();
  await settle();
  expect(held?.roles).toEqual(['stall_cashier', 'stall_finance']);
  expect(dispatch).toHaveBeenCalledTimes(1);
});

describe('while somebody else changes the same employee', () => {
  const type = (name: string) => fireEvent.changeText(screen.getByLabelText('姓名'), name);
  const give = (role: string) => fireEvent.press(screen.getByRole('checkbox', { name: role }));

  // An empty last column means that the save goes through without a question.
  it.each<[string, byOther: object, enter: () => void, expected: object, asked: string]>([
    [
      'another role stays when only the name is typed',
      { roles: ['stall_finance'] },
      () => type('小周'),
      { name: '小周', roles: ['stall_finance'] },
      '',
    ],
    [
      'another name stays when only a role is given',
      { name: '周小敏' },
      () => give('财务'),
      { name: '周小敏', roles: ['stall_cashier', 'stall_finance'] },
      '',
    ],
    [
      'who gives another role is asked',
      { roles: ['stall_finance'] },
      () => give('卖货员'),
      { roles: ['stall_finance'] },
      '人员角色：财务',
    ],
  ])('%s', async (_what, byOther, enter, expected, asked) => {
    const held = counter.backend.state.people.find(({ personId }) => personId === 2)?.memberships[0];
    await open({ tag: 'edit', id: 2 });
    // Has to come after opening and before saving, so that the form holds the older record while
    // the backend has the newer one.
    Object.assign(held ?? {}, byOther);
    enter();
    save();
    await settle();
    expect(held).toMatchObject(expected);
    // A question keeps the page open, so navigation is called only where nothing is asked.
    expect(dispatch).toHaveBeenCalledTimes(asked ? 0 : 1);
    if (asked) screen.getByText(new RegExp(asked));
  });
});
