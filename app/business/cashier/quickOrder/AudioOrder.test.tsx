/*
 * Drives the AudioOrder page as a user and the speech recogniser would: recogniser events are
 * emitted on deviceEvents, and the tests read the box, the messages and the calls of
 * gobackListener. Closing the page is replaced by a spy, so leaving it can be counted while the
 * page stays rendered.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { deviceEvents } from '@/platform/deviceEvents';
import { AudioOrder, type AudioOrderParams } from './AudioOrder';

// The rest of the module stays real, since the page also takes analyticEvent from it.
jest.mock('@/core/api/serviceAnalytics', () => ({
  ...jest.requireActual('@/core/api/serviceAnalytics'),
  serviceAnalytics: jest.fn(),
}));
jest.mock('@/common/component/page/usePageFocus', () => ({ usePageFocus: jest.fn() }));

const close = jest.spyOn(navigatorTool, 'close').mockImplementation();
const gobackListener = jest.fn();

// Clearing forgets the recorded calls but keeps the empty implementation of close.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

function open(bundle?: AudioOrderParams['bundle']): void {
  const page = {
    navigation: {},
    route: { key: 'a', name: 'AudioOrder', params: { bundle, gobackListener } },
  } as unknown as Parameters<typeof AudioOrder>[0];
  render(
    <>
      <AudioOrder {...page} />
      <LayerHost />
    </>,
  );
}

/**
 * Emitting inside act lets the state settle before the next line reads the box.
 */
const hear = (event: 'Result' | 'DwaResult' | 'Error', payload: object) =>
  act(() => deviceEvents.emit(`onRecognizer${event}`, payload));
const confirm = () => fireEvent.press(screen.getByRole('button', { name: '确定' }));
const box = () => screen.getByPlaceholderText(/^可长按粘贴/).props.value;

it('adds what is heard to the text; interim words give way to the next ones', () => {
  open({ text: '葱1把，' });
  hear('DwaResult', { result: '白菜' });
  expect(box()).toBe('葱1把，白菜');
  hear('Result', { duration: 2000, result: '白菜5斤' });
  hear('DwaResult', { result: '罗' });
  hear('Result', { duration: 2000, result: '萝卜6斤' });
  expect(box()).toBe('葱1把，白菜5斤萝卜6斤');

  // The error drops the interim 土, so the confirmed text below ends with 萝卜6斤.
  hear('DwaResult', { result: '土' });
  hear('Error', { message: 'x', errorCode: 10118 });
  expect(screen.getByText('说话时间太短，请重试.')).toBeTruthy();
  hear('Error', { message: '网络异常', errorCode: 10114 });
  expect(screen.getByText('语音识别不成功\n网络异常\n代码10114')).toBeTruthy();
  confirm();
  expect(gobackListener.mock.calls).toEqual([['葱1把，白菜5斤萝卜6斤']]);
  expect(close).toHaveBeenCalledTimes(1);
});

it('stays while there is no text, and leaves without one by the back button', () => {
  open();
  fireEvent.changeText(screen.getByPlaceholderText(/^可长按粘贴/), ' \n ');
  confirm();
  expect(screen.getByText('请输入文本内容')).toBeTruthy();
  expect(close).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('返回'));
  // A result that comes after leaving must change nothing. The expected [[]] stands for one call
  // without an argument.
  hear('Result', { duration: 2000, result: '白菜5斤' });
  expect(box()).toBe(' \n ');
  expect(gobackListener.mock.calls).toEqual([[]]);
});
