/*
 * Plays the fee form as a user would, by its texts and fields, and judges it by the fees that end
 * up in the books of a simulated counter. `openForm` starts that counter and opens the page for
 * its first batch; whatever a test passes in is laid over those page parameters, such as an `id`
 * that turns a new fee into a stored one.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressText } from '@/testing/press';

async function openForm(params: object = {}) {
  const counter = await openCounter();
  const [batch] = counter.books.batches;
  // Pages write numbers as texts.
  const place = { batchId: String(batch.id), path: 'app-settlement', routeName: 'SaleCountWeb' };
  const navigation = await openScreen(counter, 'AddFee', { ...place, ...params });
  const press = (text: string) => pressText(counter, text);
  const type = (amount: string) => fireEvent.changeText(screen.getByPlaceholderText('请输入金额'), amount);
  const fees = () => [...counter.books.supplierFees.values()];
  return { counter, batch, navigation, press, type, fees };
}

// The page has to stay open after the lost answer, so that the second 保存 comes from the same form.
// Both the amount and the side are changed between the two tries, and the later entry is the one
// that must be in the books.
test('a fee whose answer got lost is booked once, as it was sent last', async () => {
  const { counter, batch, navigation, press, type, fees } = await openForm();
  type('30');
  counter.disturb('batchFinance/add', loseAnswer);
  await press('保存');
  expect(navigation.dispatch).not.toHaveBeenCalled();
  type('35');
  await press('＋');
  // The header takes a second press for a slip at first.
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 3000);
  await press('保存');
  // An array given to `toMatchObject` has to match in length too, so a second booking of the same
  // fee would fail here.
  expect(fees()).toMatchObject([{ amount: 35, uuid: batch.uuid }]);
  expect(screen.getByText('录入成功')).toBeTruthy();
  expect(navigation.dispatch).toHaveBeenCalledTimes(1);
});

// The two texts end in different branches of the form: -5 is a number below zero, while 0 counts
// as nothing entered. Neither may reach the books.
test.each([
  ['-5', '金额不能为负数！'],
  ['0', '请填写金额！'],
])('%s is no amount', async (amount, message) => {
  const { press, type, fees } = await openForm();
  type(amount);
  await press('保存');
  expect(screen.getByText(message)).toBeTruthy();
  expect(fees()).toEqual([]);
});

test('a stored fee opens on the side of its item, without a sign', async () => {
  await openForm({ id: 7, amount: -30, code: 'FY999', type: '1' });
  expect(screen.getByDisplayValue('30')).toBeTruthy();
  expect(screen.getByText('装车费')).toBeTruthy();
});

test('the page of the items knows which one is chosen, also when it is switched off', async () => {
  const { counter, press } = await openForm();
  // The item is still switched on when it is looked up. It is switched off in the books before the
  // page opens a second time, now for a stored fee with its code.
  const item = counter.books.feeItems.find(
    ({ dictTypeCode, attribute, enable }) => dictTypeCode === 'accountsAct' && attribute === '2' && enable,
  );
  if (!item) throw new Error('The stall has no such item');
  item.enable = false;
  const push = jest.spyOn(navigatorTool, 'push').mockReset();
  await openScreen(counter, 'AddFee', { id: 7, amount: -30, code: item.code, type: '2' });
  expect(screen.queryByText(item.value)).toBeNull();
  await press('管理');
  expect(push).toHaveBeenCalledWith('RevenueManage', expect.objectContaining({ payType: item.id }));
  push.mockRestore();
});
