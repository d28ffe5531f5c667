/*
 * Runs the sharing of a bill from `CreditShareAction` to the card handed to `UMShareModule`, with
 * the edges replaced: requests, drawing, toasts, clipboard and navigation. `beforeEach` sets up a
 * case in which everything succeeds, and the tests change what they are about. User info and
 * config are the real singletons, so what one test stores there is still there for the next unless
 * it is set again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { drawPicture } from '@/common/component/display/drawPicture';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { ApiResult } from '@/core/http/ApiResult';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { clipboard } from '@/platform/clipboard';
import { deviceEvents } from '@/platform/deviceEvents';
import { vrnEnv } from '@/platform/vrnEnv';
import { type MiniProgramCard, UMShareModule } from '@/platform/weChat';
import { billPeriod } from './billPeriod';
import { CreditShareAction } from './CreditShareAction';
import type { CreditShareData, CreditShareType, SharingPage } from './CreditShareData';

// The automatic mock returns undefined; `beforeEach` gives it the path of a picture.
jest.mock('@/common/component/display/drawPicture');

const reply = <Data,>(data: Data, code = 200, msg = '') => ({ code, msg, data }) as ApiResult<Data>;
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const copy = jest.spyOn(clipboard, 'setText').mockImplementation();
const send = jest.spyOn(UMShareModule, 'shareMiniProgram').mockImplementation();
const fetchTotal = jest.spyOn(apiService, 'fetchBuyerCreditTotal');
const fetchUnsigned = jest.spyOn(apiService, 'getCreditOrders');
const mark = jest.spyOn(apiService, 'customerCreditShare');

/**
 * `page.isFocused` reads this variable at each call, so a test can leave the page while a request
 * is under way.
 */
let isFocused: boolean;
const page = {
  dispatch: jest.fn(),
  isFocused: () => isFocused,
  addListener: () => () => undefined,
} as unknown as SharingPage;
/**
 * The id is text, as pages may hold it, and the amount differs from the 99.5 that the mocked
 * request returns. Both differences are used below.
 */
const wang: CreditShareData = { buyerId: '7', buyerName: '老王', firstCreditTime: 5, creditAmount: '12.5' };

/**
 * `act` with an async callback also lets the promises that are already settled run on. Without it
 * the expectations would come before the card is sent.
 */
const share = (type: CreditShareType, buyer: Partial<CreditShareData> = {}) =>
  act(async () => CreditShareAction.showActionWithShareType(type, { ...wang, ...buyer }, page));
/**
 * Leaves out the second argument of `shareMiniProgram` and the other fields of the card.
 */
const sentCards = () =>
  send.mock.calls.map(([{ title, query, extra }]: [MiniProgramCard, unknown]) => ({
    title,
    query,
    extra,
  }));
/**
 * Roles are stored as JSON text, so the list has to be encoded.
 */
const logIn = (role: string) =>
  UserInfoManager.getInstance().setUserInfo({
    stallId: 3,
    stallName: '春田',
    personId: 9,
    type: 2,
    roles: JSON.stringify([role]),
  });

beforeEach(() => {
  // This forgets the calls but keeps the implementations. That is why the answers are set again
  // below: a failing `fetchTotal` from one test would otherwise reach the next.
  jest.clearAllMocks();
  isFocused = true;
  logIn('stall_owner');
  configManager.init({ config: {} });
  jest.mocked(drawPicture).mockResolvedValue('card.jpg');
  jest.spyOn(vrnEnv, 'isWXAppInstalled').mockImplementation((answer) => answer('{"success":true}'));
  fetchTotal.mockResolvedValue(reply({ value: 99.5 }));
  mark.mockResolvedValue(reply(null));
});

test('a whole bill goes out with the debt of this moment, and the buyer counts as reminded', async () => {
  await share('all');
  // 99.5 comes from the request; the 12.5 the page knew would be out of date by now.
  expect(jest.mocked(drawPicture).mock.calls[0][0]).toMatchObject({
    props: { buyerName: '老王', amount: 99.5, startDate: 5 },
  });
  // The '7' of the page has become the number 7, in the card as well as in the mark.
  const bill = { buyerUid: 7, buyerName: '老王', stallId: 3, stallName: '春田', imagePath: 'card.jpg' };
  expect(sentCards()).toEqual([{ title: '老王的账单-春田', query: '?buyerUid=7&stallId=3', extra: bill }]);
  expect(mark.mock.calls).toEqual([[{ buyerUid: 7 }]]);
  expect(copy.mock.calls).toEqual([['老王']]);
});

test.each([
  ['WeChat is missing', { success: false }, 200, '未安装微信'],
  ['the debt is unknown', { success: true }, 500, ''],
  ['the page is left meanwhile', { success: true }, 200, ''],
])('when %s, nothing is sent and nobody counts as reminded', async (_case, weChat, code, message) => {
  // The native side answers with JSON text, not with an object.
  jest.spyOn(vrnEnv, 'isWXAppInstalled').mockImplementation((answer) => answer(JSON.stringify(weChat)));
  // The page loses the focus before the reply arrives. So the failed request shows no toast
  // either, though its reply carries the message '没有'.
  fetchTotal.mockImplementation(async () => {
    isFocused = false;
    return reply({ value: 1 }, code, '没有');
  });
  await share('all');
  expect([send.mock.calls, mark.mock.calls]).toEqual([[], []]);
  expect(toast.mock.calls).toEqual(message ? [[message]] : []);
});

