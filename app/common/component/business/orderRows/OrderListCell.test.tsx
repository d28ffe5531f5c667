/*
 * Renders `OrderListCell` with its real children and checks the texts a user would read and the
 * pages a tap asks for. `show` lays each test's changes over one base order, while a spy in place
 * of `navigatorTool.push` records routes without opening them. The config is set anew before each
 * test, because the rows read their units and the switch for completing memo orders from it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { OrderListItem } from '@/core/api/orderLists';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { configManager } from '@/login/config/configManager';
import { ORDER_TAB, OrderListCell, type OrderListCellProps } from './OrderListCell';

const navigation = { dispatch: jest.fn() };
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();

/**
 * The time is built from local parts, with month 4 meaning May, so the expected text doesn't
 * depend on the time zone of the machine.
 */
const order: OrderListItem = {
  orderNo: '20240501',
  todayNo: 7,
  buyerName: '王建军',
  createTime: new Date(2024, 4, 1, 4, 5).getTime(),
  orderSaleAmount: 12_345.6,
  creditAmount: 45.6,
  orderItemList: [{ productName: '苹果', packKind: 1, numberUnit: '箱', saleNumber: 3, unitPrice: 85.5 }],
};

/**
 * Later spreads win: `model` replaces single fields of the base order, and `props` may replace
 * `tabId` as well.
 */
const show = (model: Partial<OrderListItem> = {}, props: Partial<OrderListCellProps> = {}) =>
  render(
    <OrderListCell
      navigation={navigation}
      tabId={ORDER_TAB.order}
      model={{ ...order, ...model }}
      {...props}
    />,
  );

// Must run before the render: a row asks only once, when it mounts, whether memo orders can be
// completed.
beforeEach(() => {
  push.mockClear();
  configManager.init({ config: { weight_unit: '斤', enableMemoReplenish: 'true' } });
});

test('an order tells its ticket, time, buyer, amount and what is owed', () => {
  show();
  for (const text of ['票号 0007', '2024-05-01 04:05', '王建军', '12,345.6', '苹果', '下欠 45.6']) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  // The switch for completing is on in the config, so the button is missing here because of the
  // tab: only memo rows offer it.
  expect(screen.queryByText('补重补价')).toBeNull();
});

// Several cases sit on a limit. Goods names of 14 letters stay whole, and a 15th turns the text
// into 14 letters and three dots. Buyer and main buyer share 13 letters: a buyer of 10 leaves 3
// for the main buyer, while a buyer of 13 leaves 0, and then the main buyer is expected uncut.
// Flags and types come as strings in some cases and as numbers in others, as both must work.
test.each<[string, Partial<OrderListItem>, Partial<OrderListCellProps>, string[]]>([
  ['long ticket numbers stay whole', { todayNo: '12345' }, {}, ['票号 12345']],
  ['a credit slip has no number', { orderType: '5' }, {}, ['历史赊欠']],
  ['an order shared just now', { changeFlag: '2' }, { shareFlagList: ['20240501'] }, ['已分享', '已修改']],
  ['a booking', { orderType: 9, packStatus: 1 }, { tabId: ORDER_TAB.memo }, ['预', '不完善', '已配货']],
  ['no amount', { orderSaleAmount: null }, {}, ['0']],
  [
    '14 letters of goods',
    { orderItemList: [{ goodsAttrName: '一二三四五六七八九十一二三四' }] },
    {},
    ['一二三四五六七八九十一二三四'],
  ],
  [
    '15 letters of goods',
    { orderItemList: [{ goodsAttrName: '一二三四五六七八九十一二三四五' }] },
    {},
    ['一二三四五六七八九十一二三四...'],
  ],
  [
    'a short main buyer',
    { buyerName: '一二三四五六七八九十', mainBuyerName: '兴旺大饭店' },
    {},
    [' (兴旺大…)'],
  ],
  [
    'a long buyer name',
    { buyerName: '一二三四五六七八九十一二三', mainBuyerName: '兴旺大饭店' },
    {},
    [' (兴旺大饭店)'],
  ],
  ['pictures without a remark', { remark: null, imgs: ['a', 'b'] }, {}, ['备注：[图片][图片]']],
])('%s', (_name, model, props, texts) => {
  show(model, props);
  // `getByText` compares the whole text of an element and throws when none or several match, so
  // the exact spaces and brackets count.
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
});

