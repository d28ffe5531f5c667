/*
 * Each test gets an app of its own with 30 orders, because changing the stall or cutting the
 * network would spoil the state for the next. The tests log in as different users, walk through
 * the entries of the tabs, change stalls, and open a page while offline. They wait for old content
 * to vanish as well as for new content to appear, since both can be on the screen for a moment
 * during a change.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { openEntry } from './support/openEntry';
import { settled } from './support/stillness';
import { untilEqual } from './support/until';

// What the tabs lead to, and changes of the stall.

let app: AppUnderTest;
let page: Page;

const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * Compares the end of the name alone, as something may stand before it, such as a mark for new
 * entries.
 */
const tab = (name: string) => page.getByRole('tab', { name: new RegExp(`${name}$`) });
const shows = (text: string) => page.getByText(text, { exact: true }).last().waitFor();

beforeEach(async () => {
  app = await openApp({ orders: 30 });
  page = app.page;
});
afterEach(() => app.close());

async function changeStall(from: string, to: string): Promise<void> {
  await button(from).tap();
  await page.getByRole('radio', { name: to }).tap();
  await button('确定').tap();
}

test('every entry opens a page, and the back key leads home again', async () => {
  await logIn(app, '13800000001');
  await button('开单').waitFor();
  // Opens an entry, waits for its way back, and leaves with the key. The locator is looked up anew
  // at each use, so the default finds the button of whichever page is on top.
  const leadsSomewhere = async (open: () => Promise<void>, wayBack = button('返回').last()) => {
    await open();
    await wayBack.waitFor();
    // A page that is still sliding in takes no key.
    await settled(page);
    // Nor does one whose text field has the keyboard.
    await page.evaluate(() => (document.activeElement as HTMLElement | null)?.blur());
    await page.keyboard.press('Escape');
    // Gone from the document, not just covered: the next entry would otherwise find this button
    // and take its own page for open.
    await wayBack.waitFor({ state: 'detached' });
  };
  // This page has the whole screen, and draws the way back itself.
  const ownWayBack = hosted(app).getByRole('button', { name: '返回' });
  for (const name of ['录赊欠', '录收支', '快速还款', '结算单分享', '我的小店']) {
    // The name is matched in part here, since these buttons can show more than their title.
    await leadsSomewhere(() => page.getByRole('button', { name }).tap());
  }
  await tab('管理').tap();
  await button('买家管理').waitFor();
  // The names are read once, so the whole set has to be there first. Reading too early would skip
  // entries without any failure.
  await untilEqual(() => page.getByRole('button').count(), 8);
  const entries = await page.getByRole('button').allInnerTexts();
  for (const entry of entries) {
    // Passing undefined makes the default way back apply.
    await leadsSomewhere(() => button(entry).tap(), entry === '每日菜价' ? ownWayBack : undefined);
  }
  // The last of them was new.
  assert.equal(await page.getByLabel('新').count(), 0);
});

test('a change of stall brings its own figures and entries', async () => {
  await logIn(app, '13800000007');
  await button('大江蔬果行').tap();
  await button('开单').waitFor();
  const month = page.getByRole('button', { name: /^月销售额/ });
  // A digit other than 0 means that the real figure has arrived, and not a placeholder of zeros.
  await month.getByText(/[1-9]/).waitFor();
  // The button's text is its title, a line break and then the figure, so the second line is kept
  // for comparison.
  const [, sold = ''] = (await month.innerText()).split('\n');
  await changeStall('大江蔬果行', '春田果蔬');
  await button('春田果蔬').waitFor();
  await button('开单').waitFor();
  // The second stall doesn't have this entry, so its disappearance shows that the entries were
  // fetched anew.
  await page.getByRole('button', { name: '结算单分享' }).waitFor({ state: 'detached' });
  await month.getByText(sold).waitFor({ state: 'detached' });
  await openEntry(page, '管理', '买家管理');
  await button('导入通讯录').waitFor();
});

test('who runs a small stall besides gets its own pages, and a refused change of stall changes nothing', async () => {
  await logIn(app, '13800000028');
  await button('青禾蔬菜商行').tap();
  await button('开单').waitFor();
  // Answers in the backend's place. The page comes from another origin than the backend, so
  // without the header the browser would hide the answer, and the app couldn't show the message.
  await page.route(/switchover/, (route) =>
    route.fulfill({
      status: 500,
      json: { code: 5000, msg: '该商行已停用' },
      headers: { 'Access-Control-Allow-Origin': '*' },
    }),
  );
  await changeStall('青禾蔬菜商行', '小满菜摊');
  await hear(app, '该商行已停用');
  // Both the old name and the old entries have to be there still after the refusal.
  await button('青禾蔬菜商行').waitFor();
  await button('开单').waitFor();
  await page.unroute(/switchover/);
  // The stall's name takes no second tap for a while.
  await page.waitForTimeout(1000);
  await changeStall('青禾蔬菜商行', '小满菜摊');
  // The small stall has no such tab, so its absence proves the change.
  await tab('管理').waitFor({ state: 'detached' });
});

test('a page that is first opened without a network says so, and comes when that is back', async () => {
  // Otherwise it would have been fetched before it is opened.
  await page.route('**/_expo/**', (route) =>
    /BuyerManage/.test(route.request().url()) ? route.abort() : route.continue(),
  );
  await logIn(app, '13800000001');
  await tab('管理').tap();
  await button('买家管理').waitFor();
  await app.context.setOffline(true);
  await button('买家管理').tap();
  // Trying again while still offline must give the reason instead of an endless wait.
  await button('重试').tap();
  await shows('网络未连接，请检查网络');
  // The route goes first: with the network back, it would still abort the page's script.
  await page.unrouteAll();
  await app.context.setOffline(false);
  // Nothing is tapped after the network returns, so the page has to load by itself.
  await button('导入通讯录').waitFor();
});
