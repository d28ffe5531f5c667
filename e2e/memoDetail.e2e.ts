/*
 * Opens a memo order while a sale is under way at the counter and checks that neither the sale nor
 * the books suffer from what becomes of the memo. App and backend stay for the whole run, while
 * the steps before each test reload the page, enter one item and open the newest memo. The tests
 * act on the page and read or alter the same memo in the backend, which lets them play a second
 * person. After each one the watcher of the books must have found no fault.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, describe, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import type { Memo } from '../backend/records';
import { watchBooks } from '../backend/testing/watchBooks';
import { type AppUnderTest, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { enterFigures } from './support/thumbs';
import { untilEqual } from './support/until';

const STALL = 102;
/**
 * Any number but 1 would do, as 1 is what the memo carries when this login takes it out.
 */
const SOMEBODY_ELSE = 2;

let app: AppUnderTest;
let findFaults: () => string[];
let memo: Memo;

const books = () => openBooks(app.backend.state, STALL);
const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const text = (words: string) => app.page.getByText(words, { exact: true });
const total = (count: string) => app.page.getByRole('button', { name: /选好了/ }).filter({ hasText: count });
/**
 * The number is shown with at least four digits, so memo 7 is looked for as 0007.
 */
const row = () => app.page.getByText(`码单号 ${String(memo.memoNo).padStart(4, '0')}`);
const atPage = () => text('货品明细').waitFor();
/** A page that is left stays for a moment. */
const goBack = async () => {
  await settled(app.page);
  // Pages lie on top of each other and the upper one comes later in the document, so the last link
  // belongs to the page in front.
  await text('返回').last().tap();
};
/** Nobody waits for the backend to hear of it. */
const isGivenBack = () => untilEqual(async () => memo.takenOutBy, undefined);

before(async () => {
  app = await openApp({ orders: 14 });
  await logIn(app, '13800000001');
  await button('开单').waitFor();
  findFaults = watchBooks(books());
});
after(() => app.close());

/** Somebody is selling when a buyer comes about his memo order. */
beforeEach(async () => {
  // Starting afresh clears away whatever pages the test before has left open.
  await app.page.reload();
  await button('开单').tap();
  await app.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0');
  // The sale must have arrived in the total before the counter is left, as its survival is judged
  // by this very text.
  await total('1种').waitFor();
  await text('码单').tap();
  // A map keeps the order of insertion, so the last memo is the newest. Tests that pay or delete
  // theirs use it up, and the next test takes the one before it.
  const newest = [...books().memos.values()].at(-1);
  assert(newest);
  memo = newest;
  await row().tap();
  await atPage();
});
afterEach(() => assert.deepEqual(findFaults(), []));

/** Back at the counter the sale goes on. */
async function findSaleAgain(): Promise<void> {
  await goBack();
  await total('1种').waitFor();
}

describe('a memo order', () => {
  test('tells what has happened to it, on a page as high as its content', async () => {
    const { page } = app;
    await hosted(app).getByText('开码单').waitFor();
    // The latest frame must be exactly as high as the body inside it, so that the page scrolls as
    // one and the frame not by itself.
    await page.waitForFunction(() => {
      const frame = [...document.querySelectorAll('iframe')].at(-1);
      return frame?.clientHeight === frame?.contentDocument?.body.offsetHeight;
    });
  });

  test('is taken into the cart once, and given back', async () => {
    // The second of two quick taps must not be refused because the first has already taken the
    // memo out.
    await tapTwice(button('取单'));
    await app.page.getByText('购物车').waitFor();
    assert.equal(memo.takenOutBy, 1);
    // Leaving the cart brings up a question, and confirming it leads back to the memo, which is
    // then given back.
    await goBack();
    await button('确定').tap();
    await atPage();
    await isGivenBack();
    await goBack();
    await findSaleAgain();
  });

  test('that somebody else has taken out stays his, and the sale at the counter stays, too', async () => {
    memo.takenOutBy = SOMEBODY_ELSE;
    await button('取单').tap();
    await hear(app, '该码单正在被其他人处理');
    await text('货品明细').waitFor({ state: 'detached' });
    assert.equal(memo.takenOutBy, SOMEBODY_ELSE);
    // The memo outlives this test and would be the newest again, so it has to be free for the next
    // one.
    memo.takenOutBy = undefined;
    await findSaleAgain();
  });

  test('is free again when its payment is given up, and becomes an order when it is paid', async () => {
    // Noted before the payment, to find the order under the same number and compare its amount.
    const { orderNo, orderSaleAmount } = memo;
    await tapTwice(button('收银'));
    await text('收银台').waitFor();
    assert.equal(memo.takenOutBy, 1);
    await goBack();
    await text('收银台').waitFor({ state: 'detached' });
    await atPage();
    await isGivenBack();

    // Keeps this tap apart from the double tap on the same button above.
    await app.page.waitForTimeout(1000);
    await button('收银').tap();
    await app.page.getByTestId('keys').waitFor();
    await settled(app.page);
    // The memo page beneath has a button of the same name; the last one belongs to the checkout.
    await button('收银').last().tap();
    await closeResult(app, '收银成功');
    await total('1种').waitFor();
    assert.equal(books().memos.has(orderNo), false);
    assert.equal(books().orders.get(orderNo)?.orderSaleAmount, orderSaleAmount);
  });

  test('whose payment got no answer may be paid, as whoever goes back reads', async () => {
    await button('收银').tap();
    await app.page.getByTestId('keys').waitFor();
    await settled(app.page);
    // Set up once the checkout is open, so that the answer that gets lost is the payment's.
    await loseNextAnswer(app, '**/normalCashier');
    await button('收银').last().tap();
    await hear(app, '网络异常');
    await goBack();
    // Without an answer the app can't know whether the payment was booked, so it has to say so
    // instead of offering the memo as unpaid.
    await app.page.getByText(/这张码单的收银未收到回复/).waitFor();
    await button('我知道了').tap();
    await findSaleAgain();
  });

  test('is deleted after a question, and gone from the list', async () => {
    await text('更多').tap();
    await text('删除码单').tap();
    await button('删除').tap();
    await hear(app, '删除成功');
    await row().waitFor({ state: 'detached' });
    assert.equal(books().memos.has(memo.orderNo), false);
    await findSaleAgain();
  });

  test('that somebody else has deleted meanwhile closes by itself, and only its own page', async () => {
    await text(memo.buyerName).last().tap();
    // Another page covers the memo now, but its own stays mounted: it is hidden, not detached.
    await text('货品明细').waitFor({ state: 'hidden' });
    // Removes the memo behind the app's back; the page learns of it only on the way back.
    books().memos.delete(memo.orderNo);
    await goBack();
    await hear(app, '码单不存在');
    await text('货品明细').waitFor({ state: 'detached' });
    // A single step back reaches the counter, so the list of memos was still there and just one
    // page had closed by itself.
    await findSaleAgain();
  });
});
