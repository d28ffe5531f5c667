/*
 * Opens layers through the dialogs, popups and toasts that pages use, and checks what the rendered
 * `LayerHost` shows after a logout, a back key or a double tap. The stack of layers belongs to the
 * module and outlives a single test, so tests have to leave it without timers that still run.
 */
import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { deviceEvents } from '@/platform/deviceEvents';
import { Loading } from '../loading.screen/Loading';
import { PopupContainer } from '../popup/PopupContainer';
import { checkAndHiddenPopup, showPopupWithContent } from '../popup/showPopupWithContent';
import { rememberPlace } from '../press/lastPress';
import { LayerHost } from './LayerHost';
import { openLayer } from './layers';

beforeEach(() => {
  jest.useFakeTimers();
  render(<LayerHost />);
});
afterEach(() => {
  // Pending timers run out while they are still fake, and inside `act`, since they may close
  // layers and so draw the host again.
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

const shown = () => screen.queryAllByText(/./).map(({ props }) => props.children);
const pressBackKey = () => act(() => deviceEvents.emit('hardwareBackPress'));

test('the end of the login leaves messages alone, and owners know that their layers have gone', () => {
  act(() => {
    Modal.showTip({ title: '', confirmTitle: '', message: '盖住的' });
    Modal.getInstance().over(() => Modal.showTip({ title: '', confirmTitle: '', message: '上面的' }));
    showPopupWithContent(<Text>选择批次</Text>);
    openLayer('menu', <Text>置顶</Text>);
    Loading.show('提交中');
    Toast.show('登录已失效');
  });
  expect(shown()).toEqual(['盖住的', '上面的', '选择批次', '置顶', '提交中', '登录已失效']);
  act(() => deviceEvents.emit('resetVrnStore'));
  expect(shown()).toEqual(['登录已失效']);
  // The layers were closed from outside, yet the dialog's and the popup's owners must not believe
  // that theirs are still open.
  expect([Modal.isHidden(), checkAndHiddenPopup()]).toEqual([true, false]);
});

test('the back key closes one layer after another, from the top, and passes over what only shows something', () => {
  const leave = jest.fn();
  act(() => {
    showPopupWithContent(<Text>选择批次</Text>);
    openLayer('menu', <Text>置顶</Text>, { leave });
    Toast.show('已保存');
  });
  // `leave` is a mock that closes nothing, so the menu stays open and is still in the last list.
  // The second press takes the dialog, which lies above the menu by then.
  pressBackKey();
  expect(leave).toHaveBeenCalledTimes(1);
  act(() => openLayer('dialog', <Text>确定吗</Text>));
  pressBackKey();
  expect(shown()).toEqual(['选择批次', '置顶', '已保存']);
});

test.each([
  ['a dialog', () => Modal.showConfirmModal({ message: '确定作废该订单吗？' })],
  ['a picker', () => openLayer('guide', <Text>A4</Text>)],
  ['a sheet', () => showPopupWithContent(<PopupContainer title="选择单位" />)],
])('whoever opens %s with a double tap has not answered it', (_name, open) => {
  // The cover begins 24 points before the press: 300 - 24 = 276.
  const isCovered = () =>
    screen.UNSAFE_queryAllByType(View).some(({ props }) => StyleSheet.flatten(props.style)?.left === 276);
  rememberPlace({ left: 300, top: 480 }, performance.now());
  act(() => void open());
  expect(isCovered()).toBe(true);
  act(() => jest.advanceTimersByTime(350));
  expect(isCovered()).toBe(false);
});
