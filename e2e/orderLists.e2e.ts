/*
 * Tests the list of orders: scrolling to its end, the filter by day, and a view that is
 * remembered. Before each test the app is loaded anew and the list opened from the 管理 tab, so that
 * no test inherits the scroll position or the open filter of another. The login outlasts the
 * reload, which is why it is done only once.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { openEntry } from './support/openEntry';
import { openTillBeside } from './support/openTillBeside';
import { until, untilEqual } from './support/until';

const STALL = 102;
const OWNER = '13800000001';
const DAY = 86_400_000;

let app: AppUnderTest;

const rows = () => app.page.getByTestId('order-row');
const tab = (name: string) => app.page.getByRole('tab', { name });
const button = (name: string) => app.page.getByRole('button', { name, exact: true });

before(async () => {
  app = await openApp({ orders: 60 });
  await logIn(app, OWNER);
  await button('开单').waitFor();
});
after(() => app.close());
beforeEach(async () => {
  await app.page.reload();
  await openEntry(app.page, '管理', '订单管理');
  await rows().first().waitFor();
});

test('the oldest order is reached while another till sells', async () => {
  // Orders without a checkout are left out; the rest are sorted by time, the earliest first.
  const [oldest] = [...openBooks(app.backend.state, STALL).orders.values()]
    .filter(({ checkout }) => checkout)
    .sort((a, b) => a.createTime - b.createTime);
  assert(oldest);
  const sell = await openTillBeside(app, OWNER);
  // The list is already open when these twelve are sold. If it fetched by position, each sale
  // would shift the older orders, and rows would come twice.
  for (let sold = 0; sold < 12; sold++) await sell();
  const ticket = `票号 ${String(oldest.todayNo).padStart(4, '0')}`;
  // Ticket number and buyer are asked for together, as the number alone may fit several rows.
  const wanted = rows().filter({ hasText: ticket }).filter({ hasText: oldest.buyerName });
  const end = app.page.getByText('没有更多了');
  await until('the oldest order, at the end', async () => {
    // The row may go meanwhile: those that are far away aren't drawn.
    await rows()
      .last()
      .evaluate((row) => row.scrollIntoView());
    // Both have to hold in the same round: the end is reached, and the oldest order stands there.
    return (await end.isVisible()) && (await wanted.last().isVisible());
  });
});

test('memo orders are found by the day for which they are wanted', async () => {
  await tab('码单').tap();
  await app.page.getByText('码单号').first().waitFor();
  await button('筛选').tap();
  await button('选择送达日期').tap();
  // The Swedish form puts year, month and day in this order with hyphens, as the calendar names
  // its days. It goes by local time, whereas an ISO string would go by UTC.
  const tomorrow = new Date(Date.now() + DAY).toLocaleDateString('sv');
  const day = button(tomorrow);
  await button('下个月').waitFor();
  // On the last day of a month tomorrow is on the next sheet. `isVisible` doesn't wait, so the
  // calendar has to be open before it is asked.
  if (!(await day.isVisible())) await button('下个月').tap();
  await day.tap();
  await button('确定').last().tap();
  // The filter is still open below the calendar.
  await app.page.getByText('选择日期').waitFor({ state: 'detached' });
  await button('确定').tap();
  await untilEqual(() => rows().count(), 1);
  await rows().getByText('预', { exact: true }).waitFor();

  await tab('订单').tap();
  // Ten rows show that the day chosen for memo orders doesn't narrow this tab.
  await untilEqual(() => rows().count(), 10);
});

test('whoever likes to see the goods lines sees them at the next start, too', async () => {
  await button('概览').tap();
  await rows().first().getByText('小计').waitFor();
  // Stands for the next start. 概览 isn't tapped again, so the lines can come only from what was
  // remembered.
  await app.page.reload();
  await openEntry(app.page, '管理', '订单管理');
  await rows().first().getByText('小计').waitFor();
});
