import { act, fireEvent, screen } from '@testing-library/react-native';
import { BuyerAction } from '@/business/buyer/actions/BuyerAction';
import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import { CashType } from '@/core/CashType';
import { fakeTime } from '@/testing/fakeTime';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, neverAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton, pressText } from '@/testing/press';
import { creditOf } from '../../../../backend/credit/debtors';
import { CashAction } from '../checkout/CashAction';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/common/component/press/useIsSettled', () => ({ useIsSettled: () => () => true }));

const refuse = () => Response.json({ code: 503, msg: '系统维护中' });
const ACCOUNT = 'vrnUser/custom/buyer/purchase';
const NOT_CHECKED = '未能核对赊欠限额，仍要赊欠吗？';

let counter: Counter;
afterEach(() => jest.useRealTimers());
const buyer = () => counter.books.buyers[0];
const refuseAccount = (times: number) => {
  for (let time = 0; time < times; time += 1) counter.disturb(ACCOUNT, refuse);
};
const orders = () => [...counter.books.orders.values()].filter(({ checkout }) => checkout);

/** A sale to a buyer with a limit and a balance, of whom the backend tells nothing so often. */
async function sell(refusals: number) {
  counter = await openCounter();
  Object.assign(buyer(), { creditAlarm: 100, prestoreAmount: 60 });
  refuseAccount(refusals);
  await counter.store.dispatch(CashAction.changeBuyer(buyer().name, buyer().personId));
  await counter.add('苹果', 3);
}

const repayElsewhere = async (amount: number) => {
  const params = { payMethodAmountList: [{ payMethod: 1, amount }], discountAmount: 0, basketVoList: [] };
  await apiService.orderSaleRepay({ ...params, buyerUid: buyer().personId }, await counter.token());
};

async function openPayScreen() {
  await counter.store.dispatch(CashAction.createCashOrder(await counter.token()));
  return openScreen(counter, 'Gathering', { type: CashType.cash, callback: jest.fn() });
}

const payByKey = async (name: string) => {
  letTimePass();
  fireEvent(screen.getByRole('button', { name }), 'accessibilityTap');
  await act(counter.settled);
};

it('the cart tells that it doesn’t know what its buyer owes, and asks again', async () => {
  await sell(2);
  await openScreen(counter, 'ShopCar', {});
  screen.getByText('下欠 --');
  await pressButton(counter, '刷新买家欠款');
  screen.getByText(`下欠 ${creditOf(buyer())}元`);
  expect(screen.queryByRole('button', { name: '刷新买家欠款' })).toBeNull();
});

it('the pay screen keeps the place of a balance that hasn’t come, and has it after another try', async () => {
  await sell(2);
  await openPayScreen();
  screen.getByText('总赊欠 --');
  await pressText(counter, '预存抵扣');
  screen.getByText('余额 60');
  screen.getByText(`总赊欠 ${creditOf(buyer())}`);
});

it('credit that can’t be checked against a limit is asked about, and given after that', async () => {
  await sell(3);
  await openPayScreen();
  await payByKey('整单赊账');
  screen.getByText(NOT_CHECKED);
  expect(orders()).toEqual([]);
  await pressButton(counter, '确定');
  expect(orders()).toHaveLength(1);
});

it('an earlier answer doesn’t pass for a check, but nobody is asked who pays in full', async () => {
  await sell(0);
  buyer().creditAlarm = 0;
  refuseAccount(2);
  await openPayScreen();
  screen.getByText(`上次总赊欠 ${creditOf(buyer())}`);
  screen.getByText('上次余额 60');
  await payByKey('收银');
  expect([screen.queryByText(NOT_CHECKED), orders().length]).toEqual([null, 1]);
});

it('a silent look-up keeps nobody waiting for long who pays in full', async () => {
  const time = fakeTime();
  await sell(0);
  counter.breakDown(`${ACCOUNT}/${buyer().personId}`, neverAnswer);
  await openPayScreen();
  await time.pass(counter, 3500);
  expect(Loading.isShown()).toBe(false);
  await payByKey('收银');
  expect(orders()).toHaveLength(1);
});

