import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useEffect, useImperativeHandle } from 'react';
import { Linking, View } from 'react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '../common/component/layers/LayerHost';
import { Loading } from '../common/component/loading.screen/Loading';
import { appBaseConfigInfo } from '../core/context/appBaseConfigInfo';
import { noteBooksChange } from '../core/http/booksRevision';
import { navigatorTool } from '../core/navigation/navigatorTool';
import { OpenPage, OpenPageContext } from '../core/navigation/OpenPage';
import { pageStack } from '../core/navigation/pageEntries';
import { createAppStore } from '../core/store/createAppStore';
import { UserInfoManager } from '../login/UserInfoManager';
import { deviceEvents } from '../platform/deviceEvents';
import { network } from '../platform/network';
import { WebView, type WebViewProps } from '../platform/webView';
import { openTestPages } from '../testing/openTestPages';
import { spyOnConnection } from '../testing/spyOnConnection';
import { type H5PageCall, HybridWebView, type HybridWebViewProps } from './HybridWebView';

const call = jest.fn();
let view: WebViewProps;

jest.mock('../platform/webView', () => ({ WebView: jest.fn() }));
function DrawnView(props: WebViewProps) {
  view = props;
  useImperativeHandle(props.ref, () => ({ call, post: jest.fn() }), []);
  return <View />;
}

const host = 'https://statistics.example.invalid';
const foreign = 'https://statistics.example.invalid.evil.example';
const pageOrigins = [host, 'https://finance.example.invalid'];

/** The page stands on three others, a notification may lie above it. */
let pages: ReturnType<typeof openTestPages>;
const openPages = () => pageStack().map(({ routeName }) => routeName);
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
const onMessage = jest.fn();

async function open(
  uri = `${host}/page?openType=app`,
  props: Partial<HybridWebViewProps> = {},
  page = new OpenPage(),
) {
  pages = openTestPages('BuyerManage', 'BuyerDetail', 'OrderDetail', 'PublicWeb');
  const { navigation } = pages.topProps({});
  const { store } = await createAppStore();
  render(
    <Provider store={store}>
      <OpenPageContext value={page}>
        <HybridWebView source={{ uri }} navigation={navigation} onMessage={onMessage} {...props} />
      </OpenPageContext>
      <LayerHost />
    </Provider>,
  );
}

const send = (name: string, data?: unknown, sender = `${host}/page?token=1`) =>
  act(async () => view.onMessage?.(JSON.stringify({ name, data }), sender));

beforeEach(() => {
  jest.mocked(WebView).mockImplementation(DrawnView);
  for (const mock of [call, push, openURL, onMessage]) mock.mockClear();
  appBaseConfigInfo.envName = 'portal';
  UserInfoManager.getInstance().setUserInfo({ accessToken: 'secret', stallId: 102, stallName: '春田 & 斤#' });
});
afterEach(() => act(() => Loading.hidden()));

describe('messages', () => {
  it('foreign pages can only go back', async () => {
    await open(`${foreign}/page?openType=app`);
    act(() => view.onLoadEnd?.(true));
    expect(view.uri).toContain('stallId=102');
    expect(view.uri).not.toContain('secret');
    for (const sender of [`${foreign}/page`, foreign, 'http://statistics.example.invalid', 'null', '']) {
      for (const name of [
        'getAppConfig',
        'getConfigData',
        'uploadPhoto',
        'logout',
        'goAppPage',
        'showLoading',
        'own',
      ]) {
        await send(name, { routeName: 'CashHome', type: 1, returnRefresh: true }, sender);
      }
    }
    expect(call).not.toHaveBeenCalled();
    expect(push).not.toHaveBeenCalled();
    expect(onMessage).not.toHaveBeenCalled();
    expect(Loading.isShown()).toBe(false);
    expect(UserInfoManager.getInstance().getAccessToken()).toBe('secret');
    await send('goBack', undefined, foreign);
    expect(openPages()).toEqual(['BuyerManage', 'BuyerDetail', 'OrderDetail']);
  });

  it('the login and the configuration go to page hosts only, even if the page has moved on', async () => {
    await open();
    await send('getAppConfig');
    await send('getConfigData');
    await send('getConfigDataFromHybrid', {}, host);
    expect(call.mock.calls.map(([name, , origins]) => [name, origins])).toEqual([
      ['getAppConfig', pageOrigins],
      ['getAppConfig', pageOrigins],
      ['getConfigDataFromHybrid', pageOrigins],
    ]);
    expect(JSON.parse(call.mock.calls[0][1]).userInfo).toMatchObject({ accessToken: 'secret' });
  });

  it('a page closes as many screens as it says once, its own and those below', async () => {
    await open();
    for (const wrong of [0, -1, 1.5, 'all', {}]) await send('goBackWithNum', wrong);
    expect(openPages()).toHaveLength(4);
    pages.open('Message');
    await send('goBackWithNum', '3');
    await send('goBackWithNum', 2);
    await send('goBack');
    expect(openPages()).toEqual(['BuyerManage', 'Message']);
  });

  it('opens pages and screens', async () => {
    await open();
    await send('goH5Page', { path: 'app-a?id=1', sn: 12, title: '详情' });
    await send('goAppPage', { routeName: 'OrderDetail', params: { p: 'A1' } });
    await send('goAppPage', { routeName: 'CashHome' });
    expect(push.mock.calls).toEqual([
      ['PublicWeb', { title: '详情', url: 'app-a?id=1', sn: '12' }],
      ['OrderDetail', { p: 'A1' }],
      ['CashHome', {}],
    ]);
  });

  it('documents open at web addresses only', async () => {
    await open();
    for (const url of [
      'javascript:alert(1)',
      ' javascript:alert(1)//https://a',
      'file:///a.pdf',
      '/a.pdf',
      '',
    ]) {
      await send('downloadPdf', { url });
    }
    await send('downloadPdf');
    expect(openURL).not.toHaveBeenCalled();
    await send('downloadPdf', { url: 'https://a.example/a.pdf' });
    expect(openURL).toHaveBeenCalledWith('https://a.example/a.pdf');
  });

  it('all others go to the host screen, also those that are called like members of every record', async () => {
    await open();
    await send('constructor', 'text');
    await send('own');
    expect(onMessage.mock.calls).toEqual([
      ['constructor', 'text'],
      ['own', {}],
    ]);
    await send('own', null);
    await act(async () => view.onMessage?.('no message', host));
    await act(async () => view.onMessage?.('null', host));
    expect(onMessage).toHaveBeenCalledTimes(2);
  });
});

