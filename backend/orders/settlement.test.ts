/*
 * Works through the settlement arithmetic with plain numbers and no backend. A table drives
 * openAfter through dues that are met, partly left open, overpaid or refused; a second test
 * follows settleDebts as it spreads one payment over three debts. Both build their input with
 * `given`, so a case names just the fields that matter to it.
 */
import type { CollectedBasket } from '../records';
import { type Given, IN_KIND, openAfter, settleDebts } from './settlement';

const CASH = 1;
const blue = { basketName: '蓝筐', basketType: 1, basketUnitPrice: 15 };
const baskets = (basketCount: number): CollectedBasket[] => [
  { ...blue, basketCount, basketAmount: 15 * basketCount },
];
const given = (fields: Partial<Given>): Given => ({
  payMethodAmountList: [],
  discountAmount: 0,
  basketVoList: [],
  refundAmount: 0,
  prestoreAmount: 0,
  ...fields,
});
const cash = (amount: number) => [{ payMethod: CASH, amount }];

// With 6.5 off, 100 in cash and 4 × 15 in baskets, 256.5 leaves 90. Eight baskets are worth 120,
// so 20 must go back or be kept. Plain floats would make 0.1 + 0.2 more than 0.3 and have it
// refused as too much.
test.each<[string, number, Partial<Given>, number | string]>([
  ['nothing', 256.5, {}, 256.5],
  ['all of it', 256.5, { payMethodAmountList: cash(256.5) }, 0],
  [
    'a part, a discount and baskets',
    256.5,
    { payMethodAmountList: cash(100), discountAmount: 6.5, basketVoList: baskets(4) },
    90,
  ],
  ['two parts to the cent', 0.3, { payMethodAmountList: [...cash(0.1), ...cash(0.2)] }, 0],
  ['baskets that are paid out', 100, { basketVoList: baskets(8), refundAmount: 20 }, 0],
  ['baskets that are kept for the buyer', 100, { basketVoList: baskets(8), prestoreAmount: 20 }, 0],
  ['too much', 100, { payMethodAmountList: cash(100.01) }, '收款金额大于应收金额'],
  ['too high a discount', 100, { discountAmount: 101, refundAmount: 1 }, '优惠金额大于应收金额'],
  ['too little back', 100, { basketVoList: baskets(8), refundAmount: 19.99 }, '应退金额有变动，请重新核对'],
  ['money back while something is owed', 100, { refundAmount: 1 }, '应退金额有变动，请重新核对'],
])('%s is given', (_name, due, fields, expected) => {
  if (typeof expected === 'string') expect(() => openAfter(due, given(fields))).toThrow(expected);
  else expect(openAfter(due, given(fields))).toBe(expected);
});

test('a payment fills the debts in their order, the discount and the baskets first', () => {
  // The payment holds 5 + 15 + 40 = 60. The first debt takes 5, 15 and 20 of the cash, the second
  // the last 20 of its 30, and the third gets nothing and is dropped.
  const debts = [40, 30, 50].map((amount, time) => ({ orderNo: `${time}`, time, amount }));
  const payment = given({ payMethodAmountList: cash(40), discountAmount: 5, basketVoList: baskets(1) });
  expect(settleDebts(payment, debts)).toEqual([
    {
      orderNo: '0',
      discountAmount: 5,
      payMethodAmountList: [{ payMethod: IN_KIND, amount: 15 }, ...cash(20)],
    },
    { orderNo: '1', discountAmount: 0, payMethodAmountList: cash(20) },
  ]);
});
