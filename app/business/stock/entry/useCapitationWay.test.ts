import { act, renderHook } from '@testing-library/react-native';
import { useCapitationWay } from './useCapitationWay';

test.each([
  [undefined, 1],
  [{ capitationWay: 2 }, 2],
  [{ capitationWay: 0 }, 4],
  [{}, 4],
])('the fees of %j are spread as before', async (stored, way) => {
  const { result } = renderHook(() =>
    useCapitationWay({ managerType: 1, stored, beginsWithLast: false, showsFees: true }),
  );
  await act(async () => undefined);
  expect(result.current.way).toBe(way);
});
