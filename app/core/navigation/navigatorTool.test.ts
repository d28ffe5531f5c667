/*
 * Drives the one navigatorTool of the app against a stack of test pages, and checks what it
 * dispatches, which entries pageStack keeps and what analytics is told. The tool, its guard
 * against double taps and routerConfig outlive a test, so beforeEach lets the guard run out and
 * opens a new stack. Time is faked: a push soon after another one is accepted only once the clock
 * has been moved on by 300 ms.
 */
import { StackActions } from '@react-navigation/native';
import * as analytics from '@/platform/analytics';
import { openTestPages } from '@/testing/openTestPages';
import { routerConfig } from '../context/routerConfig';
import { navigatorTool, type PlacedPage } from './navigatorTool';
import { endClosedPages, pageStack } from './pageEntries';

jest.mock('@/platform/analytics', () => ({ beginLogPage: jest.fn(), endLogPage: jest.fn() }));

let pages: ReturnType<typeof openTestPages>;
let dispatch: (typeof pages)['dispatch'];
/**
 * Sets the caller anew each time, since dispatch belongs to the stack of the current test.
 */
const tool = () => navigatorTool.setProps({ navigation: { dispatch }, route: { params: { id: 7 } } });

/** Pushes in turn, each after the guard of the one before. */
function open(...names: string[]) {
  for (const name of names) {
    tool().push(name);
    jest.advanceTimersByTime(300);
  }
}

beforeAll(() => {
  jest.useFakeTimers();
});

beforeEach(() => {
  jest.advanceTimersByTime(1000);
  pages = openTestPages();
  ({ dispatch } = pages);
  // Comes before the mocks are cleared, so that pages left from the last test aren't counted as
  // ended in this one.
  endClosedPages();
  jest.clearAllMocks();
});

test('a second push within 300 ms of the last accepted one is dropped whole', () => {
  tool().push('OrderDetail', { p: 1, navMode: true });
  jest.advanceTimersByTime(299);
  navigatorTool.setProps({ navigation: { dispatch } }).push('CashHome');
  // The transition is set behind the guard. Had the dropped push got that far, its missing navMode
  // would have made this false.
  expect(routerConfig.navMode).toBe(true);
  expect(dispatch).toHaveBeenCalledTimes(1);
  // The dropped push didn't prolong the wait.
  jest.advanceTimersByTime(1);
  tool().push('CashHome');
  expect(dispatch).toHaveBeenCalledTimes(2);
  expect(routerConfig.navMode).toBe(false);
});

test('a page gets its title unless the caller names one', () => {
  open('CashHome');
  expect(dispatch).toHaveBeenLastCalledWith(StackActions.push('CashHome', { analyticTitle: '收银主页' }));
  tool().push('BuyerDetail', { analyticTitle: 'own', buyerId: 1 });
  expect(dispatch).toHaveBeenLastCalledWith(
    StackActions.push('BuyerDetail', { analyticTitle: 'own', buyerId: 1 }),
  );
});

// PublicWeb is pushed but enters itself later, and Privacy goes the way of the login routes, which
// adds no entry. toString exists on every plain object, so a lookup without Object.hasOwn would
// take it for a route.
test.each([
  ['CashHome', 1, 1],
  ['PublicWeb', 1, 0],
  ['Privacy', 1, 0],
  ['ServeList', 0, 0],
  ['toString', 0, 0],
])('push of %s: %i page, %i entry', (name, pages, entries) => {
  open(name);
  expect(dispatch).toHaveBeenCalledTimes(pages);
  expect(navigatorTool.currentNavPageCount()).toBe(entries);
});

test('a popped page is out at once, and a page pushed right after it has its own entry', () => {
  open('BuyerManage', 'BuyerDetail');
  navigatorTool.setPageNeedRefreshWithRouteName('BuyerManage');
  navigatorTool.close({ navigation: { dispatch } });
  expect(navigatorTool.getPageRouteName()).toBe('BuyerManage');
  tool().push('BuyerDetail', { buyerId: 1 });
  // Two pages of the same route have been open by now, and only the closed one may be ended.
  endClosedPages();
  expect([navigatorTool.getPageRouteName(), navigatorTool.getPageRouteName(1)]).toEqual([
    'BuyerDetail',
    'BuyerManage',
  ]);
  expect(jest.mocked(analytics.endLogPage).mock.calls).toEqual([['买家详情页面']]);
  expect(navigatorTool.currentPageRefreshBlock()).toBe(false);
});

test('a page without an entry leaves the mark of the page below alone', () => {
  open('EmployeeManage');
  // Dispatched past the tool, so this page lies on top without an entry.
  dispatch(StackActions.push('EmployeeDetail'));
  navigatorTool.setPageNeedRefreshWithRouteName('EmployeeManage');
  expect(navigatorTool.currentPageRefreshBlock()).toBe(false);
  navigatorTool.close({ navigation: { dispatch } });
  expect(navigatorTool.currentPageRefreshBlock()).toBe(true);
});

