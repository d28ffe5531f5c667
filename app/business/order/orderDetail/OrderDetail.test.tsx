/*
 * Drives the order screen the way its web page does, by messages. A stub takes the place of the
 * web view and keeps its latest props in `view`; `send` calls their onMessage, and `addressQuery`
 * reads from their uri which order and which refreshId the screen asks for. Most tests open the
 * screen, show an order and then send the name of an action, because actions are refused until an
 * order has arrived. Navigation, toasts and dialogs are spied on, and a dialog is confirmed only
 * when `pressConfirm` calls its callback.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { apiService } from '@/core/api/apiService';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import type { ApiResult } from '@/core/http/ApiResult';
import { booksRevision } from '@/core/http/booksRevision';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { createAppStore } from '@/core/store/createAppStore';
import type { AppStore } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { getPrinter } from '@/login/config/savedPrinter';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { UserInfoManager } from '@/login/UserInfoManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { vrnEnv } from '@/platform/vrnEnv';
import { WebView, type WebViewProps } from '@/platform/webView';
import { UMShareModule } from '@/platform/weChat';
import { startPrinter } from '@/printing/startPrinter';
import { fakeTime } from '@/testing/fakeTime';
import { OrderDetail } from './OrderDetail';
import type { OrderDetailParams } from './OrderDetailParams';

fakeTime();
/**
 * Written at every render of the stub, so `send` reaches the handler that knows the current state.
 */
let view: WebViewProps | undefined;
/**
 * While true, a newly mounted stub never reports that it has loaded.
 */
let isNetworkSlow = false;
jest.mock('@/platform/webView', () => ({ WebView: jest.fn() }));
// The stub is filled in here and not in the factory above, because Jest lifts jest.mock over the
// imports, where `view` can't be used yet.
jest.mocked(WebView).mockImplementation((props) => {
  view = props;
  useImperativeHandle(props.ref, () => ({ call: jest.fn(), post: jest.fn() }), []);
  const load = useEffectEvent(() => {
    if (!isNetworkSlow) props.onLoadEnd?.(true);
  });
  // Runs once per mount: another uri on the same stub reports no second load. The effect event
  // lets it read the props without listing them as dependencies.
  useEffect(() => load(), []);
  return <View />;
});
jest.mock('@/common/component/display/drawPicture', () => ({ drawPicture: async () => 'card.png' }));
jest.mock('@/login/config/savedPrinter');
jest.mock('@/printing/startPrinter');

const push = jest.spyOn(navigatorTool, 'push').mockImplementation();
const close = jest.spyOn(navigatorTool, 'close').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const confirm = jest.spyOn(Modal, 'showConfirmModal').mockImplementation();
const showTip = jest.spyOn(Modal, 'showTip').mockImplementation();
const emit = jest.spyOn(deviceEvents, 'emit');
const navigation = { dispatch: jest.fn(), isFocused: () => true, addListener: () => () => undefined };

const [PROFESSIONAL, MINIMAL] = [2, 1];
let store: AppStore;

/**
 * The user is set before the store is created and the screen rendered. The cast below is needed
 * because the navigation has only the members used here.
 */
async function open(params: Partial<OrderDetailParams> = {}, stallType = PROFESSIONAL) {
  UserInfoManager.getInstance().setUserInfo({ type: stallType, stallId: 102, stallName: '春田' });
  ({ store } = await createAppStore());
  const props = { navigation, route: { key: 'a', name: 'a', params: { p: 'A1', ...params } } };
  render(
    <Provider store={store}>
      <OrderDetail {...(props as unknown as Parameters<typeof OrderDetail>[0])} />
    </Provider>,
  );
}
const send = (name: string, data?: unknown) =>
  act(async () => view?.onMessage?.(JSON.stringify({ name, data }), 'https://statistics.example.invalid/'));

/** Numbers as texts, and nothing where there is nothing. */
const order = {
  orderNo: 'A1',
  orderStatus: '10',
  statusWatermark: 1,
  enable: true,
  handId: null,
  payStatus: 5,
  buyerUid: '7',
  buyerName: '王建军',
  imgs: null,
  signPicUrl: '',
  creditAmount: '',
};
const show = (fields: object = {}) => send('sendOrderDetailData', { ...order, ...fields });
/**
 * Takes the most recent dialog. If none was opened nothing happens, and the test fails at its
 * later expectations.
 */
const pressConfirm = () => act(async () => confirm.mock.lastCall?.[0].pressConfirm?.());
const addressQuery = () => Object.fromEntries(new URL(view?.uri ?? '').searchParams);

