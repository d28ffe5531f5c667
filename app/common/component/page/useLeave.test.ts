/*
 * Leaves twice with a drawing in between: one action is dispatched, and `hasLeft` is true while
 * the hook is still mounted.
 */
import { renderHook } from '@testing-library/react-native';
import { useLeave } from './useLeave';

test('two taps close one page', () => {
  const dispatch = jest.fn();
  const { result, rerender } = renderHook(() => useLeave({ dispatch }));
  result.current.leave();
  rerender(undefined);
  result.current.leave();
  expect(dispatch).toHaveBeenCalledTimes(1);
  expect(result.current.hasLeft.current).toBe(true);
});
