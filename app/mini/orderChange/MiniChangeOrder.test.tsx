/*
 * Drives the page for changing an order by pressing its buttons, against a counter that is opened
 * anew before each test. `send` stands in for the request that would book the change, so a test
 * can read what would go out and choose the answer. `beforeEach` leaves it refusing with code 500
 * and puts one line into the cart; tests that need another answer or another cart set it up
 * themselves before the press that matters.
 */
import { act, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { ShopAction } from '@/business/cashier/cart/ShopAction';
import { SHOP_ACTION_TYPES } from '@/business/cashier/cart/state';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { apiService } from '@/core/api/apiService';
import { ToastType } from '@/core/ToastType';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton } from '@/testing/press';
import { createOrderWriter, pay } from '../../../backend/testing/testStall';
import type { MiniBuyerInfo } from '../MiniBuyerInfo';

jest.mock('@/common/component/business/share/showToastOrPicShare');

/**
 * Replaced in `beforeEach`, so helpers read it at the time of the call and must not keep a copy.
 */
let counter: Counter;
jest.spyOn(Toast, 'show').mockImplementation(() => {});
const send = jest.spyOn(apiService, 'freeOrderAdd');

beforeEach(async () => {
  Modal.hidden();
  // The reset drops both the counted calls and the answer of the test before, such as the promise
  // that never settles in the last one. Code 500 is a plain refusal, so nothing is booked and the
  // page stays open for another press.
  send.mockReset().mockResolvedValue({ code: 500, msg: '稍后再试' });
  counter = await openCounter();
  // Sold by weight: without one they cost nothing.
  await counter.add('小白菜', 2);
});

async function open(buyerInfo: MiniBuyerInfo) {
  // The buyer has to be in the store before the page opens. The reducer replaces `buyerInfo` as a
  // whole, so `{}` really means that no buyer was chosen.
  counter.store.dispatch({ type: MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_UPDATE, data: { buyerInfo } });
  await openScreen(counter, 'MiniChangeOrder', {});
}

const press = (name: string) => pressButton(counter, name);

it.each([
  [{}, '买家不能为空，请选择买家'],
  [{ personId: 0, name: '临时客户' }, '临时客户无法赊账，请选择买家'],
])('puts nothing on credit for %j', async (buyer, question) => {
  const { shop } = counter.store.getState();
  // The vegetables alone amount to 0, which leaves a temporary buyer nothing to owe. With 8 to pay
  // and nothing typed, the check for credit applies.
  counter.store.dispatch({ type: SHOP_ACTION_TYPES.SHOP_UPDATE, data: { ...shop, orderSaleAmount: 8 } });
  await open(buyer);
  await press('确定修改');
  screen.getByText(question);
  expect(send).not.toHaveBeenCalled();
});

it('asks about goods that cost nothing before each try', async () => {
  await open({ personId: 0, name: '临时客户' });
  // On try 1 the count is 0 before the answer and 1 after it, on try 2 it goes from 1 to 2: one
  // consent doesn't cover the next press.
  for (const tries of [1, 2]) {
    await press('确定修改');
    screen.getByText(/货款为0，请点击货品检查售卖方式是否正确/);
    expect(send).toHaveBeenCalledTimes(tries - 1);
    await press('仍要下单');
    expect(send).toHaveBeenCalledTimes(tries);
  }
});

it('leaves a paid order paid, in the way it was, when nothing is changed', async () => {
  const { line, order } = createOrderWriter(counter.books);
  const { data } = await counter.ask('POST saas order/add', order([line('苹果', { saleNumber: 3 })]));
  // Split over two methods, 200 + 58 = 258, so that a change which merged them into one entry
  // would fail below.
  const payMethodAmountList = [
    { payMethod: 2, amount: 200 },
    { payMethod: 1, amount: 58 },
  ];
  const payment = { ...pay(0, data.orderNo), payMethodAmountList, discountAmount: 0.5, overchargeAmount: 2 };
  await counter.ask('POST saas order/v640/normalCashier', payment);
  // Takes out the vegetables of `beforeEach` before the booked order is loaded into the cart.
  counter.store.dispatch(ShopAction.cleanShop());
  await counter.store.dispatch(CashAction.changeBasicOrder(data.orderNo, jest.fn(), jest.fn()));
  await openScreen(counter, 'MiniChangeOrder', {});
  await press('确定修改');
  // If nothing was sent, `body` is undefined and the match below fails, rather than the
  // destructuring.
  const [body] = send.mock.lastCall ?? [];
  expect(body).toMatchObject({ discountAmount: '0.5', payMethodAmountList });
  expect(screen.queryByText('临时客户无法赊账，请选择买家')).toBeNull();
});

it('tells of an amount also when nothing was paid', async () => {
  send.mockResolvedValue({ code: 200, data: { orderNo: '7' } });
  await open({ personId: 0, name: '临时客户' });
  await press('确定修改');
  await press('仍要下单');
  expect(showToastOrPicShare).toHaveBeenCalledWith(ToastType.cash, expect.objectContaining({ amount: 0 }));
  // Without one the backend would take a repayment that has come in meanwhile for known.
  expect(send.mock.lastCall?.[0]).toMatchObject({ payMethodAmountList: [{ amount: '0' }] });
});

it('takes no other figures as long as the change may be on its way', async () => {
  await open({ personId: 0, name: '临时客户' });
  // Never settles, so the change stays under way however far the clock moves.
  send.mockReturnValue(new Promise(() => {}));
  await press('确定修改');
  // Faked after the page is open and the first question is answered for. What promises and awaited
  // presses run on stays real, or the next press could hang.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'Date'] });
  await press('仍要下单');
  // 20 seconds lie well within the 60 that the submission allows, so the progress bar must still
  // block the page.
  act(() => jest.advanceTimersByTime(20_000));
  screen.getByRole('progressbar');
  // Lets the waiting timers run out while they are still fake, so that none is left behind when
  // the real clock returns.
  act(() => jest.runOnlyPendingTimers());
  jest.useRealTimers();
});