beforeEach(() => {
  // Forgets the calls but keeps the implementations, so the spies set up once at the top of the
  // file or of a describe go on working.
  jest.clearAllMocks();
  appBaseConfigInfo.envName = 'portal';
  configManager.init({ config: { orderShareImg: 'true' } });
  jest.spyOn(vrnEnv, 'isWXAppInstalled').mockImplementation((answer) => answer('{"success":true}'));
});

test('nothing is done before the page has told which order it shows', async () => {
  // The ampersand shows that the tag is encoded: put in raw, it would end the value at 'a'.
  await open({ hideAll: true, tag: 'a&b' });
  expect(addressQuery()).toMatchObject({ refreshId: '1', orderNo: 'A1', tag: 'a&b', hideBottom: '1' });
  await send('changeOrder');
  expect(toast).toHaveBeenLastCalledWith('请刷新重试');
  // Without a number the page is loaded again for the order already asked for; only refreshId
  // moves.
  await send('sendOrderNo', {});
  expect(addressQuery()).toMatchObject({ refreshId: '2', orderNo: 'A1' });
  await send('sendOrderNo', { orderNo: 12 });
  expect(addressQuery()).toMatchObject({ refreshId: '3', orderNo: '12', orderTag: 'undefined' });
});

test('an order that was changed keeps its page under its new number, and turns up on no other', async () => {
  await open();
  const change = async (from: string, to?: string) => {
    act(() => deviceEvents.emit('orderRenumbered', { from, to }));
    await send('sendOrderNo', {});
    return addressQuery().orderNo;
  };
  // B1 is some other order, and the second event names no successor, so both leave A1 in the
  // address. Only the change from A1 to A2 is followed.
  expect([await change('B1', 'B2'), await change('A1'), await change('A1', 'A2')]).toEqual([
    'A1',
    'A1',
    'A2',
  ]);
});

// Type 2 refuses a disabled order and an orderStatus of 25. Type 4 goes by statusWatermark
// instead: 25 is refused, 13 prints although enable is false. With no printer saved startPrinter
// is still called, even at status 25.
test.each([
  [2, { enable: false }, false],
  [2, { orderStatus: 25 }, false],
  [2, {}, true],
  [4, { statusWatermark: '25' }, false],
  [4, { enable: false, statusWatermark: 13 }, true],
  [undefined, { orderStatus: 25 }, true],
])('printer %p prints an order with %j: %p', async (printerType, fields, isPrinted) => {
  jest.mocked(getPrinter).mockReturnValue(printerType ? { printerType, printerTarget: {} } : null);
  await open();
  await show(fields);
  await send('printOrder');
  // The second message falls within the tap pause, so there is one print or one toast, never two.
  await send('printOrder');
  expect(startPrinter).toHaveBeenCalledTimes(isPrinted ? 1 : 0);
  expect(toast).toHaveBeenCalledTimes(isPrinted ? 0 : 1);
});

describe('a change', () => {
  it('of a signed order is asked for first', async () => {
    const reopen = jest.spyOn(apiService, 'checkCanChangeOrder');
    reopen.mockResolvedValue({ code: 4002, msg: '退货单不能改单' } as ApiResult<never>);
    await open();
    await show({ signPicUrl: 'https://a/b.png' });
    await send('changeOrder');
    // The signature picture puts a dialog in between; the request must wait for its confirmation.
    expect(reopen).not.toHaveBeenCalled();
    await pressConfirm();
    expect(showTip).toHaveBeenLastCalledWith({ message: '退货单不能改单' });
  });

  it.each([
    ['changeOrder', 'checkCanChangeOrder'],
    ['returnGood', 'returnOrderRelation'],
  ] as const)(
    'that is refused (%s) may come of another till: the page looks again',
    async (name, request) => {
      const revision = booksRevision();
      jest
        .spyOn(apiService, request)
        .mockResolvedValue({ code: 4001, msg: '订单已作废' } as ApiResult<never>);
      await open();
      await show();
      await send(name);
      // The screen opens with refreshId 1, so 2 stands for exactly one new load.
      expect(addressQuery().refreshId).toBe('2');
      expect(booksRevision()).toBeGreaterThan(revision);
    },
  );

  it('of a credit slip leads to its form', async () => {
    await open();
    // creditAmount is empty in this order, so the form gets originOrderSaleAmount as text: 88.5
    // becomes '88.5'. The buyer goes the other way, from '7' to the number 7.
    await show({ orderType: 5, originOrderSaleAmount: 88.5, imgs: ['/a.png'] });
    await send('changeOrder');
    const slip = {
      buyerId: 7,
      creditAmount: '88.5',
      imageList: ['/a.png'],
      orderNo: 'A1',
      back2Parent: true,
    };
    expect(push).toHaveBeenLastCalledWith('CreditImportFormPage', expect.objectContaining(slip));
  });

  it('of a credit slip fills the form of the phone minimal edition', async () => {
    await open({}, MINIMAL);
    await show({ orderType: 5, originOrderSaleAmount: 88.5, imgs: ['/a.png'] });
    await send('changeOrder');
    // The route says only that this is a change; the values reach the form through the store. Its
    // picture list ends with an extra entry of type button.
    expect(push).toHaveBeenLastCalledWith('MiniChangeWhiteOrder', { isChange: true });
    expect(store.getState().miniWhiteOrder.changeData).toMatchObject({
      orderNo: 'A1',
      creditAmount: '88.5',
      creditTime: null,
      imgs: [{ type: 'image', uri: '/a.png' }, { type: 'button' }],
      buyerInfo: { name: '王建军', personId: 7 },
    });
  });
});

