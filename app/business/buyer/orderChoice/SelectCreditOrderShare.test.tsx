/*
 * Runs the whole page against mocked replies and checks it through what the user sees and what is
 * handed on. Each test opens the page with a tag, presses rows and buttons by their texts, and
 * then looks at the counts, the toasts and the calls of onChosen or shareChosenOrders. The amounts
 * are small decimals, so that errors of floating-point addition would show.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { shareChosenOrders } from '@/common/component/business/billShare/shareCredit';
import { apiService } from '@/core/api/apiService';
import type { CreditOrder } from '@/core/api/creditApi';
import type { ApiResult } from '@/core/http/ApiResult';
import { createAppStore } from '@/core/store/createAppStore';
import { checkPermission } from '@/login/permissions/checkPermission';
import { deviceEvents } from '@/platform/deviceEvents';
import { SelectCreditOrderShare } from './SelectCreditOrderShare';
import type {
  SelectCreditOrderSharePage,
  SelectCreditOrderShareParams,
} from './SelectCreditOrderShareParams';

jest.mock('@/common/component/business/billShare/shareCredit');
jest.mock('@/login/permissions/checkPermission');

/**
 * Code 200 is the default; a test that needs a failed request passes another one.
 */
const reply = <Data,>(data: Data, code = 200, msg = '') => ({ code, msg, data }) as ApiResult<Data>;
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const askDebt = jest.spyOn(apiService, 'getCreditByOrderNoList');
const onChosen = jest.fn();

const DAY = 86_400_000;
/**
 * Local midnight of the 1st of May, as months count from 0.
 */
const midnight = new Date(2026, 4, 1).getTime();
/** One order a day, of the buyer and his driver in turn; numbers as texts, as real replies may have them. */
const ordersOf = (count: number): CreditOrder[] =>
  Array.from({ length: count }, (_, place) => ({
    orderNo: `A${place}`,
    buyerUid: place % 2 === 0 ? '7' : 8,
    createTime: String(midnight + place * DAY),
    creditAmount: place === 0 ? '0.1' : 0.2,
    saleAmount: null,
    orderItemList: null,
  }));

/**
 * Read by the navigation at each call, so a test can leave the page while it is open.
 */
let isFocused: boolean;
/**
 * Passing null gives a reply without a list; leaving the argument out gives three orders.
 */
async function open(tag: SelectCreditOrderShareParams['tag'], orderList: CreditOrder[] | null = ordersOf(3)) {
  jest.spyOn(apiService, 'fetchCreditPurchase').mockResolvedValue(reply({ orderList: orderList }));
  const { store } = await createAppStore();
  const navigation = { isFocused: () => isFocused, addListener: () => () => undefined, dispatch: jest.fn() };
  const route = { key: 'a', name: 'a', params: { buyerId: '7', buyerName: '老王', tag, onChosen } };
  const props = { navigation, route } as unknown as SelectCreditOrderSharePage;
  render(
    <Provider store={store}>
      <SelectCreditOrderShare {...props} />
    </Provider>,
  );
  // Lets the mocked replies arrive, so that the orders are there before the first press.
  await act(async () => undefined);
}
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const pressOrder = (place: number) =>
  act(async () => fireEvent.press(screen.getAllByTestId('order-row')[place]));
/**
 * Stands in for the date picker, which answers by a device event. The name ends in the eventName
 * that the page gives to DateRangeSelect, and the days travel as a JSON text.
 */
const chooseDays = (first: number, last: number) =>
  act(async () => {
    deviceEvents.emit(
      'datepickercreditOrders',
      JSON.stringify([midnight + first * DAY, midnight + last * DAY]),
    );
  });
const shows = (count: number, amount: string) => {
  screen.getByText(`已选 (${count}单)`);
  screen.getByText(amount);
};

beforeEach(() => {
  jest.clearAllMocks();
  isFocused = true;
  // Needed before each test: clearAllMocks forgets the calls but keeps return values, so a refusal
  // set by one test would last into the next.
  jest.mocked(checkPermission).mockReturnValue(true);
  // Two members, because the page offers the choice among them only from two on.
  const family = [
    { personID: 7, buyerName: '老王' },
    { personID: 8, buyerName: '司机小李' },
  ];
  jest.spyOn(apiService, 'relevancyBuyerList').mockResolvedValue(reply({ pageList: family }));
});

