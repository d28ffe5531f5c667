/*
 * Checks the amounts on the owner's home page against each other, against the pages behind them
 * and against sales made at another till. They are read from the screen, so the tests hold for
 * whatever orders the app starts with. All tests share one app and expect the home tab in front,
 * so each has to come back to it.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Locator } from 'playwright-core';
import { num } from '@/core/num';
import { type AppUnderTest, openApp } from './support/app';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { openTillBeside } from './support/openTillBeside';
import { settled } from './support/stillness';
import { until } from './support/until';

let app: AppUnderTest;

/**
 * The name of the button holds the amount as well, so only a part of it is matched.
 */
const cell = (name: string) => app.page.getByRole('button', { name: new RegExp(name) }).first();
/**
 * The first line of the cell is its amount: a text of `1250` with the title on the next line gives
 * 1250.
 */
const amountOf = async (name: string) => Number((await cell(name).innerText()).split('\n')[0]);
const tab = (name: string) => app.page.getByRole('tab', { name });
/** From the page that shows this. */
const goBack = async (shown: Locator) => {
  // This wait is the real check of the callers: the page behind has to show the very amount of the
  // cell.
  await shown.waitFor();
  await settled(app.page);
  await app.page.keyboard.press('Escape');
  await shown.waitFor({ state: 'detached' });
};

before(async () => {
  app = await openApp({ orders: 60 });
  await logIn(app, '13800000001');
  // All amounts come with one answer.
  await until('the amounts of today', async () => (await amountOf('总营收')) > 0);
});
after(() => app.close());

test('the amounts of today belong together, and each is the total of the page behind it', async () => {
  const { page } = app;
  const [sales, spent, income, credit, repaid, received, fees] = await Promise.all(
    ['总营收', '总支出', '其他收入', '买家赊欠', '历史还款', '总收款', '代卖收益'].map(amountOf),
  );
  // If all were 0, the sum below would come out right without proving anything.
  assert(sales > 0 && credit > 0 && repaid > 0);
  // Sales of 1000, other income of 50 and repayments of 200, less 100 spent and 300 on credit,
  // make 850 received.
  assert.equal(received, num.minus(num.plus(num.plus(sales, income), repaid), spent, credit));

  await cell('买家赊欠').tap();
  await goBack(page.getByText(`今日赊欠总额：${credit}`));
  await cell('历史还款').tap();
  // The figure stands beside its title, so it is looked for in the element around both. Elsewhere
  // the same number could belong to something else.
  const total = page.getByText('还款合计（元）').locator('..');
  await goBack(total.getByText(String(repaid), { exact: true }));
  await cell('代卖收益').tap();
  await goBack(hosted(app).getByText(`${fees}元`, { exact: true }).first());

  // The upper half of the cell: the lower one explains the rule.
  await cell('总收款').tap({ position: { x: 40, y: 20 } });
  await page.getByText('现金', { exact: true }).waitFor();
  await page.getByRole('button', { name: '知道了' }).tap();
});

test('what somebody else sells meanwhile is there when the tab is chosen again, or the app itself', async () => {
  const before = await amountOf('总营收');
  const sell = await openTillBeside(app, '13800000002');
  const shows = (amount: number) => app.page.getByText(String(amount), { exact: true }).first().waitFor();
  const first = await sell({ saleNumber: 2 });
  // Leaving the tab and choosing it again is what makes the page ask for new amounts.
  await tab('管理').tap();
  await tab('首页').tap();
  await shows(num.plus(before, first.orderSaleAmount));

  const second = await sell({ saleNumber: 3 });
  // The page never really goes to the background here, so its state is overridden and the event
  // sent by hand. It is hidden first, as a return needs a leaving.
  for (const state of ['hidden', 'visible']) {
    await app.page.evaluate((value) => {
      // Without `configurable` the second round couldn't define the property again and would
      // throw.
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }
  await shows(num.sum([before, first.orderSaleAmount, second.orderSaleAmount]));
});

test('the trend shows the credit, but not without a network, and sales again after a refresh', async () => {
  const chosen = (name: string) => app.page.getByRole('tab', { name, selected: true });
  await app.context.setOffline(true);
  await tab('赊欠额').tap();
  await settled(app.page);
  // Without a network there is no credit to draw, so the choice has to stay with the sales.
  assert.equal(await chosen('票面总额').count(), 1);
  await app.context.setOffline(false);
  await settled(app.page);
  await tab('赊欠额').tap();
  await chosen('赊欠额').waitFor();
  // Coming back to the tab refreshes the page, which also sets the trend back to its first choice.
  await tab('管理').tap();
  await tab('首页').tap();
  await chosen('票面总额').waitFor();
});
