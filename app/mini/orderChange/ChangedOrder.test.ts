/*
 * Pins down the sums of a changed order and the texts that may be typed as amounts, with the edge
 * cases of half-typed and decimal input.
 */
import { getCreditAmount, getDisableStatus, isAmount } from './ChangedOrder';

/**
 * Amounts are texts where they are typed, numbers where they are given.
 */
const order = (orderSaleAmount: number, discountAmount: string, payAmount: string, paymentAmount = 0) => ({
  orderSaleAmount,
  discountAmount,
  payAmount,
  paymentAmount,
});

it.each([
  [order(8, '10', ''), '优惠不能大于应收', true, false],
  [order(8, '', '8.5'), '实收不能大于应收', false, true],
  [order(8, '3', '6'), '实收不能大于应收减优惠', true, true],
])('of %j it says %s', (amounts, message, ofDiscount, ofPayment) => {
  expect(getDisableStatus(amounts)).toEqual({ message, ofDiscount, ofPayment });
});

it('takes amounts that come to the order exactly, whatever binary numbers would make of them', () => {
  // In binary numbers 0.3 - 0.1 - 0.2 falls just below 0 and would count as a fault.
  expect(getDisableStatus(order(0.3, '0.1', '0.2'))).toBeUndefined();
  expect(getCreditAmount(order(0.3, '0.1', '0.2'))).toBe(0);
  // The half-typed 5. counts as 5 and the empty payment as 0: 100 - 5 - 0 - 30 = 65.
  expect(getCreditAmount(order(100, '5.', '', 30))).toBe(65);
});

it.each([
  [['', '0', '0.', '0.05', '12', '12.5'], true],
  [['01', '1.234', '.5', '-1', '1e5'], false],
])('takes %j as amounts: %s', (texts, isTaken) => {
  expect(texts.map(isAmount)).toEqual(texts.map(() => isTaken));
});
