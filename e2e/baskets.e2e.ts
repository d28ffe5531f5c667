/*
 * Drives the basket return screen in a browser and checks the outcome in the backend's own
 * records. One app is opened and logged in for the whole run, and only the page is reloaded
 * between tests, so debts and baskets changed by one test stay changed for the next. The tests
 * therefore read a buyer's figures just before they act and compare differences. The books are
 * watched from the login on, and findFaults has to come back empty after the collections.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import type { Route } from 'playwright-core';
import { openBooks } from '../backend/openBooks';
import { watchBooks } from '../backend/testing/watchBooks';
import { type AppUnderTest, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { settled } from './support/stillness';
import { Thumbs } from './support/thumbs';

const STALL = 102;
/** The keyboard takes a second press before this for a slip. */
const COMMIT_PAUSE = 1300;

let app: AppUnderTest;
let thumbs: Thumbs;
let findFaults: () => string[];

const button = (name: string | RegExp) => app.page.getByRole('button', { name, exact: true });
const text = (shown: string) => app.page.getByText(shown, { exact: true });
const keys = () => app.page.getByTestId('keys');
const books = () => openBooks(app.backend.state, STALL);
/**
 * Relies on the repayments being kept in the order they were added, so the last value is the
 * newest.
 */
const lastCollection = () => [...books().repayments.values()].at(-1);
/** Buyers who owe both money and baskets. */
const debtor = (index: number) => {
  // Filters anew on every call, so an index can mean another buyer once somebody's debt or baskets
  // are gone. Keep the returned record instead of asking again.
  const found = books().buyers.filter(({ baskets, creditAmount }) => baskets[1] > 0 && creditAmount > 0);
  return found[index];
};

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await button('开单').waitFor();
  findFaults = watchBooks(books());
});
after(() => app.close());
beforeEach(async () => {
  await app.page.reload();
  await button('开单').tap();
  await app.page.getByTestId('goods').first().waitFor();
  await button('收筐').tap();
  thumbs = await Thumbs.over(app, keys());
});

/** The backend carries the request out, but its answer never arrives. */
async function loseAnswer(route: Route): Promise<void> {
  await route.fetch();
  await route.abort();
}

/** Picks a buyer from the list that is open, and waits until it has gone. */
async function pick(name: string): Promise<void> {
  await button(new RegExp(`^${name}`)).tap();
  await app.page.getByPlaceholder('搜买家...').waitFor({ state: 'detached' });
}

test('baskets are counted first, then somebody owns them, and a lost answer doubles nothing', async () => {
  const buyer = debtor(0);
  // The record is live and changes as the backend books, so the starting figures are copied first.
  const { name, creditAmount, baskets } = structuredClone(buyer);
  const before = books().repayments.size;
  // Two baskets at 15 make 30; the other 25 of the expected 55 come from the 1 typed two fields
  // further on.
  await thumbs.type('2', '下一项', '下一项', '1', '确定');
  await button('选择买家').last().tap();
  await pick(name);
  await text('抵扣赊欠：55元').waitFor();
  await app.page.waitForTimeout(COMMIT_PAUSE);

  // Only the first request loses its answer; the repeat goes through. The backend has then heard
  // of the same collection twice, yet the debt must fall by 55 and not 110, the baskets by 2 and
  // not 4.
  await app.page.route('**/basket/receive/add', loseAnswer, { times: 1 });
  // The second press comes within the pause and has to be ignored as a slip.
  await thumbs.type('确定', '确定');
  await hear(app, '网络异常,请稍后重试');
  await app.page.waitForTimeout(COMMIT_PAUSE);
  await thumbs.type('确定');
  await closeResult(app, '收筐成功');
  await keys().waitFor({ state: 'detached' });
  assert.equal(books().repayments.size, before + 1);
  assert.deepEqual([buyer.creditAmount, buyer.baskets[1]], [creditAmount - 55, baskets[1] - 2]);
  assert.deepEqual(findFaults(), []);
});

test('a buyer comes with all of his figures or not at all', async () => {
  const [first, second] = [debtor(0), debtor(1)];
  await button(/^选择买家/).tap();
  await pick(first.name);
  await text(`下欠：${first.creditAmount}元`).waitFor();
  // Fails the second buyer's figures once. The first buyer's debt must still be on show
  // afterwards, not a mixture of the two.
  await app.page.route(
    `**/buyer/purchase/${second.personId}`,
    (route) => route.fulfill({ json: { code: 4001, msg: '买家已停用' } }),
    { times: 1 },
  );
  await button(/^选择买家/).tap();
  await pick(second.name);
  await hear(app, '买家已停用');
  await text(`下欠：${first.creditAmount}元`).waitFor();
});

test('what baskets are worth beyond the debt is paid out or kept for the buyer', async () => {
  const buyer = debtor(1);
  const { name, creditAmount, prestoreAmount } = structuredClone(buyer);
  // 999 baskets at 15 are worth 14985, so a debt of 985 would leave 14000 to be kept. The debt has
  // to be below 14985 for this to hold.
  const excess = 999 * 15 - creditAmount;
  await button(/^选择买家/).tap();
  await pick(name);
  await text(`下欠：${creditAmount}元`).waitFor();
  await thumbs.type('9', '9', '9');
  await text('银行卡').tap();
  thumbs = await Thumbs.over(app, keys());
  await thumbs.type('转预存');
  await closeResult(app, '收筐成功');
  assert.deepEqual([buyer.creditAmount, buyer.prestoreAmount], [0, prestoreAmount + excess]);

  await button('收筐').tap();
  await keys().waitFor();
  await settled(app.page);
  await button(/^选择买家/).tap();
  await pick('临时客户');
  await button(/^选择买家 ?临时客户/).waitFor();
  await thumbs.type('2');
  await text('银行卡').tap();
  // The walk-in customer is not left with a prepayment: after 转预存 the keypad must still be there
  // to take 退款. Two baskets at 15 give the refund of 30, booked under buyer 0.
  await thumbs.type('转预存', '退款');
  await keys().waitFor({ state: 'detached' });
  const { buyerUid, refundAmount, refundPayMethod } = lastCollection() ?? {};
  assert.deepEqual([buyerUid, refundAmount, refundPayMethod], [0, 30, 4]);
  assert.deepEqual(findFaults(), []);
});
