/*
 * Checks which way to spread the fees the hook starts with, and that `settle` passes on the
 * stall's last way.
 */
import { act, renderHook } from '@testing-library/react-native';
import { httpRequest } from '@/core/http/httpRequest';
import { useCapitationWay } from './useCapitationWay';

test.each([
  [undefined, 1],
  [{ capitationWay: 2 }, 2],
  [{ capitationWay: 0 }, 4],
  [{}, 4],
])('the fees of %j are spread as before', async (stored, way) => {
  const { result } = renderHook(() =>
    useCapitationWay({ managerType: 1, stored, beginsWithLast: false, showsFees: true, send: jest.fn() }),
  );
  // Lets the load finish: a new stock-in has no way before that, then falls back to 1. A stored 0
  // or a missing way gives 4.
  await act(async () => undefined);
  expect(result.current.way).toBe(way);
});

test('whoever doesn’t see the fees leaves the stall’s way to the next stock-in as it was', async () => {
  // The way comes as the text “2” and has to be passed on as the number 2.
  jest.spyOn(httpRequest, 'sassGet').mockResolvedValueOnce({ code: 200, data: '2' });
  const options = { managerType: 1, beginsWithLast: true, showsFees: false, send: jest.fn() } as const;
  const { result } = renderHook(() => useCapitationWay(options));
  await act(async () => undefined);
  const goOn = jest.fn();
  result.current.settle(goOn);
  expect(goOn).toHaveBeenCalledWith(2);
});
