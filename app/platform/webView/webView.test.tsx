import { act, render } from '@testing-library/react-native';
import { Linking, View } from 'react-native';
import { type WebViewProps as NativeProps, WebView as NativeWebView } from 'react-native-webview';
import { WebView, type WebViewProps } from '.';

jest.mock('react-native-webview', () => ({ WebView: jest.fn() }));

let native: NativeProps;
jest
  .mocked(NativeWebView as unknown as (props: NativeProps) => React.ReactNode)
  .mockImplementation((props) => {
    native = props;
    return <View />;
  });

const own = 'https://own.example/a';
const foreign = 'https://foreign.example/a';
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

/** An event of the native view; each handler reads only what it needs of it. */
const tell = (
  handler: 'onLoadStart' | 'onLoad' | 'onError' | 'onHttpError' | 'onMessage',
  nativeEvent: object = {},
) => act(() => native[handler]?.({ nativeEvent } as never));

const open = (props: Partial<WebViewProps> = {}) => render(<WebView uri={own} {...props} />);

const follow = (url: string) => native.onShouldStartLoadWithRequest?.({ url } as never);

beforeEach(() => openURL.mockClear());

test('links of other schemes open from trusted pages, while no other page is on its way', () => {
  open({ mayLeaveApp: (page) => page.startsWith('https://own.example') });
  const opens = () => {
    openURL.mockClear();
    expect(follow('tel:10086')).toBe(false);
    return openURL.mock.calls.length === 1;
  };
  tell('onLoadStart', { url: own });
  tell('onLoad', { url: own });
  expect(opens()).toBe(true);
  tell('onLoadStart', { url: foreign });
  expect(opens()).toBe(false);
  tell('onLoad', { url: foreign });
  tell('onLoadStart', { url: own });
  expect(opens()).toBe(false);
  tell('onLoad', { url: own });
  expect(opens()).toBe(true);
  expect(follow(foreign)).toBe(true);
});

test('a load counts as failed without a connection and with an error of the server', () => {
  const onLoadEnd = jest.fn();
  open({ onLoadEnd });
  const ends = () => onLoadEnd.mock.calls.splice(0).flat();
  tell('onLoad', { url: own });
  expect(ends()).toEqual([true]);
  tell('onHttpError', { statusCode: 502 });
  tell('onLoad', { url: own });
  expect(ends()).toEqual([false]);
  tell('onError');
  expect(ends()).toEqual([false]);
  tell('onLoad', { url: own });
  expect(ends()).toEqual([true]);
});

test('hears pages through their handler only', () => {
  const onMessage = jest.fn();
  open({ onMessage });
  const posted: string[] = [];
  const page = {
    ReactNativeWebView: { postMessage: (text: string) => posted.push(text) },
    h5Handler: undefined,
  };
  new Function('window', String(native.injectedJavaScript))(page);
  (page.h5Handler as unknown as { action: (name: string, data: unknown) => void }).action('goBack', {
    a: '斤',
  });
  tell('onMessage', { data: posted[0], url: own });
  tell('onMessage', { data: '{"name":"getAppConfig"}', url: own });
  expect(onMessage.mock.calls).toEqual([['{"name":"goBack","data":{"a":"斤"}}', own]]);
});
