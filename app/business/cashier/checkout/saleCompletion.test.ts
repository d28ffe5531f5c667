/*
 * Ends sales and returns through `CashAction` and checks what this leaves behind: feedback,
 * receipt, last price, cart and open pages. Each test gets a new counter with one line of goods,
 * so a cart that was ended shows as an empty list of lines. `finish` lays out a stack of pages and
 * ends the sale that is open at that moment; tests of late answers take the sale with `openSale`
 * first and hand it over.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { CashType } from '@/core/CashType';
import { printerTypeConst } from '@/core/constants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { pageStack } from '@/core/navigation/pageEntries';
import { ToastType } from '@/core/ToastType';
import { configManager } from '@/login/config/configManager';
import { updatePrinter } from '@/login/config/savedPrinter';
import { logOut } from '@/login/logOut';
import { UserInfoManager } from '@/login/UserInfoManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { PrinterType } from '@/printing/PrinterType';
import { startPrinter } from '@/printing/startPrinter';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openTestPages } from '@/testing/openTestPages';
import { SHOP_ACTION_TYPES } from '../cart/state';
import { addBuyerTab, switchBuyer } from '../home/buyerTabs';
import { CashAction } from './CashAction';
import type { CheckoutRecord } from './checkoutRequests';
import { getLastPrice } from './lastPrice';
import { openSale } from './openSale';

// Jest lifts this call above the imports, so the completion code gets the mock too and receipts
// show only as its calls.
jest.mock('@/printing/startPrinter');

let counter: Counter;
const print = jest.mocked(startPrinter);
const showResult = jest.fn();

const cash = () => counter.store.getState().cash;
const lines = () => counter.lines().map(({ productName }) => productName);
/**
 * The names run from the bottom of the stack to its top; the last one is the page that has sent
 * the checkout.
 */
const openPages = (pages: string) => openTestPages(...pages.split(' '));
const open = () => pageStack().map(({ routeName }) => routeName);

const goods = { batchItemId: 70, unitKey: '', extend3: '元/件', unitPrice: 85.5 };
/**
 * 60 paid and 40 owed differ, so a test can tell which of them was shown. Without a `buyerUid`,
 * `buyerOf` falls back on the buyer of the sale.
 */
const paid: CheckoutRecord = {
  orderNo: 'A1',
  todayNo: 12,
  orderSaleAmount: 100,
  payAmount: '60',
  creditAmount: 40,
  payStatus: 5,
  orderStatus: 10,
  itemList: [goods],
};
const finish = (
  result: CheckoutRecord,
  pages = 'CashHome ShopCar Gathering',
  type: CashType = CashType.cash,
) => {
  const page = openPages(pages).topProps({});
  counter.store.dispatch(CashAction.gatheringSuccess(result, type, showResult, page));
};

beforeEach(async () => {
  jest.clearAllMocks();
  counter = await openCounter();
  updatePrinter({ printerType: printerTypeConst.cloudPrinter, printerTarget: {} });
  await counter.add('苹果', 3);
});

// `amount` is `payAmount` for a settled sale and `creditAmount` for the other two. The status '5'
// is text because `resultOf` converts it with `Number`.
it.each([
  ['paid', 10, ToastType.cash, '60', PrinterType.major_cash, PrinterType.cash],
  ['put on credit', 1, ToastType.credit, 40, PrinterType.major_credit, PrinterType.credit],
  ['paid in part', '5', ToastType.credit, 40, PrinterType.major_credit, PrinterType.credit],
])('a sale that is %s', async (_name, orderStatus, toast, amount, receipt, minimalReceipt) => {
  finish({ ...paid, orderStatus });
  const params = { amount, orderSaleAmount: 100, orderNo: 'A1', buyerName: '临时客户', payStatus: 5 };
  expect(showResult.mock.calls).toEqual([[toast, params]]);
  expect([lines(), await getLastPrice(goods)]).toEqual([[], '85.5']);
  // Holds for one read, the one that `resultOf` makes for the next sale, which then gets the
  // receipt of the last column.
  jest.spyOn(configManager, 'getIsShouJiJiJianBan').mockReturnValueOnce(true);
  finish({ ...paid, orderStatus });
  expect(print.mock.calls).toEqual([
    ['A1', { payStatus: 5, todayNo: 12, buyerName: '临时客户' }, receipt, false],
    ['A1', { payStatus: 5, todayNo: 12, buyerName: '临时客户' }, minimalReceipt, false],
  ]);
});

// `buyerOf` compares 7 with the buyer of the cart; as they differ, the booked name goes into the
// feedback.
it('a sale that was booked for somebody else before is told as his', () => {
  const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
  finish({ ...paid, buyerUid: '7', buyerName: '张三' });
  expect(showResult.mock.calls[0][1]).toMatchObject({ buyerName: '张三' });
  expect(tip).toHaveBeenCalledWith({ message: '这笔订单此前已收银，记在“张三”名下，请核对买家' });
});

// `Number(undefined)` matches no status, so there is no feedback; the missing status is what
// brings the tip. The cart ends all the same.
it('a sale that was booked before and can’t be looked up ends with a word about it', () => {
  const tip = jest.spyOn(Modal, 'showTip').mockImplementation();
  finish({ orderNo: 'A1' });
  expect(tip.mock.calls).toEqual([[{ message: '该订单已收银，请到订单列表核对金额' }]]);
  expect([showResult.mock.calls, lines()]).toEqual([[], []]);
});