test('a slow bill doesn’t go out after that of another buyer', async () => {
  let answer: (total: ApiResult<{ value: number }>) => void = () => undefined;
  // The executor of a promise runs at once, so `answer` is the real `resolve` before the first
  // share begins. Only this first request hangs; the next one gets the usual reply.
  fetchTotal.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await share('all');
  await share('all', { buyerId: 8, buyerName: '小李' });
  // The first bill gets its total after the second has gone out. The page is still focused, so the
  // focus check alone wouldn't stop it.
  await act(async () => answer(reply({ value: 1 })));
  expect(sentCards().map(({ title }) => title)).toEqual(['小李的账单-春田']);
});

test('a sales clerk is named in a request to sign, and marks the buyer before lists look at the marks', async () => {
  logIn('stall_saler');
  // The marks live in the singleton, and earlier tests have left some there.
  UserInfoManager.getInstance().resetBuyerShared();
  const seen = jest.fn();
  // The listener looks at the marks when the event comes. If the buyer were marked only
  // afterwards, `seen` would get an empty list.
  const listener = deviceEvents.addListener('WX_SHARE', async () => {
    seen(Object.values(await UserInfoManager.getInstance().getBuyerSharedData()));
  });
  // The reply has no name, so the card has to take 老王 from the page.
  fetchUnsigned.mockResolvedValue(
    reply({
      amount: '80',
      count: 2,
      buyerName: null,
      buyerUid: '7',
      unsignedStartTime: '1',
      unsignedEndTime: null,
    }),
  );
  await share('signature');
  listener.remove();
  // The clerk's personId 9 is in the query; the owner's card in the first test has none.
  expect(sentCards()).toMatchObject([
    { query: '?buyerUid=7&stallId=3&personId=9', extra: { buyerName: '老王', amount: '80', count: 2 } },
  ]);
  // One call with one argument: a list with a single mark, buyer 7 under the key 7.
  expect(seen.mock.calls).toEqual([[[{ 7: 7 }]]]);
});

test.each([null, { amount: '0', count: 0 }])(
  'nobody is asked to sign for nothing, and the screen is free again: %j',
  async (unsigned) => {
    // Gives the loading layer a place to be drawn, so that a layer left behind would be noticed.
    render(<LayerHost />);
    fetchUnsigned.mockResolvedValueOnce(reply(unsigned as never));
    await share('signature');
    expect(toast.mock.calls).toEqual([['买家已签完，无需签字']]);
    expect([Loading.isShown(), send.mock.calls.length]).toEqual([false, 0]);
  },
);

test.each([
  ['choose', 7, '买家暂无赊欠，无需分享'],
  ['signature', 7, '买家已签完，无需签字'],
  ['all', 0, '买家暂无账单，无需分享'],
  ['all', 7, undefined],
] as const)('%s for buyer %s, who owes nothing: %s', async (type, buyerId, message) => {
  // The debt of 0 is known beforehand, so a refusal needs no request. Buyer 7 may still get his
  // whole bill, while 0 stands for no particular buyer and gets a toast.
  await share(type, { buyerId, creditAmount: 0 });
  expect(toast.mock.calls).toEqual(message ? [[message]] : []);
  expect([push.mock.calls.length, send.mock.calls.length]).toEqual([0, message ? 0 : 1]);
});

test('the sheet leads to the choice of orders; only some roles may send a whole bill', async () => {
  render(<LayerHost />);
  const open = (buyer: CreditShareData) => act(async () => CreditShareAction.showAction(buyer, page));
  await open({ buyerId: 0, buyerName: '临时客户' });
  // `getByText` throws when nothing is found, so this line is a check by itself: the owner does
  // see the whole bill.
  screen.getByText('全部账单');
  logIn('stall_saler');
  await open(wang);
  expect(screen.queryByText('全部账单')).toBeNull();
  fireEvent.press(screen.getByText('选择订单'));
  expect(push.mock.calls).toEqual([
    ['SelectCreditOrderShare', { buyerId: '7', buyerName: '老王', tag: 'shareByOrder' }],
  ]);
  // A choice also closes the sheet.
  expect(screen.queryByText('选择订单')).toBeNull();
  // Two sheets were opened but one name was copied: 临时客户 is a placeholder, and no chat would be
  // found by it.
  expect(copy.mock.calls).toEqual([['老王']]);
});

test('one tap on the setting is one request, and only an accepted change counts', async () => {
  const update = jest.spyOn(apiService, 'updateStallConfig');
  render(<LayerHost />);
  await act(async () => CreditShareAction.showAction(wang, page));
  const box = screen.getByRole('checkbox');
  // The server refuses the first change, so the setting must stay off.
  update.mockResolvedValueOnce(reply(null, 500));
  await act(async () => fireEvent.press(box));
  expect(configManager.getBackFillBuyerPhone()).toBe(false);
  update.mockResolvedValueOnce(reply(null));
  // Both presses fall into one `act`, before the reply is handled. The text and the box lead to
  // the same request, and the second press must not send another.
  await act(async () => {
    fireEvent.press(screen.getByText('获取买家手机号，降低坏账风险'));
    fireEvent.press(box);
  });
  // Two calls in all: the refused one and a single one for the double press.
  expect(update.mock.calls).toEqual(Array(2).fill([{ config: 'BACK_FILL_BUYER_PHONE', checked: true }]));
  expect(configManager.getBackFillBuyerPhone()).toBe(true);
});

// The cases in turn: one day is written once, the year isn't repeated within a year, two years are
// both written, a missing end leaves the start, and a missing start gives an empty text.
test.each([
  ['2026-03-05T08:00', '2026-03-05T23:00', '2026.03.05'],
  ['2026-03-05', '2026-04-01', '2026.03.05-04.01'],
  ['2025-12-30', '2026-01-02', '2025.12.30-2026.01.02'],
  ['2026-03-05', null, '2026.03.05'],
  ['', undefined, ''],
])('a bill from %s to %s covers %s', (start, end, period) => expect(billPeriod(start, end)).toBe(period));
