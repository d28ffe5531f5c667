/*
 * Plays out how a memo order is taken and given back while the test decides when the backend
 * answers. Requests to take one out wait in `answers`, and `pop` leaves the screen that was opened
 * last, so that leaving can come before or after an answer.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { getLocalMemoCashNo } from '@/business/cashier/checkout/memoCashNo';
import { apiService } from '@/core/api/apiService';
import type { MemoReplenishDetail } from '@/core/api/memoApi';
import type { ApiResult } from '@/core/http/ApiResult';
import { useHeldMemo } from './useHeldMemo';

type Answer = ApiResult<MemoReplenishDetail>;

/**
 * In the order of the requests: answers[0] belongs to the screen opened first in a test.
 */
const answers: ((answer: Answer) => void)[] = [];
const takeOut = jest
  .spyOn(apiService, 'getMemoReplenishDetail')
  .mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
const giveBack = jest.spyOn(apiService, 'cancelMemo').mockResolvedValue({ code: 200, data: null });
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const take = jest.fn();
const close = jest.fn();

/**
 * Replaced when a screen registers its listener.
 */
let pop = () => {};
const navigation = {
  addListener: (_event: string, leave: () => void) => {
    pop = leave;
    return () => undefined;
  },
} as never;
const open = (orderNo: string) => renderHook(() => useHeldMemo(orderNo, navigation, take, close));
/**
 * The async act lets the code that waits for the answer run before the test goes on.
 */
const answer = (index: number, result: Answer) => act(async () => answers[index]?.(result));
const good: Answer = { code: 200, data: { orderNo: 'a' } };

beforeEach(() => {
  // Clears the recorded calls but keeps the mocked answers.
  jest.clearAllMocks();
  answers.length = 0;
});

test('a memo order is given back when its screen has gone, and again when it was locked only then', async () => {
  const { unmount } = open('a');
  expect(takeOut).toHaveBeenCalledWith('a');
  unmount();
  expect(giveBack.mock.calls).toEqual([['a']]);
  await answer(0, good);
  // The first call came from leaving, before any answer. The late answer may mean a fresh lock, so
  // a second call has to follow.
  expect(giveBack.mock.calls).toEqual([['a'], ['a']]);
});

test('it is given back as soon as the screen is popped, and not once more when it has slid out', async () => {
  const { unmount } = open('a');
  await answer(0, good);
  pop();
  expect(giveBack.mock.calls).toEqual([['a']]);
  // Unmounting runs the same leave function again, which by now holds nothing.
  unmount();
  expect(giveBack).toHaveBeenCalledTimes(1);
});

test('a screen that has gone leaves the memo order to the one that holds it now', async () => {
  const first = open('a');
  const second = open('a');
  first.unmount();
  // This answers the first screen, but the second has since become the holder of 'a'.
  await answer(0, good);
  expect(giveBack).not.toHaveBeenCalled();
  second.unmount();
  expect(giveBack).toHaveBeenCalledTimes(1);
});

test('a late answer to giving one back leaves the note of the one that was opened since', async () => {
  const first = open('a');
  await answer(0, good);
  let giveBackFirst = () => {};
  // Holds up just the next call; later ones are answered at once again.
  giveBack.mockReturnValueOnce(
    new Promise((resolve) => {
      giveBackFirst = () => resolve({ code: 200, data: null });
    }),
  );
  first.unmount();
  open('b');
  await answer(1, good);
  await act(async () => giveBackFirst());
  // Should the app end now, the next start has to give it back.
  expect(await getLocalMemoCashNo()).toBe('b');
});

test('somebody else’s memo order closes the screen and says why; other refusals leave it open', async () => {
  open('a');
  await answer(0, { code: 3000, msg: '该码单正在被其他人处理' });
  expect(close).toHaveBeenCalledTimes(1);
  expect(toast.mock.calls).toEqual([['该码单正在被其他人处理']]);
  open('b');
  await answer(1, { code: 100002, msg: '网络异常,请稍后重试' });
  // Still the one call from the first refusal.
  expect(close).toHaveBeenCalledTimes(1);
  expect(take).not.toHaveBeenCalled();
});
