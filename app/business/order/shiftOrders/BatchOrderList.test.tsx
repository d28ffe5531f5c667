/*
 * Opens the order list against a test counter with 60 orders and checks a shift's credit list, a
 * list that opens while another one goes, and a retry after a failed request. Each test starts
 * with a counter of its own.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { type Counter, openCounter } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { openTestPages } from '@/testing/openTestPages';
import type { BatchOrderListParams } from './BatchOrderList';

let counter: Counter;

/**
 * act lets the state updates that follow the answers reach the screen before anything is checked.
 */
const settle = () => act(() => counter.settled());
const press = async (name: string) => {
  fireEvent.press(screen.getByText(name));
  await settle();
};
/**
 * The query form gives an empty array instead of throwing, so a test can expect no rows.
 */
const rows = () => screen.queryAllByTestId('order-row');

const open = (params: BatchOrderListParams) => openScreen(counter, 'BatchOrderList', params);

beforeEach(async () => {
  counter = await openCounter({ orders: 60 });
});

test('the credit of a shift is listed with its total, and nothing can be chosen', async () => {
  // One entry for each credit order since the last hand-over. Repeated uids are kept on purpose,
  // because their number is the expected count.
  const onCredit = [...counter.books.orders.values()].flatMap(({ checkout }) =>
    checkout?.creditAmount && checkout.time >= counter.books.lastHandOver ? [checkout.createUid] : [],
  );
  const [employUid] = onCredit;
  const credit = onCredit.filter((uid) => uid === employUid);
  const shift = { searchType: 3, pageType: 'credit', tag: 'classesSaleCount' } as const;
  await open({ ...shift, classesRequestParam: { employUid, type: 2 } });
  expect(screen.getByText('赊欠订单列表')).toBeTruthy();
  for (const row of rows()) expect(within(row).getByText(/下欠/)).toBeTruthy();
  // JSX passes the label, the number and 单 as separate children, so they are joined before
  // comparing.
  expect(screen.getByText(/^赊欠：/).props.children.join('')).toBe(`赊欠：${credit.length}单`);
  expect(screen.queryByRole('tab')).toBeNull();
});

test('a list that slides out takes nothing from the next one', async () => {
  await open({ searchType: 1 });
  // screen stands for the latest render, so the first list's unmount is kept before the second one
  // opens.
  const first = screen.unmount;
  openTestPages('BatchOrderList');
  const next = open({ searchType: 3 });
  first();
  await next;
  expect(screen.getByText(/^赊欠：/)).toBeTruthy();
  expect(rows().length).toBeGreaterThan(0);
});

test('a choice that failed is tried again', async () => {
  await open({ searchType: 1 });
  expect(rows()).toHaveLength(10);
  counter.disturb('vrnOrder/sale/duty/list', () => Response.json({ code: 500, msg: '' }, { status: 500 }));
  await press('赊欠');
  // Neither rows nor total of the earlier tab may remain under the failed one.
  expect([rows(), screen.queryByText(/^合计：/)]).toEqual([[], null]);
  await press('重新刷新');
  expect(screen.getByText(/^赊欠：/)).toBeTruthy();
  for (const row of rows()) expect(within(row).getByText(/下欠/)).toBeTruthy();
});