// 20 is a status, though none that `resultOf` knows, so even the tip stays away.
it('a sale in another state only ends', () => {
  finish({ orderNo: 'A1', orderStatus: 20, itemList: null });
  expect([showResult.mock.calls, print.mock.calls, lines()]).toEqual([[], [], []]);
});

it('the share card offers to print on a desktop printer; without it the receipt comes on its own', () => {
  updatePrinter({ printerType: printerTypeConst.desktopPrinter, printerTarget: {} });
  finish(paid);
  expect(print).not.toHaveBeenCalled();
  jest.spyOn(configManager, 'getEnableShowShare').mockReturnValueOnce(false);
  finish(paid);
  expect(print).toHaveBeenCalledTimes(1);
});

// `OrderDetail` below the page stops the way back there, unless `MyShop` is below it as well;
// without `OrderDetail` it goes on to the first page.
it.each([
  ['the counter', 'CashHome ShopCar Gathering', 'CashHome'],
  ['the changed order', 'OrderManage OrderDetail ShopCar Gathering', 'OrderManage OrderDetail'],
  ['the shop page', 'MyShop OrderDetail ShopCar Gathering', 'MyShop'],
])('a sale leads back to %s', (_name, pages, remaining) => {
  finish(paid, pages);
  expect(open()).toEqual(remaining.split(' '));
});

it('open pages hear which number a changed order has from now on', () => {
  const hear = jest.fn();
  const listener = deviceEvents.addListener('orderRenumbered', hear);
  finish(paid);
  expect(hear).not.toHaveBeenCalled();
  const { dispatch } = counter.store;
  // The number in the cart makes the next sale one of a changed order; the sale before had none
  // and emitted nothing.
  dispatch({ type: SHOP_ACTION_TYPES.SHOP_INITIALIZATION_LOCAL_DATA, data: { orderNo: 'A0' } });
  finish(paid);
  listener.remove();
  expect(hear.mock.calls).toEqual([[{ from: 'A0', to: 'A1' }]]);
});

it('an answer that comes late ends its own sale only, and closes no page', () => {
  const { dispatch } = counter.store;
  const sale = dispatch(openSale());
  const [buyer] = cash().buyerList;
  dispatch(addBuyerTab(cash().buyerList));
  const page = openPages('CashHome ShopCar Gathering').topProps({});
  // The cashier has left the pay screen and the cart, so the way back has nothing more to close.
  navigatorTool.closeThrough(page, 'ShopCar');
  dispatch(CashAction.gatheringSuccess(paid, CashType.cash, showResult, page, sale));
  expect([open(), cash().buyerList]).toEqual([['CashHome'], [cash().buyer]]);
  // Back in the first tab, its cart must be empty: the sale was ended by its own `cartId`, not by
  // what is open.
  dispatch(switchBuyer(buyer, cash().buyerList));
  expect(lines()).toEqual([]);
});

// The second row has both pages below the cart: `BuyerDetail` is looked for first and wins.
it.each([
  ['the order', 'OrderManage OrderDetail ShopCar Gathering', 'OrderDetail'],
  ['the buyer', 'BuyerManage BuyerDetail OrderDetail ShopCar Gathering', 'BuyerDetail'],
  ['the page below the cart', 'CashHome Message ShopCar Gathering', 'Message'],
])('a return leads back to %s', (_name, pages, top) => {
  const page = openPages(pages).topProps({});
  const result = { orderNo: 'R1', payStatus: 10, speechAmount: 75.5 };
  const end = CashAction.returnGoodSuccess(result, CashType.returnGood, showResult, page);
  counter.store.dispatch(end);
  expect(open().at(-1)).toBe(top);
  const params = { amount: 75.5, orderSaleAmount: 75.5, orderNo: 'R1', buyerName: '临时客户', payStatus: 10 };
  expect(showResult.mock.calls).toEqual([[ToastType.returnGood, params]]);
  const options = { payStatus: 10, buyerName: '临时客户', enablePrintCashMemo: false };
  expect(print.mock.calls).toEqual([['R1', options, PrinterType.major_cash, false]]);
  // This printer is not in `printsReturns`, so the second return adds no receipt.
  updatePrinter({ printerType: printerTypeConst.jiaboPrinter, printerTarget: {} });
  counter.store.dispatch(end);
  expect(print).toHaveBeenCalledTimes(1);
});

it('a sale whose answer comes after a forced logout is gone from the counter of whoever made it, and shows nothing', async () => {
  const { dispatch } = counter.store;
  const sale = dispatch(openSale());
  const user = UserInfoManager.getInstance();
  // A copy, so that the same person can log in again whatever the logout does to the original.
  const login = { ...user.getUserInfo() };
  dispatch(logOut());
  dispatch(
    CashAction.gatheringSuccess(paid, CashType.cash, showResult, openPages('Login').topProps({}), sale),
  );
  user.setUserInfo({ ...login, accessToken: 'next' });
  await counter.restart();
  expect([lines(), showResult.mock.calls, print.mock.calls]).toEqual([[], [], []]);
});
