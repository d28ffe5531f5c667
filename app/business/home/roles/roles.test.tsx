/*
 * Checks the home pages of the roles against a demo backend: what they ask for, what they show and
 * where taps lead. Each test sets the configuration, the person or the answers first and renders
 * afterwards, since the page sends its request when it appears. Navigation is replaced by a spy,
 * so the targets are read from its recorded calls. One table at the start checks the strip's items
 * without rendering anything.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { configManager } from '@/login/config/configManager';
import { homeEventKeys } from '@/login/homeEventKeys';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { Stall_Roles_Enum } from '@/login/stallRoles';
import { UserInfoManager } from '@/login/UserInfoManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { type Counter, openCounter } from '@/testing/openCounter';
import { readScreen } from '@/testing/readScreen';
import { StallOwnerHome } from '../owner/StallOwnerHome';
import { CashierHome } from './CashierHome';
import { SaleManagerHome } from './SaleManagerHome';
import { SupplierManagerHome } from './SupplierManagerHome';
import { createManagerSaleCounts, createSupplierSaleCounts } from './saleCounts';

// Takes the spies off again, so that a sale type or an open online shop made up in one test
// doesn't reach the next.
afterEach(() => jest.restoreAllMocks());

// Type 1 adds batches, type 2 goods and type 3 both. The goods never reach the suppliers, so for
// type 2 they are left with the two items that don't depend on the type.
test.each([
  [1, '销售数量 销售重量 已售批次', '销售数量 销售重量 已售批次'],
  [2, '销售数量 销售重量 已售货品', '销售数量 销售重量'],
  [3, '销售数量 销售重量 已售批次 已售货品', '销售数量 销售重量 已售批次'],
])('a stall of sale type %i tells its sale managers "%s", its suppliers "%s"', (type, manager, supplier) => {
  // The item lists read the sale type while they are being made, so the spy has to be in place
  // before they are called.
  jest.spyOn(UserInfoManager.getInstance(), 'getStallSaleType').mockReturnValue(type);
  const namesOf = (items: { desc: string }[]) => items.map(({ desc }) => desc).join(' ');
  // Empty figures are enough: which items there are depends on the sale type, not on the values.
  expect([namesOf(createManagerSaleCounts({})), namesOf(createSupplierSaleCounts({}))]).toEqual([
    manager,
    supplier,
  ]);
});

describe('with the demo backend', () => {
  let counter: Counter;
  // Only these two members are given; "as never" lets the object pass for a full navigation.
  const navigation = { dispatch: jest.fn(), isFocused: () => true } as never;
  // A function, because the spy is put in place anew before each test; a constant would hold on to
  // the method as it was before.
  const push = () => jest.mocked(navigatorTool.push);
  // Runs inside act, so that what the answers change is rendered before the next expectation
  // looks.
  const settle = () => act(() => counter.settled());
  const press = (text: string) => fireEvent.press(screen.getByText(text));
  // The ^ belongs to the first alternative only: a path passes if it starts with "index" or has
  // "workStat" anywhere. Other requests are left out and can't upset the expected lists.
  const asked = () => counter.requests.map(({ path }) => path).filter((path) => /^index|workStat/.test(path));
  // A part of the path is enough: 'vrnStat' catches 'vrnStat/data/duty/v410/workStat'. The data is
  // wrapped as a successful answer with code 200.
  const answer = (path: string, data: unknown) =>
    counter.disturb(path, () => Response.json({ code: 200, data }));
  // The event only sets the loading off; the second step waits for the answers. The void keeps act
  // from getting a return value, as this act is meant to be synchronous.
  const refresh = async () => {
    act(() => void deviceEvents.emit(homeEventKeys.HOME_REFRESH_KEY));
    await settle();
  };

  beforeEach(async () => {
    counter = await openCounter();
    // Records the calls and goes nowhere, so the tested page stays on the screen for the next tap.
    jest.spyOn(navigatorTool, 'push').mockImplementation();
    // The cash permission is what most pages here need; a test that needs more sets the list
    // again.
    resetPermissionList([CodeMappingCodePermission[Permission.PERMISSION_HOME_CASH]]);
  });

  // Returns only after the first answers have been drawn, so answers must be set up before it is
  // called.
  const show = async (home: ReactElement) => {
    render(<Provider store={counter.store}>{home}</Provider>);
    await settle();
  };
  // '2' turns memo orders on and '1' turns them off. The hand-over setting stays at '1' both
  // times, so shifts remain visible.
  const setMemos = (isOn: boolean) =>
    configManager.init({ config: { orderTransientType: isOn ? '2' : '1', handAccType: '1' } });

  it('shows a cashier the shift, with 0 for whatever is missing, and leads to what is behind it', async () => {
    setMemos(true);
    // The shift is null as a whole, not just empty, so this also covers the optional access to its
    // fields. The total comes as a string and must still get its separators.
    answer('vrnStat', { dutySaleVO: null, memoTotalCount: '3', totalCreditAmount: '-1234567.50' });
    await show(<CashierHome navigation={navigation} />);
    expect(asked()).toEqual(['vrnStat/data/duty/v410/workStat']);
    expect(screen.getByText('-1,234,567.50')).toBeTruthy();
    expect(screen.getByText('(0单)')).toBeTruthy();
    press('赊欠分享');
    press('当班收银统计');
    press('当班实收');
    press('3单');
    // Expected twice in a row, since the title and the amount below it lead to the same shift.
    const shift = ['EmployeeClassesDetail', { type: 'classesOnDutyEmploy', employUid: 1 }];
    // The whole list is compared, so the order of the four taps counts and an extra push would
    // fail, too.
    expect(push().mock.calls).toEqual([['TotalCreditList'], shift, shift, ['OrderManage', { tabIndex: 0 }]]);
  });

  it('asks for a seller’s own figures, and hides shifts and memo orders where the stall has none', async () => {
    // The two settings under test: '1' means no memo orders, '3' no shifts.
    configManager.init({ config: { orderTransientType: '1', handAccType: '3' } });
    // The role alone makes the page choose the other request, and it must be set before the page
    // is rendered.
    const seller = { stallId: 102, personId: 4, roles: [Stall_Roles_Enum.STALL_SELLGOODS] };
    UserInfoManager.getInstance().setUserInfo(seller);
    // A count does come, so the missing memo card is due to the configuration and not to a lack of
    // figures.
    answer('index/sellGoods', { memoTotalCount: 3 });
    await show(<CashierHome navigation={navigation} />);
    expect(asked()).toEqual(['index/sellGoods']);
    expect(screen.queryByText('当班收银统计')).toBeNull();
    expect(screen.queryByText('未收银码单')).toBeNull();
  });

  it('counts the waiting orders of the small shop anew for cashiers, too', async () => {
    jest.spyOn(configManager, 'getOpenOnlineShop').mockReturnValue(true);
    // The test gives this second permission along with an open online shop before it expects a
    // count.
    const codes = [Permission.PERMISSION_HOME_CASH, Permission.PERMISSION_MYSHOP];
    resetPermissionList(codes.map((permission) => CodeMappingCodePermission[permission]));
    await show(<CashierHome navigation={navigation} />);
    // Two different numbers, because a count kept from the first round would otherwise pass the
    // second.
    for (const count of [3, 2]) {
      answer('index/pendingReserveOrderCount', count);
      await refresh();
      // Is an expectation in itself: getByText throws if the text isn't there exactly once.
      screen.getByText(String(count));
    }
  });

  it('leads a sale manager from the figures to the orders and goods of the day', async () => {
    setMemos(true);
    answer('index/saler', { saleAmount: '4922.00', saleCount: 8, creditAmount: 189, memoCount: 4 });
    await show(<SaleManagerHome navigation={navigation} />);
    // One tap each on the sales cell, the credit cell, the strip and the waiting orders, in the
    // order of the pushes expected below.
    for (const name of ['4922.00', '赊欠额', '销售数量', '4单']) press(name);
    expect(push().mock.calls).toEqual([
      ['OrderManage', { type: 'day' }],
      ['OrderManage', { type: 'day', searchType: 'CREDIT' }],
      ['PublicWeb', { title: '今日销售统计', url: 'app-sale-manager-statistic?selectTime=today' }],
      ['OrderManage', { tabIndex: 0 }],
    ]);
    expect(screen.getByRole('button', { name: '开单' })).toBeTruthy();
    expect(screen.queryByText('商行未开通码单功能')).toBeNull();
  });

  it('says that there are no memo orders, and then leads nowhere', async () => {
    // Must come before the rendering, which is to find memo orders switched off from the start.
    setMemos(false);
    answer('index/supplier', { saleAmount: 12, memoCount: 0 });
    await show(<SupplierManagerHome navigation={navigation} />);
    expect(screen.getByText('商行未开通码单功能')).toBeTruthy();
    // The strip is left out on purpose of the list: its items lead to the statistics with or
    // without memo orders, and would add a push.
    for (const name of ['12', '赊欠额', '0单']) press(name);
    expect(push()).not.toHaveBeenCalled();
    expect(screen.queryByRole('button', { name: '开单' })).toBeNull();
  });

  // The last two columns are the end of the path that gets the figures and the figures themselves.
  // The amount is 77 for each role, under the field its page reads, once as a string and otherwise
  // as a number.
  it.each([
    ['an owner', StallOwnerHome, '/index', { todaySaleAmount: '77' }],
    ['a cashier', CashierHome, '/workStat', { dutySaleVO: { paymentAmount: 77 } }],
    ['a sale manager', SaleManagerHome, '/index/saler', { saleAmount: 77 }],
    ['a supplier', SupplierManagerHome, '/index/supplier', { saleAmount: 77 }],
  ])('shows %s no 0 that nobody has told, and says what may be old', async (_, Home, path, figures) => {
    const network = jest.mocked(fetch);
    setMemos(true);
    // Each request is refused with a message, so the page has never had any figures when the first
    // expectations run.
    network.mockImplementation(async () => Response.json({ code: 4001, msg: '统计维护中' }));
    await show(<Home navigation={navigation} />);
    // Finds texts that begin with 0 or (0, such as an amount of 0 or the count '(0单)'; an unknown
    // figure has to read '--' instead.
    expect(readScreen().page.filter((text) => /^\(?0/.test(text))).toEqual([]);
    expect(screen.getAllByText('--').length).toBeGreaterThan(1);
    screen.getByText('统计维护中');

    // Only the page's own path gets figures, the others get null. Matching the end keeps the
    // owner's '/index' apart from '/index/saler'.
    network.mockImplementation(async (url) => {
      const data = String(url).endsWith(path) ? { ...figures, totalCreditAmount: 88 } : null;
      return Response.json({ code: 200, data });
    });
    // The button of the refusal must load again, and disappear once that has worked.
    press('重新刷新');
    await settle();
    for (const figure of ['77', '88']) screen.getByText(figure);
    expect(screen.queryByText('重新刷新')).toBeNull();

    // This time figures are there already: a failed refresh has to keep 77 and 88 and add the
    // notice, not fall back to '--'.
    network.mockImplementation(async () => new Response('', { status: 500 }));
    await refresh();
    for (const text of ['77', '88', '刷新失败，数据可能不是最新']) screen.getByText(text);
  });

  it('asks no more once somebody else is logged in', async () => {
    await show(<SupplierManagerHome navigation={navigation} />);
    // Changes the person while the page of the former one is still mounted; the refresh that
    // follows must not send a second request.
    UserInfoManager.getInstance().setUserInfo({ stallId: 105, personId: 1 });
    await refresh();
    // The one request is that of the first rendering.
    expect(asked()).toHaveLength(1);
  });

  it('says that nobody can sell while the configuration doesn’t come, and asks for it at once', async () => {
    // Without a config at all, unlike the tests that switch single settings off.
    configManager.init({});
    // Fakes setTimeout and its kin, so that the wait can be skipped, but leaves real what promises
    // and answers need to move on; otherwise settle could wait for ever.
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'performance', 'Date'] });
    await show(<CashierHome navigation={navigation} />);
    // Not at once: the notice may appear only after the configuration has had its time, here 3000
    // ms.
    expect(screen.queryByText('商行配置未加载，暂时不能开单')).toBeNull();
    act(() => jest.advanceTimersByTime(3000));
    // Other answers are good: that says nothing of the configuration.
    await refresh();
    screen.getByText('商行配置未加载，暂时不能开单');
    // Asks for the configuration without a further wait; afterwards the notice is gone and the
    // cash button is back.
    press('重新加载');
    await settle();
    expect(screen.queryByText('商行配置未加载，暂时不能开单')).toBeNull();
    screen.getByRole('button', { name: '开单' });
    jest.useRealTimers();
  });
});
