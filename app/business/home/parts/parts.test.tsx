/*
 * Checks the title of the stall, the choice of quick entries, the count on the small shop and the
 * switch between stalls. The first two are plain functions tested by tables. The others are drawn
 * with a real store against the demo backend, whose answers a test can replace and whose requests
 * it can count. Permissions, configuration and user info are shared by the whole app, so the tests
 * set what they need before they look.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { appActionTypes } from '@/login/appActionTypes';
import { configManager } from '@/login/config/configManager';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { type Counter, openCounter, refuse } from '@/testing/openCounter';
import { getHomeTitle } from '../getHomeTitle';
import { homeActionTypes, SWITCH_TAB, TABS } from '../state';
import { HomeHeader } from './HomeHeader';
import { HomeQuickEntry } from './HomeQuickEntry';
import { getHomeEntries } from './homeEntries';

const {
  PERMISSION_INPUT_CREDIT_ORDER: CREDIT,
  PERMISSION_BUYER_REPAYMENT: REPAY,
  PERMISSION_SETTLEMENT_BILL_MANAGER: SETTLE,
  PERMISSION_MYSHOP: SHOP,
} = Permission;
/**
 * Takes the keys that the code asks for and turns them into the codes in which permissions are
 * held.
 */
const allow = (...keys: (typeof CREDIT | typeof REPAY | typeof SETTLE | typeof SHOP)[]) =>
  resetPermissionList(keys.map((key) => CodeMappingCodePermission[key]));

test.each([
  ['', '我的商行'],
  ['  ', '我的商行'],
  ['13800000001', '我的商行'],
  ['青禾', '青禾'],
])('the stall named "%s" is shown as %s', (name, title) =>
  expect(getHomeTitle(name, '13800000001')).toBe(title),
);

// Each row gives a viewer, the permissions and the titles in their expected order. The cashier
// loses only 录赊欠, while a new user keeps it in spite of being a cashier, and gets 快速还款 without the
// permission for it.
test.each([
  ['everything', {}, [CREDIT, REPAY, SETTLE, SHOP], '录赊欠 录收支 快速还款 结算单分享 我的小店'],
  ['a cashier', { isCashier: true }, [CREDIT, REPAY, SETTLE, SHOP], '录收支 快速还款 结算单分享 我的小店'],
  ['nothing', {}, [], '录收支'],
  ['a new user', { newUser: true, isCashier: true }, [CREDIT], '录赊欠 快速还款'],
  ['a stall without batches', { saleType: 2 }, [SETTLE], '录收支'],
])('the quick entries of %s', (_, viewer, permissions, titles) => {
  configManager.init({ config: { openOnlineShop: 'true' } });
  allow(...permissions);
  // The viewer is spread last, so a row names only what differs from a full user of a stall with
  // batches.
  const names = getHomeEntries({ isCashier: false, saleType: 3, ...viewer });
  expect(names.map((name) => titleOf[name]).join(' ')).toBe(titles);
});

/**
 * Written out here and not read from `homeEntries`, so the table above stays readable. It is
 * filled before the tests run, though it stands below them.
 */
const titleOf = {
  creditImport: '录赊欠',
  spendImport: '录收支',
  quickRepay: '快速还款',
  statementShare: '结算单分享',
  myshop: '我的小店',
};

describe('with the demo backend', () => {
  let counter: Counter;
  let isFocused: boolean;
  const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
  // `isFocused` is read at each call, so a test can leave the page after the part has been drawn.
  const navigation = { dispatch: jest.fn(), isFocused: () => isFocused } as never;
  const settle = () => act(() => counter.settled());

  beforeEach(async () => {
    isFocused = true;
    counter = await openCounter();
    const person = UserInfoManager.getInstance().getUserInfo() ?? {};
    UserInfoManager.getInstance().setUserInfo({ ...person, orgId: 1, stallName: '青禾', saleType: 3 });
    const userInfo = UserInfoManager.getInstance().getUserInfo();
    if (userInfo) counter.store.dispatch({ type: appActionTypes.LOGGED_IN, userInfo });
  });

  // `LayerHost` stands beside the part because popups are drawn there; without it the list of
  // stalls couldn't be found on the screen.
  const show = async (part: ReactElement) => {
    render(
      <Provider store={counter.store}>
        {part}
        <LayerHost />
      </Provider>,
    );
    await settle();
  };

  it('counts the orders of the small shop up to 99', async () => {
    allow(SHOP);
    configManager.init({ config: { openOnlineShop: 'true' } });
    await show(<HomeQuickEntry navigation={navigation} />);
    const count = (reserveOrderCount: number | string) =>
      act(() => {
        counter.store.dispatch({ type: homeActionTypes.RESERVE_ORDER_COUNT, data: { reserveOrderCount } });
      });
    // 99 is the last number shown as it is. The count may also come as text.
    for (const [given, shown] of [
      [99, '99'],
      ['100', '99+'],
    ] as const) {
      count(given);
      expect(screen.getByText(shown)).toBeTruthy();
    }
    // At zero there is no badge at all, so no digit may be left on the screen.
    count(0);
    expect(screen.queryByText(/\d/)).toBeNull();
    fireEvent.press(screen.getByText('我的小店'));
    expect(push).toHaveBeenCalledWith('MyShop', { from: 1 });
  });

  it('changes the stall only when another one is confirmed', async () => {
    await show(<HomeHeader navigation={navigation} hideMessage />);
    // One id is text and one a number, to show that the open stall is found either way.
    const stalls = [
      { stallId: '102', stallName: '青禾蔬菜商行' },
      { stallId: 105, stallName: '春田果蔬' },
    ];
    const asked = () => counter.requests.filter(({ path }) => path.includes('switchover')).length;
    const open = async () => {
      counter.disturb('org/stall/list', () => Response.json({ code: 200, data: stalls }));
      // Each opening sets the clock five seconds further, so the second press on the name doesn't
      // follow closely on the first.
      jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 5000);
      fireEvent.press(screen.getByText('青禾'));
      await settle();
    };
    await open();
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('青禾蔬菜商行');
    fireEvent.press(screen.getByText('确定'));
    await settle();
    // Confirming the stall that is open already sends no request, but still closes the popup.
    expect([asked(), screen.queryByText('切换商行')]).toEqual([0, null]);

    await open();
    fireEvent.press(screen.getByText('春田果蔬'));
    fireEvent.press(screen.getByText('确定'));
    await settle();
    expect(asked()).toBe(1);
  });

  it('doesn’t show a list of stalls that was refused as an empty one', async () => {
    await show(<HomeHeader navigation={navigation} hideMessage />);
    // Only the list is refused, after the header has been drawn, so the page itself has loaded
    // normally.
    counter.disturb('org/stall/list', refuse);
    fireEvent.press(screen.getByText('青禾'));
    await settle();
    expect(screen.queryByText('切换商行')).toBeNull();
  });

  it.each([
    ['a page lies above the home page', () => (isFocused = false)],
    ['another tab is open', () => counter.store.dispatch({ type: SWITCH_TAB, tab: TABS.PERSON })],
  ])('opens no list of stalls once %s', async (_, leave) => {
    await show(<HomeHeader navigation={navigation} hideMessage />);
    fireEvent.press(screen.getByText('青禾'));
    // The person leaves after the tap but before the answer is awaited, which is the moment the
    // check in `showChangeStall` is for.
    act(() => void leave());
    await settle();
    expect(screen.queryByText('切换商行')).toBeNull();
  });
});
