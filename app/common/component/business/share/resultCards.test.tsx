/*
 * Follows the end of a transaction from `showToastOrPicShare` to a card or a banner, and from the
 * card's buttons to sharing and printing. The clock is faked: `finish` lets 600 ms pass until the
 * card is there and 400 ms more until it takes presses. Requests, WeChat, banner, toast, printing
 * and clipboard are mocked, while cards and dialogs are rendered in LayerHost. `beforeEach` sets
 * replies and configuration for the usual case, and a test overrides what it is about.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { VrnToast } from '@/base/common/components/VRNToast/VrnToast';
import { LayerHost } from '@/common/component/layers/LayerHost';
import * as WeChatShare from '@/common/service/WeChatShare';
import { NoPrintTip, printerTypeConst } from '@/core/constants';
import { appContext } from '@/core/context/appContext';
import { followPages } from '@/core/navigation/pageEntries';
import { ToastType } from '@/core/ToastType';
import { configManager } from '@/login/config/configManager';
import * as savedPrinter from '@/login/config/savedPrinter';
import { UserInfoManager } from '@/login/UserInfoManager';
import { clipboard } from '@/platform/clipboard';
import { PrinterType } from '@/printing/PrinterType';
import * as startPrinter from '@/printing/startPrinter';
import { spyOnRequests } from '@/testing/spyOnRequests';
import type { PicShareParams } from './PicShareParams';
import { showToastOrPicShare } from './showToastOrPicShare';

const send = spyOnRequests();
const share = jest.spyOn(WeChatShare, 'wxShareImage4Circle');
const banner = jest.spyOn(VrnToast, 'showTip').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const print = jest.spyOn(startPrinter, 'startPrinter').mockImplementation();
const copy = jest.spyOn(clipboard, 'setText').mockImplementation();

const sale: PicShareParams = { amount: 5, orderSaleAmount: '12.5', orderNo: 'A1', buyerName: '老王' };

/** The feedback has come. */
async function finish(type: ToastType, params: PicShareParams = sale, onTap?: () => void): Promise<void> {
  showToastOrPicShare(type, params, onTap);
  await act(() => jest.advanceTimersByTimeAsync(600));
  // Presses that come sooner were meant for what lay below.
  await act(() => jest.advanceTimersByTimeAsync(400));
}

const press = async (name: string) => {
  fireEvent.press(screen.getByText(name));
  // Moves the clock by nothing, but lets the promises that the press has started run on.
  await act(() => jest.advanceTimersByTimeAsync(0));
};
/**
 * Cuts a request down to its method and the path behind the service's part, as in "put
 * order/share/A1".
 */
const asked = () =>
  send.mock.calls.map(([url, method]) => `${method} ${url.replace(/^.*?\/vrn-[^/]*\//, '')}`);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  send.mockResolvedValue({ code: 200, data: 'PICTURE' });
  share.mockResolvedValue(true);
  jest.spyOn(configManager, 'getOrderSharePic').mockReturnValue(true);
  jest.spyOn(configManager, 'getIsShouJiJiJianBan').mockReturnValue(false);
  jest.spyOn(configManager, 'getEnableShowShare').mockReturnValue(true);
  appContext.appBaseConfigInfo.envName = 'dev';
  UserInfoManager.getInstance().setUserInfo({ accessToken: 'a' });
  render(<LayerHost />);
});
afterEach(() => {
  act(() => Modal.hidden());
  jest.useRealTimers();
});

test('the stall decides when the sale has ended whether it gets a card or a banner', async () => {
  const tapped = jest.fn();
  const params = { ...sale };
  showToastOrPicShare(ToastType.cash, params, tapped);
  // Both changes come after the call, yet differ in effect: the banner still shows 5, as the
  // amount is taken at the call, while the setting is read when the result appears.
  params.amount = 7;
  jest.spyOn(configManager, 'getEnableShowShare').mockReturnValue(false);
  await act(() => jest.advanceTimersByTimeAsync(600));
  expect(banner.mock.calls).toEqual([[ToastType.cash, 5, tapped]]);
  expect(Modal.isHidden()).toBe(true);

  // Cards are still switched off here, but historical credit gets one all the same.
  await finish(ToastType.importHistortCredit);
  expect(screen.getByText('录入成功')).toBeTruthy();
  expect(banner).toHaveBeenCalledTimes(1);
});

