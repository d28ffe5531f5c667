import { Toast } from '@/base/common/components/VRNToast/Toast';
import { cancelRefoundOrder } from '@/business/order/orderDetail/cancelRefoundOrder';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { CashType } from '@/core/CashType';
import { ToastType } from '@/core/ToastType';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { TestCashier } from '../anyDay/testCashier';
import { endClock, passTime, startClock } from '../anyDay/testClock';
import { CashAction } from '../checkout/CashAction';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/common/component/business/share/showToastOrPicShare');

let day = 0;
beforeEach(() => startClock(day++));
afterEach(endClock);

async function openCashier() {
  const counter = await openCounter();
  const cashier = new TestCashier(counter);
  const settle = async (cashType?: CashType) => {
    passTime(2000);
    const params = await cashier.order(cashType);
    if (!params) throw new Error('There is nothing to pay');
    await cashier.settle(params, {
      enter: (model) => model,
      isCash: () => true,
      triesAgain: () => false,
      pays: () => undefined,
      nextBuyer: () => undefined,
    });
  };
  const lastOrder = () => [...counter.books.orders.values()].slice(-1)[0];
  await counter.add('苹果', 3);
  return { counter, cashier, settle, lastOrder };
}

it('tells of a return that was booked unheard when its cart comes again', async () => {
  const { counter, cashier, settle, lastOrder } = await openCashier();
  await settle();
  const { orderNo } = lastOrder();
  await cashier.open('OrderDetail', (onDone) => CashAction.returnGood({ orderNo }, onDone));
  await cashier.enterCount(0, 1);
  counter.disturb('order/v650/returnCashier', loseAnswer);
  await settle(CashType.returnGood);

  jest.mocked(showToastOrPicShare).mockClear();
  passTime(2000);
  await cashier.order(CashType.returnGood);
  expect(jest.mocked(showToastOrPicShare).mock.calls).toEqual([
    [
      ToastType.returnGood,
      expect.objectContaining({ amount: 86, orderNo: lastOrder().orderNo }),
      expect.any(Function),
    ],
  ]);
  expect(cashier.goods).toBe('');
});

it('says of a sale that was paid unheard only that it is paid when its cart comes again', async () => {
  const { counter, cashier, settle } = await openCashier();
  counter.disturb('order/v640/normalCashier', loseAnswer);
  await settle();
  jest.mocked(showToastOrPicShare).mockClear();
  const toast = jest.spyOn(Toast, 'show').mockClear();
  passTime(2000);
  await cashier.order();
  expect(jest.mocked(showToastOrPicShare).mock.calls.map(([type]) => type)).toEqual([ToastType.cash]);
  expect(toast).not.toHaveBeenCalled();
  expect(cashier.goods).toBe('');
});

it('sells a cart anew whose order was paid unheard and made void since', async () => {
  const { counter, settle, lastOrder } = await openCashier();
  counter.disturb('order/v640/normalCashier', loseAnswer);
  await settle();
  const unheard = lastOrder();
  await counter.store.dispatch(cancelRefoundOrder(unheard.orderNo, 0));
  await settle();
  const { orderNo, checkout } = lastOrder();
  expect([orderNo === unheard.orderNo, checkout?.payMethodAmountList]).toEqual([
    false,
    [{ payMethod: 1, amount: 258 }],
  ]);
});

it('sells a cart anew whose memo order was made unheard, then paid by somebody else and made void', async () => {
  const { counter, cashier, settle, lastOrder } = await openCashier();
  counter.disturb('order/memo/add', loseAnswer);
  passTime(2000);
  await cashier.makeMemo();
  const [orderNo] = [...counter.books.memos.keys()].slice(-1);
  const payment = { orderNo, orderNoList: [orderNo], payMethodAmountList: [{ payMethod: 1, amount: 258 }] };
  await counter.ask('POST saas cartMemo/forPay', { buyerUid: 0, orderNoList: [orderNo] });
  await counter.ask('POST saas order/v640/normalCashier', payment);
  await counter.store.dispatch(cancelRefoundOrder(lastOrder().orderNo, 0));
  await settle();
  expect([lastOrder().cancelTime, lastOrder().checkout?.payMethodAmountList]).toEqual([
    undefined,
    payment.payMethodAmountList,
  ]);
});
