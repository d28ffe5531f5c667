/*
 * Mounts the shop and the day's prices directly, without a navigator, and plays the part of the
 * web page. The stub web view keeps its latest props in `view`, through which `send` delivers
 * messages as a page would. Navigation and toasts are spied on and do nothing, so the tests read
 * the outcome from the recorded calls.
 */
import { act, render, screen } from '@testing-library/react-native';
import { type ComponentType, useImperativeHandle } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { Toast } from '../base/common/components/VRNToast/Toast';
import { appBaseConfigInfo } from '../core/context/appBaseConfigInfo';
import { navigatorTool } from '../core/navigation/navigatorTool';
import { createAppStore } from '../core/store/createAppStore';
import { UserInfoManager } from '../login/UserInfoManager';
import { vrnEnv } from '../platform/vrnEnv';
import { WebView, type WebViewProps } from '../platform/webView';
import { UMShareModule } from '../platform/weChat';
import { DayPrice } from './DayPrice';
import { MyShop } from './myShop/MyShop';

const call = jest.fn();
const post = jest.fn();
let view: WebViewProps | undefined;

jest.mock('../platform/webView', () => ({ WebView: jest.fn() }));
jest.mocked(WebView).mockImplementation((props) => {
  view = props;
  // Gives the screens a handle to post to, so that answers to the page end up in the `post` mock.
  useImperativeHandle(props.ref, () => ({ call, post }), []);
  return <View />;
});

const host = 'https://statistics.example.invalid';
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const close = jest.spyOn(navigatorTool, 'close').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
/**
 * The least that a screen needs of its navigation here; it always counts as focused.
 */
const navigation = { dispatch: jest.fn(), isFocused: () => true };

async function open(screen: typeof MyShop | typeof DayPrice, params: object = {}) {
  const Screen = screen as ComponentType<object>;
  const { store } = await createAppStore();
  const props = { navigation, route: { key: 'a', name: 'a', params } };
  render(
    <Provider store={store}>
      <Screen {...props} />
    </Provider>,
  );
}

/**
 * The address lies on the statistics host, so the message comes from one of the app's own page
 * origins. The async `act` lets promises and state updates settle before the test goes on.
 */
const send = (name: string, data?: unknown) =>
  act(async () => view?.onMessage?.(JSON.stringify({ name, data }), `${host}/`));

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, so the stubs set up above work in
  // every test. `view` is no mock and has to be reset by hand.
  jest.clearAllMocks();
  view = undefined;
  appBaseConfigInfo.envName = 'portal';
  jest.spyOn(vrnEnv, 'isWXAppInstalled').mockImplementation((answer) => answer('{"success":true}'));
  // The "&" in the name shows whether it is encoded on its way into an address, and the differing
  // short name shows which of the two a text uses.
  UserInfoManager.getInstance().setUserInfo({ stallId: 102, stallName: '春&田', shortStallName: '春田' });
});

describe('the online shop', () => {
  // Three ways to have no page: an order without its number, an unknown `from`, and a stall
  // without a name.
  it.each([
    [{ from: 2 }, '春&田'],
    [{ from: 5 }, '春&田'],
    [{ from: 1 }, ''],
  ])('closes at once when opened with %j in the stall "%s"', async (params, stallName) => {
    UserInfoManager.getInstance().setUserInfo({ stallId: 102, stallName });
    await open(MyShop, params);
    // Still undefined means that the web view was never rendered, not even for a moment.
    expect(view).toBeUndefined();
    expect(toast).toHaveBeenCalledWith('请刷新页面重试');
    expect(close).toHaveBeenCalledTimes(1);
  });

  // Both the order number and the stall name hold an "&". Unencoded, 'XD&1' would be read back as
  // 'XD'.
  it('tells the page of an order which stall and order it is', async () => {
    await open(MyShop, { from: 2, orderNo: 'XD&1' });
    expect(screen.getByText('小店订单详情')).toBeTruthy();
    const { searchParams, pathname } = new URL(view?.uri ?? '');
    expect(pathname).toBe('/app-small-shop-order');
    // `getShopPage` writes only `action` and `orderNo`; the stall's name and the weight unit are
    // added on the way to the web view.
    expect(Object.fromEntries(searchParams)).toMatchObject({
      action: 'pushMsg',
      orderNo: 'XD&1',
      stallName: '春&田',
      weightUnit: '斤',
    });
  });

  // Six messages lead to four pushes: `from` 4 names no page, and 'constructor' is a member that
  // objects inherit, which a plain lookup in `shopMessages` would find.
  it('opens what the page links to', async () => {
    await open(MyShop, { from: 1 });
    await send('gotoOrderDetail', { orderNo: 'A1' });
    await send('gotoMemoDetail', { orderNo: 7 });
    await send('gotoLink', { from: '2', orderNo: 'XD1' });
    await send('gotoLink', { from: 3 });
    await send('gotoLink', { from: 4 });
    await send('constructor');
    expect(push.mock.calls).toEqual([
      ['OrderDetail', { p: 'A1' }],
      ['OrderDetailForCode', { p: '7' }],
      ['MyShop', { from: 2, orderNo: 'XD1' }],
      ['MyShop', { from: 3 }],
    ]);
    // Without data there is no order number, so the toast takes the place of a push.
    await send('gotoOrderDetail');
    expect(toast).toHaveBeenCalledWith('请刷新页面重试');
  });

  // The stubbed share answers with 200 at once. The page gets it as text with type 2, together
  // with the origins of both page hosts.
  it('shares the shop as a card, and hands the outcome to the page', async () => {
    const share = jest
      .spyOn(UMShareModule, 'shareWxMiniProgramWithImg')
      .mockImplementation((_card, answer) => answer(200));
    await open(MyShop, { from: 1 });
    await send('wxShareImage', { type: 2, imageBase64: 'AAAA' });
    expect(share.mock.calls[0][0]).toMatchObject({
      title: '春&田小店，新品到货，邀您来看看',
      page: 'pages/weShop/index?stallId=102',
      image: 'AAAA',
    });
    expect(post).toHaveBeenCalledWith('{"type":2,"data":"200"}', [host, 'https://finance.example.invalid']);
  });
});

describe('the prices of the day', () => {
  // The native way back has to be there until the app's own page has reported itself, and again as
  // soon as a foreign page takes its place.
  it('leave the screen to their own page alone', async () => {
    await open(DayPrice);
    const hasWayBack = () => screen.queryByText('返回') !== null;
    expect(hasWayBack()).toBe(true);
    act(() => view?.onOwnPage?.(true));
    expect(hasWayBack()).toBe(false);
    act(() => view?.onOwnPage?.(false));
    act(() => view?.onLoadEnd?.(true));
    expect(hasWayBack()).toBe(true);
  });

  // Without a title from the page the text is made with the short stall name, '春田' and not '春&田'.
  it.each([
    [{ path: 'pages/a', title: '菜价' }, '菜价'],
    [{ path: 'pages/a' }, '春田邀您关注每日菜价'],
  ])('share %j as "%s"', async (data, title) => {
    const share = jest.spyOn(UMShareModule, 'shareWxMiniProgram').mockImplementation();
    await open(DayPrice);
    await send('wxShare4DailyPrice', data);
    expect(share.mock.calls[0][0]).toMatchObject({ title, page: 'pages/a' });
  });
});