test('the goods lines have a column for other charges only when there are some', () => {
  const line = { productName: '苹果', saleNumber: 3, numberUnit: '箱', unitPrice: 85.5, saleAmount: 256.5 };
  const basket = { basketName: '蓝筐', basketCount: 2, basketUnitPrice: 15, subTotalDepositAmount: 30 };
  // `hideRemark` is handed to the overview only, so the remark is still expected in mode "2".
  const { rerender } = show(
    { remark: '早上送', orderItemList: [line] },
    { showModel: '2', hideRemark: true },
  );
  for (const text of ['备注：早上送', '1.苹果', '3箱', '85.5', '256.5'])
    expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByText('其他')).toBeNull();

  // The other charge of 1.5 brings up the column, and the basket's own row then fills its place
  // with "--".
  const withBasket = { ...order, orderItemList: [{ ...line, otherAmount: '1.5', ...basket }] };
  rerender(<OrderListCell navigation={navigation} tabId={1} showModel="2" model={withBasket} />);
  for (const text of ['其他', '1.5', '蓝筐', '2个', '--', '30']) expect(screen.getByText(text)).toBeTruthy();

  // No goods at all, only a fee of type 0: the type must not be mistaken for a missing one, and
  // the table must still appear.
  const feeOnly = { ...order, orderItemList: null, chargeOrderFeeType: 0, chargeOrderFree: 8 };
  rerender(<OrderListCell navigation={navigation} tabId={1} showModel="2" model={feeOnly} />);
  expect(screen.getByText('三轮车费')).toBeTruthy();
});

test('a tap opens the page of the order or the memo order, or ticks the row', () => {
  const p = order.orderNo;
  show({}, { hideAll: true });
  fireEvent.press(screen.getByText('王建军'));
  // The tag is the default, as none was passed.
  expect(push).toHaveBeenLastCalledWith('OrderDetail', { p, tag: 'OrderManage', hideAll: true });
  screen.unmount();

  show({}, { tabId: ORDER_TAB.memo, tag: 'Home' });
  fireEvent.press(screen.getByText('王建军'));
  // The memo page gets no `hideAll`; that parameter belongs to the order page.
  expect(push).toHaveBeenLastCalledWith('OrderDetailForCode', { p, tag: 'Home' });
  screen.unmount();

  // Forgets the two pushes above, so that the 0 below speaks for the ticking row alone.
  push.mockClear();
  const onCheckBoxClick = jest.fn();
  show({}, { showCheckBox: true, onCheckBoxClick });
  fireEvent.press(screen.getByText('王建军'));
  fireEvent.press(screen.getByRole('checkbox'));
  // The row and its box share one handler: two taps make two ticks and open nothing.
  expect([onCheckBoxClick.mock.calls.length, push.mock.calls.length]).toEqual([2, 0]);
});

test('a completed memo order goes to the list', () => {
  const updateDataSource = jest.fn();
  show({ orderType: 9 }, { tabId: ORDER_TAB.memo, updateDataSource });
  fireEvent.press(screen.getByText('补重补价'));
  const [route, params] = push.mock.lastCall as unknown as [string, Record<string, (row: object) => void>];
  expect([route, params]).toEqual([
    'ComplementWeightAndPrice',
    { orderNo: order.orderNo, orderType: 9, refreshItem: expect.any(Function) },
  ]);
  // Plays the part of the opened page, which hands the completed order back through this callback.
  params.refreshItem(order);
  expect(updateDataSource).toHaveBeenCalledWith(order);
});
