/*
 * Brings goods into a stall through the form for batches and compares the result with the
 * backend's books. The tests share one app and build on each other: the first brings a truck in,
 * the second changes that batch, the third adds own goods. `chooseSupplier` and `enterQuantities`
 * fill the form, and `stockOf` looks up the stock in the batch that was added last. A test that
 * adds a batch therefore changes what `stockOf` refers to.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { readCosts } from '../backend/stock/goodsCosts';
import { type AppUnderTest, openApp } from './support/app';
import { waitForHook } from './support/hook';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { openEntry } from './support/openEntry';
import { settled } from './support/stillness';
import { Thumbs } from './support/thumbs';
import { until, untilEqual } from './support/until';

const STALL = 102;
let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true }).last();
/**
 * Looks the books up at each call and fails at once if the stall has none.
 */
const books = () => {
  const found = app.backend.state.books.get(STALL);
  assert(found);
  return found;
};
/** What there is of goods that came with the newest batch. */
const stockOf = (name: string) => {
  const batchId = books().batches.at(-1)?.id;
  const goods = books().goods.find((one) => one.batchId === batchId && one.productName === name);
  // Hands out a copy, so a result does not change with later bookings; undefined if the batch
  // lacks these goods.
  return goods && { ...goods.stock };
};

/** Waits for the number that his truck gets, too. */
async function chooseSupplier(name: string): Promise<void> {
  const { page } = app;
  await page.getByText('请选择货主').tap();
  await page.getByTestId('supplier-choice').filter({ hasText: name }).tap();
  // The number appears as a placeholder some time after the choice, so the attribute is polled
  // until it has four digits in a row; a missing attribute counts as empty.
  await until('a number is proposed', async () =>
    /\d{4}/.test((await page.getByLabel('批次号').getAttribute('placeholder')) ?? ''),
  );
  await settled(page);
}

/** Types the figures of one goods after the other, from the row that is tapped on. */
async function enterQuantities(row: string, ...keys: string[]): Promise<void> {
  await app.page.getByText(row, { exact: true }).last().tap();
  const keyboard = app.page.getByTestId('keys').last();
  await keyboard.waitFor();
  await settled(app.page);
  const thumbs = await Thumbs.over(app, keyboard);
  // The closing key is added here, so callers pass only figures and 下一项.
  await thumbs.type(...keys, '完成入库');
  await keyboard.waitFor({ state: 'detached' });
  await settled(app.page);
}

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await button('开单').tap();
  await app.page.getByTestId('goods').first().waitFor();
  await waitForHook(app);
});
after(() => app.close());

test('a truck arrives once though the answer is lost, and its goods are on sale at once', async () => {
  const { page } = app;
  const known = books().batches.length;
  await button('新增批次').tap();
  await page.getByText('代卖', { exact: true }).tap();
  await chooseSupplier('海南南繁基地');
  await button('添加货品').tap();
  for (const name of ['大白菜', '娃娃菜']) {
    await page.getByTestId('goods-choice').filter({ hasText: name }).tap();
  }
  await button('选好了').tap();
  await page.getByText('1.大白菜', { exact: true }).waitFor();
  await settled(page);
  // Types 20 pieces and a weight of 1200 for 大白菜, then 30 pieces for 娃娃菜, all in one go: after the
  // weight, 下一项 moves on to the next goods. No weight is typed for 娃娃菜; the 300 expected below
  // comes from the app, 10 for a piece.
  await enterQuantities('1.大白菜', '2', '0', '下一项', '1', '2', '0', '0', '下一项', '3', '0');

  // The backend stores the batch but the page hears nothing and reports a network error, so the
  // second 确定 sends the same truck again.
  await loseNextAnswer(app, '**/storage/v670/add');
  await button('确定').tap();
  await hear(app, '网络异常');
  // The button takes no second tap for two seconds.
  await page.waitForTimeout(2000);
  await button('确定').tap();
  await page.getByTestId('goods').first().waitFor();
  // One batch more in spite of two requests.
  assert.equal(books().batches.length, known + 1);
  assert.deepEqual(
    [stockOf('大白菜'), stockOf('娃娃菜')],
    [
      { number: 20, weight: 1200 },
      { number: 30, weight: 300 },
    ],
  );
  await page.getByTestId('column').getByText('海南南繁基地', { exact: true }).first().tap();
  // Both lists are in sorted order, so the order on the screen does not matter.
  await untilEqual(
    async () => (await page.getByTestId('goods-name').allInnerTexts()).sort(),
    ['大白菜', '娃娃菜'],
  );
});

