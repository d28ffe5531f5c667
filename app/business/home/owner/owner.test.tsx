/*
 * Checks the owner's home page at two levels. The first tests call the builders of items and the
 * trend scale directly, with the stall's edition and sale type set by spies. The others render
 * components on a store with a demo backend, whose replies disturb() can replace, and look at the
 * screen, the store or the recorded navigation. Since requests run in the background, nearly each
 * step there has to settle before its outcome is read.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { configManager } from '@/login/config/configManager';
import { fetchConfig } from '@/login/configActions';
import { myActionTypes } from '@/login/state';
import { UserInfoManager } from '@/login/UserInfoManager';
import { vrnEnv } from '@/platform/vrnEnv';
import { WechatModule } from '@/platform/weChat';
import { type Counter, openCounter } from '@/testing/openCounter';
import { spyOnConnection } from '@/testing/spyOnConnection';
import { getBusinessDetail, getIncomeTrend } from '../homeFigures';
import { homeActionTypes, SWITCH_TAB, TABS } from '../state';
import { createHomeBusinessDataWithData, createSaleCountDataListWithData } from './businessFigures';
import { HomeAdBanner } from './HomeAdBanner';
import { HomeBusinessPanel } from './HomeBusinessPanel';
import { StallOwnerHome } from './StallOwnerHome';
import { getTrendScale, placeOf } from './trendScale';

/**
 * Editions as getStallType gives them. 5 and 8 are among the plain editions, so their rows expect
 * no profits although sale type 3 would show both.
 */
const BASIC = 5;
const PROFESSIONAL = 2;
const CONVENIENT = 8;

const user = UserInfoManager.getInstance();
/**
 * Fixes edition and sale type for all calls until the mocks are restored.
 */
const beStall = (type: number, saleType: number) => {
  jest.spyOn(user, 'getStallType').mockReturnValue(type);
  jest.spyOn(user, 'getStallSaleType').mockReturnValue(saleType);
};
// Without this, the stall or the navigation mocked in one test would carry over into the next.
afterEach(() => jest.restoreAllMocks());

test.each([
  [PROFESSIONAL, 1, false, '代卖收益'],
  [PROFESSIONAL, 2, false, '自营利润'],
  [PROFESSIONAL, 3, false, '自营利润 代卖收益'],
  [PROFESSIONAL, 4, false, ''],
  [PROFESSIONAL, 4, true, '自营利润'],
  [PROFESSIONAL, 5, false, '代卖收益'],
  [PROFESSIONAL, 5, true, '自营利润 代卖收益'],
  [BASIC, 3, true, ''],
  [CONVENIENT, 3, true, ''],
])(
  'edition %i with sale type %i and batch profits %s shows the profits "%s"',
  (type, saleType, isOn, names) => {
    beStall(type, saleType);
    jest.spyOn(configManager, 'getOldBatchProfit').mockReturnValue(isOn);
    // No figures are needed, because they don't decide which items appear. The six fixed amounts
    // come first, so whatever follows them is the profits.
    const items = createHomeBusinessDataWithData(undefined);
    expect(
      items
        .slice(6)
        .map(({ desc }) => desc)
        .join(' '),
    ).toBe(names);
  },
);

it('shows 0 for whatever a reply lacks, and figures as they came', () => {
  beStall(PROFESSIONAL, 2);
  // Null and absent fields stand side by side here, as both have to end up as 0.
  const home = { todaySaleAmount: '1200.50', expendAmount: null, todaySaleCount: null };
  const [sales, spending] = createHomeBusinessDataWithData(home);
  expect([sales, spending]).toMatchObject([{ value: '1200.50', subDesc: '(0单)' }, { value: '0' }]);
  const counts = createSaleCountDataListWithData({
    ...home,
    totalSaleNumber: '12345',
    totalSaleWeight: null,
  });
  // Three entries and not four: this stall doesn't sell by batch, so the sold batches are left
  // out.
  expect(counts.map(({ desc, value, unit = '' }) => `${desc} ${value}${unit}`)).toEqual([
    '销售数量 12,345',
    '销售重量 0',
    '已售货品 0种',
  ]);
});

