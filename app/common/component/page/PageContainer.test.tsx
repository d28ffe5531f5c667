/*
 * Drives the page frame inside a real navigator with fake timers, and checks focus handlers, the
 * order in which the back key is answered, header items and the network bars. Most tests open a
 * list over a first page and then a detail page over the list. The pages publish their navigation
 * objects in module variables while rendering, and the helpers push and close through these. Each
 * helper waits a second after a move so that the navigator can finish it.
 */
import 'react-native-gesture-handler/jestSetup';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { PageStack } from '@/core/navigation/PageStack';
import type { PageNavigation, PageProps } from '@/core/navigation/pageProps';
import { deviceEvents } from '@/platform/deviceEvents';
import { vrnEnv } from '@/platform/vrnEnv';
import { LayerHost } from '../layers/LayerHost';
import { showPopupWithContent } from '../popup/showPopupWithContent';
import { NetworkErrorBar, NoInternetBar } from './NetworkBars';
import { PageContainer, type PageContainerProps } from './PageContainer';

/**
 * Shared by all tests and spread into the list page's props; the calls are cleared before each
 * test.
 */
const list = { onDidFocus: jest.fn(), refreshPage: jest.fn() };
/**
 * The first page sets this and the list page then overwrites it, so `openList` pushes from the
 * first page and `openDetail` from the list.
 */
let listNavigation: PageNavigation;
let detailNavigation: PageNavigation;
/**
 * Read when the detail page renders, so it has to be set before the push.
 */
let detail: PageContainerProps = {};

function Home({ navigation }: PageProps) {
  listNavigation = navigation;
  return <Text>首页</Text>;
}

function OrderList({ navigation }: PageProps) {
  listNavigation = navigation;
  return (
    <PageContainer {...list}>
      <Text>订单列表</Text>
    </PageContainer>
  );
}

function OrderDetail({ navigation }: PageProps) {
  detailNavigation = navigation;
  return (
    <PageContainer {...detail}>
      <Text>订单详情</Text>
    </PageContainer>
  );
}

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const pressBackKey = () => act(() => deviceEvents.emit('hardwareBackPress'));

/** A list page opened from a first page, as in the app, so that each has its entry in the page stack. */
function openList() {
  // The layer host stands beside the navigation container, so popups and dialogs are drawn outside
  // the pages, and the frame has to look for them when the back key is pressed.
  render(
    <>
      <NavigationContainer>
        <PageStack.Navigator
          initialRouteName="Tabbar"
          screenOptions={{ headerShown: false }}
          chooseTransition={() => ({})}
        >
          <PageStack.Screen name="Tabbar" component={Home} />
          <PageStack.Screen name="OrderManage" component={OrderList} />
          <PageStack.Screen name="OrderDetail" component={OrderDetail} />
        </PageStack.Navigator>
      </NavigationContainer>
      <LayerHost />
    </>,
  );
  wait(1000);
  act(() => navigatorTool.setProps({ navigation: listNavigation }).push('OrderManage'));
  wait(1000);
}

function openDetail(props: PageContainerProps = {}) {
  detail = props;
  act(() => navigatorTool.setProps({ navigation: listNavigation }).push('OrderDetail', { p: 1 }));
  wait(1000);
}

function closeDetail() {
  act(() => navigatorTool.close({ navigation: detailNavigation }));
  wait(1000);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => {
  // Timers that are still pending run inside act while the fake clock is in place, so none of
  // their updates leaks into the next test.
  act(() => jest.runOnlyPendingTimers());
  jest.useRealTimers();
});

it('takes the refresh mark that a page left for it, once, in place of its focus handler', () => {
  openList();
  // Opening the list is its first focus, and no mark is waiting, so the ordinary handler runs.
  expect(list.onDidFocus).toHaveBeenCalledTimes(1);

  openDetail();
  // The mark is addressed by route name and left while the list is covered; the list takes it when
  // it gets the focus back.
  navigatorTool.setPageNeedRefreshWithRouteName('OrderManage', { orderNo: 'A1' });
  closeDetail();
  expect(list.refreshPage.mock.calls).toEqual([[{ orderNo: 'A1' }]]);
  expect(list.onDidFocus).toHaveBeenCalledTimes(1);

  // The second return finds no mark, since the first one used it up: `onDidFocus` rises from 1 to
  // 2 and `refreshPage` stays at 1.
  openDetail();
  closeDetail();
  expect(list.refreshPage).toHaveBeenCalledTimes(1);
  expect(list.onDidFocus).toHaveBeenCalledTimes(2);
  // The count is 1 with the first page and the list both still on the stack.
  expect(navigatorTool.currentNavPageCount()).toBe(1);
});