test('a change moves the difference, and the next truck begins without a supplier', async () => {
  const { page } = app;
  await page.reload();
  await openEntry(page, '管理', '入库-批次');
  await page
    .getByText(/海南南繁基地/)
    .first()
    .tap();
  await button('修改批次').tap();
  await page.getByText('入库单', { exact: true }).waitFor();
  await settled(page);
  // Changes the second row alone: 30 pieces become 25, and the weight follows from 300 to 250.
  await enterQuantities('2.娃娃菜', '2', '5');
  await button('确定').tap();
  await untilEqual(async () => stockOf('娃娃菜'), { number: 25, weight: 250 });
  // The goods that were not touched keep their stock.
  assert.deepEqual(stockOf('大白菜'), { number: 20, weight: 1200 });

  // Whoever comes back at once finds what has just been changed.
  await button('修改批次').tap();
  // Saves without a change. Had the form started from the old 30, or the difference been booked
  // again, the stock would no longer be 25.
  await button('确定').tap();
  await button('确定').waitFor({ state: 'detached' });
  await settled(page);
  assert.deepEqual(stockOf('娃娃菜'), { number: 25, weight: 250 });

  await button('返回').tap();
  await button('新增批次').tap();
  await chooseSupplier('王建军');
  // Leaves with a supplier chosen and discards the form; the next one must ask for a supplier
  // again and not offer 王建军.
  await button('返回').tap();
  await page.getByText('不保存', { exact: true }).tap();
  await settled(page);
  await button('新增批次').tap();
  await page.getByText('请选择货主').waitFor();
});

test('own goods of two suppliers come in with what they cost', async () => {
  const { page } = app;
  const apples = books().goods.find(({ productName }) => productName === '苹果');
  assert(apples);
  // `apples` is the object in the books itself and changes with a booking, so the number is noted
  // beforehand.
  const had = apples.stock.number;
  await page.reload();
  await button('开单').tap();
  await button('新增批次').tap();
  await page.getByText('自营', { exact: true }).tap();
  // Here the supplier is picked along with the goods, once per round, so one batch can hold goods
  // of two suppliers.
  for (const [supplier, goods] of [
    ['周记果品', '苹果'],
    ['无货主', '香蕉'],
  ]) {
    await button('添加货品').tap();
    await page.getByTestId('supplier-choice').filter({ hasText: supplier }).tap();
    await page.getByTestId('goods-choice').filter({ hasText: goods }).tap();
    await button('选好了').tap();
    await page.getByText(supplier, { exact: true }).last().waitFor();
    // The list has to come to rest before 添加货品 is tapped again.
    await settled(page);
  }
  await enterQuantities('1.苹果', '1', '0', '下一项', '6', '0');
  await page.getByText('总成本(元)').waitFor();
  // 10 pieces at 60 make 600, which must stand in three places; 香蕉 gets no figures and adds
  // nothing.
  assert.equal(await page.getByText('600', { exact: true }).count(), 3);
  await button('确定').tap();
  // Polls until the booking is done: 10 apples more than before, at a cost of 60 each.
  await untilEqual(async () => [apples.stock.number - had, readCosts(books())(apples, Date.now())], [10, 60]);
});
