/*
 * Plays a cashier's steps against a buyer's credit and checks what is due, paid and owed, then how
 * returned goods are set against a debt. Steps are chained as functions from one model to the
 * next, and a payment here sits on one method at a time.
 */
import {
  baskets,
  CASH,
  figures,
  frozen,
  openRepayment,
  openReturn,
  openStallWithPayMethods,
  WECHAT,
} from '@/testing/checkouts';
import type { CheckoutInputs } from './CheckoutInputs';
import {
  changeRepayBaskets,
  changeRepayDiscount,
  changeRepayPayMethod,
  changeRepayPrestore,
  rePayAmountChange,
} from './repaymentAmounts';
import type { RepaymentModel } from './types';

type Step = (model: RepaymentModel, inputs: CheckoutInputs) => RepaymentModel;

const discount =
  (typed: string): Step =>
  (model, inputs) =>
    changeRepayDiscount(model, typed, inputs);
const handBack =
  (count: number, price: number): Step =>
  (model, inputs) =>
    changeRepayBaskets(model, [baskets(count, price)], inputs);
const deduct =
  (typed: string): Step =>
  (model, inputs) =>
    changeRepayPrestore(model, typed, inputs);
/**
 * Typing needs only the model, so the inputs that play passes are ignored.
 */
const type =
  (typed: string): Step =>
  (model) =>
    rePayAmountChange(model, typed);

const play = ({ inputs, model }: ReturnType<typeof openRepayment>, ...steps: Step[]) =>
  steps.reduce((current, step) => frozen(step(current, inputs)), model);

beforeEach(() => openStallWithPayMethods());

// 640 - 40 - 60 = 540, and typing 500 leaves 40. Another method takes over the 500, not the open
// 40 as in a sale, and turns the text into a number.
it('reckons a repayment, which is never split', () => {
  const repayment = openRepayment(640);
  const due = play(repayment, discount('40'), handBack(3, 20));
  expect(figures(due)).toEqual({ due: 540, paid: { [CASH]: 540 }, amount: 540, owed: 0 });
  const part = play({ ...repayment, model: due }, type('500'));
  expect(figures(part)).toMatchObject({ paid: { [CASH]: '500' }, owed: 40 });
  expect(figures(changeRepayPayMethod(part, WECHAT))).toMatchObject({ paid: { [WECHAT]: 500 }, owed: 40 });
});

// Each row starts from a credit of 300 and a balance of 80. Any change of the due replaces a typed
// 400, which clears the warning. In the last row 300 - 250 - 60 = -10, so at most 60 - 10 = 50 can
// be deducted.
it.each<[string, Step[], Partial<RepaymentModel>]>([
  ['more than is due is typed', [type('300.01')], { warning: true, oweAmount: 0 }],
  ['a new discount sets the amount right', [type('400'), discount('10')], { warning: false, amount: 290 }],
  ['so do baskets', [type('400'), handBack(1, 20)], { warning: false, amount: 280 }],
  ['and a deduction', [type('400'), deduct('20')], { warning: false, amount: 280 }],
  ['a discount above the credit', [discount('400')], { discountWarning: true, amount: -100 }],
  [
    'baskets worth more than the credit',
    [handBack(7, 50)],
    { amount: -50, amountCanChange: false, oweAmount: 0 },
  ],
  [
    'more than was prepaid',
    [deduct('81')],
    { prestoreWarning: true, prestoreWarningTip: '不可超过预存余额' },
  ],
  [
    'a higher deduction than is due',
    [handBack(5, 50), deduct('60')],
    { prestoreWarningTip: '本单最多抵扣50' },
  ],
])('%s', (_name, steps, expected) => {
  expect(play(openRepayment(300, { prestoreAmount: 80 }), ...steps)).toMatchObject(expected);
});

// The debt is served first and the rest paid out: 75.5 - 20.5 = 55. An unknown credit gives 0 for
// both, unlike a credit of 0, which pays out all 100.
it.each([
  [75.5, 20.5, 20.5, 55],
  [100, 150, 100, 0],
  [100, 0, 0, 100],
  [100, undefined, 0, 0],
])(
  'of goods worth %d that a buyer returns who owes %s, %d lowers the debt',
  (amount, credit, dikou, shitui) => {
    expect(openReturn(amount, credit).model).toMatchObject({ amount, dikou, shitui });
  },
);
