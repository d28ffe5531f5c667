/*
 * Sends pushes from a page around the app while somebody is logged in or paying, and checks what
 * the app shows and who still gets them. Each test opens a fresh app, because pushes here can end
 * the login. The payment tests hold back the server's answer, so that the push comes before the
 * result. Counts of aliases tell when a login can be reached by pushes and when it no longer can.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { countPages } from './support/hook';
import { logIn } from './support/logIn';
import { openPageAround } from './support/openPageAround';
import { settled } from './support/stillness';
import { enterFigures } from './support/thumbs';
import { waitForAliases } from './support/waitForAliases';

// Pushes that come while somebody works, those that end the login, and whom they reach.

let app: AppUnderTest;
let around: Page;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
/**
 * Dispatches the event straight to the button, which works even where a real tap could not reach
 * it.
 */
const send = (name: string) => around.getByRole('button', { name, exact: true }).dispatchEvent('click');

beforeEach(async () => {
  app = await openApp();
  around = await openPageAround(app);
});
afterEach(() => app.close());

test('changed fees ask for a new login, and a changed account ends it with a reason', async () => {
  await logIn(app, '13800000001');
  // The push is sent only once the login's aliases are there; sent earlier, it might reach nobody.
  // Zero further down shows that they were withdrawn.
  await waitForAliases(app, 4);
  await send('附加费用被修改');
  await app.page.getByText('商行附加费用已被修改，请重新登录').waitFor();
  await button('确定').tap();
  await button('登录/注册').waitFor();
  await waitForAliases(app, 0);

  await logIn(app, '13800000002');
  await waitForAliases(app, 3);
  await send('员工信息变更');
  await app.page.getByText('您的员工信息已变更').waitFor();
  await waitForAliases(app, 0);
});

/** At the pay screen, with an answer to the payment that waits until the result is called. */
async function payForCabbage(): Promise<() => Promise<void>> {
  const { page } = app;
  await logIn(app, '13800000002');
  await waitForAliases(app, 3);
  await button('开单').tap();
  await page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await page.getByRole('button', { name: /选好了/ }).tap();
  await button('下单').tap();
  await button('收银').waitFor();
  await settled(page);
  let answer = () => {};
  // The promise runs its function at once, so answer already holds the real resolver when the
  // route needs it.
  const isWanted = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/normalCashier', async (route) => {
    // The backend handles the payment straight away, and only its answer waits. So the sale is
    // already booked when the push arrives.
    const response = await route.fetch();
    await isWanted;
    await route.fulfill({ response });
  });
  // Starts listening before the tap, so that the response can't be missed.
  const paid = page.waitForResponse('**/normalCashier');
  await button('收银').tap();
  // Lets the answer through, and returns when the page has received it.
  return async () => {
    answer();
    await paid;
  };
}

const atEmptyCounter = () =>
  app.page
    .getByRole('button', { name: /选好了/ })
    .filter({ hasText: '0种' })
    .waitFor();

test('a notification that is opened while a sale is being paid stays, and leads back to the next sale', async () => {
  const { page } = app;
  const answer = await payForCabbage();
  await send('买家还款');
  await around.getByRole('button', { name: '还款提醒' }).dispatchEvent('click');
  await page.getByText('消息中心', { exact: true }).waitFor();
  await settled(page);
  await answer();
  await closeResult(app, '收银成功');
  await settled(page);
  // A trial tap checks that the heading could be touched, without touching it. It fails if the
  // paid sale has put something over the messages.
  await page.getByText('消息中心', { exact: true }).tap({ trial: true });
  await page.getByRole('button', { name: '返回' }).last().tap();
  await atEmptyCounter();
  // The pages of the finished sale must not pile up under the new one.
  assert.equal(await countPages(app), 1);
});

test('a cart that is paid while a push ends the login doesn’t come back with the next one', async () => {
  const { page } = app;
  const answer = await payForCabbage();
  await send('员工信息变更');
  await button('登录/注册').waitFor();
  await answer();
  // Nothing lies over the reason.
  await settled(page);
  // Again a trial: the reason has to stay on top although the payment's result came after the
  // logout.
  await page.getByText('您的员工信息已变更').tap({ trial: true });
  await page.keyboard.press('Escape');
  await logIn(app, '13800000002');
  await button('开单').tap();
  await atEmptyCounter();
});

test('whoever changes to a stall of the smallest edition gets no more pushes', async () => {
  await logIn(app, '13800000028');
  await button('青禾蔬菜商行').tap();
  await waitForAliases(app, 3);
  await button('青禾蔬菜商行').tap();
  await app.page.getByRole('radio', { name: '小满菜摊' }).tap();
  await button('确定').tap();
  await button('青禾蔬菜商行').waitFor({ state: 'detached' });
  // The earlier count of three shows that there was something to withdraw when the stall changed.
  await waitForAliases(app, 0);
});
