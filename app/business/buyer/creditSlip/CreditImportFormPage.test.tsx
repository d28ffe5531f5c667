import { act, fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Provider } from 'react-redux';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { TimeRow } from '@/common/component/form/datePicker/TimeRow';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { TimeHourFormat } from '@/core/constants';
import { FormManager } from '@/core/form/FormManager';
import { pageStack } from '@/core/navigation/pageEntries';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, loseAnswer, openCounter, refuse } from '@/testing/openCounter';
import { openTestPages } from '@/testing/openTestPages';
import { settleForm } from '@/testing/settleForm';
import { CreditImportFormPage } from './CreditImportFormPage';
import { getCreditInputTime, saveCreditInputTime } from './creditInputTime';
import { type CreditSlipParams, slipFormName } from './openSlip';
import { creditBTBuyer } from './slipBuyer';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

let counter: Counter;
let slipsBefore: number;
const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {});

const settle = () => settleForm(counter);

async function open(params: CreditSlipParams = {}) {
  const navigation = openTestPages('OrderDetail', 'CreditImportFormPage');
  const page = { ...navigation, isFocused: () => true, addListener: () => () => {} } as never;
  render(
    <Provider store={counter.store}>
      <CreditImportFormPage navigation={page} route={{ key: 'a', name: 'CreditImportFormPage', params }} />
      <LayerHost />
    </Provider>,
  );
  await settle();
}

async function reopen(params?: CreditSlipParams) {
  screen.unmount();
  await counter.restart();
  await open(params);
}

async function press(title: string) {
  letTimePass();
  fireEvent.press(screen.getAllByText(title).at(-1) as never);
  await settle();
}
const typeAmount = (amount: string) =>
  fireEvent.changeText(screen.getByPlaceholderText('请输入金额'), amount);
const buyer = (index: number) => counter.books.buyers[index];
async function choose(index: number) {
  await act(() => counter.store.dispatch(creditBTBuyer(buyer(index).name, buyer(index).personId)));
}
const newSlips = () => [...counter.books.slips.values()].slice(slipsBefore);
const openPages = () => pageStack().map(({ routeName }) => routeName);

beforeEach(async () => {
  Modal.hidden();
  counter = await openCounter();
  slipsBefore = counter.books.slips.size;
  FormManager.reset(slipFormName({}));
  saveCreditInputTime();
  toast.mockClear();
});

it.each([
  [undefined, '88.5', ['请选择买家']],
  [0, '  ', ['请输入赊欠金额']],
  // The field itself says what is wrong.
  [0, '1.234', []],
])('sends nothing for buyer %s and the amount "%s"', async (index, amount, toasts) => {
  await open();
  if (index !== undefined) await choose(index);
  typeAmount(amount);
  await press('提交');
  expect(toast.mock.calls.flat()).toEqual(toasts);
  expect(newSlips()).toEqual([]);
});

it('says so while nobody knows what the buyer owes, and asks again', async () => {
  await open();
  counter.disturb('vrnUser/custom/buyer/purchase/', refuse);
  await choose(0);
  await settle();
  screen.getByText('下欠 --');
  fireEvent.press(screen.getByLabelText('刷新买家欠款'));
  await settle();
  screen.getByText(`下欠 ${buyer(0).creditAmount}元`);
  expect(screen.queryByLabelText('刷新买家欠款')).toBeNull();
});

