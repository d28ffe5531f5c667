/*
 * Runs popups through the real layer, host and sheet on fake timers, driving them by the texts a
 * user would press. Each test opens a popup inside `act`, moves the clock forward where a slide
 * has to finish, and then looks at what is still on screen. The open popup is module state outside
 * the rendered tree, so it has to be removed after each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { LayerHost } from '../layers/LayerHost';
import { PopupContainer } from './PopupContainer';
import {
  checkAndHiddenPopup,
  getSelectRows,
  showNormalPopupWithContent,
  showPhotoActionSheet,
  showPopupWithContent,
} from './showPopupWithContent';

beforeEach(() => {
  jest.useFakeTimers();
  render(<LayerHost />);
});
// A popup left open would otherwise pass into the next test. `void` drops the boolean, since `act`
// expects no such result.
afterEach(() => {
  act(() => void checkAndHiddenPopup());
  jest.useRealTimers();
});

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const pressMask = () => fireEvent.press(screen.getByTestId('popup-mask'));

// Replacement differs from cancelling: only the cancel buttons run `closeCallback`. The final
// `false` shows that the mask press had already removed the popup.
it('keeps one popup: a new one ends the old one without its callback', () => {
  const closeCallback = jest.fn();
  act(() => showPopupWithContent(<PopupContainer title="一" closeCallback={closeCallback} />));
  act(() => showPopupWithContent(<PopupContainer title="二" />));
  expect(screen.queryByText('一')).toBeNull();
  expect(screen.getByText('二')).toBeTruthy();
  expect(closeCallback).not.toHaveBeenCalled();
  wait(400);
  pressMask();
  expect(checkAndHiddenPopup()).toBe(false);
});

it('leaves the mask of a normal popup without effect', () => {
  act(() => showNormalPopupWithContent(<Text>选择批次</Text>));
  wait(400);
  pressMask();
  expect(screen.getByText('选择批次')).toBeTruthy();
});

// The second press on cancel meets the busy flag, so the callback count stays at 1. The first
// sheet's slide ends within the 1000 ms after the second popup opens, and its closer must leave
// that one alone.
it('slides out when cancelled, and a popup opened meanwhile stays', () => {
  const closeCallback = jest.fn();
  act(() => showPopupWithContent(<PopupContainer title="一" closeCallback={closeCallback} />));
  wait(300);
  fireEvent.press(screen.getByText('取消'));
  fireEvent.press(screen.getByText('取消'));
  expect(closeCallback).toHaveBeenCalledTimes(1);
  act(() => showPopupWithContent(<PopupContainer title="二" />));
  wait(1000);
  expect(screen.getByText('二')).toBeTruthy();
  fireEvent.press(screen.getByText('取消'));
  wait(1000);
  expect(screen.queryByText('二')).toBeNull();
});

// The tap happened 5 ms before the popup opened but is delivered 700 ms after it. It has to be
// judged by its own time stamp, not by its arrival.
it('stays when a busy browser hands it the second tap of whoever has opened it', () => {
  wait(1000);
  const tappedAt = performance.now() - 5;
  act(() => showPopupWithContent(<PopupContainer title="一" />));
  wait(700);
  fireEvent.press(screen.getByText('取消'), { nativeEvent: { timeStamp: tappedAt } });
  wait(1000);
  expect(screen.getByText('一')).toBeTruthy();
});

it('asks once per press on the confirm button and closes only when the answer is true', async () => {
  let answer: (closes: boolean) => void = () => undefined;
  const confirm = jest.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));
  act(() => showPopupWithContent(<PopupContainer title="选择" confirm={confirm} />));
  const press = () => fireEvent.press(screen.getByText('确定'));

  press();
  press();
  expect(confirm).toHaveBeenCalledTimes(1);
  // The async `act` lets the code after `await confirm()` run before the clock moves.
  await act(async () => answer(false));
  wait(1000);
  expect(screen.getByText('选择')).toBeTruthy();

  press();
  await act(async () => answer(true));
  wait(1000);
  expect(screen.queryByText('选择')).toBeNull();
});

// The text '1' checks no row and the number 1 checks one. The choice closes without a slide, so no
// wait is needed before the last check.
it('selects by strict equality, tells the choice and closes', () => {
  const onChange = jest.fn();
  const data = [
    { label: '斤', value: 1 as number | string },
    { label: '公斤', value: 2 },
  ];
  const open = (value: number | string) =>
    act(() =>
      showPopupWithContent(<PopupContainer>{getSelectRows({ data, value, onChange })}</PopupContainer>),
    );
  open('1');
  expect(screen.queryAllByRole('radio', { checked: true })).toHaveLength(0);
  open(1);
  expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
  fireEvent.press(screen.getByText('公斤'));
  expect(onChange.mock.calls).toEqual([[2]]);
  expect(checkAndHiddenPopup()).toBe(false);
});

it('may be followed by another popup that the choice opens', () => {
  act(() => showPhotoActionSheet((key) => showPopupWithContent(<Text>来源 {key}</Text>)));
  fireEvent.press(screen.getByText('从手机相册选择'));
  expect(screen.getByText('来源 1')).toBeTruthy();
});
