/*
 * Changes paid orders and compares what the pages then show with the books of the backend. Both
 * tests share one app, pick an order by its properties and walk from the list through the order's
 * page to the one that changes it. A change doesn't alter the order but makes a new one, whose
 * number the old one keeps in `replacedBy`; the new figures are found by way of it. After each
 * test the watcher must have found no fault in the books.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { num } from '@/core/num';
import { sumOf } from '../backend/common/sumOf';
import { openDebt } from '../backend/credit/accounts';
import { creditOf } from '../backend/credit/debtors';
import { openBooks } from '../backend/openBooks';
import type { Order } from '../backend/records';
import { watchBooks } from '../backend/testing/watchBooks';
import { type AppUnderTest, openApp } from './support/app';
import { endInBanners } from './support/endInBanners';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { settled } from './support/stillness';
import { enterFigures, typeOnNewPage } from './support/thumbs';

// The phone minimal edition changes orders on a page of its own.

const STALL = 101;
const OWNER = '13800000011';
const ORDER_CHANGE = '**/order/free/stall/cashier';

let app: AppUnderTest;
let findFaults: () => string[];

const button = (name: string | RegExp) => app.page.getByRole('button', { name, exact: true });
const books = () => openBooks(app.backend.state, STALL);

/** The latest order that fits. */
function findOrder(fits: (order: Order & { paid: number }) => boolean): Order {
  // Searches from the end and passes over orders without a checkout, cancelled ones and those
  // whose `buyerUid` isn't above 0. `fits` also gets what was paid in all.
  const found = [...books().orders.values()].findLast(({ checkout, cancelTime, ...order }) => {
    // Adds up all ways to pay: 30 by one and 20 by another make 50.
    const paid = num.sum((checkout?.payMethodAmountList ?? []).map(({ amount }) => amount));
    return checkout && !cancelTime && order.buyerUid > 0 && fits({ ...order, checkout, paid });
  });
  assert(found);
  return found;
}

/**
 * The tap on the hint moves the focus, and the text goes to whichever input then has it, so the
 * callers need to know only the hint.
 */
async function search(hint: string, text: string): Promise<void> {
  await app.page.getByText(hint, { exact: true }).last().tap();
  await app.page.locator('input:focus').fill(text);
  await app.page.keyboard.press('Enter');
}

/**
 * Tickets are shown with four digits at least: 37 is looked for as `票号 0037`. The callers search
 * for the buyer first, which leaves fewer rows that could bear the same number.
 */
const rowOf = ({ todayNo }: Order) =>
  app.page
    .getByTestId('order-row')
    .filter({ hasText: `票号 ${String(todayNo).padStart(4, '0')}` })
    .first();

/** From the order's page to the one that changes it. */
async function change(): Promise<void> {
  await hosted(app).getByRole('button', { name: '改单', exact: true }).tap();
  await button('确定修改').waitFor();
  await settled(app.page);
}

/**
 * The last key puts the keyboard away, so that the caller can go on with the page below.
 */
async function typeAmount(title: string, ...figures: string[]): Promise<void> {
  await app.page.getByTestId(title).tap();
  await typeOnNewPage(app, ...figures, '收起键盘');
}

/** The order that stands in the place of the changed one. */
function successorOf({ orderNo }: Order): Order {
  // Two steps: the old order gives the number of the new one, which is then looked up. If there is
  // none, the test stops here and not at some later comparison.
  const next = books().orders.get(books().orders.get(orderNo)?.replacedBy ?? '');
  assert(next);
  return next;
}

before(async () => {
  app = await openApp({ orders: 60 });
  endInBanners(app, STALL);
  // The watch begins before the login, so it covers all that the tests do.
  findFaults = watchBooks(books());
  await logIn(app, OWNER);
  await app.page.getByText('赊欠总额').waitFor();
});
after(() => app.close());
afterEach(() => assert.deepEqual(findFaults(), []));