test.each([
  ['a usual week', [10, 20, 30, 40, 50, 60, 70], 10, 82, 7],
  ['nothing sold', [0, 0, 0, 0, 0, 0, 0], 0, 1, 7],
  ['equal small amounts', [2, 2, 2, 2, 2, 2, 2], 2, 3, 3],
  ['more returns than sales', [-20, 0, 60], -20, 70, 3],
])('the trend of %s', (_, values, bottom, top, lines) => {
  // Even where all amounts are equal the top lies above the bottom, 0 to 1 or 2 to 3, so the scale
  // never has zero height.
  const scale = getTrendScale(values);
  expect([scale.bottom, scale.top, scale.lines.length]).toEqual([bottom, top, lines]);
  // A share below 0 would put a bar underneath the plot; the row with -20 is the one most likely
  // to show it.
  for (const value of values) expect(placeOf(scale, value)).toBeGreaterThanOrEqual(0);
});

describe('with the demo backend', () => {
  let counter: Counter;
  // isFocused answers true, as if no other page lay over the home page.
  const navigation = { dispatch: jest.fn(), isFocused: () => true } as never;
  // Waits inside act, so that state changes caused by replies are rendered before the test goes
  // on.
  const settle = () => act(() => counter.settled());
  const push = () => jest.mocked(navigatorTool.push);

  beforeEach(async () => {
    counter = await openCounter();
    // Calls are recorded and nothing is really opened, so the tests can compare the arguments.
    jest.spyOn(navigatorTool, 'push').mockImplementation();
  });

  const show = async (part: ReactElement) => {
    render(
      <Provider store={counter.store}>
        {part}
        <LayerHost />
      </Provider>,
    );
    await settle();
  };

  it('leads from each amount to what is behind it, and explains the receipts', async () => {
    // One amount is a number and one is text, because replies may bring either. The number is
    // shown as '1,200', the text stays '34.50'.
    const payTypeResults = [
      { payTypeDesc: '现金', payAmount: 1200 },
      { payTypeDesc: '微信', payAmount: '34.50' },
    ];
    const fill = (data: object) =>
      act(() => {
        counter.store.dispatch({ type: homeActionTypes.SALEAMOUNT_AND_SALERECEIPTAMOUNT, data });
      });
    await show(<HomeBusinessPanel navigation={navigation} />);
    // The configuration hasn't been fetched yet, so the card has no tap handler and nothing may be
    // pushed.
    fireEvent.press(screen.getByText('总营收'));
    expect(push()).not.toHaveBeenCalled();
    await act(() => counter.store.dispatch(fetchConfig()));
    // A receipt of '0.00' has nothing to break down, even though payTypeResults are there.
    fill({ todayReceiptAmount: '0.00', payTypeResults });
    fireEvent.press(screen.getByText('0.00'));
    expect(screen.queryByText('知道了')).toBeNull();
    fill({ todayReceiptAmount: 1234.5, payTypeResults });
    fireEvent.press(screen.getByText('1234.5'));
    expect(screen.getByText('1,200')).toBeTruthy();
    expect(screen.getByText('34.50')).toBeTruthy();
    // Closes the breakdown before the other amounts are tapped.
    fireEvent.press(screen.getByText('知道了'));
    // The order of the names is the order of the calls expected below.
    for (const name of ['总营收', '买家赊欠', '历史还款', '总支出']) fireEvent.press(screen.getByText(name));
    // The address is matched in part, since the time in it changes from day to day.
    expect(push().mock.calls).toMatchObject([
      ['OrderManage', { type: 'day' }],
      ['TotalCreditList', { type: 1 }],
      ['RepayRecord', { type: 'home' }],
      ['PublicWeb', { title: '收支记录', url: expect.stringContaining('payType=OUTGOING&startTime=') }],
    ]);
  });

  it('keeps the figures of the latest request, whatever comes late', async () => {
    const { store, disturb } = counter;
    // Replaced by the real resolver as soon as the first request reaches the handler.
    let answerLate = () => {};
    disturb('index', async () => {
      await new Promise<void>((resolve) => {
        answerLate = resolve;
      });
      return Response.json({ code: 200, data: { todaySaleAmount: 1 } });
    });
    const early = store.dispatch(getBusinessDetail());
    // Gives the first request time to reach the slow handler. If the handler were exchanged
    // sooner, both requests could get the second reply.
    await new Promise((resolve) => setTimeout(resolve, 20));
    disturb('index', () => Response.json({ code: 200, data: { todaySaleAmount: 2 } }));
    await store.dispatch(getBusinessDetail());
    // The older reply, with 1, now arrives after the newer one and must not overwrite the 2.
    answerLate();
    await early;
    expect(store.getState().home.figures?.todaySaleAmount).toBe(2);
    // Both are under way together; the one dispatched last decides, whichever reply comes first.
    await Promise.all([store.dispatch(getIncomeTrend(2)), store.dispatch(getIncomeTrend(1))]);
    expect(store.getState().home.trendType).toBe(1);
  });

  it('says why the other trend doesn’t come to whoever taps its name', async () => {
    await show(<StallOwnerHome navigation={navigation} />);
    // Set after the page has loaded, because the chart and its tabs don't appear until the first
    // trend has come.
    counter.disturb('index/trend', () => Response.json({ code: 4001, msg: '统计维护中' }));
    fireEvent.press(screen.getByText('赊欠额'));
    await settle();
    // getByText throws if the message is missing, so the line is a check by itself.
    screen.getByText('统计维护中');
  });

  it('asks for the figures again once the network is back', async () => {
    counter.disturb('index', () => Response.json({ code: 500, msg: '' }));
    const { setConnected } = spyOnConnection();
    await show(<StallOwnerHome navigation={navigation} />);
    // Makes sure that the first request brought nothing, so the 80 below can only come from the
    // second one.
    expect(counter.store.getState().home.figures?.todaySaleAmount).toBeUndefined();
    counter.disturb('index', () => Response.json({ code: 200, data: { todaySaleAmount: 80 } }));
    // Nobody taps or reloads here; the return of the connection alone has to trigger the request.
    act(() => setConnected(true));
    await settle();
    expect(counter.store.getState().home.figures?.todaySaleAmount).toBe(80);
  });

  it('opens an advert with its data, once, and not over another page', async () => {
    const advert = {
      id: 3,
      name: '服务',
      imgUrl: '/a.png',
      extend: { jumpType: 'h5', pageUrl: 'app-a?b=1', id: 7 },
    };
    // Replaces the whole list in the store; called without arguments it delivers an empty one.
    const list = (...data: object[]) =>
      act(() => {
        counter.store.dispatch({ type: myActionTypes.REFRESH_AD, data } as never);
      });
    await show(<HomeAdBanner navigation={navigation} />);
    expect(screen.queryByRole('button')).toBeNull();
    list(advert);
    const tap = () => fireEvent.press(screen.getByRole('button'));
    tap();
    // Comes while the first tap is still waiting for the title and must be ignored.
    tap();
    await settle();
    // The title is the name of the business with id 7 from the demo backend, not '服务', the name of
    // the advert.
    expect(push().mock.calls).toEqual([
      [
        'PublicWeb',
        {
          title: '冷库租用',
          url: 'app-a?b=1&position=首页&jumpType=h5&pageUrl=app-a%3Fb%3D1&id=7',
          rightItem: { type: 'app-a?b=1' },
        },
      ],
    ]);
    // The tab changes while the title is being fetched, so the page is no longer wanted and the
    // count of calls stays at 1.
    tap();
    act(() => {
      counter.store.dispatch({ type: SWITCH_TAB, tab: TABS.DISCOVERY });
    });
    await settle();
    expect(push()).toHaveBeenCalledTimes(1);
    // At the next start its place is taken at once: nothing moves under a finger when the list comes.
    screen.unmount();
    // The store is new but the device's notes remain, so the advert shows before any list has
    // come.
    counter = await openCounter();
    await show(<HomeAdBanner navigation={navigation} />);
    screen.getByRole('button');
    // An empty list is an answer as well and removes the noted advert.
    list();
    expect(screen.queryByRole('button')).toBeNull();
  });

  it('opens a mini program only where WeChat is', async () => {
    const open = jest.spyOn(WechatModule, 'openMiniProgram').mockImplementation();
    // The mock reads this at each call, so changing it later changes the next answer without a new
    // mock.
    let success = false;
    jest
      .spyOn(vrnEnv, 'isWXAppInstalled')
      .mockImplementation((answer) => answer(JSON.stringify({ success })));
    await show(<HomeAdBanner navigation={navigation} />);
    act(() => {
      // The advert has no path, which makes the mini program open at its default page.
      const data = [{ id: 1, extend: { jumpType: 'mini', wxOriginId: 'gh_1' } }];
      counter.store.dispatch({ type: myActionTypes.REFRESH_AD, data });
    });
    // Each tap checks for WeChat anew, so the same button does nothing now and works once the
    // answer has changed.
    fireEvent.press(screen.getByRole('button'));
    await settle();
    expect(open).not.toHaveBeenCalled();
    success = true;
    fireEvent.press(screen.getByRole('button'));
    await settle();
    expect(open).toHaveBeenCalledWith('gh_1', 'pages/index/index');
  });
});
