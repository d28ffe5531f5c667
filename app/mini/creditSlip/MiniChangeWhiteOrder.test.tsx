import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import { deviceEvents } from '@/platform/deviceEvents';
import { type Counter, loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';
import { creditOf } from '../../../backend/credit/debtors';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

let counter: Counter;
let slipsBefore: number;
const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {});

beforeEach(async () => {
  // Notices lie over each other.
  while (!Modal.isHidden()) Modal.hidden();
  toast.mockClear();
  counter = await openCounter();
  slipsBefore = counter.books.slips.size;
});

const submit = () => pressButton(counter, '确定');
const choose = (index: number) =>
  act(() => {
    const { personId, name } = counter.books.buyers[index];
    const data = { buyerInfo: { personId, name } };
    counter.store.dispatch({ type: MINI_ORDER_ACTION_TYPES.WHITE_ORDER_UPDATE, data });
  });
const type = (amount: string) => fireEvent.changeText(screen.getByLabelText('赊欠金额'), amount);
const newSlips = () =>
  [...counter.books.slips.values()]
    .slice(slipsBefore)
    .map(({ buyerName, orderSaleAmount }) => [buyerName, orderSaleAmount]);
const nameOf = (index: number) => counter.books.buyers[index].name;

async function loseSlip() {
  await openScreen(counter, 'MiniChangeWhiteOrder');
  await choose(0);
  type('50');
  counter.disturb('order/bt/add', loseAnswer);
  await submit();
  expect(newSlips()).toEqual([[nameOf(0), 50]]);
}

it('books a slip once though its answer was lost, with what was corrected meanwhile', async () => {
  await loseSlip();
  type('60');
  await submit();
  expect(newSlips()).toEqual([[nameOf(0), 60]]);
  expect(counter.store.getState().miniWhiteOrder.normalData).toMatchObject({ buyerInfo: {}, imgs: [] });
});

it('leaves a slip without an answer in the books when the next one is written, and has it checked', async () => {
  await loseSlip();
  await choose(1);
  await submit();
  expect(newSlips()).toEqual([
    [nameOf(0), 50],
    [nameOf(1), 50],
  ]);
  screen.getByText(new RegExp(`“${nameOf(0)}”此前有一笔赊欠未收到回复`));
});

it('takes the next slip of the same buyer for another one once the app has forgotten the first', async () => {
  await loseSlip();
  screen.unmount();
  await counter.restart();
  await openScreen(counter, 'MiniChangeWhiteOrder');
  await choose(0);
  type('70');
  await submit();
  expect(newSlips()).toEqual([
    [nameOf(0), 50],
    [nameOf(0), 70],
  ]);
  screen.getByText(/未收到回复/);
});

it('gives a slip back to whoever was thrown out by an expired login, and to nobody else', async () => {
  await openScreen(counter, 'MiniChangeWhiteOrder');
  await choose(0);
  type('50');
  act(() => deviceEvents.emit('resetVrnStore'));
  screen.unmount();
  const openAs = async (phone: string) => {
    await counter.takeOver(phone);
    await openScreen(counter, 'MiniChangeWhiteOrder');
    const names = screen.queryAllByText(nameOf(0)).length;
    const amount = screen.getByLabelText('赊欠金额').props.value;
    screen.unmount();
    return [names, amount];
  };
  expect(await openAs('13800000028')).toEqual([0, '']);
  expect(await openAs('13800000001')).toEqual([1, '50']);
});

it('changes what was typed on a booked slip, and nothing else', async () => {
  const { personId, name } = counter.books.buyers[0];
  // The form shows no seconds.
  const createTime = new Date(2024, 4, 6, 8, 30, 42).getTime();
  const slip = { buyerUid: personId, creditAmount: '100', creditTime: createTime };
  const { orderNo } = (await counter.ask('POST saas order/bt/add', slip)).data;
  const data = { orderNo, createTime, creditAmount: '100', creditTime: '2024年05月06日08:30', remark: '' };
  counter.store.dispatch({
    type: MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_UPDATE,
    data: { ...data, buyerInfo: { personId, name }, imgs: [] },
  });
  await openScreen(counter, 'MiniChangeWhiteOrder', { isChange: true });
  await counter.ask('POST saas order/bt/modify', { ...slip, orderNo, creditAmount: '1000' });
  const typed = { type: MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_UPDATE, data: { remark: '三月的白菜' } };
  act(() => void counter.store.dispatch(typed));
  await submit();
  expect(counter.books.slips.get(orderNo)).toMatchObject({
    orderSaleAmount: 1000,
    remark: '三月的白菜',
    createTime,
  });
});

it('tells what the buyer of a slip owes by now, whenever it was begun', async () => {
  await choose(0);
  await openScreen(counter, 'MiniChangeWhiteOrder');
  screen.getByText(`下欠 ${creditOf(counter.books.buyers[0])}`);
});

it('tells that it doesn’t know what the buyer owes, and asks again', async () => {
  await openScreen(counter, 'MiniChangeWhiteOrder');
  counter.disturb('vrnUser/custom/buyer/purchase', () => Response.json({ code: 503, msg: '系统维护中' }));
  await choose(0);
  await act(counter.settled);
  screen.getByText('下欠 --');
  await pressButton(counter, '刷新买家欠款');
  screen.getByText(`下欠 ${creditOf(counter.books.buyers[0])}`);
});

it.each([
  ['', '请输入赊欠金额'],
  ['0.00', '赊欠金额必须大于0'],
  ['-5', '赊欠金额必须大于0'],
  ['1.234', undefined],
  ['1e5', undefined],
])('sends no amount of "%s"', async (amount, message) => {
  await openScreen(counter, 'MiniChangeWhiteOrder');
  await choose(0);
  type(amount);
  await submit();
  expect([newSlips(), toast.mock.calls.flat()[0]]).toEqual([[], message]);
  if (!message) screen.getByText('您输入格式可能不正确，请重新输入');
});