// Counted downwards from Gathering, ShopCar is 1, OrderDetail 2 and BuyerDetail 3. Closing through
// ShopCar takes 1 + 1 = 2 pages, going back to OrderDetail takes 2, to the first 4 - 1 = 3, and
// home all 4. A route that isn't open gives -1, and take raises the count to 1, so Gathering goes
// in any case.
test.each<[string, (page: PlacedPage) => void, string]>([
  ['itself', (page) => navigatorTool.close(page, { navMode: true }), 'BuyerDetail OrderDetail ShopCar'],
  ['with the cart', (page) => navigatorTool.closeThrough(page, 'ShopCar'), 'BuyerDetail OrderDetail'],
  [
    'without a picker',
    (page) => navigatorTool.closeThrough(page, 'AddBuyer'),
    'BuyerDetail OrderDetail ShopCar',
  ],
  [
    'down to the order',
    (page) => navigatorTool.goBackTo(page, ['BuyerDetail', 'OrderDetail']),
    'BuyerDetail OrderDetail',
  ],
  [
    'down to no order',
    (page) => navigatorTool.goBackTo(page, ['OrderManage']),
    'BuyerDetail OrderDetail ShopCar',
  ],
  ['down to the first', (page) => navigatorTool.goBackToFirst(page), 'BuyerDetail'],
  ['down to the tabs', (page) => navigatorTool.goHome(page), ''],
])('a page below another one closes once: %s', (_way, leave, below) => {
  pages = openTestPages('BuyerDetail', 'OrderDetail', 'ShopCar', 'Gathering');
  // Taken while Gathering is on top, so its key still names that page once others lie above.
  const page = pages.topProps({});
  pages.open('Message');
  // This second OrderDetail lies above the page that leaves, and must not pass for the nearest
  // one.
  pages.open('OrderDetail');
  leave(page);
  leave(page);
  // Splitting an empty text gives one empty name, which the filter drops.
  const left = [...below.split(' ').filter(Boolean), 'Message', 'OrderDetail'];
  expect(pageStack().map(({ routeName }) => routeName)).toEqual(left);
  // Whoever leaves the page on top next chooses how it moves.
  expect(routerConfig.navMode).toBe(false);
});

test('the way to the first page ends every page, the top one first', () => {
  open('BuyerManage', 'BuyerDetail', 'OrderDetail');
  navigatorTool.goHome(pages.topProps({}));
  expect(navigatorTool.currentNavPageCount()).toBe(0);
  endClosedPages();
  // Three calls in all also show that no page was ended merely by being covered.
  expect(jest.mocked(analytics.endLogPage).mock.calls.flat()).toEqual([
    '订单详情页面',
    '买家详情页面',
    '买家管理页面',
  ]);
});

test('title queries skip the lowest entry, route queries do not', () => {
  open('SearchController');
  expect(navigatorTool.currentPageIsSearch()).toBe(false);
  expect(navigatorTool.currentPageRouteNameIsEqualTo('SearchController')).toBe(true);
  // The entries are now SearchController at 0, CashHome at 1 and SearchController at 2. The title
  // matches at 0 as well but doesn't count there, and three steps back from 2 lead to -1, where no
  // entry is.
  open('CashHome', 'SearchController');
  expect(navigatorTool.currentPageIsSearch()).toBe(true);
  expect(navigatorTool.currentPageIsEqualTo('搜索页面', 0)).toBe(false);
  expect(navigatorTool.lastPageIsCashHome()).toBe(true);
  expect(navigatorTool.getPageRouteName(3)).toBe(false);
});

test('a refresh mark reaches every page of the route and is taken once', () => {
  open('OrderDetail', 'CashHome', 'OrderDetail');
  expect(navigatorTool.pageRouteNameIndex('OrderDetail')).toBe(2);
  // Marks the entries at 0 and 2. The mark is a flag of its own, so null is handed to the callback
  // like any other value.
  navigatorTool.setPageNeedRefreshWithRouteName('OrderDetail', null);
  const refresh = jest.fn();
  expect(navigatorTool.currentPageRefreshBlock(refresh)).toBe(true);
  expect(refresh).toHaveBeenCalledWith(null);
  expect(navigatorTool.currentPageRefreshBlock(refresh)).toBe(false);
  // Takes the entries at 2 and 1 away; the lowest one still has its mark, as only the top one's
  // was taken.
  navigatorTool.closeSeveral({ navigation: { dispatch } }, 2);
  expect(navigatorTool.currentPageRefreshBlock()).toBe(true);
});

test('the parameters are a copy', () => {
  const params = tool().getParams<{ id: number }>();
  params.id = 8;
  expect(tool().getParams()).toEqual({ id: 7 });
});
