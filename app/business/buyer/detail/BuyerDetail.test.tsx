/*
 * Runs the three buyer screens against a fake counter that answers their requests, with a fake web
 * view in place of the buyer's page. `open` draws a screen with a fresh store, `send` speaks as
 * the page would, and the spies on `push` and `toast` show what the app did about it. The tests on
 * `BuyerDetail` are mainly about order: what the page has told, whether the books have changed
 * since, and which press came when.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { noteBooksChange } from '@/core/http/booksRevision';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { addAnalyticsPage, followPages } from '@/core/navigation/pageEntries';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { deviceEvents } from '@/platform/deviceEvents';
import { WebView, type WebViewProps } from '@/platform/webView';
import { fakeTime } from '@/testing/fakeTime';
import { type Counter, openCounter } from '@/testing/openCounter';
import { BuyerCreditList } from './BuyerCreditList';
import { BuyerDetail } from './BuyerDetail';
import { BuyerRepaymentList } from './BuyerRepaymentList';

fakeTime();
/**
 * The props that the fake web view was last drawn with. `send` goes through them, so a screen with
 * a web view has to be open first.
 */
let view: WebViewProps | undefined;
const callPage = jest.fn();
// Jest lifts this call above the imports, so the factory can't use `view` or `callPage`. It makes
// a bare mock, which gets its behaviour below.
jest.mock('@/platform/webView', () => ({ WebView: jest.fn() }));
jest.mocked(WebView).mockImplementation((props) => {
  view = props;
  // Stands for the handle through which the app calls into the page. A refresh by `BuyerDetail`
  // ends up in `callPage`, which lets the tests count them.
  useImperativeHandle(props.ref, () => ({ call: callPage, post: jest.fn() }), []);
  return <View />;
});

/**
 * Without an implementation given, the spies just record: no screen is opened and no toast drawn.
 */
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
/**
 * Has to say that it is focused, as `BuyerDetail` drops the page's requests otherwise.
 */
const navigation = { dispatch: jest.fn(), isFocused: () => true, addListener: () => () => undefined };

type Screen = typeof BuyerDetail | typeof BuyerRepaymentList | typeof BuyerCreditList;
let counter: Counter;

/**
 * The route holds nothing but the buyer's id. `canEditBuyer` is thus false in `BuyerDetail`, and
 * `BuyerCreditList` begins with 全部.
 */
function open(Shown: Screen, buyerId: number) {
  const props = { navigation, route: { key: 'a', name: 'a', params: { buyerId } } };
  render(
    <Provider store={counter.store}>
      <Shown {...(props as unknown as Parameters<typeof BuyerDetail>[0])} />
      <LayerHost />
    </Provider>,
  );
}
/**
 * Messages are JSON text and come with the address of the page that sent them. The async `act`
 * lets the promises that a message sets off go on before the test looks at the result.
 */
const send = (name: string, data?: unknown) =>
  act(async () => view?.onMessage?.(JSON.stringify({ name, data }), view.uri));

beforeEach(async () => {
  // Clears the recorded calls but leaves the implementations, so the web view set up above works
  // in each test.
  jest.clearAllMocks();
  resetPermissionList(['02.001.002']);
  // A new counter brings a new store and an empty list of requests, so counts begin at 0.
  counter = await openCounter();
});

test('nothing is done with a buyer before the page has told of him', async () => {
  open(BuyerDetail, 1001);
  // The page hasn't told of a buyer yet. There is no old record to wait for, so the press ends at
  // once in a toast and a refresh.
  await send('gotoRepay');
  expect(toast).toHaveBeenLastCalledWith('请刷新重试');
  await send('sendBuyerDetailData', { buyerId: '1001', buyerName: '王建军', phone: null });
  await send('goEditBuyer', '2');
  // The id came as the text '1001' and has been read as a number. The message's own data, '2', is
  // passed on as `alarmFlag`.
  const params = { tag: 'modifyBuyer', buyerId: 1001, alarmFlag: '2', canEditBuyer: false };
  expect(push).toHaveBeenLastCalledWith('AddBuyerFormPage', params);
});

test('what a form has just changed is told anew before anything else is done', async () => {
  const route = { key: 'a', name: 'BuyerDetail' };
  const leave = followPages(() => [route]);
  addAnalyticsPage('买家详情', route);
  open(BuyerDetail, 1001);
  await send('sendBuyerDetailData', { buyerId: 1001, buyerName: '王建军', creditAlarm: 0 });
  // The form still slides away, so the page hasn't been shown again yet.
  noteBooksChange();
  await send('goEditBuyer');
  expect(push).not.toHaveBeenCalled();
  // The press found an old record, asked the page to tell of the buyer again and is now waiting.
  expect(callPage).toHaveBeenCalledTimes(1);
  // The page may have failed to load him.
  await send('goEditBuyer');
  // The first press has already dropped the old record, so this one doesn't wait: it asks for a
  // refresh itself.
  expect(callPage).toHaveBeenCalledTimes(2);
  await send('sendBuyerDetailData', { buyerId: 1001, buyerName: '王建军', creditAlarm: 5000 });
  await send('goEditBuyer');
  // Of all the presses so far, the waiting one included, just one form has come.
  expect(push).toHaveBeenCalledTimes(1);
  leave();
});

