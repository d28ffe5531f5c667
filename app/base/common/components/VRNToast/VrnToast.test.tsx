/*
 * Checks what the banner says, how long it stays and what a touch does to it. `touch` feeds the
 * card's responder handlers directly, so the real `PanResponder` works out the distance that
 * decides between tap and swipe.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { ToastType, VrnToast } from './VrnToast';

const tapped = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  tapped.mockReset();
  render(<LayerHost />);
});
afterEach(() => {
  // The layer belongs to the module and not to a test, so it is emptied here, while the fake
  // timers are still in place.
  act(() => VrnToast.hidden());
  jest.useRealTimers();
});

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const banner = () => screen.getByTestId('result-banner');

/** A finger that comes down on the banner, moves by `dy` and leaves. */
function touch(dy: number) {
  const at = (pageY: number, time: number) => {
    const place = { identifier: 1, pageX: 100, pageY, timestamp: time };
    const bank = [{ ...place, touchActive: true, startPageX: 100, startPageY: 60, startTimeStamp: 1 }];
    const last = {
      currentPageX: 100,
      currentPageY: pageY,
      currentTimeStamp: time,
      previousPageX: 100,
      previousPageY: 60,
      previousTimeStamp: 1,
    };
    // `PanResponder` takes the distance from `touchHistory`, not from `nativeEvent`, and skips a
    // move whose time it has already counted. That is why the bank is filled in and the times rise
    // from 1 to 20 to 30.
    return {
      nativeEvent: { ...place, touches: [place], changedTouches: [place] },
      touchHistory: {
        touchBank: bank.map((entry) => ({ ...entry, ...last })),
        numberActiveTouches: 1,
        indexOfSingleActiveTouch: 0,
        mostRecentTimeStamp: time,
      },
    };
  };
  const view = banner();
  fireEvent(view, 'responderGrant', at(60, 1));
  // Only a move changes the distance. A release alone leaves it at 0, which is the plain tap.
  if (dy !== 0) fireEvent(view, 'responderMove', at(60 + dy, 20));
  fireEvent(view, 'responderRelease', at(60 + dy, 30));
}

const { cash, importHistortCredit } = ToastType;

test.each([
  [cash, '老王', '收银成功实收 123.5 元'],
  [importHistortCredit, '城南农贸市场张记蔬菜批发部', '录入成功城南农贸市场张记蔬菜...录入赊欠 123.5 元'],
  [importHistortCredit, undefined, '录入成功录入赊欠 123.5 元'],
])('kind %d for the buyer %s', (type, buyerName, text) => {
  act(() => VrnToast.showTip(type, '123.5', undefined, { buyerName }));
  expect(banner()).toHaveTextContent(text);
});

test('the second of two quick banners stays for its full time', () => {
  act(() => VrnToast.showTip(ToastType.cash, 1));
  wait(2000);
  act(() => VrnToast.showTip(ToastType.credit, 2));
  // 4900 ms after the first banner, whose time would have ended at 3000. The second began at 2000
  // and ends at 5000, so the next 200 ms go past its end.
  wait(2900);
  expect(banner()).toHaveTextContent('赊欠成功赊欠 2 元');
  wait(200);
  expect(VrnToast.isHidden()).toBe(true);
});

test.each([
  [0, 1],
  [-29, 1],
  [-30, 0],
  [80, 1],
])('a touch that moves by %d points calls back %d times', (dy, calls) => {
  act(() => VrnToast.showTip(ToastType.repayment, 1, tapped));
  touch(dy);
  expect(tapped.mock.calls).toEqual(Array(calls).fill([ToastType.repayment]));
  expect(VrnToast.isHidden()).toBe(true);
});

test('a banner that the callback shows stays', () => {
  tapped.mockImplementation(() => VrnToast.showTip(ToastType.credit, 2));
  act(() => VrnToast.showTip(ToastType.cash, 1, tapped));
  // The tap hides the first banner before it calls back. In the other order, hiding would take
  // away the new one.
  touch(0);
  expect(banner()).toHaveTextContent('赊欠成功赊欠 2 元');
});
