import { afterEach, beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { openPageAround } from './support/openPageAround';
import { waitForAliases } from './support/waitForAliases';

// Pushes that end the login, and whom they reach.

let app: AppUnderTest;
let around: Page;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const send = (name: string) => around.getByRole('button', { name, exact: true }).dispatchEvent('click');

beforeEach(async () => {
  app = await openApp();
  around = await openPageAround(app);
});
afterEach(() => app.close());

test('changed fees ask for a new login, and a changed account ends it with a reason', async () => {
  await logIn(app, '13800000001');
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

test('whoever changes to a stall of the smallest edition gets no more pushes', async () => {
  await logIn(app, '13800000028');
  await button('青禾蔬菜商行').tap();
  await waitForAliases(app, 3);
  await button('青禾蔬菜商行').tap();
  await app.page.getByRole('radio', { name: '小满菜摊' }).tap();
  await button('确定').tap();
  await button('青禾蔬菜商行').waitFor({ state: 'detached' });
  await waitForAliases(app, 0);
});
