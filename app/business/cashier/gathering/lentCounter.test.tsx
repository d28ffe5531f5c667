import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { BuyerAction } from '@/business/buyer/actions/BuyerAction';
import { CashType } from '@/core/CashType';
import { letTimePass } from '@/testing/letTimePass';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { openTestPages } from '@/testing/openTestPages';
import { debtorOf, paidOrderOf } from '@/testing/pageParams';
import { CashAction } from '../checkout/CashAction';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/printing/startPrinter');

// By way of a notification, somebody does something else while an order is in the cart.

/** A buyer brings goods back, while a sale is parked. */
async function openReturn() {
  const counter = await openCounter({ orders: 14 });
  const { store, settled } = counter;
  await counter.add('苹果', 2);
  const { personId: buyerUid, name } = counter.books.buyers[2];
  await act(() => store.dispatch(CashAction.returnGood({ buyerUid, buyerName: name }, jest.fn())));
  await act(settled);
  await counter.add('香菇', 3);
  const atCounter = () => {
    const { shop, cash } = store.getState();
    return { kind: shop.cashType, lines: counter.lines(), buyer: cash.buyer.buyerId };
  };
  expect(atCounter()).toMatchObject({ kind: CashType.returnGood, buyer: buyerUid });
  return { counter, atCounter };
}

it.each(['left', 'taken'])(
  'a return that is being entered is still there after a repayment was %s',
  async (end) => {
    const { counter, atCounter } = await openReturn();
    const { store, settled } = counter;
    const before = atCounter();
    const { personId: buyerId, name: buyerName, creditAmount } = debtorOf(counter);
    store.dispatch(BuyerAction.cashRepaymentOnPress({ buyerId, buyerName, creditAmount }));
    await act(settled);
    const page = await openScreen(counter, 'Gathering', { type: CashType.repayment, callback: jest.fn() });
    if (end === 'taken') {
      letTimePass();
      fireEvent(screen.getByRole('button', { name: '还款' }), 'accessibilityTap');
    } else fireEvent.press(screen.getByRole('button', { name: '返回' }));
    await act(settled);
    expect(page.dispatch).toHaveBeenCalled();
    expect(atCounter()).toEqual(before);
  },
);

it('no other order takes its place in the cart', async () => {
  const { counter, atCounter } = await openReturn();
  const before = atCounter();
  openTestPages('ShopCar', 'Message', 'OrderDetail');
  const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
  const sent = counter.requests.length;
  const [onReady, onDone] = [jest.fn(), jest.fn()];
  const { orderNo } = paidOrderOf(counter.books);
  const [memoNo] = counter.books.memos.keys();
  const { dispatch } = counter.store;
  await dispatch(CashAction.changeOrder(orderNo, 0, onReady, jest.fn()));
  await dispatch(CashAction.returnGood({ orderNo }, onReady));
  await dispatch(CashAction.memoFetch(memoNo, onReady));
  await dispatch(CashAction.createMemoOrder(0, '', memoNo, onDone));
  expect([tip.mock.calls.length, counter.requests.length - sent, atCounter()]).toEqual([4, 0, before]);
  expect([onReady.mock.calls, onDone.mock.calls]).toEqual([[], [[false]]]);
});