it('gives the back key to an open popup, then to the page, and then to the navigator', () => {
  openList();
  const blockSideslipBack = jest.fn(() => true);
  openDetail({ blockSideslipBack });
  act(() => showPopupWithContent(<Text>选择单位</Text>));

  // Closing a layer uses up the press, so the page isn't even asked.
  pressBackKey();
  expect(screen.queryByText('选择单位')).toBeNull();
  expect(blockSideslipBack).not.toHaveBeenCalled();

  // Nothing lies above the page now. It is asked and answers true, which keeps the press from the
  // navigator.
  pressBackKey();
  wait(1000);
  expect(screen.getByText('订单详情')).toBeTruthy();

  // With false from the page the press goes on to the navigator, which pops it.
  blockSideslipBack.mockReturnValue(false);
  pressBackKey();
  wait(1000);
  expect(screen.queryByText('订单详情')).toBeNull();
});

// By default one press closes the dialog and ends there. With the flag set, the frame goes on
// after the dialog, finds no further layer and no objection from the page, and lets the navigator
// pop it.
it.each([
  [undefined, true],
  [true, false],
])('with backLeavesWithDialogs %s the press that closes a dialog keeps the page: %s', (leaves, stays) => {
  openList();
  openDetail({ backLeavesWithDialogs: leaves });
  act(() => Modal.showTip({ message: '库存不足' }));
  pressBackKey();
  wait(1000);
  expect(screen.queryByText('库存不足')).toBeNull();
  expect(screen.queryByText('订单详情') !== null).toBe(stays);
});

// The item has no handler, so the header closes the page whose navigation context it is drawn in.
it('leaves by a back item that says nothing else', () => {
  openList();
  openDetail({ leftItem: { layout: 'back' } });
  fireEvent.press(screen.getByText('返回'));
  wait(1000);
  expect(screen.queryByText('订单详情')).toBeNull();
  expect(screen.getByText('订单列表')).toBeTruthy();
});

it('drops the second press on a header item while the page is leaving', () => {
  const onPress = jest.fn();
  // The item's own handler replaces the popping, so the page stays and can be pressed again, and
  // no navigator is needed.
  render(<PageContainer title="买家详情" leftItem={{ layout: 'back', onPress }} />);
  fireEvent.press(screen.getByText('返回'));
  // 1900 ms lie within the interval of 2000, so the next press is dropped.
  wait(1900);
  fireEvent.press(screen.getByText('返回'));
  expect(onPress).toHaveBeenCalledTimes(1);
  // 1900 + 100 = 2000 ms after the first press, the next one counts. The dropped press must not
  // start the interval anew, or this one would be lost as well.
  wait(100);
  fireEvent.press(screen.getByText('返回'));
  expect(onPress).toHaveBeenCalledTimes(2);
});

it('refreshes from the network bar that offers it, and only from that one', () => {
  const againRefresh = jest.fn();
  render(
    <>
      <NoInternetBar againRefresh={againRefresh} />
      <NetworkErrorBar againRefresh={againRefresh} />
    </>,
  );
  // The bar calls this where the platform isn't iOS, so the test relies on that flag being false.
  // The empty mock replaces the native call.
  const openNetSettings = jest.spyOn(vrnEnv, 'openNetSettings').mockImplementation();
  fireEvent.press(screen.getByText('去设置网络'));
  expect(openNetSettings).toHaveBeenCalledTimes(1);
  // The bar for a missing connection accepts `againRefresh` but doesn't use it; its button leads
  // to the settings.
  expect(againRefresh).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('重新刷新'));
  expect(againRefresh).toHaveBeenCalledTimes(1);
});
