/*
 * Walks through supplier settlement, the batch list and a stock receipt, changing fees and
 * removing batches, and checks that the figures and lists follow. All tests share one app and
 * never reload it by themselves, so the page on which one ends is where the next begins; that is
 * why they finish with goBack. Amounts are read off the screen before and after a change and
 * compared by difference, so no fixed totals are needed.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { num } from '@/core/num';
import { openBooks } from '../backend/openBooks';
import { logIn as logInBeside } from '../backend/testing/testClient';
import { type AppUnderTest, openApp } from './support/app';
import { enterFee } from './support/enterFee';
import { openPage } from './support/hook';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { openEntry } from './support/openEntry';
import { goBack } from './support/phoneMoves';
import { settled } from './support/stillness';
import { until } from './support/until';

let app: AppUnderTest;

before(async () => {
  app = await openApp({ orders: 60 });
  await logIn(app, '13800000001');
});
after(() => app.close());

test('a fee that is entered at the settlement lowers what the supplier gets, and can be changed', async () => {
  const { page } = app;
  const due = async () => {
    const amount = hosted(app)
      .locator('dt', { hasText: '应付货主' })
      .locator('xpath=following-sibling::dd[1]');
    // parseFloat stops at the first character that is no part of a number, so a unit after the
    // amount does no harm, but the amount has to come first.
    return Number.parseFloat(await amount.innerText());
  };
  await openEntry(page, '管理', '结算管理');
  await page.getByText('王建军').first().tap();
  await hosted(app).getByRole('button', { name: '结算', exact: true }).tap();
  await hosted(app).getByText('录入费用').waitFor();
  const before = await due();
  await settled(page);
  await hosted(app).getByText('录入费用').tap();
  await enterFee(page, '88.5');
  await page.getByText('保存', { exact: true }).tap();
  const fee = hosted(app).getByText('卸车费', { exact: true });
  await fee.waitFor();
  assert.equal(await due(), num.minus(before, 88.5));

  await settled(page);
  await fee.tap();
  // Turns the same fee round without typing its amount again. A due amount of 1000 goes to 911.5
  // with the fee deducted and to 1088.5 once it is added, so the second check also starts from the
  // amount before any fee.
  await page.getByLabel('应付款增加').tap();
  await page.getByText('装车费', { exact: true }).tap();
  await page.getByText('保存', { exact: true }).tap();
  await hosted(app).getByText('装车费', { exact: true }).waitFor();
  assert.equal(await due(), num.plus(before, 88.5));
  // Three pages were opened on the way here: the settlement list, the supplier and his settlement.
  await goBack(app, 3);
});

// Batches are told apart by their suppliers here: a backend may leave out their numbers.

test('a batch that is sold out leaves the list and the counter', async () => {
  const { page } = app;
  await openEntry(page, '管理', '入库-批次');
  // tap insists on a single match, so this supplier may appear only once in the list. Later waits
  // use first(), which tolerates more matches.
  const batch = page.getByText('张海涛');
  await batch.tap();
  await page.getByText('售罄', { exact: true }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await hear(app, '批次已被售罄');
  await batch.first().waitFor({ state: 'detached' });
  // An empty or unloaded list would also satisfy the wait above; another supplier's batch proves
  // that the list itself is there.
  await page.getByText('陈记蔬菜').waitFor();
  await goBack(app);
});

test('a deleted batch leaves the list, also if the back key is pressed while that takes its time', async () => {
  const { page, backend } = app;
  const books = openBooks(backend.state, 102);
  // A second login talks to the backend directly. The test thus brings in a batch of its own to
  // delete and leaves alone the one from 陈记蔬菜, which is looked for at the end.
  const { ask } = await logInBeside(backend, '13800000001');
  const carrots = books.products.find(({ productName }) => productName === '胡萝卜');
  const batch = { managerType: 1, supplierId: 807, carNo: 77, capitationWay: 4, financeList: [] };
  const productList = [{ productId: carrots?.id, purchaseNumber: 10 }];
  await ask('POST saas storage/v670/add', { ...batch, productList }, 'a truck');

  await openEntry(page, '管理', '入库-批次');
  const row = page.getByText('元谋鲜达');
  await row.tap();
  await page.getByRole('button', { name: '删除', exact: true }).tap();
  // The request is held here while the browser goes back, so the backend hears of the deletion
  // only after the back key was pressed and a second has passed. The message and the shortened
  // list must come all the same.
  await page.route('**/storage/v790/delete', async (route) => {
    await page.goBack();
    // Long enough for the list to be on show, if that has led there.
    await page.waitForTimeout(1000);
    await route.continue();
  });
  await page.getByRole('button', { name: '确定' }).tap();
  await hear(app, '入库单已被删除');
  await row.first().waitFor({ state: 'detached' });
  await page.getByText('陈记蔬菜').waitFor();
  await goBack(app);
});

test('a fee of own goods is among their costs and the day’s expenses', async () => {
  const { page, backend } = app;
  await page.getByRole('tab', { name: '首页' }).tap();
  const spent = page.getByRole('button', { name: /总支出/ }).first();
  // Takes the first line of the button's text. Number turns anything but a plain figure into NaN,
  // so that line must hold the amount alone.
  const spentAmount = async () => Number((await spent.innerText()).split('\n')[0]);
  const before = await spentAmount();
  // One receipt that matches has to exist in the books, as its uuid is used straight away.
  const [receipt] = [...openBooks(backend.state, 102).stockIns.values()].filter(
    ({ managerType, lines }) => managerType === 2 && lines.length > 1,
  );
  await openPage(app, 'ZYStockDetail', { uuid: receipt.uuid });
  await page.getByText('修改入库单').tap();
  await page.getByText('添加费用').tap();
  await enterFee(page, '100');
  await page.getByText('保存', { exact: true }).tap();
  await page.getByText('确定', { exact: true }).tap();
  await page.getByText('修改入库单').waitFor();
  await page.getByText('餐费', { exact: true }).last().waitFor();
  await goBack(app);
  // The home page may still show the old sum right after the return, so it is polled until the 100
  // has been added.
  await until('the expense on the home page', async () => (await spentAmount()) === num.plus(before, 100));
});
