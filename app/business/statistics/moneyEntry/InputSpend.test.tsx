import { act, fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { ReplenishTimePicker } from '@/common/component/form/ReplenishTimePicker';
import { TimeHourFormat } from '@/core/constants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { configManager } from '@/login/config/configManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { settleForm } from '@/testing/settleForm';
import { cleanSpendInputCache } from './spendInputCache';

let counter: Counter;
beforeEach(async () => {
  counter = await openCounter();
  cleanSpendInputCache();
});

/** Nobody here taps twice by mistake. */
let timeStamp = 0;
const press = async (...texts: string[]) => {
  for (const text of texts) {
    const found = screen.getAllByText(text);
    timeStamp = Math.max(timeStamp, performance.now()) + 5000;
    fireEvent.press(found[found.length - 1], { nativeEvent: { timeStamp } });
    await act(counter.settled);
  }
};
const type = (amount: string) => fireEvent.changeText(screen.getByPlaceholderText('请输入金额'), amount);
const entries = () => [...counter.books.moneyEntries.values()];

test.each([
  ['', '请填写支出金额！'],
  ['-5', '金额不能为负数！'],
  ['1.234', '您输入格式可能不正确，请重新输入'],
])('an amount of "%s" isn’t booked', async (amount, message) => {
  await openScreen(counter, 'InputSpend');
  type(amount);
  await press('保存');
  expect(screen.getAllByText(message)).toBeTruthy();
  expect(counter.requests.some(({ path }) => path === 'agentPay/add')).toBe(false);
});

test('nobody is told to make an item that is there, but hasn’t come', async () => {
  counter.disturb('dictionary/list', () => Response.json({ code: 5001, msg: '系统繁忙' }));
  await openScreen(counter, 'InputSpend');
  type('30');
  await press('保存');
  screen.getByText('支出项未加载，请重新刷新');
  expect(screen.queryByText('请新增并选择一个收支项！')).toBeNull();
});

test('an income whose answer is lost is booked once, under an item of its own kind', async () => {
  const before = entries().length;
  const close = jest.spyOn(navigatorTool, 'close');
  await openScreen(counter, 'InputSpend');
  type('30.5');
  await press('收入');
  counter.disturb('agentPay/add', loseAnswer);
  await press('保存');
  expect(close).not.toHaveBeenCalled();
  await press('保存');
  expect(close).toHaveBeenCalledTimes(1);
  expect(entries().slice(before)).toMatchObject([{ isIncome: true, amount: 30.5 }]);
});

test('what was left unsaved is there again for the same person, if he wants it', async () => {
  await openScreen(counter, 'InputSpend');
  type('12');
  await press('收入');
  await press('返回');
  await press('保留');
  screen.unmount();

  await openScreen(counter, 'InputSpend');
  expect(screen.getByDisplayValue('12')).toBeTruthy();
  expect(screen.getByText('收入项')).toBeTruthy();
  // Nothing has changed since.
  await press('返回');
  expect(Modal.isHidden()).toBe(true);
  screen.unmount();

  await openScreen(counter, 'InputSpend');
  type('13');
  await press('返回');
  await press('不保留');
  screen.unmount();

  await openScreen(counter, 'InputSpend');
  expect(screen.queryByDisplayValue('13')).toBeNull();
});

test('a draft is booked once that is sent as it was, however long it has lain', async () => {
  const before = entries().length;
  await openScreen(counter, 'InputSpend');
  type('12');
  counter.disturb('agentPay/add', loseAnswer);
  await press('保存', '返回', '保留');
  screen.unmount();
  letTimePass(8 * 3_600_000);

  await openScreen(counter, 'InputSpend');
  await press('保存');
  expect(entries()).toHaveLength(before + 1);
});

test('so is one that was dated back', async () => {
  const before = entries().length;
  jest.spyOn(configManager, 'getEnableSupplementInOutComeTime').mockReturnValue(true);
  await openScreen(counter, 'InputSpend');
  type('12');
  const time = Date.now() - 3_600_000;
  act(() => screen.UNSAFE_getByType(ReplenishTimePicker).props.onValueChange(time));
  counter.disturb('agentPay/add', loseAnswer);
  await press('保存', '返回', '保留');
  screen.unmount();
  letTimePass(8 * 3_600_000);

  await openScreen(counter, 'InputSpend');
  await settleForm(counter);
  screen.getByText(dayjs(time).format(TimeHourFormat));
  await press('保存');
  expect(entries()).toHaveLength(before + 1);
});

test('what was typed is still there when the login has ended meanwhile', async () => {
  await openScreen(counter, 'InputSpend');
  type('12');
  act(() => deviceEvents.emit('resetVrnStore'));
  screen.unmount();

  await openScreen(counter, 'InputSpend');
  expect(screen.getByDisplayValue('12')).toBeTruthy();
});