test('a share begins with every order, again after each change of the filter', async () => {
  await open('shareByOrder');
  // 0.1 + 0.2 + 0.2 for A0, A1 and A2.
  shows(3, '0.5');
  await pressOrder(1);
  shows(2, '0.3');
  // The order of the midnight that ends the range belongs to it.
  await chooseDays(0, 0);
  // Now these are A0 and A1. Had the unticking of A1 outlived the change of the filter, only one
  // order would be counted.
  shows(2, '0.3');
  await act(async () => fireEvent.press(screen.getByLabelText('清除时间')));
  shows(3, '0.5');
  // Unticked and ticked again, A0 moves to the end of the set, hence the order A1, A2, A0 below.
  // Amount and period stay the same.
  await pressOrder(0);
  await pressOrder(0);
  await press('微信分享');
  // The third argument is the navigation, which is left out of the comparison.
  expect(jest.mocked(shareChosenOrders).mock.calls[0].slice(0, 2)).toEqual([
    { buyerId: '7', buyerName: '老王' },
    { amount: 0.5, orderNoList: ['A1', 'A2', 'A0'], startDate: midnight, endDate: midnight + 2 * DAY },
  ]);
});

// All 281 are ticked from the start, so unticking a single one reaches the limit exactly.
test('280 orders fit into a share, one more doesn’t', async () => {
  await open('shareByOrder', ordersOf(281));
  await press('微信分享');
  expect(toast.mock.calls).toEqual([['最多选择280笔订单分享']]);
  await pressOrder(0);
  await press('微信分享');
  expect(shareChosenOrders).toHaveBeenCalledTimes(1);
});

test('a repayment begins with no order, and takes what the chosen ones owe by now', async () => {
  await open('repaymentByOrder');
  await press('还款');
  expect(toast.mock.calls).toEqual([['请选择订单']]);
  // The count can be pressed too and ticks all; pressed again, it unticks all.
  await press('已选 (0单)');
  shows(3, '0.5');
  await press('已选 (3单)');
  await pressOrder(2);
  // The answer is held back so that the second press falls into the running request; one call of
  // askDebt shows that it was ignored.
  let answer: (owed: ApiResult<number>) => void = () => undefined;
  askDebt.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await press('还款');
  await press('还款');
  await act(async () => answer(reply('0.15' as unknown as number)));
  expect(askDebt.mock.calls).toEqual([[['A2']]]);
  // The debt is the 0.15 just answered, not the 0.2 of the list, and texts have become numbers.
  expect(onChosen.mock.calls).toEqual([
    [{ buyerId: 7, buyerName: '老王', creditAmount: 0.15, orderNoList: ['A2'] }],
  ]);
});

test.each([
  ['nothing is owed any more', () => askDebt.mockResolvedValue(reply(0)), undefined],
  ['the debt is unknown', () => askDebt.mockResolvedValue(reply(9, 500, '系统繁忙')), undefined],
  [
    'the page has been left',
    () => {
      isFocused = false;
    },
    undefined,
  ],
  [
    'the right to take money is missing',
    () => jest.mocked(checkPermission).mockReturnValue(false),
    '暂无权限',
  ],
])('no repayment begins when %s', async (_case, arrange, message) => {
  // A debt of 5 would let the repayment begin, so only what a case arranges afterwards can stop
  // it.
  askDebt.mockResolvedValue(reply(5));
  await open('repaymentByOrder');
  await pressOrder(0);
  arrange();
  await press('还款');
  expect(onChosen).not.toHaveBeenCalled();
  expect(toast.mock.calls).toEqual(message ? [[message]] : []);
});

test('orders that another till has been paid for leave the list', async () => {
  await open('repaymentByOrder');
  await pressOrder(0);
  askDebt.mockResolvedValue(reply(0));
  // Set after the page has opened, so only the reload gets the shorter list, without A0 and its
  // tick.
  jest.mocked(apiService.fetchCreditPurchase).mockResolvedValue(reply({ orderList: ordersOf(3).slice(1) }));
  await press('还款');
  expect(screen.getAllByTestId('order-row')).toHaveLength(2);
  screen.getByText('已选 (0单)');
});

test('without orders there is nothing to tick', async () => {
  await open('shareByOrder', null);
  screen.getByText('暂无数据');
  expect(screen.getByRole('checkbox')).toBeDisabled();
  await press('微信分享');
  expect(toast.mock.calls).toEqual([['请选择订单']]);
});