test('goods are added to an order that was paid in part, and its debt is right on every page', async () => {
  // The order needs an open debt, a payment, which locks its buyer, and a buyer who is in the
  // books, as his own total is checked at the end.
  const order = findOrder(
    ({ checkout, paid, buyerUid }) =>
      (checkout?.creditAmount ?? 0) > 0 &&
      paid > 0 &&
      books().buyers.some(({ personId }) => personId === buyerUid),
  );
  // Taken before the change, because all that is expected later is reckoned from it.
  const owed = openDebt(books(), order);
  await button('全部订单').tap();
  await search('请输入买家姓名', order.buyerName);
  await rowOf(order).tap();
  await change();
  // Neither the buyer nor the payment can be changed.
  await app.page.getByText(order.buyerName).last().tap();
  await hear(app, '订单存在付款记录，无法修改买家');
  await app.page.getByTestId('还款').tap();
  await hear(app, '还款不可修改');

  await button('选货录单').tap();
  await app.page.getByText('菜心', { exact: true }).last().tap();
  await enterFigures(app, '1', '0');
  // 10斤 at 3.5.
  await app.page.getByText(`应收${num.plus(order.orderSaleAmount, 35)}`).waitFor();
  await typeAmount('优惠', '2', '.', '5');
  // The goods add 35 and the discount takes 2.5 off, so 32.5 more are owed: a debt of 40 becomes
  // 72.5.
  const left = num.plus(owed, 32.5);
  await app.page.getByText(String(left), { exact: true }).waitFor();
  await button('确定修改').tap();

  await hosted(app).getByText(`${left}元`).waitFor();
  // The old order stays in the books, so the debt has to be read from its successor.
  assert.equal(openDebt(books(), successorOf(order)), left);
  await button('返回').last().tap();
  await rowOf(order).getByText(String(left)).waitFor();
  await button('返回').last().tap();
  // The same change has to show in the total of all buyers and, further down, in the line of this
  // one.
  const total = sumOf(books().buyers, creditOf);
  await app.page.getByText(String(total), { exact: true }).waitFor();
  await button('买家还款').tap();
  await search('请输入买家姓名或电话', order.buyerName);
  const buyer = books().buyersById.get(order.buyerUid);
  assert(buyer);
  await app.page.getByText(`下欠：${creditOf(buyer)}元`).waitFor();
  await button('返回').last().tap();
});

test('a change whose answer is lost is made once, and the user learns that his last corrections are missing', async () => {
  // With nothing owed at first, whatever debt shows up later comes from this change alone.
  const order = findOrder(({ checkout }) => checkout?.creditAmount === 0);
  await settled(app.page);
  await button('全部订单').tap();
  await search('请输入买家姓名', order.buyerName);
  await rowOf(order).tap();
  await change();
  await typeAmount('实收', '1');
  // Set up just before the tap, so that it is the answer to this change that gets lost.
  await loseNextAnswer(app, ORDER_CHANGE);
  await button('确定修改').tap();
  await hear(app, '网络');
  // A correction made after the first attempt. It comes too late, since the backend has already
  // made the change.
  await typeAmount('优惠', '1');
  await button('确定修改').tap();
  await app.page.getByText(/此前已修改成功/).waitFor();
  await settled(app.page);
  await button('我知道了').tap();
  // Only the 1 received is taken off, not the discount of 1 as well: of 50, 49 are owed and not
  // 48.
  await hosted(app)
    .getByText(`${num.minus(order.orderSaleAmount, 1)}元`)
    .waitFor();
  const next = successorOf(order);
  // No discount shows that the correction was left out, and no further successor that the second
  // tap changed nothing again.
  assert.deepEqual([next.checkout?.discountAmount, next.replacedBy], [0, undefined]);

  // The cart is empty again: the next order can be changed.
  await change();
  await button('取消修改').tap();
  await button('确定').tap();
  // The page has to be gone first, or the last `change` could find the button of the one being
  // left.
  await button('确定修改').waitFor({ state: 'detached' });
  await change();
});
