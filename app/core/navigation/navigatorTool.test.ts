import { StackActions } from '@react-navigation/native';
import * as analytics from '../../platform/analytics';
import { routerConfig } from '../context/routerConfig';
import { navigatorTool, removeAnalyticsPage } from './navigatorTool';

jest.mock('../../platform/analytics', () => ({ beginLogPage: jest.fn(), endLogPage: jest.fn() }));

const dispatch = jest.fn();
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
  removeAnalyticsPage(navigatorTool.currentNavPageCount());
  jest.clearAllMocks();
});

test('a second push within 300 ms of the last accepted one is dropped whole', () => {
  tool().push('OrderDetail', { navMode: true });
  jest.advanceTimersByTime(299);
  navigatorTool.setProps({ navigation: { dispatch } }).push('CashHome');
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
  tool().push('CashHome', { analyticTitle: 'own', id: 1 });
  expect(dispatch).toHaveBeenLastCalledWith(StackActions.push('CashHome', { analyticTitle: 'own', id: 1 }));
});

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

test('a pop leaves the entries to the pages that unmount', () => {
  open('BuyerManage', 'BuyerDetail');
  tool().pop(2);
  expect(dispatch).toHaveBeenLastCalledWith(StackActions.pop(2));
  expect(navigatorTool.currentNavPageCount()).toBe(2);
  removeAnalyticsPage(1);
  expect(navigatorTool.getPageRouteName()).toBe('BuyerManage');
  removeAnalyticsPage(2);
  expect(navigatorTool.currentNavPageCount()).toBe(1);
});

test('a page pushed right after a pop keeps its entry when the popped one unmounts', () => {
  open('BuyerManage', 'BuyerDetail');
  tool().pop();
  tool().push('OrderDetail');
  removeAnalyticsPage(1);
  expect([navigatorTool.getPageRouteName(), navigatorTool.getPageRouteName(1)]).toEqual([
    'OrderDetail',
    'BuyerManage',
  ]);
});

test('the way to the first page ends every page, the top one first', () => {
  open('BuyerManage', 'BuyerDetail', 'OrderDetail');
  tool().popToTop();
  expect(jest.mocked(analytics.endLogPage).mock.calls.flat()).toEqual([
    '订单详情页面',
    '买家详情页面',
    '买家管理页面',
  ]);
  expect(navigatorTool.currentNavPageCount()).toBe(0);
});

test('title queries skip the lowest entry, route queries do not', () => {
  open('SearchController');
  expect(navigatorTool.currentPageIsSearch()).toBe(false);
  expect(navigatorTool.currentPageRouteNameIsEqualTo('SearchController')).toBe(true);
  open('CashHome', 'SearchController');
  expect(navigatorTool.currentPageIsSearch()).toBe(true);
  expect(navigatorTool.currentPageIsEqualTo('搜索页面', 0)).toBe(false);
  expect(navigatorTool.lastPageIsCashHome()).toBe(true);
  expect(navigatorTool.getPageRouteName(3)).toBe(false);
});

test('a refresh mark reaches every page of the route and is taken once', () => {
  open('OrderDetail', 'CashHome', 'OrderDetail');
  expect(navigatorTool.pageRouteNameIndex('OrderDetail')).toBe(2);
  navigatorTool.setPageNeedRefreshWithRouteName('OrderDetail', null);
  const refresh = jest.fn();
  expect(navigatorTool.currentPageRefreshBlock(refresh)).toBe(true);
  expect(refresh).toHaveBeenCalledWith(null);
  expect(navigatorTool.currentPageRefreshBlock(refresh)).toBe(false);
  removeAnalyticsPage(2);
  expect(navigatorTool.currentPageRefreshBlock()).toBe(true);
});

test('the parameters are a copy', () => {
  const params = tool().getParams<{ id: number }>();
  params.id = 8;
  expect(tool().getParams()).toEqual({ id: 7 });
});