test('a press is answered with the buyer as he is by now, though the app has just come back to the front', async () => {
  open(BuyerDetail, 1001);
  await send('sendBuyerDetailData', { buyerId: 1001, buyerName: '王建军' });
  noteBooksChange();
  await send('goEditBuyer');
  expect(push).not.toHaveBeenCalled();
  await send('sendBuyerDetailData', { buyerId: 1001, buyerName: '王建军' });
  // No second press was needed: the one that waited went on as soon as the page had told, and did
  // so without the toast that asks for a new try.
  expect([push.mock.calls.length, toast.mock.calls]).toEqual([1, []]);
});

test('the temporary buyer has no form', async () => {
  open(BuyerDetail, 0);
  expect(screen.queryByText('修改')).toBeNull();
  await send('sendBuyerDetailData', { buyerId: 0, buyerName: '临时客户' });
  await send('goEditBuyer');
  expect(push).not.toHaveBeenCalled();
});

test.each([
  ['320.5', 1],
  ['0', 0],
])('a direct repayment is for what the buyer owes by now: %s', async (creditAmount, payScreens) => {
  // Replaces the permissions given before each test.
  resetPermissionList(['02.004.007']);
  open(BuyerDetail, 1001);
  await send('sendBuyerDetailData', { buyerId: 1001, buyerName: '王建军', creditAmount: 500 });
  // Differs from the 500 that the page has told, so the test can tell which of the two amounts is
  // used.
  const answer = () => Response.json({ code: 200, data: { creditAmount } });
  counter.disturb('vrnUser/custom/buyer/purchase', answer);
  await send('gotoRepay');
  fireEvent.press(screen.getByText('直接还款'));
  await act(counter.settled);
  expect(push).toHaveBeenCalledTimes(payScreens);
  expect(toast.mock.calls).toEqual(payScreens ? [] : [['买家暂无赊欠，不可操作还款']]);
  // With '320.5' the repayment in the store is for 320.5, not 500. With '0' no screen is pushed,
  // and an amount missing from the store counts as 0.
  expect(Number(counter.store.getState().cash.creditAmount ?? 0)).toBe(Number(creditAmount));
});

test('the orders without a signature stay chosen when other days are looked at', async () => {
  open(BuyerCreditList, 1001);
  fireEvent.press(screen.getByText('赊欠'));
  await act(counter.settled);
  fireEvent.press(screen.getByText(/^未签字/));
  // The event's name is 'datepicker' followed by the `eventName` that `BuyerCreditList` gives its
  // date choice. The new dates change the key, so `CreditPurchases` is mounted again.
  act(() => deviceEvents.emit('datepickerbuyerPurchases', JSON.stringify([Date.now(), Date.now()])));
  await act(counter.settled);
  // `getByRole` fails on more than one match, so this also shows that a single part is selected.
  // The pattern leaves room for the sum that follows the title once it is known.
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(/^未签字/);
});

test('a tap on the tab that is open loads his orders anew', async () => {
  open(BuyerCreditList, 1001);
  await act(counter.settled);
  // Counts the requests for the list alone, as the sum is asked for separately.
  const countLoads = () => counter.requests.filter(({ path }) => path === 'customer/v730/order/list').length;
  expect(countLoads()).toBe(1);
  fireEvent.press(screen.getByText('全部'));
  await act(counter.settled);
  expect(countLoads()).toBe(2);
});

test('a repayment tells how it was made, and leads to its page', async () => {
  // One amount is text and one a number, and both have to read the same on the card.
  const paid = [
    { payMethod: 1, amount: '50' },
    { payMethod: 99, amount: 30 },
  ];
  const answer = { pageList: [{ uuid: 'b', repayAmount: '80', payMethodAmountList: paid }], totalPage: '1' };
  counter.disturb('vrnUser/custom/repayList', () => Response.json({ code: 200, data: answer }));
  open(BuyerRepaymentList, 8);
  await act(counter.settled);
  screen.getByText('还款金额： 80');
  screen.getByText('支付方式：现金50元  其他30元');
  fireEvent.press(screen.getByTestId('repayment'));
  // The whole record goes along to the next page, with `type` added to say where it was opened
  // from.
  expect(push).toHaveBeenLastCalledWith(
    'RepayDetail',
    expect.objectContaining({ uuid: 'b', type: 'buyerDetail' }),
  );
});
