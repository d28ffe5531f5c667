/*
 * Checks the pages about repayments against the books that the backend keeps for one stall. One
 * app with 60 orders serves both tests, which open their page directly by name and pass it a
 * period. Around the tests, `startAtCounter` runs first and the list of faults found in the books
 * must be empty afterwards. The first test takes a repayment back, so the second works on books
 * with one less.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { watchBooks } from '../backend/testing/watchBooks';
import { type AppUnderTest, openApp } from './support/app';
import { openPage } from './support/hook';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { startAtCounter } from './support/startAtCounter';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';

const DAY = 86_400_000;

let app: AppUnderTest;
let findFaults: () => string[];

/**
 * Playwright refuses to act on several matches; `last` picks the one that comes last in the
 * document.
 */
const text = (wanted: string | RegExp) => app.page.getByText(wanted).last();
const button = (name: string) => app.page.getByRole('button', { name, exact: true }).last();
const books = () => openBooks(app.backend.state, 102);
const settle = () => settled(app.page);

before(async () => {
  app = await openApp({ orders: 60 });
  findFaults = watchBooks(books());
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());
beforeEach(() => startAtCounter(app));
afterEach(() => assert.deepEqual(findFaults(), []));

test('a repayment is found by its buyer and taken back once; the list tells what is left', async () => {
  const period = { startTime: Date.now() - 40 * DAY, endTime: Date.now() + DAY };
  await openPage(app, 'RepayRecord', { type: 'statistic', onlineRepayFlag: 'true', ...period });
  // Reads the books anew at each call, so the same function gives the number before and after.
  const total = () => [...books().repayments.values()].length;
  const before = total();
  const repayment = [...books().repayments.values()].at(-1);
  assert(repayment);
  // The first amount of the last repayment is what identifies its entry in the list.
  const [{ amount }] = repayment.payMethodAmountList;
  const entry = text(new RegExp(`还款金额：${amount}元`));
  await entry.tap();
  await button('撤销还款').tap();
  await text('确定要撤销本次还款吗？').waitFor();
  // The dialog has to stand still before the quick double tap, which must take back one repayment
  // and not two.
  await settle();
  await tapTwice(button('确定'));
  await hear(app, '已撤销还款');
  await text('还款合计（元）').waitFor();
  assert.equal(total(), before - 1);
  await entry.waitFor({ state: 'detached' });

  await app.page.getByRole('checkbox', { name: '远程还款' }).tap();
  await text('唐凤生').waitFor({ state: 'detached' });
  await text('郑宝山').waitFor();
});

test('what was repaid in a period is searched by the buyer, and is all there at the next visit', async () => {
  const period = { startDate: Date.now() - 40 * DAY, endDate: Date.now() + DAY };
  await openPage(app, 'RepayList', period);
  await text(/还款订单数：\d\d单/).waitFor();
  await app.page.getByRole('search').last().tap();
  // Finds a field only if the tap on the search has put the focus there.
  const field = app.page.locator('input:focus');
  await field.pressSequentially('曾宝琴');
  await field.press('Enter');
  await text(/还款人数：1人/).waitFor();
  await text('唐凤生').waitFor({ state: 'detached' });
  await button('返回').tap();
  await text('营业还款列表').waitFor({ state: 'detached' });
  await openPage(app, 'RepayList', period);
  // Two digits must stand between the colon and 单, so the list is back to ten orders or more: the
  // search for one buyer did not outlast the visit.
  await text(/还款订单数：\d\d单/).waitFor();
});