describe('making void', () => {
  const abandon = jest.spyOn(apiService, 'abandonOrder');
  const abandonHand = jest.spyOn(apiService, 'abandonHandOrder');
  // Both requests get the same reply, so only the call counts tell which of them was used.
  const cancel = async (reply: object, fields: object = {}, params: object = {}) => {
    abandon.mockResolvedValue(reply as ApiResult<unknown>);
    abandonHand.mockResolvedValue(reply as ApiResult<unknown>);
    await open(params);
    await show(fields);
    await send('cancelOrder');
    await pressConfirm();
  };

  it('says what happens to payments and baskets', async () => {
    const warningsOf = async (fields: object) => {
      await open();
      await show(fields);
      await send('cancelOrder');
      // The message of the dialog is a React node; it is rendered by itself so that its lines can
      // be read in order.
      render(<View>{confirm.mock.lastCall?.[0].message}</View>);
      return screen.getAllByText(/./).map(({ props }) => props.children);
    };
    const end = '（作废后不可恢复）';
    // At status 25 just the question and the closing line remain. The second order has status '10'
    // and a basket, which brings in the lines on credit, refund and baskets.
    expect(await warningsOf({ orderStatus: 25 })).toEqual(['确定要作废订单吗？', end]);
    const lines = ['赊欠订单将直接作废', '有付款的将处理为退款', '有收筐的将取消收筐', end];
    expect(await warningsOf({ receiveBasketList: [{}] })).toEqual(lines);
  });

  // The tag names where the user came from: from buyerDetail one page is closed, from OrderManage
  // none. The order is loaded again in both cases.
  it.each([
    ['buyerDetail', 1],
    ['OrderManage', 0],
  ])('from %s closes %i pages', async (tag, pops) => {
    await cancel({ code: 200 }, {}, { tag });
    expect(close).toHaveBeenCalledTimes(pops);
    expect(addressQuery().refreshId).toBe('2');
  });

  // Such a code leaves open whether the order was made void, so only a new load can tell.
  it.each([100002, 504])('without an answer (%i) may be done: the page looks', async (code) => {
    await cancel({ code, msg: '网络异常' });
    expect(addressQuery().refreshId).toBe('2');
  });

  // An empty msg with 4002 is replaced by a standard text, while 5000 opens no tip at all. A
  // handId other than 0 sends the request through abandonHandOrder.
  it.each([
    [{ code: 4002, msg: '' }, 0, '接口无数据返回'],
    [{ code: 5000, msg: '系统繁忙' }, 0, undefined],
    [{ code: 4002, msg: '订单已有退货' }, 12, undefined],
  ])('that is refused with %j in shift %i', async (reply, handId, tip) => {
    await cancel(reply, { handId });
    expect(showTip.mock.lastCall?.[0].message).toBe(tip);
    expect(abandonHand).toHaveBeenCalledTimes(handId ? 1 : 0);
    // Another till may have changed the order.
    expect(addressQuery().refreshId).toBe('2');
  });
});

// The order on show says 100. If 40 is owed by now, the pay screen opens with 40 and the page is
// loaded again; with 0 or no figure there is nothing to pay, so it is only loaded again. If 100 is
// still right, refreshId stays at 1.
it.each([
  ['40', ['Gathering'], '2'],
  [0, [], '2'],
  [undefined, [], '2'],
  [100, ['Gathering'], '1'],
])('a repayment is for what the order owes by now: %j', async (owed, pages, refreshId) => {
  jest.spyOn(apiService, 'fetchBuyerCreditAmount').mockResolvedValue({ code: 500, msg: '' });
  jest.spyOn(apiService, 'getCreditByOrderNoList').mockResolvedValue({ code: 200, data: owed });
  await open();
  resetPermissionList(['02.004.007']);
  await show({ creditAmount: '100' });
  await send('payment');
  expect(push.mock.calls.map(([route]) => route)).toEqual(pages);
  expect(store.getState().cash.creditAmount ?? 0).toBe(Number(owed ?? 0));
  expect(addressQuery().refreshId).toBe(refreshId);
});

