/*
 * Tests the buyer form against a counter that is opened anew for each case. The tests reach into
 * counter.books.buyers to set up a known, disabled or meanwhile changed buyer, work the form by
 * its labels and buttons, and then read the same record to see what was saved. The field rules are
 * tested directly through findFault.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';
import { findFault } from './buyerForm';

let counter: Counter;

// Modal is driven by static calls and not by the rendered screen, so a question left open by one
// test is closed before the next.
beforeEach(async () => {
  Modal.hidden();
  counter = await openCounter();
});

// An empty third column means no fault. The name is tried on both sides of its limit: 24
// characters pass, 25 don't. Empty is a fault for the name only.
it.each([
  ['buyerName', '', '请输入买家姓名'],
  ['buyerName', '王'.repeat(24), ''],
  ['buyerName', '王'.repeat(25), '买家姓名不得超过24个字'],
  ['buyerName', '王 建军', '买家姓名不得包含特殊字符'],
  ['buyerName', '老王—菜·店（东）+(1)', ''],
  ['buyerName', '临时客户', '买家姓名不能为临时客户！'],
  ['phone', '', ''],
  ['phone', '13800000001', ''],
  ['phone', '12800000001', '您输入电话号码有误，请重新输入'],
] as const)('says of the %s "%s": "%s"', (field, text, fault) => {
  expect(findFault(field, text)).toBe(fault);
});

// The number tells how often selectBuyerItem must be called: 1 expects one call with the known
// buyer, 0 expects none.
it.each([
  ['选择', 1],
  ['取消', 0],
])('offers a buyer who is known already: %s', async (answer, times) => {
  const { personId, name, phone } = counter.books.buyers[0];
  const selectBuyerItem = jest.fn();
  await openScreen(counter, 'MiniAddBuyer', { tag: '2', selectBuyerItem });
  fireEvent.changeText(screen.getByLabelText('姓名'), name);
  fireEvent.changeText(screen.getByLabelText('电话'), phone);
  await pressButton(counter, '保存');
  screen.getByText('已有相同买家，不能重复添加');
  fireEvent.press(screen.getByRole('button', { name: answer }));
  expect(selectBuyerItem.mock.calls).toEqual(Array(times).fill([{ personId, name }]));
});

// The form has to wait for the answer: dispatch isn't called while the question is open, and once
// after it.
it('offers to enable a buyer who is there already, but disabled', async () => {
  const [buyer] = counter.books.buyers;
  buyer.enable = false;
  const { dispatch } = await openScreen(counter, 'MiniAddBuyer', {});
  fireEvent.changeText(screen.getByLabelText('姓名'), buyer.name);
  await pressButton(counter, '保存');
  expect(dispatch).not.toHaveBeenCalled();
  await pressButton(counter, '启用');
  expect(buyer.enable).toBe(true);
  expect(dispatch).toHaveBeenCalledTimes(1);
});

it('changes nothing but name and phone of a buyer whom another edition knows better', async () => {
  const [buyer] = counter.books.buyers;
  Object.assign(buyer, { creditAlarm: 500, plateNumberList: ['鲁A1', '鲁B2'], categoryId: 2, enable: false });
  // Copied after the extra fields are set, so the comparison at the end also fails if one of them
  // gets lost.
  const before = structuredClone(buyer);
  await openScreen(counter, 'MiniAddBuyer', { buyerId: buyer.personId });
  // As it is pasted from an iPhone.
  fireEvent.changeText(screen.getByLabelText('电话'), '\u202d138 1234 5678\u202c');
  await pressButton(counter, '保存');
  expect(buyer).toEqual({ ...before, phone: '13812345678' });
});

// The colleague's change falls between loading and saving. Only a name changed on both sides
// raises the question, and until it is answered the colleague's 老王 stays.
it.each<[string, byColleague: object, expected: object, isAsked: boolean]>([
  ['another phone', { phone: '13900009999' }, { name: '王建国', phone: '13900009999' }, false],
  ['a limit', { creditAlarm: 500 }, { name: '王建国', creditAlarm: 500 }, false],
  ['the name', { name: '老王' }, { name: '老王' }, true],
])('a colleague changes %s meanwhile', async (_what, byColleague, expected, isAsked) => {
  const [buyer] = counter.books.buyers;
  await openScreen(counter, 'MiniAddBuyer', { buyerId: buyer.personId });
  Object.assign(buyer, byColleague);
  fireEvent.changeText(screen.getByLabelText('姓名'), '王建国');
  await pressButton(counter, '保存');
  expect(buyer).toMatchObject(expected);
  expect(screen.queryByText(/有人已改为： 姓名：老王 仍按/) !== null).toBe(isAsked);
});
