/*
 * Sends events from a page around the app and checks how the app announces them. The tests run in
 * order and build on each other: the first raises the unread count from 5 to 6 and opens the
 * message centre, where the second begins, and the last ends the login.
 */
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { openPageAround } from './support/openPageAround';
import { waitForAliases } from './support/waitForAliases';

let app: AppUnderTest;
let around: Page;

before(async () => {
  app = await openApp();
  around = await openPageAround(app);
  await logIn(app, '13800000001');
  await waitForAliases(app, 4);
});
after(() => app?.close());

/**
 * The event is dispatched straight to the button, without the checks for visibility and covering
 * that a real click goes through.
 */
const send = (name: string) => around.getByRole('button', { name, exact: true }).dispatchEvent('click');
const bell = (count: string | RegExp) =>
  app.page.getByRole('button', { name: '消息中心' }).getByText(count, { exact: true });

test('a buyer who repays rings the bell, and the notification leads to the message', async () => {
  await bell('5').waitFor();
  await send('买家还款');
  await bell('6').waitFor();
  await around.getByRole('button', { name: '还款提醒' }).dispatchEvent('click');
  await app.page.getByText('还款100元').waitFor();
});

test('the open message centre shows what arrives, and all is read with one tap', async () => {
  const { page } = app;
  await send('小店订单');
  // Waits for a third entry with these words; one or two are not enough.
  await page.getByText('在小店下了一笔订单').nth(2).waitFor();
  await page.getByRole('button', { name: '全部已读' }).tap();
  // The locator is looked up anew each time, so the first unread mark is gone only when there is
  // none left.
  await page.getByLabel('未读').first().waitFor({ state: 'detached' });
  await page.getByRole('button', { name: '返回' }).tap();
  await bell(/\d/).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: '开单', exact: true }).waitFor();
});

test('a login elsewhere ends this one and says when', async () => {
  await send('账号在别处登录');
  await app.page.getByText('在另一台设备中').waitFor();
});
