/*
 * Drives the order management screen against a simulated counter with 60 orders and looks at the
 * rows it shows. Counted requests tell which actions read the list again and which change a row in
 * place, and calls of the wrapped showTime tell how many rows were drawn. Each test begins with a
 * new counter and all permissions. Answers arrive later than presses, so the tests settle before
 * they look at what a request brought.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { noteBooksChange } from '@/core/http/booksRevision';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { showTime } from '@/core/readTime';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import { network } from '@/platform/network';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import type { OrderManageParams } from './OrderManage';

// The real showTime still does the work; the wrapper just makes its calls countable.
jest.mock('@/core/readTime', () => {
  const actual = jest.requireActual('@/core/readTime');
  return { ...actual, showTime: jest.fn(actual.showTime) };
});

/** Every row asks for it once when it is drawn. */
const drawn = jest.mocked(showTime);
/**
 * Pages are not really pushed. The parameters of the last call stay readable, and a test can play
 * the part of the page that would have opened.
 */
const push = jest.spyOn(navigatorTool, 'push').mockImplementation();

let counter: Counter;

const settle = () => act(() => counter.settled());
const press = async (name: string) => {
  fireEvent.press(screen.getByText(name));
  await settle();
};
/** In the filter. */
const choose = async (...names: string[]) => {
  // Looks inside the popup alone, because the rows behind it show words such as 不完善 as well.
  await press('筛选');
  for (const name of names) fireEvent.press(within(screen.getByTestId('popup-mask')).getByText(name));
  await settle();
};
const ticketOf = (row: ReturnType<typeof rows>[number]): string =>
  within(row).getByText(/^票号/).props.children;
const rows = () => screen.queryAllByTestId('order-row');
/**
 * The ending lacks its first letter so that paths in "list" and in "List" both count.
 */
const sent = () => counter.requests.filter(({ path }) => path.endsWith('ist')).length;

const open = (params: OrderManageParams = {}) => openScreen(counter, 'OrderManage', params);

beforeEach(async () => {
  counter = await openCounter({ orders: 60 });
  resetPermissionList(Object.values(CodeMappingCodePermission));
});

test('a figure of the home page opens the orders behind it, and 重置 shows the others, too', async () => {
  await open({ searchType: 'CREDIT', type: 'month' });
  expect(rows().length).toBeGreaterThan(0);
  for (const row of rows()) expect(within(row).getByText(/下欠/)).toBeTruthy();

  // Resetting empties the condition that searchType had filled. The month stays, as the range is
  // not part of the filter.
  await choose('重置');
  expect(rows().some((row) => !within(row).queryByText(/下欠/))).toBe(true);
});

test('a filter counts once it is confirmed, and each tab keeps its own', async () => {
  await open({ tabIndex: 0 });
  const all = rows().length;
  await choose('不完善');
  // The draft alone has changed so far, so the list is as long as before.
  expect(rows()).toHaveLength(all);
  await press('确定');
  for (const row of rows()) expect(within(row).getByText('不完善')).toBeTruthy();

  await press('订单');
  await press('码单');
  for (const row of rows()) expect(within(row).getByText('不完善')).toBeTruthy();
  // A second press on the chosen answer takes it back, and confirming that brings the whole list
  // again.
  await choose('不完善', '确定');
  expect(rows()).toHaveLength(all);
});

test('a search finds a ticket, and an emptied one everything', async () => {
  await open();
  const [first, second] = rows().map(ticketOf);
  fireEvent.press(screen.getByText('请输入买家姓名或票号'));
  const field = screen.getByPlaceholderText('请输入买家姓名或票号');
  // Drops three characters, the label 票号 and the one after it, to search for the number alone.
  fireEvent.changeText(field, second.slice(3));
  fireEvent(field, 'submitEditing', { nativeEvent: { text: second.slice(3) } });
  await settle();
  // A set allows for any number of rows with this ticket but still fails when there is none.
  expect(new Set(rows().map(ticketOf))).toEqual(new Set([second]));
  fireEvent.press(screen.getByLabelText('清空'));
  await settle();
  expect(ticketOf(rows()[0])).toBe(first);
});

test('a shared order, and a completed memo order, redraw one row without a request', async () => {
  await open();
  // Takes the last key but one, whose order is expected in the second row.
  const [orderNo] = [...counter.books.orders.keys()].slice(-2);
  drawn.mockClear();
  const before = sent();
  await act(async () => deviceEvents.emit('shareFlagListener', orderNo));
  expect(within(rows()[1]).getByText('已分享')).toBeTruthy();
  // One drawing for the whole list: the other rows must not be drawn again when shareFlagList
  // changes.
  expect(drawn).toHaveBeenCalledTimes(1);

  await press('码单');
  const requests = sent();
  // The one request belongs to the change of tabs; sharing sent none.
  expect(requests).toBe(before + 1);
  // The third button has to belong to the third row for the check on rows()[2] below, so the first
  // three memo orders must all offer 补重补价.
  fireEvent.press(screen.getAllByText('补重补价')[2]);
  const [, params] = push.mock.lastCall as never as [
    string,
    { orderNo: string; refreshItem: (row: object) => void },
  ];
  const { orderNo: completed, refreshItem } = params;
  drawn.mockClear();
  // Does what the completion page would do on finishing: hands back a whole record under the same
  // orderNo.
  act(() => refreshItem({ orderNo: completed, createTime: 1, buyerName: '补好了', completeStatus: true }));
  expect(within(rows()[2]).getByText('补好了')).toBeTruthy();
  expect([drawn.mock.calls.length, sent()]).toEqual([1, requests]);
});

test('a refused list says why, and tries again', async () => {
  // The refusal is expected to hit one request, as the retry below gets its ten rows.
  counter.disturb('order/app/list', () => Response.json({ code: 500, msg: '系统繁忙' }, { status: 500 }));
  await open();
  expect(screen.getAllByText('系统繁忙').length).toBeGreaterThan(0);
  await press('重新刷新');
  expect(rows()).toHaveLength(10);
});

test('a list that the lost network has kept away comes when the network is back', async () => {
  // Has to be in place before the screen opens, or the listeners added while mounting would not be
  // recorded.
  const subscribe = jest.spyOn(network, 'subscribe');
  counter.disturb('order/app/list', () => Response.json({ code: 500, msg: '系统繁忙' }, { status: 500 }));
  await open();
  expect(screen.queryAllByTestId('order-row')).toHaveLength(0);
  act(() => {
    // Tells every recorded listener that the network is there, without a press on 重新刷新.
    for (const [listener] of subscribe.mock.calls) listener(true);
  });
  await settle();
  expect(rows()).toHaveLength(10);
});

test('what was booked above it reloads the list as far as it was read; without the right to memo orders there are only orders', async () => {
  // Takes back what beforeEach granted. The screen is then asked for tab 0 and must fall back to
  // the orders.
  resetPermissionList([]);
  const { comeBack } = await open({ tabIndex: 0 });
  expect(screen.queryByText('码单')).toBeNull();
  expect(within(rows()[0]).getByText(/票号/)).toBeTruthy();
  const before = sent();
  // Marks the books as changed while nothing is read yet; coming back to the screen is what sends
  // the one request.
  noteBooksChange();
  await comeBack();
  expect(sent()).toBe(before + 1);
});
