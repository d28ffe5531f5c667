/*
 * Shows that cost follows the factor alone: a box for 80 holds 20 pounds, so a pound cost 4, not
 * 5.5.
 */
import { returnCostOf } from './returnCostOf';

test('what a pound of a split pack has cost doesn’t change with its sale price', () => {
  const box = { key: 'U2', unitName: '箱', level: 1, factor: 1, price: 96, type: 1 };
  const pound = { key: 'U10', unitName: '斤', level: 2, factor: 20, price: 5.5, type: 3 };
  const goods = { packKind: 7, unitList: [box, pound] };
  expect(returnCostOf(goods, 80, 'U10').costUnitPrice).toBe(4);
  expect(returnCostOf(goods, 80, 'U2').costUnitPrice).toBe(80);
});