test('a cashier who has gone on to the next goods gets a banner, as a card would lie over the keys', async () => {
  const pages = [
    { key: 'a', name: 'CashHome' },
    { key: 'b', name: 'Gathering' },
  ];
  // Takes a function, so the test can alter `pages` in place, and the list as it is after the
  // delay decides between card and banner.
  const stop = followPages(() => pages);
  const printer = { printerType: printerTypeConst.desktopPrinter, printerTarget: {} };
  jest.spyOn(savedPrinter, 'getPrinter').mockReturnValueOnce(printer);
  showToastOrPicShare(ToastType.cash, sale);
  pages[1] = { key: 'c', name: 'CashGoodsAdd' };
  await act(() => jest.advanceTimersByTimeAsync(600));
  expect(banner).toHaveBeenCalledTimes(1);
  expect(Modal.isHidden()).toBe(true);
  // Nothing offers the document that an A4 printer leaves to the card.
  expect(print.mock.calls).toEqual([['A1', { payStatus: undefined }, PrinterType.major_cash, false]]);

  showToastOrPicShare(ToastType.cash, sale);
  // This time the cashier ends up back on CashHome, where the card may appear.
  pages.pop();
  await act(() => jest.advanceTimersByTimeAsync(600));
  expect(screen.getByText('收银成功')).toBeTruthy();
  stop();
});

test('what is wrong with a sale comes back when its card has gone', async () => {
  act(() => Modal.showTip({ message: '请核对买家' }));
  await finish(ToastType.credit);
  // Closing the card uncovers the tip that was open before it, so a card must not replace what
  // lies below.
  await press('继续开单');
  expect(screen.getByText('请核对买家')).toBeTruthy();
});

test('a shared sale is handed to a chat, counted and marked', async () => {
  await finish(ToastType.credit);
  await press('微信分享');
  expect(copy.mock.calls).toEqual([['老王']]);
  expect(share.mock.calls).toEqual([[2, 'PICTURE', expect.any(Function)]]);
  // The picture is fetched first. The log entry and the mark depend on WeChat having taken it, as
  // the next test shows.
  expect(asked()).toEqual(['get share/image/order/A1', 'get app/log/buried/point', 'put order/share/A1']);
  await press('继续开单');
  expect(Modal.isHidden()).toBe(true);
});

// The last column says how often WeChat is called: once when it is missing, as the picture is
// there, and not at all without a picture, when the server's message is shown instead. Neither
// case may send the log entry or the mark.
test.each([
  ['WeChat is missing', () => share.mockResolvedValue(false), 1],
  ['there is no picture', () => send.mockResolvedValue({ code: 500, msg: '系统繁忙' }), 0],
])('a sale is not marked as shared when %s', async (_why, prepare, handed) => {
  prepare();
  await finish(ToastType.cash);
  await press('微信分享');
  expect(share).toHaveBeenCalledTimes(handed);
  expect(toast.mock.calls).toEqual(handed ? [] : [['系统繁忙']]);
  expect(asked()).toEqual(['get share/image/order/A1']);
});

test('a picture that comes after the card has gone opens no WeChat', async () => {
  let answer: (reply: object) => void = () => {};
  await finish(ToastType.cash);
  // Set after `finish` and before the press, so that the picture's request hangs until the card
  // has been closed.
  send.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await press('微信分享');
  act(() => Modal.hidden());
  answer({ code: 200, data: 'PICTURE' });
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(share).not.toHaveBeenCalled();
});

// With a desktop or jiabo printer the tap on a return gives NoPrintTip and starts nothing; the
// cloud printer prints.
test.each([
  [printerTypeConst.desktopPrinter, 0, [[NoPrintTip]]],
  [printerTypeConst.jiaboPrinter, 0, [[NoPrintTip]]],
  [printerTypeConst.cloudPrinter, 1, []],
])('a return on printer %i', async (printerType, prints, toasts) => {
  jest.spyOn(savedPrinter, 'getPrinter').mockReturnValue({ printerType, printerTarget: {} });
  await finish(ToastType.returnGood);
  await press('打印');
  expect(print).toHaveBeenCalledTimes(prints);
  expect(toast.mock.calls).toEqual(toasts);
});

// The three booleans stand for the discount row, the share button and the print button. "0.00"
// counts as no discount although the text isn't empty, and the minimal edition can share with
// order pictures off but can't print.
test.each([
  ['no discount', { discountAmount: 0 }, {}, false, true, true],
  ['a discount of "0.00"', { discountAmount: '0.00' }, {}, false, true, true],
  ['a discount', { discountAmount: '3' }, {}, true, true, true],
  ['a stall that shares no pictures', {}, { getOrderSharePic: false }, false, false, true],
  [
    'the phone minimal edition',
    {},
    { getOrderSharePic: false, getIsShouJiJiJianBan: true },
    false,
    true,
    false,
  ],
])('a repayment with %s', async (_name, params, config, hasDiscount, canShare, canPrint) => {
  for (const [name, value] of Object.entries(config)) {
    // The cast just satisfies the type of `spyOn`; the names come from the row's config. This has
    // to happen before `finish`, since the panel reads the configuration while it renders.
    jest.spyOn(configManager, name as 'getOrderSharePic').mockReturnValue(value);
  }
  await finish(ToastType.repayment, { ...sale, ...params });
  const isShown = (text: string) => screen.queryByText(text) !== null;
  expect(['优惠金额：', '微信分享', '打印'].map(isShown)).toEqual([hasDiscount, canShare, canPrint]);
});
