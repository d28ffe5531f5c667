/*
 * Checks Modal through a rendered LayerHost: which dialog is on the screen, when callbacks run,
 * what a tap on the mask does, and which show and hide events go out. The last table tests
 * riseAboveKeyboard by itself, as a plain calculation. The open modal and the recorded events
 * outlive a single test, so the setup clears both before each case.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { designMetrics } from '@/common/style/designMetrics';
import { deviceEvents } from '@/platform/deviceEvents';
import { riseAboveKeyboard } from './KeyboardAwareLayer';
import { Modal } from './Modal';

const events: string[] = [];
/**
 * Registered once for all tests. Both names go into the one array, so the order between showing
 * and hiding can be checked too.
 */
const listeners = (['ModalWillShow', 'ModalWillHidden'] as const).map((name) =>
  deviceEvents.addListener(name, () => events.push(name)),
);
afterAll(() => {
  for (const listener of listeners) listener.remove();
});

beforeEach(() => {
  jest.useFakeTimers();
  // Closes what the last test left open. This comes before the array is emptied, since closing may
  // itself announce ModalWillHidden.
  act(() => Modal.hidden());
  events.length = 0;
  render(<LayerHost />);
});

afterEach(() => jest.useRealTimers());

const pressMask = () => fireEvent.press(screen.getByTestId('modal-mask'));

it('replaces the open modal without calling it back', () => {
  const pressConfirm = jest.fn();
  act(() => Modal.showTip({ message: '打印机未连接', pressConfirm }));
  act(() => Modal.showConfirmModal({ message: '确定删除吗' }));
  expect(screen.queryByText('打印机未连接')).toBeNull();
  expect(screen.getByText('确定删除吗')).toBeTruthy();
  expect(events).toEqual(['ModalWillShow', 'ModalWillHidden', 'ModalWillShow']);
  expect(pressConfirm).not.toHaveBeenCalled();
});

it('is closed before it calls back, so that the answer may open the next modal', () => {
  act(() =>
    Modal.showConfirmModal({
      message: '第一问',
      pressConfirm: () => {
        // Were the modal closed after the callback, the tip opened here would be closed along with
        // it.
        expect(Modal.isHidden()).toBe(true);
        Modal.showTip({ message: '第二问' });
      },
    }),
  );
  fireEvent.press(screen.getByText('确定'));
  expect(screen.queryByText('第一问')).toBeNull();
  expect(screen.getByText('第二问')).toBeTruthy();
});

// The last column tells whether a tap on the mask closes the dialog once 400 ms have passed.
it.each([
  ['a confirmation', () => Modal.showConfirmModal({ message: '问' }), true],
  ['a firm confirmation', () => Modal.showConfirmModal({ message: '问', maskClosable: false }), false],
  ['an input dialog', () => Modal.showSquareConfirmModal({ message: '问' }), false],
  ['unsaved content', () => Modal.showBlockModal({}), false],
  ['a tip', () => Modal.showTip({ message: '问' }), true],
])('a tap beside %s', (_name, open, closes) => {
  act(open);
  // The second half of the double tap that has opened it.
  pressMask();
  expect(Modal.isHidden()).toBe(false);
  jest.advanceTimersByTime(400);
  pressMask();
  expect(Modal.isHidden()).toBe(closes);
});

it('leaves an input dialog open until the caller has checked the input', () => {
  const pressConfirm = jest.fn();
  act(() => Modal.showSquareConfirmModal({ message: '分类名', pressConfirm }));
  fireEvent.press(screen.getByText('确定'));
  expect(pressConfirm).toHaveBeenCalledTimes(1);
  expect(Modal.isHidden()).toBe(false);
});

it('names both buttons of the unsaved-content question after its title; the close icon answers neither', () => {
  const answer = jest.fn();
  act(() => Modal.showBlockModal({ title: '保留', pressCancel: answer, pressConfirm: answer }));
  expect(screen.getByText('您有内容未提交，是否保留？')).toBeTruthy();
  expect(screen.getByText('不保留')).toBeTruthy();
  // Without a pressClose the icon calls modalLayer.hidden directly, which knows nothing of the two
  // button callbacks.
  fireEvent.press(screen.getByLabelText('关闭'));
  expect(Modal.isHidden()).toBe(true);
  expect(answer).not.toHaveBeenCalled();
});

it('opens nothing without content, and says nothing when nothing was open', () => {
  act(() => Modal.showWithContent(undefined, true, true));
  act(() => Modal.hidden());
  expect(events).toEqual([]);
});

it('takes any tap on a fixed area', () => {
  act(() =>
    Modal.showContent(<Text>暂无权限</Text>, { fixArea: true, isCustomContent: true, maskClosable: true }),
  );
  fireEvent.press(screen.getByText('暂无权限', { includeHiddenElements: true }));
  expect(Modal.isHidden()).toBe(true);
});

// The wanted rise is top + height + margin - keyboard top, held between 0 and the room below the
// status bar. 100 + 40 + 100 - 600 = -360 becomes 0, 500 + 40 + 100 - 480 = 160 stays, and 120 +
// 400 + 100 - 300 = 320 is cut to that room.
it.each([
  ['stays where the keyboard leaves it room', { top: 100, height: 40 }, 600, 100, 0],
  ['rises by what is covered and the margin', { top: 500, height: 40 }, 480, 100, 160],
  ['stays below the status bar', { top: 120, height: 400 }, 300, 100, 120 - designMetrics.statusBarHeight],
])('an input %s', (_name, input, keyboardTop, margin, rise) => {
  expect(riseAboveKeyboard(input, keyboardTop, margin)).toBe(rise);
});