it('books a slip once whose answer was lost, also when it is corrected after a restart', async () => {
  const owed = buyer(0).creditAmount;
  await open();
  await choose(0);
  typeAmount('88.5');
  counter.disturb('order/bt/add', loseAnswer);
  await press('提交');
  expect(toast).toHaveBeenLastCalledWith('网络异常,请稍后重试');
  expect(openPages()).toContain('CreditImportFormPage');

  await reopen();
  expect(screen.getByText(buyer(0).name)).toBeTruthy();
  expect(screen.getByDisplayValue('88.5')).toBeTruthy();
  typeAmount('80');
  const note = `“${buyer(0).name}”此前有一笔赊欠未收到回复，可能已入账，请到该买家的账单核对`;
  counter.disturb('order/bt/add', loseAnswer);
  await press('提交');
  expect(screen.queryByText(note)).toBeNull();
  await reopen();
  await press('提交');
  expect(openPages()).toEqual([]);
  expect(newSlips()).toHaveLength(1);
  expect(buyer(0).creditAmount).toBe(owed + 80);
  expect(screen.getByText(note)).toBeTruthy();

  await reopen();
  expect(screen.getByText('请选择买家')).toBeTruthy();
  await choose(0);
  typeAmount('80');
  await press('提交');
  expect(newSlips()).toHaveLength(2);
});

it('books a draft once that is sent as it was, however long it has lain', async () => {
  await open();
  await choose(0);
  typeAmount('88.5');
  counter.disturb('order/bt/add', loseAnswer);
  await press('提交');
  await press('返回');
  await press('保留');
  letTimePass(8 * 3_600_000);
  await reopen();
  await press('提交');
  expect(newSlips()).toHaveLength(1);
  expect(openPages()).toEqual([]);
});

it('leaves a buyer the slip whose answer was lost when the form goes on to somebody else', async () => {
  await open();
  await choose(0);
  typeAmount('88.5');
  counter.disturb('order/bt/add', loseAnswer);
  await press('提交');
  await reopen();
  await choose(1);
  typeAmount('20');
  await press('提交');
  expect(newSlips().map(({ buyerUid, orderSaleAmount }) => [buyerUid, orderSaleAmount])).toEqual([
    [buyer(0).personId, 88.5],
    [buyer(1).personId, 20],
  ]);
  expect(
    screen.getByText(`“${buyer(0).name}”此前有一笔赊欠未收到回复，可能已入账，请到该买家的账单核对`),
  ).toBeTruthy();
});

it('books a slip once that is entered again on another page after its answer was lost', async () => {
  const owed = buyer(0).creditAmount;
  const { personId: buyerId, name: buyerName } = buyer(0);
  await open({ buyerId, buyerName, creditAmount: owed, back2Parent: true });
  typeAmount('88.5');
  counter.disturb('order/bt/add', loseAnswer);
  await press('提交');

  await reopen();
  await choose(0);
  typeAmount('88.5');
  await press('提交');
  expect(newSlips()).toHaveLength(1);
  expect(buyer(0).creditAmount).toBe(owed + 88.5);
});

it('puts nothing that was meant for one buyer on another, from whose page the next slip is begun', async () => {
  await open();
  await choose(0);
  typeAmount('88.5');
  counter.disturb('order/bt/add', loseAnswer);
  await press('提交');
  const owed = buyer(0).creditAmount;

  await reopen({ buyerId: buyer(1).personId, buyerName: buyer(1).name, creditAmount: 0, back2Parent: true });
  expect(screen.getByPlaceholderText('请输入金额').props.value).toBe('');
  typeAmount('20');
  await press('提交');
  expect(newSlips().map(({ orderSaleAmount }) => orderSaleAmount)).toEqual([88.5, 20]);
  expect(buyer(0).creditAmount).toBe(owed);

  await reopen();
  expect(screen.getByDisplayValue('88.5')).toBeTruthy();
});

