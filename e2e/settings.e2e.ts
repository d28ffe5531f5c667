/*
 * Changes the settings of one account and checks what follows from them elsewhere in the app. The
 * three tests share an app and run in order; the later two begin with a reload, which resets the
 * page while the backend keeps what was changed. The last test gives the account up and thereby
 * ends its logins, so it has to stay at the end.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { hosted } from './support/hostedPage';
import { countdown, logIn, phoneField } from './support/logIn';
import { hear } from './support/messages';
import { openMineEntry } from './support/openEntry';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { enterFigures } from './support/thumbs';
import { untilKnown } from './support/untilKnown';

let app: AppUnderTest;
let page: Page;

before(async () => {
  app = await openApp();
  page = app.page;
  await logIn(app, '13800000001');
});
after(() => app?.close());

/**
 * A string matches a part of the name too. Where another button contains the same word, the steps
 * ask for the exact name instead.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name });
const onOff = (name: string) => page.getByRole('switch', { name, exact: true });
const goBack = () => button('返回').last().tap();

/** Puts 100 斤 of a vegetable into the cart and goes on to the pay screen. */
async function order(): Promise<void> {
  await button('开单').tap();
  await page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await button(/选好了/).tap();
  await page.getByRole('button', { name: '下单', exact: true }).tap();
  await page.getByText('收银台', { exact: true }).last().waitFor();
}

test('what the stall switches holds at its counter, also after a restart', async () => {
  await openMineEntry(page, '设置');
  await button('功能设置').tap();
  await onOff('下单').tap();
  // The same switch must also report that it is off before the test goes on.
  await onOff('下单').and(page.locator('[aria-checked=false]')).waitFor();
  await button(/^默认收款方式/).tap();
  await page.getByRole('radio', { name: '微信' }).tap();
  await button(/^默认收款方式.*微信/).waitFor();

  // After the reload the choices can no longer come from the page's memory.
  await page.reload();
  await order();
  // Nobody has tapped 微信 on this screen: it must be chosen from the start.
  await page.getByRole('radio', { name: '微信', exact: true, checked: true }).waitFor();
  await settled(page);
  await page.getByRole('button', { name: '收银', exact: true }).tap();
  // A banner that leaves by itself, and no card.
  await hear(app, '收银成功实收 90 元');
  // Accepts the label and the count in either order; 0种 means that the cart is empty again.
  await button(/选好了.*0种|0种.*选好了/).waitFor();
  assert.equal(await page.getByRole('heading', { name: '收银成功' }).count(), 0);
});

test('goods are traced once the stall is certified', async () => {
  await page.reload();
  await openMineEntry(page, '设置');
  await button('溯源设置').tap();
  await button('去认证').tap();
  await hosted(app).getByText('提交认证').tap();
  // nth(1) is the second element with this text, so the wait ends as soon as fewer than two are
  // left.
  await page.getByText('商户认证', { exact: true }).nth(1).waitFor({ state: 'detached' });
  // The app itself has to learn of the certification first; until then 溯源设置 would lead to 去认证
  // again.
  await untilKnown(app, ({ myReducer }) => Boolean(myReducer.stallInfo?.auth));
  await button('溯源设置').tap();
  await hosted(app).getByText('在售批次').waitFor();
  await goBack();
});

test('an account that was given up is logged out and lets nobody in', async () => {
  await page.reload();
  await openMineEntry(page, '设置');
  await button('注销账号').tap();
  await tapTwice(button('获取验证码'));
  await countdown(page).waitFor();
  // Read after the countdown has appeared; before that there might be no code for this phone yet.
  const sent = app.backend.state.cancellationCodes.get('13800000001');
  assert(sent);
  // Whoever types on at once types the code.
  await page.keyboard.type(sent.code);
  await button('确定注销').tap();
  // Must be exact, since 确定注销 contains 确定 as well.
  await page.getByRole('button', { name: '确定', exact: true }).tap();
  await phoneField(page).waitFor();
  await hear(app, '账号已注销');
  await logIn(app, '13800000001');
  await page.getByText(/该账号已注销，如需继续使用/).waitFor();
});
