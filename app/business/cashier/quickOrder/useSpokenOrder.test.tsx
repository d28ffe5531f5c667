/*
 * Checks that an answer from speech recognition becomes an order only if its recording is still
 * wanted. The native module is replaced by stubs that give no answers, so each test emits them
 * itself, at the moment it needs.
 */
import { act, renderHook } from '@testing-library/react-native';
import { deviceEvents } from '@/platform/deviceEvents';
import { useSpokenOrder } from './useSpokenOrder';

jest.mock('@/platform/nativeModule', () => ({
  nativeModule: () => ({ hasPermission: async () => true, start: async () => {}, stop: async () => {} }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The duration must exceed 1000, or the hook shows a toast instead of passing the order on.
 */
const answer = (result: string) =>
  act(async () => deviceEvents.emit('onRecognizerResult', { duration: 2000, result }));

function open() {
  const onOrder = jest.fn();
  const sheet = renderHook(() =>
    useSpokenOrder({ hasLeft: { current: false }, showToast: jest.fn(), onOrder }),
  );
  const hold = () => act(async () => sheet.result.current.start());
  const release = () => act(async () => sheet.result.current.stop());
  const cancel = async () => {
    act(() => sheet.result.current.moveOverCancel(true));
    await release();
  };
  return { ...sheet, onOrder, hold, release, cancel };
}

it('takes the answer to a cancelled recording for no other, however late it comes', async () => {
  const { result, onOrder, hold, release, cancel } = open();
  await hold();
  await cancel();
  await hold();
  await answer('土豆5斤');
  // The late answer belongs to the first recording, so it must not stop the second.
  expect(result.current.isRecording).toBe(true);
  await release();
  await answer('白菜2包');
  expect(onOrder.mock.calls).toEqual([['白菜2包']]);
});

it('takes no order from a sheet that was closed before the answer came', async () => {
  const closed = open();
  await closed.hold();
  closed.unmount();
  // On mounting, the new sheet notes how many recordings there have been; the closed sheet's is
  // among them, so its answer is ignored.
  const { onOrder, hold, release } = open();
  await hold();
  await answer('土豆5斤');
  await release();
  await answer('白菜2包');
  expect(onOrder.mock.calls).toEqual([['白菜2包']]);
});