// Both lookups fail, so the 100 from the order on show is used and isUnchecked goes with it into
// the store.
it('a repayment whose debt nobody could look up is marked, so that the pay screen asks', async () => {
  jest.spyOn(apiService, 'fetchBuyerCreditAmount').mockResolvedValue({ code: 500, msg: '' });
  jest.spyOn(apiService, 'getCreditByOrderNoList').mockResolvedValue({ code: 500, msg: '' });
  await open();
  resetPermissionList(['02.004.007']);
  await show({ creditAmount: '100' });
  await send('payment');
  expect(store.getState().cash).toMatchObject({ creditAmount: 100, isUnchecked: true });
});

it('shows an order until its page has come anew, after it couldn’t be made void', async () => {
  jest.spyOn(apiService, 'abandonOrder').mockResolvedValue({ code: 4002, msg: '订单已有退货' });
  await open();
  await show();
  // Set only after the first page has loaded, so just its replacement hangs. Two web views are
  // then mounted: the old one on show and the new one loading.
  isNetworkSlow = true;
  await send('cancelOrder');
  await pressConfirm();
  // Put back before the expectation: the flag is shared by the whole file, and beforeEach doesn't
  // reset it.
  isNetworkSlow = false;
  expect(screen.UNSAFE_getAllByType(WebView)).toHaveLength(2);
});

describe('sharing', () => {
  const note = jest.spyOn(apiService, 'orderShare').mockResolvedValue({ code: 200, msg: '', data: null });
  const fetchPicture = jest.spyOn(apiService, 'getOrderShareImg');
  const shareImage = jest.spyOn(UMShareModule, 'wxShareImage').mockImplementation();
  const shareCard = jest.spyOn(UMShareModule, 'shareMiniProgram').mockImplementation();
  const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

  // A failed fetch of the picture must leave no trace: no request to mark the order and no changed
  // label.
  it('marks the order once its picture was handed over, and not before', async () => {
    fetchPicture.mockResolvedValueOnce({ code: 500, msg: '' } as ApiResult<string>);
    await open();
    await show();
    await press('分享');
    expect(note).not.toHaveBeenCalled();

    // Moves the clock on by the 2000 ms of the share pause; otherwise the second press would be
    // swallowed as a repeat of the first.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2000);
    fetchPicture.mockResolvedValueOnce({ code: 200, msg: '', data: 'picture' });
    await press('分享');
    clock.mockRestore();
    expect(shareImage).toHaveBeenCalledTimes(1);
    expect(emit).toHaveBeenCalledWith('shareFlagListener', 'A1');
    expect(screen.getByText('已分享')).toBeTruthy();
  });

  it('opens no WeChat over what somebody does who has left meanwhile', async () => {
    const isFocused = jest.spyOn(navigation, 'isFocused');
    // Focus is lost while the picture is being fetched, so the press itself still counts and only
    // the check after the reply stops the share.
    fetchPicture.mockImplementationOnce(async () => {
      isFocused.mockReturnValue(false);
      return { code: 200, msg: '', data: 'picture' };
    });
    await open();
    await show();
    await press('分享');
    // Restored before the expectations, so that a failure here can't leave later tests without
    // focus.
    isFocused.mockRestore();
    expect(fetchPicture).toHaveBeenCalledTimes(1);
    expect(shareImage).not.toHaveBeenCalled();
    expect(note).not.toHaveBeenCalled();
  });

  it('sends the bill of this order where the stall has no pictures', async () => {
    // Without orderShareImg the share goes out as a mini program card, with the drawn picture as
    // its image.
    configManager.init({ config: {} });
    const setShared = jest.spyOn(UserInfoManager.getInstance(), 'setBuyerShared').mockResolvedValue();
    await open();
    // At status 25 there is no share button; showing the usual order again brings it back on the
    // same screen.
    await show({ statusWatermark: 25, orderStatus: 25 });
    expect(screen.queryByText('分享')).toBeNull();
    await show();
    await press('分享');
    // The query names this order alone. The stallId is the one given to the user in `open`, the
    // buyerUid comes from the order.
    expect(shareCard.mock.lastCall?.[0]).toMatchObject({
      query: '?single=1&orderNoList=A1&buyerUid=7&stallId=102',
      extra: { imagePath: 'card.png' },
    });
    expect(setShared).toHaveBeenCalledWith(7);
    expect(note).toHaveBeenCalledTimes(1);
  });
});
