import assert from 'node:assert/strict';
import { after, before, beforeEach, describe, test } from 'node:test';
import { openBooks } from '../backend/books';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { enterFigures, Thumbs } from './support/thumbs';

const STALL = 102;

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const total = () => app.page.getByRole('button', { name: /选好了/ });
const books = () => openBooks(app.backend.state, STALL);
const lastOrder = () => [...books().orders.values()].at(-1);

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());
beforeEach(async () => {
  await app.page.reload();
  await button('开单').tap();
  await app.page.getByTestId('goods').first().waitFor();
});

/** Sells 100 斤 of 小白菜 and goes to the pay screen. */
async function order(): Promise<Thumbs> {
  await app.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await total().tap();
  await button('下单').tap();
  await button('收银').waitFor();
  await app.page.waitForTimeout(400);
  return Thumbs.over(app, app.page.getByTestId('keys'));
}

describe('a sale', () => {
  test('is paid at once', async () => {
    const thumbs = await order();
    await thumbs.type('收银');
    await total().filter({ hasText: '0种' }).waitFor();
    assert.deepEqual(lastOrder()?.checkout?.payMethodAmountList, [{ payMethod: 1, amount: 90 }]);
  });
});
