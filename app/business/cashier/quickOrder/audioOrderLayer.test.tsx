/*
 * Drives the voice order's layer through a rendered LayerHost with fake timers, since a sheet
 * leaves the layer only after its slide has ended.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import {
  AudioOrderContainer,
  type AudioOrderContainerHandle,
  checkAndHiddenAudioOrderModal,
  showAudioOrderModalWithContent,
} from './audioOrderLayer';

// Runs after a failed test too, so fake timers don't leak into the next one.
afterEach(() => jest.useRealTimers());

it('shows one sheet at a time; one that slides out leaves its successor alone', () => {
  jest.useFakeTimers();
  render(<LayerHost />);
  const sheet = createRef<AudioOrderContainerHandle>();
  const show = (text: string) =>
    act(() =>
      showAudioOrderModalWithContent(
        <AudioOrderContainer ref={sheet}>
          <Text>{text}</Text>
        </AudioOrderContainer>,
      ),
    );
  const slideOut = () => {
    act(() => sheet.current?.goodsSetModalDismiss());
    act(() => jest.advanceTimersByTime(500));
  };

  // 二 takes the layer while 一 is still sliding out. The 500 ms then run past the end of that
  // slide, whose closing must not take 二 along.
  show('一');
  act(() => sheet.current?.goodsSetModalDismiss());
  show('二');
  act(() => jest.advanceTimersByTime(500));
  expect(screen.queryByText('一')).toBeNull();
  expect(screen.getByText('二')).toBeTruthy();

  slideOut();
  expect(screen.queryByText('二')).toBeNull();
  expect(checkAndHiddenAudioOrderModal()).toBe(false);

  show('三');
  act(() => expect(checkAndHiddenAudioOrderModal()).toBe(true));
  expect(screen.queryByText('三')).toBeNull();
});
