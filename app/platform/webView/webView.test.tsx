/*
 * Checks the native `WebView` against a stub of the library's component, which keeps the props it
 * was last given. `open` renders the view and has to come first; `tell` and `follow` then call the
 * kept handlers in the order a loading page would. The tests follow which page counts as own, how
 * a load is reported and which messages get through.
 */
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
const ownOrigins = ['https://own.example'];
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
  open({ ownOrigins });
  // Clears the count first, so each call tells whether this one link was opened. The view itself
  // refuses to load `tel:` either way.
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
  // The start of an own page gives no rights back; only the end of its load does.
  expect(opens()).toBe(false);
  tell('onLoad', { url: own });
  expect(opens()).toBe(true);
  // A web address needs no own page on show: without `shouldLoad` it is let through.
  expect(follow(foreign)).toBe(true);
});

test('a load counts as failed without a connection and with an error of the server', () => {
  const onLoadEnd = jest.fn();
  open({ onLoadEnd });
  // `splice(0)` empties the record while reading it, so each check sees only the calls since the
  // last one.
  const ends = () => onLoadEnd.mock.calls.splice(0).flat();
  tell('onLoad', { url: own });
  expect(ends()).toEqual([true]);
  tell('onHttpError', { statusCode: 502 });
  // The server's error was only noted; this load reports it and clears the note for the next one.
  tell('onLoad', { url: own });
  expect(ends()).toEqual([false]);
  // A failed connection is reported by itself, with no load event after it.
  tell('onError');
  expect(ends()).toEqual([false]);
  tell('onLoad', { url: own });
  expect(ends()).toEqual([true]);
});

test('tells whether an own page is on show, which can talk to the app', () => {
  const onOwnPage = jest.fn();
  open({ ownOrigins, onOwnPage });
  const told = () => onOwnPage.mock.calls.splice(0).flat();
  tell('onLoadStart', { url: own });
  expect(told()).toEqual([]);
  tell('onLoad', { url: own });
  expect(told()).toEqual([true]);
  // The foreign page may never load to its end.
  tell('onLoadStart', { url: foreign });
  expect(told()).toEqual([false]);
  tell('onLoad', { url: foreign });
  // A foreign page is told of twice, when it begins to load and when it ends.
  expect(told()).toEqual([false]);
  tell('onLoadStart', { url: own });
  expect(told()).toEqual([]);
  tell('onHttpError', { statusCode: 502 });
  tell('onLoad', { url: own });
  expect(told()).toEqual([false]);
});

describe('messages', () => {
  const onMessage = jest.fn();
  beforeEach(() => onMessage.mockClear());

  /** What the page that lies at `address` posts when it sends a message. */
  function post(address: string): string {
    let posted = '';
    const page = {
      ReactNativeWebView: {
        postMessage: (text: string) => {
          posted = text;
        },
      },
      h5Handler: { action: (_name: string, _data: unknown) => {} },
    };
    // The script's `window` and `location` become parameters, so it runs against a made-up page:
    // the address decides which mark it picks, and it replaces the empty `h5Handler`. The marks
    // are random for each view, so the view must be open by now.
    new Function('window', 'location', String(native.injectedJavaScript))(page, new URL(address));
    page.h5Handler.action('goBack', { a: '斤' });
    return posted;
  }
  const message = '{"name":"goBack","data":{"a":"斤"}}';

  test('come through the handler only', () => {
    open({ ownOrigins, onMessage });
    tell('onMessage', { data: post(own), url: own });
    // Text without a mark, as from a page that posts to the native side directly, is dropped even
    // under an own address.
    tell('onMessage', { data: message, url: own });
    expect(onMessage.mock.calls).toEqual([[message, own]]);
  });

  test('of a foreign page never count as those of the page that has come since', () => {
    open({ ownOrigins, onMessage });
    // The event names the own page, but the mark was picked at the foreign address. The mark wins,
    // and the sender arrives empty.
    tell('onMessage', { data: post(foreign), url: own });
    expect(onMessage.mock.calls).toEqual([[message, '']]);
  });
});
