/*
 * These tests drive the goods form in a running app and check the outcome three ways: on the page,
 * in the cart, and in the books the backend keeps in this process. One app is opened and logged in
 * before the first test and shared by the rest, so goods saved by one test are still there for the
 * next, which is why each test uses a name of its own. A new form is reached through the goods
 * list, which starts with a reload, so it doesn't matter on which page the test before ended.
 * Goods are put into the category 瓜茄, where the counter helper looks for them afterwards.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { cartLines, countPages, openPage } from './support/hook';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { openMineEntry } from './support/openEntry';
import { startAtCounter } from './support/startAtCounter';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { enterFigures } from './support/thumbs';
import { untilEqual } from './support/until';

const STALL = 102;

let app: AppUnderTest;

/**
 * Pages underneath can stay in the document, so the last match stands for the page on top.
 * Playwright ignores exact when the name is a regular expression.
 */
const button = (name: string | RegExp) => app.page.getByRole('button', { name, exact: true }).last();
const option = (name: string) => app.page.getByRole('radio', { name, exact: true }).last();
const field = (name: string) => app.page.getByLabel(name, { exact: true });

/** The counter below may have goods of that name, too. */
const listed = (name: string) => app.page.getByTestId('goods-row').getByText(name, { exact: true });
const tile = (name: string) => app.page.getByTestId('goods').filter({ hasText: name });
const column = (name: string) => app.page.getByTestId('column').getByText(name, { exact: true }).first();
/**
 * Asks for the books anew at each call, so it shows the state of that moment. Two goods of the
 * same name would both be returned, which is how a double save is noticed.
 */
const products = (name: string) =>
  openBooks(app.backend.state, STALL).products.filter(({ productName }) => productName === name);

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());

/**
 * The reload throws away open pages and a half-filled form of the test before.
 */
async function openList(): Promise<void> {
  await app.page.reload();
  await openMineEntry(app.page, '货品管理');
  await button('新增货品').waitFor();
  await settled(app.page);
}

/**
 * Goods that can be edited have their name in a labelled field, disabled ones show it as plain
 * text. Either may come, and last() keeps the locator strict when both match.
 */
async function openGoods(name: string): Promise<void> {
  await listed(name).tap();
  await field('货品名称')
    .or(app.page.getByText('货品名称', { exact: true }))
    .last()
    .waitFor();
  await settled(app.page);
}

/**
 * Leaves the form open with name and category filled in. Levels, weights and prices are up to the
 * test.
 */
async function openNewGoods(name: string): Promise<void> {
  await openList();
  await button('新增货品').tap();
  await option('自营货品').tap();
  await field('货品名称').fill(name);
  await button(/^货品分类/).tap();
  await option('瓜茄').tap();
}

/**
 * Fills the level added last, so a level has to be filled before the next one is added.
 */
async function fillLevel(level: string, packWeight: string, unitPrice: string): Promise<void> {
  await field('货品等级').last().fill(level);
  await field('货品规格').last().fill(packWeight);
  await field('销售单价').last().fill(unitPrice);
}

async function findAtCounter(): Promise<void> {
  await startAtCounter(app);
  await column('瓜茄').tap();
  await settled(app.page);
}

test('the counter sells goods as their form has them, until they are disabled and again after that', async () => {
  await openNewGoods('金瓜');
  await option('分级').tap();
  await fillLevel('大', '20', '60');
  await button('新增货品等级').tap();
  await fillLevel('小', '10', '35');
  await button(/^附加费设置/).tap();
  // The first of these fields belongs to the level 大, as the summary awaited below shows.
  await field('交易费').first().fill('1.5');
  // This tap leaves the fees, the one further down saves the goods. The wait between them keeps
  // the double tap from landing on a page that is still moving.
  await button('保存').tap();
  await app.page.getByText(/^大-交易费:1.5/).waitFor();
  await settled(app.page);
  await tapTwice(button('保存'));
  await hear(app, '添加成功');
  await listed('金瓜').waitFor();
  // The double tap must have stored one product, not two.
  assert.equal(products('金瓜').length, 1);

  await findAtCounter();
  await tile('金瓜').tap();
  await app.page.getByText('大', { exact: true }).tap();
  await enterFigures(app, '2');
  // The cart names the goods and their level together, and 2 pieces at 60 make 120.
  await untilEqual(
    async () => (await cartLines(app)).map(({ productName, goodsAmount }) => [productName, goodsAmount]),
    [['金瓜大', 120]],
  );

  await openPage(app, 'GoodsManage', {});
  await openGoods('金瓜');
  // The goods are still in the cart from the steps above, so the backend's books may not lose them
  // and the app has to refuse.
  await button('停用').tap();
  await button('确定').tap();
  await hear(app, '停用失败：购物车中存在【金瓜】');
});

