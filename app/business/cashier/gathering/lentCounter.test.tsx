import { act, fireEvent, screen } from '@testing-library/react-native';
import { BuyerAction } from '@/business/buyer/actions/BuyerAction';
import { CashType } from '@/core/CashType';
import { letTimePass } from '@/testing/letTimePass';
import { openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { debtorOf } from '@/testing/pageParams';
import { CashAction } from '../checkout/CashAction';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));
jest.mock('@/printing/startPrinter');

/** By way of a notification, somebody repays while an order is in the cart. */
it.each(['left', 'taken'])(
  'a return that is being entered is still there after a repayment was %s',
  async (end) => {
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
    const before = atCounter();
    expect(before.kind).toBe(CashType.returnGood);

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
