/*
 * Checks that a request ending in a fetch error neither reports a completed order nor closes the
 * page.
 */
import { act, renderHook } from '@testing-library/react-native';
import { apiService } from '@/core/api/apiService';
import { ErrorCode } from '@/core/http/ApiResult';
import { LiveValue } from './LiveValue';
import { emptyDetail } from './readDetail';
import { useSubmission } from './useSubmission';

test('a completion without an answer keeps the page', async () => {
  jest
    .spyOn(apiService, 'replenishCartMemoRequest')
    .mockResolvedValue({ code: ErrorCode.FRAM_ERROR.FATCH_ERROR, msg: '' });
  // The hook sends nothing without an order number. There are no lines, so no missing batch stops
  // the request either.
  const detail = new LiveValue({ ...emptyDetail, orderNo: 'A1' });
  const [refreshItem, close] = [jest.fn(), jest.fn()];
  const { result } = renderHook(() => useSubmission({ detail, stallSaleType: 1, refreshItem, close }));
  await act(async () => result.current());
  expect([refreshItem, close].map((spy) => spy.mock.calls.length)).toEqual([0, 0]);
});
