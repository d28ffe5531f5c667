/*
 * Starts from a buyer's detail page and checks that repayments, returned baskets and a new limit
 * show up there as well as in the books. The detail page is hosted inside the app: shown and
 * onPage look within it, while button looks at the app around it. All tests share one app, so used
 * keeps a debtor whose figures were already changed from being picked again. Pages are counted
 * before and after a payment to prove that what was opened on the way is closed again.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { num } from '@/core/num';
import { creditOf, debtsOf } from '../backend/credit/debtors';
import { openBooks } from '../backend/openBooks';
import type { Buyer } from '../backend/records';
import { watchBooks } from '../backend/testing/watchBooks';
import { type AppUnderTest, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { countPages, openPage } from './support/hook';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { startAtBuyers } from './support/startAtBuyers';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { typeOnNewPage } from './support/thumbs';

let app: AppUnderTest;
let findFaults: () => string[];

const books = () => openBooks(app.backend.state, 102);
const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const shown = () => hosted(app);
const onPage = (name: string) => shown().getByRole('button', { name, exact: true });
const settle = () => settled(app.page);
/**
 * Pages further down may hold the same words, so the last match is taken.
 */
const shows = (text: string) => app.page.getByText(text, { exact: true }).last().waitFor();

/** Buyers who owe, each only once. */
const debtors = (): Buyer[] =>
  books().buyers.filter((buyer) => creditOf(buyer) > 100 && buyer.enable && !used.has(buyer));
/**
 * Filled by open and not by debtors, so a buyer who was merely looked up stays available. It is
 * first read when a test runs, long after this line, so standing below debtors does no harm.
 */
const used = new Set<Buyer>();

async function open(buyer: Buyer): Promise<void> {
  used.add(buyer);
  await openPage(app, 'BuyerDetail', { buyerId: buyer.personId, canEditBuyer: true });
  await shown().getByRole('heading', { name: buyer.name }).waitFor();
  await settle();
}

before(async () => {
  app = await openApp({ orders: 60 });
  await logIn(app, '13800000001');
  findFaults = watchBooks(books());
  await button('开单').waitFor();
});
after(async () => {
  await app.close();
  assert.deepEqual(findFaults(), []);
});
beforeEach(() => startAtBuyers(app));

test('a repayment shows at once in all that tells what a buyer owes', async () => {
  const [buyer] = debtors();
  const owed = creditOf(buyer);
  await open(buyer);
  const pages = await countPages(app);
  await tapTwice(onPage('还款'));
  await tapTwice(app.page.getByText('直接还款'));
  await typeOnNewPage(app, '1', '0', '.', '5', '还款');
  await closeResult(app, '还款成功');
  assert.equal(creditOf(buyer), num.minus(owed, 10.5));
  // Both steps before the keypad were tapped twice; a page opened in duplicate would still be
  // here.
  assert.equal(await countPages(app), pages);
  // The debt was above 100, so something is left to show: 300 would become 289.5.
  await shown()
    .locator('.owed', { hasText: String(num.minus(owed, 10.5)) })
    .first()
    .waitFor();

  await onPage('还款记录').tap();
  await app.page.getByTestId('repayment').first().getByText('还款金额： 10.5').waitFor();
  await button('返回').last().tap();
  await settle();
  await onPage('赊欠订单').tap();
  // Orders are counted after the repayment, so one that the 10.5 has paid off is no longer
  // expected in the list.
  await shows(`全部${num.thousands(num.minus(owed, 10.5))}元(${debtsOf(buyer).length}单)`);
});

test('what a buyer has bought is listed with its sum, for any days', async () => {
  // Leaves out orders that are not checked out and those replaced by a later one. The buyer is
  // then any who has such an order, whether he owes or not.
  const orders = [...books().orders.values()].filter(({ checkout, replacedBy }) => checkout && !replacedBy);
  const buyer = books().buyers.find(({ personId }) => orders.some(({ buyerUid }) => buyerUid === personId));
  assert(buyer);
  await open(buyer);
  const sum = await shown()
    .getByRole('heading', { name: /^采购金额/ })
    .innerText();
  // The amount is cut out of the heading and must reappear unchanged above the order list.
  await onPage('全部订单').tap();
  await shows(sum.replace('采购金额 ', ''));
  const rows = app.page.getByTestId('order-row');
  await rows.first().waitFor();
  const count = await rows.count();
  await rows.first().tap();
  await onPage('打印').waitFor();
  await button('返回').last().tap();
  await settle();
  await button('赊欠').tap();
  await app.page.getByRole('tab', { name: /^未签字/ }).waitFor();
  await button('全部').tap();
  // Positions count from zero, so with five orders this waits for the fifth. It shows that the
  // full list is back after the filter was lifted.
  await rows.nth(count - 1).waitFor();
});

test('baskets of a buyer who owes come back for the orders that were chosen', async () => {
  // More than two baskets are asked for, as two are handed back and some should remain.
  const buyer = debtors().find(({ baskets }) => (baskets[1] ?? 0) > 2);
  assert(buyer);
  const held = buyer.baskets[1];
  const owed = creditOf(buyer);
  await open(buyer);
  const pages = await countPages(app);
  await onPage('收筐').tap();
  await onPage('去收筐').waitFor();
  await settle();
  await onPage('去收筐').tap();
  await typeOnNewPage(app, '2', '确定');
  await closeResult(app, '收筐成功');
  assert.equal(buyer.baskets[1], held - 2);
  assert.equal(await countPages(app), pages);
  // Two baskets at 15 take 30 off the debt.
  await shown()
    .locator('.owed', { hasText: String(num.minus(owed, 30)) })
    .first()
    .waitFor();
});

test('a limit is changed on the form, and goods come back through the cart', async () => {
  const [buyer] = debtors();
  await open(buyer);
  await shown().getByText('赊欠限额', { exact: true }).tap();
  await app.page.locator('input:focus').waitFor();
  // Waits for the form to come to rest before the focused field is filled.
  await settle();
  await app.page.locator('input:focus').fill('12345');
  await button('保存').tap();
  await shown().getByText('12345元').waitFor();
  assert.equal(buyer.creditAlarm, 12345);
  await tapTwice(onPage('退货'));
  await shows('退货');
  await app.page.getByText(buyer.name).last().waitFor();
});
