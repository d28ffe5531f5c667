/*
 * Checks that `useStoreLoad` repeats the last query, not an earlier one, after a failure. The
 * network's listener is caught so that the test can play the reconnection, and requests wait to be
 * answered by index.
 */
import { act, renderHook } from '@testing-library/react-native';
import { network } from '../platform/network';
import type { ApiFailure } from './http/ApiResult';
import { useStoreLoad } from './useStoreLoad';

const refused = { code: 500, msg: '系统繁忙' } as const;

test('a refused query is asked again as it was, by hand or when the network is back', async () => {
  let reconnect = () => {};
  // The hook subscribes when it mounts; from then on `reconnect` reaches its listener.
  jest.spyOn(network, 'subscribe').mockImplementation((listener) => {
    reconnect = () => listener(true);
    return () => undefined;
  });
  const answers: ((refusal?: ApiFailure) => void)[] = [];
  const request = jest.fn(
    (_query: string) => new Promise<ApiFailure | undefined>((done) => answers.push(done)),
  );
  const answer = (index: number, refusal?: ApiFailure) => act(async () => answers[index](refusal));
  const { result } = renderHook(() => useStoreLoad(request, () => '全部'));

  act(() => void result.current.load('王'));
  act(() => void result.current.load('李'));
  await answer(1, refused);
  // Overtaken.
  await answer(0);
  expect(result.current).toMatchObject({ isLoading: false, refusal: refused });

  act(() => result.current.retry());
  expect([result.current.isLoading, result.current.refusal]).toEqual([true, undefined]);
  await answer(2, refused);
  act(() => reconnect());
  await answer(3);
  act(() => reconnect());
  // One 王 that was overtaken, then 李 by load, by retry and by the first reconnection. The second
  // adds none, because answer 3 came without a refusal.
  expect(request.mock.calls).toEqual([['王'], ['李'], ['李'], ['李']]);
});