it('a balance that comes late moves nothing under the finger, though there is none', async () => {
  const time = fakeTime();
  await sell(1);
  buyer().prestoreAmount = 0;
  let answerLate = () => {};
  const wait = new Promise<void>((resolve) => {
    answerLate = resolve;
  });
  counter.breakDown(`${ACCOUNT}/${buyer().personId}`, async (answer) => {
    await wait;
    return answer();
  });
  await openPayScreen();
  await time.pass(counter, 3500);
  screen.getByText('余额 --');
  answerLate();
  await act(counter.settled);
  screen.getByText('余额 0');
});

it('what somebody else has spent of the balance is known after the refusal', async () => {
  await sell(0);
  await openPayScreen();
  buyer().prestoreAmount = 10;
  letTimePass();
  fireEvent.press(screen.getAllByText('- ')[1]);
  for (const key of ['5', '0', '收银']) await payByKey(key);
  expect(orders()).toEqual([]);
  screen.getByText('余额 10');
  // The refusal, and the field.
  expect(screen.getAllByText('不可超过预存余额')).toHaveLength(2);
});

it('the cart follows what its buyer repays on a page above', async () => {
  await sell(0);
  const page = await openScreen(counter, 'ShopCar', {});
  const owed = creditOf(buyer());
  await repayElsewhere(20);
  await page.comeBack();
  screen.getByText(`下欠 ${owed - 20}元`);
});

it('a repayment of a debt that nobody could look up is asked about once', async () => {
  counter = await openCounter();
  const { personId: buyerId, name: buyerName } = buyer();
  refuseAccount(3);
  const owed = creditOf(buyer());
  const repayment = { buyerId, buyerName, creditAmount: owed };
  await act(async () => {
    counter.store.dispatch(BuyerAction.cashRepaymentOnPress(repayment));
    await counter.settled();
  });
  await openScreen(counter, 'Gathering', { type: CashType.repayment, callback: jest.fn() });
  await payByKey('还款');
  expect(creditOf(buyer())).toBe(owed);
  await pressButton(counter, '确定');
  expect([creditOf(buyer()), screen.queryAllByText(/未能核对/).length]).toEqual([0, 0]);
});

it('nor is a repayment booked unasked while the debt is still being looked up', async () => {
  const time = fakeTime();
  counter = await openCounter();
  const { personId: buyerId, name: buyerName } = buyer();
  const owed = creditOf(buyer());
  counter.breakDown(`${ACCOUNT}/${buyerId}`, neverAnswer);
  act(() => {
    counter.store.dispatch(BuyerAction.cashRepaymentOnPress({ buyerId, buyerName, creditAmount: owed }));
  });
  await openScreen(counter, 'Gathering', { type: CashType.repayment, callback: jest.fn() });
  await time.pass(counter, 3500);
  await payByKey('还款');
  await time.pass(counter, 3500);
  expect(creditOf(buyer())).toBe(owed);
  screen.getByText(`未能核对买家现在的欠款，仍按欠款${owed}元还款吗？`);
});

it('a return that was refused as its buyer has repaid pays out what is right by now', async () => {
  counter = await openCounter();
  const { personId: buyerUid, name: buyerName } = buyer();
  await counter.store.dispatch(CashAction.returnGood({ buyerUid, buyerName }, jest.fn()));
  await counter.add('苹果', 1);
  await counter.store.dispatch(CashAction.createCashOrder(await counter.token()));
  await openScreen(counter, 'Gathering', { type: CashType.returnGood, callback: jest.fn() });
  screen.getByText('抵扣赊欠');
  await repayElsewhere(creditOf(buyer()));
  await pressButton(counter, '确定退货');
  screen.getByText('实退');
  await pressButton(counter, '确定退货');
  expect(orders()).toMatchObject([{ isReturn: true, checkout: { refundAmount: 86 } }]);
});
