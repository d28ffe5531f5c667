/*
 * Tests the page on which a buyer is chosen for the cart. A single app serves all tests, but each
 * begins with a reload and walks from the counter through the cart to the picker, so it starts
 * with the list open. Choosing a buyer, or adding one, ends back at the cart, where the name must
 * then appear.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { buyerRow, pickBuyer } from './support/pickBuyer';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const text = (shown: string) => app.page.getByText(shown, { exact: true });
const searchBar = () => app.page.getByPlaceholder('搜买家...');
const category = (name: string) => app.page.getByTestId('buyer-categories').getByText(name, { exact: true });
/** The cart's own page, as it stands under the picker. */
const atCart = () => text('购物车').waitFor();

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());
beforeEach(async () => {
  await app.page.reload();
  await button('开单').tap();
  await app.page.getByRole('button', { name: /选好了/ }).tap();
  await text('买家').tap();
  // With the fourth row there the list has been drawn. The category test waits for rows to go, and
  // on an empty list that would succeed at once.
  await app.page.getByTestId('buyer').nth(3).waitFor();
});

test('a sub-buyer is found by his own name and chosen under his buyer', async () => {
  const { buyers } = openBooks(app.backend.state, 102);
  const main = buyers.find(({ alias }) => alias.length > 0);
  assert(main);
  // The search matches the sub-buyer's phone, but the row that comes is his buyer's and has to be
  // unfolded.
  await searchBar().fill(main.alias[1].phone);
  await buyerRow(app.page, main.name).getByText('展开').tap();
  await app.page.getByTestId('sub-buyer').filter({ hasText: main.alias[1].name }).tap();
  await searchBar().waitFor({ state: 'detached' });
  await app.page.getByText(`${main.alias[1].name}(${main.name})`).last().waitFor();
});

test('a category shows its buyers, with keys for their names', async () => {
  await category('超市').tap();
  await buyerRow(app.page, '临时客户').waitFor({ state: 'detached' });
  await searchBar().tap();
  await button('韩').tap();
  // Without a second row at most one buyer is left, and the next wait tells which.
  await app.page.getByTestId('buyer').nth(1).waitFor({ state: 'detached' });
  await buyerRow(app.page, '韩伟成超市').waitFor();
  await category('未分类').tap();
  await buyerRow(app.page, '临时客户').waitFor();
});

test('two fast taps choose one buyer and close one page', async () => {
  await tapTwice(buyerRow(app.page, '王建军').getByText('选择'));
  await searchBar().waitFor({ state: 'detached' });
  // Time for another page to close, if the second tap had done that; the cart must still be there
  // afterwards.
  await app.page.waitForTimeout(1200);
  await atCart();
  await text('王建军').last().waitFor();
});

test('a list that did not come says so and is asked for again', async () => {
  await button('返回').last().tap();
  await searchBar().waitFor({ state: 'detached' });
  // Three requests fail and later ones get through, so asking again can succeed.
  await app.page.route('**/customer/cashier/list*', (route) => route.abort(), { times: 3 });
  await text('买家').tap();
  await button('重新刷新').tap();
  await pickBuyer(app.page, { name: '彭志勇' });
  await atCart();
});

test('a buyer whose creation got no answer is found, and gets the cart', async () => {
  await button('新增').tap();
  await text('添加新买家').tap();
  await app.page.getByLabel('买家姓名', { exact: true }).fill('Newcomer');
  await settled(app.page);
  // Set before the tap, so that it is the answer to this creation that gets lost.
  await loseNextAnswer(app, '**/customer/add');
  await button('保存').tap();
  await atCart();
  await text('Newcomer').last().waitFor();
});