test('disabled goods leave the counter, and come back as they were', async () => {
  await openNewGoods('银瓜');
  await field('货品规格').fill('15');
  await field('销售单价').fill('42.5');
  await button('保存').tap();
  await hear(app, '添加成功');

  await settled(app.page);
  await openGoods('银瓜');
  await button('停用').tap();
  await button('确定').tap();
  await hear(app, '停用成功');
  // Nothing was changed: the page has left without a question.
  await button('新增货品').waitFor();
  await findAtCounter();
  // count() doesn't wait, so it proves something only because the counter has settled before.
  assert.equal(await tile('银瓜').count(), 0);

  await openList();
  await openGoods('银瓜');
  await app.page.getByText('42.5元/件', { exact: true }).waitFor();
  await button('启用').tap();
  await hear(app, '启用成功');
  await field('销售单价').waitFor();
  await settled(app.page);
  // Counted before leaving: one page less afterwards means that a single tap was enough and no
  // question came up.
  const pages = await countPages(app);
  await button('返回').tap();
  await untilEqual(() => countPages(app), pages - 1);
  await findAtCounter();
  await tile('银瓜').tap();
  await enterFigures(app, '1');
  // Looks for its own line, since the cart may still hold 金瓜 from the test before. One piece at
  // 42.5 makes 42.5.
  await untilEqual(
    async () => (await cartLines(app)).find(({ productName }) => productName === '银瓜')?.goodsAmount,
    42.5,
  );
});

test('a double tap reaches nothing that slides under the finger', async () => {
  const { page } = app;
  await openNewGoods('双瓜');
  await settled(page);
  // Emptying the form can move its rows, and the second tap must not open the categories.
  await tapTwice(button('清空'));
  // With nothing chosen, the button's name is its label followed by the placeholder.
  await button('货品分类请选择货品分类').waitFor();
  await settled(page);
  assert.equal(await option('瓜茄').count(), 0);
});

test('goods whose answer was lost are saved again, not twice', async () => {
  await openNewGoods('铜瓜');
  await field('货品规格').fill('15');
  // Has to be set up before the tap that sends the request. The request itself still reaches the
  // backend, as the count below shows.
  await loseNextAnswer(app, '**/product/addProduct');
  await button('保存').tap();
  await button('我知道了').tap();
  assert.equal(products('铜瓜').length, 1);
  // A changed price tells a real second save from one that is merely answered with the first
  // result. The outer list below holds the goods, the inner one their levels.
  await field('销售单价').fill('9');
  await button('保存').tap();
  await hear(app, '添加成功');
  assert.deepEqual(
    products('铜瓜').map(({ levels }) => levels.map(({ unitPrice }) => unitPrice)),
    [[9]],
  );
});

test('what keeps goods from being saved comes into sight, and they are saved as soon as it is mended', async () => {
  await openNewGoods('长瓜');
  await option('分级').tap();
  await fillLevel('大', '20', '60');
  await button('新增货品等级').tap();
  await fillLevel('中', '15', '45');
  await button('新增货品等级').tap();
  await fillLevel('小', '', '30');
  // Brings the top of the form into view, so that the third level's empty weight has to be
  // scrolled to by the app itself.
  await field('货品名称').scrollIntoViewIfNeeded();
  await button('保存').tap();
  const missing = field('货品规格').last();
  // The field is in sight once its lower edge lies above that of the window. It is polled because
  // scrolling takes time.
  await untilEqual(
    () => missing.evaluate((input) => input.getBoundingClientRect().bottom < innerHeight),
    true,
  );
  await missing.fill('10');
  await button('保存').tap();
  await hear(app, '添加成功');
});
