/*
 * Tests the page of one buyer and the repayment that starts from it. The first two tests replace
 * the reply of fetchCreditPurchase to control what is owed, then compare the cards, the number of
 * ticked orders and the sum. The last one uses the counter's own books and breaks the credit
 * request, to see that no money is booked unasked.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { apiService } from '@/core/api/apiService';
import { CashType } from '@/core/CashType';
import { ORDER_TYPE } from '@/core/constants';
import { noteBooksChange } from '@/core/http/booksRevision';
import { letTimePass } from '@/testing/letTimePass';
import { openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { pressButton, pressText } from '@/testing/press';
import { creditOf } from '../../../backend/credit/debtors';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

// One amount is a number and one is text, so the sum also shows that they are added and not
// joined: 199.5 + 80 = 279.5.
it('tells what is open of a slip that was repaid in part, so that the cards add up to the sum below', async () => {
  const counter = await openCounter();
  const slip = { orderNo: 'S1', orderType: ORDER_TYPE.whiteOrder, saleAmount: 500, creditAmount: 199.5 };
  const order = { orderNo: 'A1', todayNo: 7, saleAmount: '80', creditAmount: '80' };
  jest
    .spyOn(apiService, 'fetchCreditPurchase')
    .mockResolvedValue({ code: 200, data: { orderList: [slip, order] } });
  await openScreen(counter, 'MiniBuyerDetail', { buyerId: counter.books.buyers[0].personId });
  expect(screen.getAllByText(/^下欠：/).map(({ children }) => children[0])).toEqual([
    '下欠：199.5',
    '下欠：80',
  ]);
  screen.getByText('279.5');
});

it('ticks all orders again after a repayment, and leaves the choice after anything else', async () => {
  const counter = await openCounter();
  // The first order owes the given amount and the second always 80, so the sums are 580 and later
  // 280.
  const owes = (first: number) => {
    const orderList = [first, 80].map((creditAmount, place) => ({
      orderNo: `A${place}`,
      todayNo: place + 1,
      saleAmount: 500,
      creditAmount,
    }));
    jest.spyOn(apiService, 'fetchCreditPurchase').mockResolvedValue({ code: 200, data: { orderList } });
  };
  owes(500);
  const { comeBack } = await openScreen(counter, 'MiniBuyerDetail', {
    buyerId: counter.books.buyers[0].personId,
  });
  await pressText(counter, '票号：0002');
  screen.getByText('已选 (1单)');

  // The books count as changed, but the debt is still 580, so the one order left ticked stays the
  // only one.
  act(noteBooksChange);
  await comeBack();
  screen.getByText('已选 (1单)');

  // Now the sum falls from 580 to 280, which ticks both orders again.
  owes(200);
  act(noteBooksChange);
  await comeBack();
  screen.getByText('已选 (2单)');
  screen.getByText('280');
});

it('asks before a repayment of orders of which nobody could look up what is open by now', async () => {
  // Takes away the spies on fetchCreditPurchase, which would otherwise still answer with made-up
  // orders.
  jest.restoreAllMocks();
  const counter = await openCounter();
  const [buyer] = counter.books.buyers;
  const owed = creditOf(buyer);
  counter.breakDown('vrnOrder/sale/credit', refuse);
  await openScreen(counter, 'MiniBuyerDetail', { buyerId: buyer.personId });
  await pressButton(counter, '还款');
  // The buyer's page has a 还款 button as well; it must be gone before the one of Gathering is
  // looked up.
  screen.unmount();
  await openScreen(counter, 'Gathering', { type: CashType.repayment, callback: jest.fn() });
  letTimePass();
  fireEvent(screen.getByRole('button', { name: '还款' }), 'accessibilityTap');
  await act(counter.settled);
  // The debt is unchanged as long as the question stands.
  expect(creditOf(buyer)).toBe(owed);
  screen.getByText(`未能核对买家现在的欠款，仍按欠款${owed}元还款吗？`);
});