it('a change of stall reaches the page that wants to know', async () => {
  await open(undefined, { listenerConfigurationChange: true });
  const { uri } = view;
  UserInfoManager.getInstance().setUserInfo({ accessToken: 'new', stallId: 105 });
  act(() => deviceEvents.emit('SWITCH_STALL_NOTICE'));
  const login = { accessToken: 'new', versionCode: 1, appType: 'INTEGRATIONAPP' };
  expect(call).toHaveBeenCalledWith('refresh', JSON.stringify(login), pageOrigins);
  // Another address would load the page anew.
  expect(view.uri).toBe(uri);
});

it('a page that fails to load says so and can be tried again', async () => {
  const onLoadEnd = jest.fn();
  const ref = createRef<H5PageCall>();
  await open(undefined, { onLoadEnd, ref });
  act(() => view.onLoadEnd?.(false));
  expect(screen.getByText('页面加载失败')).toBeTruthy();
  ref.current?.runFunc('refresh');
  expect(call).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('重新加载'));
  act(() => view.onLoadEnd?.(true));
  expect(screen.queryByText('页面加载失败')).toBeNull();
  expect(onLoadEnd.mock.calls).toEqual([[false], [true]]);
});

it('a page that is late says so, goes on loading, and leaves the way back to its screen', async () => {
  jest.useFakeTimers();
  const onOwnPage = jest.fn();
  await open(undefined, { onOwnPage });
  act(() => jest.advanceTimersByTime(15_000));
  const late = view;
  screen.getByText('页面还没有打开，请稍候');
  expect([screen.queryByRole('progressbar'), onOwnPage.mock.calls]).toEqual([null, [[false]]]);
  act(() => late.onLoadEnd?.(true));
  expect(screen.queryByText('页面还没有打开，请稍候')).toBeNull();
  jest.useRealTimers();
});

it('a page that fails because the login has ended ends it in the app, too', async () => {
  appBaseConfigInfo.envName = 'local';
  const logOutNotice = jest.fn();
  const subscription = deviceEvents.addListener('logOutNotice', logOutNotice);
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => Response.json({ code: 401, msg: '登录已失效' }, { status: 401 }));
  await open();
  await act(async () => {
    view.onLoadEnd?.(false);
    for (let turns = 0; turns < 10; turns++) await new Promise(setImmediate);
  });
  expect(logOutNotice.mock.calls).toEqual([['登录已失效']]);
  subscription.remove();
});

it('what is booked while a page is on its way has it load again once it is there', async () => {
  await open();
  noteBooksChange();
  act(() => view.onLoadEnd?.(true));
  expect(call).toHaveBeenCalledWith('refresh');
});

it('a page that is shown again without a network says that it may be old, and loads once there is one', async () => {
  const isConnected = jest.spyOn(network, 'current').mockReturnValue(false);
  const connection = spyOnConnection();
  const page = new OpenPage();
  await open(undefined, {}, page);
  act(() => view.onLoadEnd?.(true));
  noteBooksChange();
  act(page.catchUp);
  expect([page.isOutdated(), call.mock.calls]).toEqual([true, []]);
  isConnected.mockReturnValue(true);
  act(() => {
    connection.setConnected(false);
    connection.setConnected(true);
  });
  expect([page.isOutdated(), call.mock.calls]).toEqual([false, [['refresh']]]);
  isConnected.mockRestore();
  connection.restore();
});

it('a page that has failed is tried again with the network, and when it is back on show', async () => {
  const connection = spyOnConnection();
  const page = new OpenPage();
  await open(undefined, {}, page);
  const isFailed = () => screen.queryByText('页面加载失败') !== null;
  const fail = () => act(() => view.onLoadEnd?.(false));
  fail();
  act(() => connection.setConnected(true));
  const withNetwork = isFailed();
  fail();
  noteBooksChange();
  act(page.catchUp);
  expect([withNetwork, isFailed()]).toEqual([false, false]);
  connection.restore();
});

it('a page that is there at once leaves no overlay', async () => {
  jest.mocked(WebView).mockImplementation(({ onLoadEnd }) => {
    // biome-ignore lint/correctness/useExhaustiveDependencies: it loads once
    useEffect(() => onLoadEnd?.(true), []);
    return <View />;
  });
  await open();
  expect(screen.queryByRole('progressbar')).toBeNull();
});

it("a page's load shows below whatever lies above the page, and takes away no overlay of a request", async () => {
  await open();
  expect(screen.getByRole('progressbar')).toBeTruthy();
  expect(Loading.isShown()).toBe(false);
  act(() => view.onLoadEnd?.(true));
  expect(screen.queryByRole('progressbar')).toBeNull();
  await send('showLoading');
  act(() => void Loading.waiting());
  await send('hideLoading');
  expect(screen.getByRole('progressbar')).toBeTruthy();
});
