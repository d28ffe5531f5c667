/*
 * Runs toasts in a real `LayerHost` on fake timers, so that the moment when a text goes or a
 * callback comes can be checked to the millisecond.
 */
import { act, render, screen } from '@testing-library/react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { Toast } from './Toast';

beforeEach(() => {
  jest.useFakeTimers();
  render(<LayerHost />);
});
afterEach(() => {
  // This also empties `kept` in Toast.tsx. That set outlives a test, and what is left in it would
  // show up in the next one's texts.
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

it('replaces the text toast, gives the new one its full time and still calls the first caller back', () => {
  const first = jest.fn();
  act(() => Toast.show('一', first));
  wait(500);
  act(() => Toast.show('二'));
  expect(screen.queryByText('一')).toBeNull();
  wait(1499);
  // 500 + 1499 = 1999 ms after the first toast, whose callback is due at 2000 although its text
  // has long gone.
  expect(first).not.toHaveBeenCalled();
  wait(1);
  expect(first).toHaveBeenCalledTimes(1);
  wait(499);
  expect(screen.getByText('二')).toBeTruthy();
  wait(1);
  expect(screen.queryByText('二')).toBeNull();
});

it('lets nothing take the place of what has to be read', () => {
  act(() => Toast.showKept('票号0001的小票未打印'));
  act(() => Toast.showKept('票号0002的小票未打印'));
  wait(1000);
  act(() => Toast.show('已保存'));
  expect(screen.getByText('票号0001的小票未打印\n票号0002的小票未打印\n已保存')).toBeTruthy();
  wait(2000);
  // 3000 ms have passed since both kept texts were added, so the new text stands alone again.
  act(() => Toast.show('已删除'));
  expect(screen.getByText('已删除')).toBeTruthy();
});

it('shows no empty spot for a text of white space, but calls back all the same', () => {
  const callback = jest.fn();
  act(() => Toast.show(' \n', callback));
  expect(screen.queryByRole('alert')).toBeNull();
  wait(2000);
  expect(callback).toHaveBeenCalledTimes(1);
});

it('shows result boxes side by side, each for its own time', () => {
  act(() => Toast.showSuccess('已保存'));
  wait(1000);
  act(() => Toast.showError('未打印'));
  wait(1000);
  expect(screen.queryByText('已保存')).toBeNull();
  expect(screen.getByText('未打印')).toBeTruthy();
  wait(1000);
  expect(screen.queryByText('未打印')).toBeNull();
});