describe('a booked slip', () => {
  const time = dayjs('2024-05-06 08:30');
  const booked = (fields: CreditSlipParams = {}): CreditSlipParams => ({
    orderNo,
    buyerId: buyer(1).personId,
    buyerName: buyer(1).name,
    creditAmount: '123456.78',
    createTime: time.valueOf(),
    imageList: ['/files/a.jpg'],
    remark: '老账:"3,4"\\5',
    back2Parent: true,
    ...fields,
  });
  let orderNo: string;

  beforeEach(async () => {
    const { buyerId: buyerUid, creditAmount, remark } = booked();
    const body = { buyerUid, creditAmount, remark, creditTime: time.valueOf() };
    orderNo = (await counter.ask('POST saas order/bt/add', body)).data.orderNo;
  });

  it('is changed, and what it was entered with stays', async () => {
    await open(booked());
    expect(screen.getByDisplayValue('123456.78')).toBeTruthy();
    expect(screen.getByText(`下欠 ${buyer(1).creditAmount}元`)).toBeTruthy();
    typeAmount('100');
    await press('提交');
    expect(newSlips()).toMatchObject([
      { orderNo, orderSaleAmount: 100, createTime: time.valueOf(), imgs: ['/files/a.jpg'] },
    ]);
    expect(newSlips()[0].remark).toBe('老账：“3，4“ 5');
    expect(openPages().at(-1)).toBe('OrderDetail');
    expect(getCreditInputTime()).toBeUndefined();
  });

  it('keeps what a colleague has made of it meanwhile, to the second', async () => {
    const createTime = time.valueOf() + 42_000;
    await open(booked({ createTime, creditAmount: '123456.78', remark: '' }));
    const theirs = { orderNo, buyerUid: buyer(1).personId, creditAmount: '1000', creditTime: createTime };
    await counter.ask('POST saas order/bt/modify', theirs);
    fireEvent.press(screen.getByText('备注'));
    await settle();
    fireEvent.changeText(screen.getByPlaceholderText('请输入备注'), '三月的白菜');
    await press('确定');
    await press('提交');
    expect(newSlips()).toMatchObject([{ orderSaleAmount: 1000, remark: '三月的白菜', createTime }]);
  });

  it('asks before it undoes what a colleague has changed', async () => {
    await open(booked());
    const theirs = { orderNo, buyerUid: buyer(1).personId, creditAmount: '1000', creditTime: time.valueOf() };
    await counter.ask('POST saas order/bt/modify', theirs);
    typeAmount('100');
    await press('提交');
    expect(newSlips()).toMatchObject([{ orderSaleAmount: 1000 }]);
    screen.getByText(/赊欠金额：1000元/);
    await press('保存');
    expect(newSlips()).toMatchObject([{ orderSaleAmount: 100 }]);
    expect(openPages().at(-1)).toBe('OrderDetail');
  });

  it('closes without a question when nothing was changed, though the debt came late', async () => {
    await open(booked());
    await press('返回');
    expect(openPages().at(-1)).toBe('OrderDetail');
  });

  it('keeps its buyer once something was repaid', async () => {
    await open(booked({ btModifyFlag: 2 }));
    await press(buyer(1).name);
    expect(toast).toHaveBeenLastCalledWith('订单存在付款记录，无法修改买家');
    expect(openPages().at(-1)).toBe('CreditImportFormPage');
  });
});

it.each([
  ['保留', '66', '2024年05月06日08:30'],
  ['不保留', '', undefined],
])('a draft that is left with %s comes back as "%s", its time as %s', async (answer, amount, time) => {
  saveCreditInputTime(dayjs('2024-05-06 08:30').format(TimeHourFormat));
  await open();
  typeAmount('66');
  await press('返回');
  await press(answer);
  expect(getCreditInputTime()).toBe(time);
  await reopen();
  expect(screen.getByPlaceholderText('请输入金额').props.value).toBe(amount);
});

it('a draft comes back with its own time, whatever was entered for other buyers meanwhile', async () => {
  await open();
  await choose(0);
  typeAmount('66');
  act(() => screen.UNSAFE_getByType(TimeRow).props.onChoose('2024年05月06日08:30'));
  await press('返回');
  await press('保留');

  await reopen({ buyerId: buyer(1).personId, buyerName: buyer(1).name, creditAmount: 0, back2Parent: true });
  typeAmount('20');
  act(() => screen.UNSAFE_getByType(TimeRow).props.onChoose('2024年02月03日04:00'));
  await press('返回');
  await press('保留');

  await reopen();
  await press('提交');
  expect(newSlips()).toMatchObject([{ createTime: dayjs('2024-05-06 08:30').valueOf() }]);
});
