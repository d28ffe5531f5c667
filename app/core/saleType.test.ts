/*
 * Checks how sale types split into what is managed and how it is sold, and when the stall's own
 * type steps in.
 */
import { UserInfoManager } from '../login/UserInfoManager';
import {
  getStallSaleManageType,
  getStallSaleMethod,
  getStallSaleMethodByBatchSaleType,
  isSaleManageBatch,
  isSaleManageGood,
  isSaleManageMixed,
  isStallSaleMethodMixed,
  isStallSaleMethodSelfSupport,
} from './saleType';

// `keeps` lists batch, goods and mixed in this order. Type 3 answers yes to all three, since mixed
// stock counts as both; the unknown 9 gives undefined and three times no.
test.each([
  [1, 1, 1, [true, false, false]],
  [2, 2, 2, [false, true, false]],
  [3, 3, 3, [true, true, true]],
  [4, 1, 2, [true, false, false]],
  [5, 1, 3, [true, false, false]],
  [9, undefined, undefined, [false, false, false]],
])('sale type %d', (saleType, manage, method, keeps) => {
  expect(getStallSaleManageType(saleType)).toBe(manage);
  expect(getStallSaleMethod(saleType)).toBe(method);
  expect([isSaleManageBatch, isSaleManageGood, isSaleManageMixed].map((test) => test(saleType))).toEqual(
    keeps,
  );
});

test("without a sale type the stall's own counts, but never for a batch", () => {
  jest.spyOn(UserInfoManager.getInstance(), 'getStallSaleType').mockReturnValue(4);
  expect([getStallSaleManageType(), getStallSaleMethod(0)]).toEqual([1, 2]);
  expect([isStallSaleMethodSelfSupport(), isStallSaleMethodMixed(), isStallSaleMethodMixed(3)]).toEqual([
    true,
    false,
    true,
  ]);
  // Code 3 gives undefined here, not the method of the stubbed stall.
  expect([1, 2, 4, 3, undefined].map(getStallSaleMethodByBatchSaleType)).toEqual([
    1,
    2,
    2,
    undefined,
    undefined,
  ]);
});
