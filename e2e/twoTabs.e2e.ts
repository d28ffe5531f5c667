/*
 * Runs two tabs of one browser context against one backend and checks that a cart or an order is
 * completed in one tab only, and that a memo order stays taken until the tab that holds it closes.
 * The tests share the backend's books and depend on their order: the first leaves a paid order
 * that the second finds beside its own.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, newPage, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { logIn } from './support/logIn';
import { startAtCounter } from './support/startAtCounter';
import { settled } from './support/stillness';
import { enterFigures } from './support/thumbs';
import { untilEqual } from './support/until';

const STALL = 102;

let first: AppUnderTest;
let second: AppUnderTest;

const button = ({ page }: AppUnderTest, name: string) => page.getByRole('button', { name, exact: true });
const total = ({ page }: AppUnderTest) => page.getByRole('button', { name: /选好了/ });
const orders = () => [...openBooks(first.backend.state, STALL).orders.values()];

/** A browser lets a tab behind another one do everything slowly. */
const turnTo = ({ page }: AppUnderTest) => page.bringToFront();

async function openCart(tab: AppUnderTest): Promise<void> {
  await turnTo(tab);
  // Waits until the total shows 1种. In the second tab nothing is entered by hand, so this also
  // proves that the first tab's cart has arrived there.
  await total(tab).filter({ hasText: '1种' }).tap();
  await button(tab, '下单').waitFor();
  await settled(tab.page);
}

async function openPayScreen(tab: AppUnderTest): Promise<void> {
  await turnTo(tab);
  await button(tab, '下单').tap();
  await button(tab, '收银').waitFor();
  await settled(tab.page);
}

const dismiss = async ({ page }: AppUnderTest, notice: string): Promise<void> => {
  await page.getByText(notice).waitFor();
  await settled(page);
  await button(second, '我知道了').tap();
};

async function fillCart(): Promise<void> {
  await turnTo(first);
  await startAtCounter(first);
  await first.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(first, '1', '0', '0');
  // The second tab starts anew only after the first has filled the cart.
  await turnTo(second);
  await startAtCounter(second);
  for (const tab of [first, second]) await openCart(tab);
}

before(async () => {
  first = await openApp();
  await logIn(first, '13800000001');
  await button(first, '开单').waitFor();
  const page: Page = await newPage(first.context);
  await page.goto(`${first.address}/index.html`);
  // Only the page differs: context, backend and address are shared, so every helper here takes
  // either tab.
  second = { ...first, page };
  await button(second, '开单').waitFor();
});
after(() => first.close());

test('a cart that two tabs show is sold by one of them', async () => {
  await fillCart();
  await openPayScreen(first);
  await turnTo(first);
  await button(first, '收银').tap();
  await closeResult(first, '收银成功');
  await turnTo(second);
  await button(second, '下单').tap();
  await dismiss(second, '这个购物车已在另一个页面结算或关闭，不能重复提交');
  assert.equal(orders().length, 1);
});

test('an order that is ready to be paid in two tabs is paid in one of them', async () => {
  await fillCart();
  for (const tab of [first, second]) await openPayScreen(tab);
  await turnTo(first);
  await button(first, '收银').tap();
  await closeResult(first, '收银成功');
  await turnTo(second);
  await button(second, '收银').tap();
  await dismiss(second, '该订单已在别处收银，请勿重复收款');
  // One order is from the test before, one from this test. Each has a single payment of 90, so the
  // second tab's attempt has added neither a payment nor an order.
  assert.deepEqual(
    orders().map(({ checkout }) => checkout?.payMethodAmountList),
    [[{ payMethod: 1, amount: 90 }], [{ payMethod: 1, amount: 90 }]],
  );
});

test('a memo order that one tab has taken out stays taken when another one opens, and is free once the first is closed', async () => {
  const { page } = first;
  await turnTo(first);
  await startAtCounter(first);
  await page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(first, '1', '0', '0');
  await openCart(first);
  await button(first, '开码单').tap();
  await untilEqual(async () => openBooks(first.backend.state, STALL).memos.size, 1);
  // Taken from the books for its number, which the list shows with at least four digits: 7 would
  // read 0007.
  const [memo] = openBooks(first.backend.state, STALL).memos.values();
  await startAtCounter(first);
  await page.getByText('码单', { exact: true }).tap();
  await page.getByText(`码单号 ${String(memo.memoNo).padStart(4, '0')}`).tap();
  await button(first, '取单').tap();
  await page.getByText('购物车').waitFor();

  const restart = async () => {
    await turnTo(second);
    await second.page.reload();
    await button(second, '开单').waitFor();
    await settled(second.page);
  };
  await restart();
  // The record was fetched before the order was taken out, so this relies on the backend changing
  // it in place.
  assert.equal(memo.takenOutBy, 1);
  // The first tab is gone from here on, so a test that needs it has to come before this one.
  await page.close();
  await restart();
  // The release may reach the backend later than the restart ends, hence a wait and not a plain
  // check.
  await untilEqual(async () => memo.takenOutBy, undefined);
});
