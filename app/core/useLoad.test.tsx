/*
 * Runs the loading hooks against requests that stay open until the test answers them by index, so
 * each test decides in which order answers arrive. The connection is played through a spy set up
 * anew before each test, and the return to a page through an `OpenPage` in the context. The tests
 * then look at what the hook returns and count the requests, since a load too many is as wrong as
 * one too few.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type PropsWithChildren, useLayoutEffect } from 'react';
import { spyOnConnection } from '../testing/spyOnConnection';
import type { ApiResult } from './http/ApiResult';
import { noteBooksChange } from './http/booksRevision';
import { RefusalCode } from './http/RefusalCode';
import { OpenPage, OpenPageContext } from './navigation/OpenPage';
import { useLoad, useLoadOnce, useLoadOnDemand } from './useLoad';

/**
 * Doesn't count as an answer of the backend, so data that is there outlives it.
 */
const failed = { code: 500, msg: '系统繁忙' } as const;

/** Each request waits until the test answers it. */
function createBackend() {
  // Stands in order of the requests: index 0 belongs to the first. An index can only be answered
  // once its request has been made.
  const answers: ((result: ApiResult<string>) => void)[] = [];
  const request = jest.fn(() => new Promise<ApiResult<string>>((resolve) => answers.push(resolve)));
  // A bare string is short for code 200 with that data. The async `act` lets the hook go on after
  // its await and draw before the test looks.
  const answer = (index: number, result: ApiResult<string> | string) =>
    act(async () => answers[index](typeof result === 'string' ? { code: 200, data: result } : result));
  return { request, answer };
}

let setConnected: ReturnType<typeof spyOnConnection>['setConnected'];
beforeEach(() => {
  ({ setConnected } = spyOnConnection());
});

test('the newest load counts, whichever answer comes last', async () => {
  const { request, answer } = createBackend();
  const { result } = renderHook(() => useLoad(request));
  // Mounting has made request 0 already, so this is request 1, and the answer to 0 finds a newer
  // load.
  act(() => void result.current.load());
  await answer(1, 'new');
  await answer(0, 'old');
  expect(result.current.data).toBe('new');
});

test('a failure leaves what is there, and another try takes it away; a refusal says that it is gone', async () => {
  const { request, answer } = createBackend();
  const { result } = renderHook(() => useLoad(request));
  await answer(0, 'goods');
  act(() => void result.current.load());
  await answer(1, failed);
  expect(result.current).toMatchObject({ data: 'goods', refusal: failed });
  act(() => void result.current.load());
  expect(result.current.refusal).toBeUndefined();
  const refusal = { code: RefusalCode.DONE_ALREADY, msg: '货品已删除' };
  await answer(2, refusal);
  // Here the data goes: unlike the 500, this refusal is the backend's word on the thing itself.
  expect(result.current).toEqual({ refusal, load: result.current.load });
});

test('the network comes back: only what has not arrived is asked for again', async () => {
  const { request, answer } = createBackend();
  renderHook(() => useLoad(request));
  await answer(0, failed);
  act(() => setConnected(false));
  expect(request).toHaveBeenCalledTimes(1);
  act(() => setConnected(true));
  await answer(1, 'goods');
  // Request 1 has brought the goods, so nothing is missing and the count stays at two.
  act(() => setConnected(true));
  expect(request).toHaveBeenCalledTimes(2);
});

test('an answer without data is an answer', async () => {
  const { request, answer } = createBackend();
  const { result } = renderHook(() => useLoad(request));
  await answer(0, { code: 200 } as ApiResult<string>);
  expect(result.current.data).toBeNull();
});

test('what belongs to another choice is gone at once', async () => {
  const { request, answer } = createBackend();
  const ordersOf = jest.fn((_buyer: number) => request());
  const onShow: unknown[] = [];
  const { rerender } = renderHook(
    ({ buyer }: { buyer: number }) => {
      const { data } = useLoad(() => ordersOf(buyer), [buyer]);
      // Layout effects see only drawings that are committed. Were the old data cleared in an
      // effect instead of during drawing, `[2, 'orders of 1']` would turn up here.
      useLayoutEffect(() => {
        onShow.push([buyer, data]);
      }, [buyer, data]);
    },
    { initialProps: { buyer: 1 } },
  );
  await answer(0, 'orders of 1');
  rerender({ buyer: 2 });
  expect(onShow).toEqual([
    [1, undefined],
    [1, 'orders of 1'],
    [2, undefined],
  ]);
  expect(ordersOf).toHaveBeenLastCalledWith(2);
});

test('back on show, what was booked meanwhile has the page load again, but never a form', async () => {
  const page = new OpenPage();
  const wrapper = ({ children }: PropsWithChildren) => (
    <OpenPageContext value={page}>{children}</OpenPageContext>
  );
  const [list, form] = [createBackend(), createBackend()];
  const { result } = renderHook(() => [useLoad(list.request), useLoadOnce(form.request)], { wrapper });
  await list.answer(0, 'owes 100');
  await form.answer(0, 'owes 100');
  // Nothing has been booked yet, so coming back costs no request.
  act(page.catchUp);
  expect(list.request).toHaveBeenCalledTimes(1);

  noteBooksChange();
  act(page.catchUp);
  expect(result.current[0].data).toBe('owes 100');
  await list.answer(1, failed);
  // The failed reload keeps the old text but marks the page as outdated, until the retry brings
  // 80.
  expect([result.current[0].data, page.isOutdated()]).toEqual(['owes 100', true]);
  act(page.retry);
  await list.answer(2, 'owes 80');
  expect([result.current[0].data, page.isOutdated()]).toEqual(['owes 80', false]);
  expect(form.request).toHaveBeenCalledTimes(1);
});

test('on demand nothing is asked for before its time', async () => {
  const { request } = createBackend();
  const { result } = renderHook(() => useLoadOnDemand(request));
  // Nothing counts as missing before the first load, so the network has nothing to repeat.
  act(() => setConnected(true));
  expect(request).not.toHaveBeenCalled();
  act(() => void result.current.load());
  expect(request).toHaveBeenCalledTimes(1);
});
