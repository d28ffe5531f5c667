import { buyerOf } from '@/testing/checkouts';
import { isOverCreditLimit } from './isOverCreditLimit';

const credit = (speechAmount: number) => ({ isCredit: true, speechAmount });
const cash = (oweAmount: number) => ({ isCredit: false, speechAmount: 500, oweAmount });

it.each([
  ['what is left owed counts', cash(150), {}, 0, true],
  ['up to the limit', cash(100), {}, 0, false],
  ['the debt of a changed order goes with it', cash(250), {}, 200, false],
  ['a whole order on credit', credit(100.01), {}, 0, true],
  ['baskets kept for a buyer who is over the limit already', credit(0), { creditAmount: 1001 }, 0, true],
  ['whoever pays in full may always buy', cash(0), { creditAmount: 5000 }, 0, false],
  ['without a limit', credit(9999), { creditAlarm: 0 }, 0, false],
  ['the temporary buyer', credit(9999), { buyerId: 0 }, 0, false],
])('%s', (_name, params, buyer, modifyCreditAmount, expected) => {
  const owing = buyerOf({ creditAlarm: 1000, creditAmount: 900, ...buyer });
  expect(isOverCreditLimit(params, owing, modifyCreditAmount)).toBe(expected);
});
