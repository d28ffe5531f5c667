/*
 * Tests the pages that the app hosts, daily prices and the stall's shop, and the ways back out of
 * them. `hosted(app)` finds what is inside such a page, while `page` finds what the app draws
 * itself, such as tabs, 返回 and the crop step. The tests share one app, and the block on the price
 * page set by the second stays in force, so a later test that needs prices would have to lift it.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { openEntry } from './support/openEntry';

let app: AppUnderTest;
let page: Page;

before(async () => {
  app = await openApp();
  page = app.page;
  await logIn(app, '13800000001');
});
after(() => app?.close());

const manageTab = () => page.getByRole('tab', { name: '管理' });

test('on the page of prices the back key closes what is open there, then the page', async () => {
  await openEntry(page, '管理', '每日菜价');
  await hosted(app).getByText('大白菜').waitFor();
  // Once it has loaded, the page has the whole screen and answers the back key.
  await page.getByRole('button', { name: '返回' }).waitFor({ state: 'detached' });
  await hosted(app).getByText('大白菜').tap();
  const detail = hosted(app).locator('#detail section');
  await detail.waitFor();
  await page.keyboard.press('Escape');
  // Waits before the next Escape, which could otherwise meet the detail while it is still open.
  await detail.waitFor({ state: 'hidden' });
  await page.keyboard.press('Escape');
  await hosted(app).getByText('每日菜价').waitFor({ state: 'detached' });
});

test('prices that do not load can be left', async () => {
  // Set before the page is opened, so that its very first request fails.
  await page.route('**/app-daily-price*', (route) => route.abort());
  await openEntry(page, '管理', '每日菜价');
  await page.getByText('页面加载失败').waitFor();
  await page.getByRole('button', { name: '返回' }).tap();
  await page.getByText('页面加载失败').waitFor({ state: 'detached' });
  await manageTab().waitFor();
});

test('the shop gets a photo from the album, and its orders lead back to it', async () => {
  await page.getByRole('tab', { name: '首页', exact: true }).tap();
  await page.getByRole('button', { name: '我的小店' }).tap();
  // The tap happens in the hosted page, but the event is awaited on the page around it, and from
  // before the tap.
  const chooser = page.waitForEvent('filechooser');
  await hosted(app).getByText('从相册选择').tap();
  // A screenshot is a real PNG, so the crop step gets a picture it can decode.
  const buffer = await page.screenshot();
  await (await chooser).setFiles({ name: 'shop.png', mimeType: 'image/png', buffer });
  await page.getByRole('button', { name: '裁剪' }).tap();
  await hosted(app).getByAltText('小店照片').waitFor();
  // Holds because no earlier test in this app uploads a file.
  assert.equal(app.backend.state.files.size, 1);

  await hosted(app).getByText('彭志勇').tap();
  await page.getByText('小店订单详情').waitFor();
  await page.getByRole('button', { name: '返回' }).last().tap();
  await page.getByText('小店订单详情').waitFor({ state: 'detached' });
  // The way back from an order must end in the shop and not on the home page.
  await hosted(app).getByText('分享小店').waitFor();
});
