import { act, fireEvent, screen } from '@testing-library/react-native';
import { BuyerAction } from '@/business/buyer/actions/BuyerAction';
import { apiService } from '@/core/api/apiService';
import { CashType } from '@/core/CashType';
import { noteBooksChange } from '@/core/http/booksRevision';
import { pageStack } from '@/core/navigation/pageEntries';
import { letTimePass } from '@/testing/letTimePass';
import { loseAnswer, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { fetchBuyerAccount } from '../checkout/fetchBuyerAccount';

jest.mock('@/platform/clips', () => ({ playClip: jest.fn() }));

/** The pay screen for all that a buyer owes, under a page from which somebody else may book something. */
async function openRepayment() {
  const counter = await openCounter();
  const { personId: buyerId, name: buyerName } = counter.books.buyers.filter(
    ({ debts }) => debts.length > 0,
  )[0];
  const owed = async () => Number((await fetchBuyerAccount(buyerId))?.creditAmount);
  const creditAmount = await owed();
  counter.store.dispatch(BuyerAction.cashRepaymentOnPress({ buyerId, buyerName, creditAmount }));
  await act(counter.settled);
  const page = await openScreen(counter, 'Gathering', { type: CashType.repayment, callback: jest.fn() });
  const repayElsewhere = async (amount: number) => {
    const params = { payMethodAmountList: [{ payMethod: 1, amount }], discountAmount: 0, basketVoList: [] };
    await apiService.orderSaleRepay({ ...params, buyerUid: buyerId }, await counter.token());
  };
  const type = (...keys: string[]) => {
    for (const name of keys) fireEvent(screen.getByRole('button', { name }), 'accessibilityTap');
  };
  const repay = async () => {
    letTimePass();
    type('还款');
    await act(counter.settled);
  };
  return { counter, page, creditAmount, owed, repayElsewhere, type, repay };
}
const shown = () =>
  screen
    .getAllByText(/./)
    .map(({ props }) => [props.children].flat().join(''))
    .join(' ');

it('another repayment was booked above it: what was proposed follows the new debt', async () => {
  const { page, creditAmount, owed, repayElsewhere, repay } = await openRepayment();
  await repayElsewhere(20);
  await page.comeBack();
  expect(shown()).toContain(`实收(元) ${creditAmount - 20} `);
  expect(shown()).toContain(`总赊欠 ${creditAmount - 20} `);
  await repay();
  expect(await owed()).toBe(0);
});

it('what was typed stays, and what is left to pay is told', async () => {
  const { page, creditAmount, owed, repayElsewhere, type, repay } = await openRepayment();
  type('3', '0');
  await repayElsewhere(20);
  await page.comeBack();
  expect(shown()).toContain(`实收(元) 30 下欠(元) ${creditAmount - 50} `);
  await repay();
  expect(await owed()).toBe(creditAmount - 50);
});

it.each([
  ['at once', () => {}],
  ['once the app is back in front', noteBooksChange],
])(
  'all was repaid unheard: the next press %s ends it, and nobody hears that less is owed by now',
  async (_, pass) => {
    const { counter, owed, repay } = await openRepayment();
    counter.disturb('repayment/add', loseAnswer);
    await repay();
    // The key takes a second press for a slip at first.
    const later = performance.now() + 3000;
    jest.spyOn(performance, 'now').mockReturnValue(later);
    pass();
    await repay();
    expect([await owed(), screen.queryAllByText(/请核对还款金额/).length, pageStack()]).toEqual([0, 0, []]);
  },
);

it('a debt that can’t be looked up is no longer taken for sure', async () => {
  const { counter, page, creditAmount, owed, repayElsewhere, repay } = await openRepayment();
  await repayElsewhere(20);
  const refuse = () => Response.json({ code: 503, msg: '系统维护中' });
  for (const _look of ['on return', 'on the key']) counter.disturb('vrnUser/custom/buyer/purchase', refuse);
  await page.comeBack();
  await repay();
  expect(screen.getByText(`未能核对买家现在的欠款，仍按欠款${creditAmount}元还款吗？`)).toBeTruthy();
  expect(await owed()).toBe(creditAmount - 20);
});

it('a repayment that never arrived isn’t booked on a debt that somebody else has taken meanwhile', async () => {
  const { counter, creditAmount, owed, repayElsewhere, repay } = await openRepayment();
  counter.disturb('repayment/add', () => {
    throw new TypeError('Network request failed');
  });
  await repay();
  await repayElsewhere(creditAmount);
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 9000);
  await repay();
  expect([
    await owed(),
    counter.books.buyers.find(({ debts }) => debts.length > 0)?.prestoreAmount ?? 0,
  ]).toEqual([0, 0]);
  screen.getByText('买家现欠款0元，请核对还款金额');
});
