/*
 * Runs the basket screen against a test counter whose debt is repaid behind the screen's back.
 * Each test starts with two baskets counted against a debt that covers them. Once the debt is
 * gone, the screen has to offer a refund in place of the deduction and keep the count.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { apiService } from '@/core/api/apiService';
import { letTimePass } from '@/testing/letTimePass';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { creditOf } from '../../../../backend/credit/debtors';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

let counter: Counter;
let page: Awaited<ReturnType<typeof openScreen>>;
const buyer = () => counter.books.buyers[0];

async function type(...keys: string[]) {
  for (const name of keys) {
    letTimePass();
    fireEvent(screen.getByRole('button', { name }), 'accessibilityTap');
    await act(counter.settled);
  }
}

/** Somebody else takes money for all that the buyer owes. */
const repayElsewhere = async () => {
  const payMethodAmountList = [{ payMethod: 1, amount: creditOf(buyer()) }];
  const repayment = { buyerUid: buyer().personId, payMethodAmountList, discountAmount: 0, basketVoList: [] };
  await apiService.orderSaleRepay(repayment, await counter.token());
};

beforeEach(async () => {
  // `letTimePass` moves the clock of the keys, too.
  jest.spyOn(performance, 'now').mockImplementation(() => Date.now());
  counter = await openCounter();
  const { personId: buyerId, name: buyerName } = buyer();
  const debt = { buyerCreditAmount: creditOf(buyer()), orderCreditAmount: creditOf(buyer()) };
  page = await openScreen(counter, 'ReturnBasket', { buyerId, buyerName, ...debt });
  await type('2');
  // Two baskets are worth 30 yuan, all of it deducted as the debt is larger; getByText throws if
  // the line is missing.
  screen.getByText('抵扣赊欠：30元');
});

it('baskets that lower no debt any more go back in money, without being counted again', async () => {
  await repayElsewhere();
  await type('确定');
  // The press has brought in the new debt, and the key for a refund is now offered.
  screen.getByText('下欠：0元');
  await type('退款');
  // The repayment made elsewhere was booked earlier, so the last one is the screen's own.
  const [collected] = [...counter.books.repayments.values()].slice(-1);
  expect(collected).toMatchObject({ refundAmount: 30, basketVoList: [{ basketCount: 2 }] });
});

it('so it is after a repayment on a page above', async () => {
  await repayElsewhere();
  await page.comeBack();
  screen.getByRole('button', { name: '退款' });
});
