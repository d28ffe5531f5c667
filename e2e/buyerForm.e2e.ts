/*
 * Works through the buyer form and its categories: creating a buyer, sorting and editing
 * categories, and bringing back a disabled buyer. The form, the choice of a category and the
 * management of categories lie on top of each other, so going back step by step leads to the form
 * again, which must reflect what was changed above it. One app is shared by all tests and changes
 * to its books remain; reloading the page before each test clears whatever was open.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { openEntry } from './support/openEntry';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { untilEqual } from './support/until';

const STALL = 102;

let app: AppUnderTest;

const button = (name: string | RegExp) => app.page.getByRole('button', { name, exact: true });
const text = (shown: string) => app.page.getByText(shown, { exact: true });
const field = (name: string) => app.page.getByLabel(name, { exact: true });
const books = () => openBooks(app.backend.state, STALL);
/**
 * Gives the names in the order of the books, which is what dragging changes.
 */
const categories = () => books().buyerCategories.map(({ categoryName }) => categoryName);

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());
beforeEach(() => app.page.reload());

async function openForm(): Promise<void> {
  await openEntry(app.page, '管理', '买家管理');
  await button('新增买家').tap();
  await field('买家姓名').waitFor();
  await settled(app.page);
}

async function openCategories(): Promise<void> {
  await button(/^分类：/).tap();
  await button('分类管理').waitFor();
  await settled(app.page);
}

test('a buyer is created once, with a category that was made on the way', async () => {
  const before = books().buyers.length;
  await openForm();
  await field('买家姓名').fill('Zhou');
  await openCategories();
  await button('新增分类').tap();
  // Confirming without a name must leave the dialog open, as its field is filled next.
  await button('确定').tap();
  await app.page.getByPlaceholder('请输入分类名称').fill('学校');
  await tapTwice(button('确定'));
  await hear(app, '新增买家分类成功');
  await button('返回').last().tap();
  // Nobody has tapped the new category; the form has to take it over by itself.
  await button('分类：学校').waitFor();

  await app.page.getByRole('switch').tap();
  // Turning the switch on makes the form ask for a phone number, which is then filled in. The
  // saved buyer has shareBillPermission set.
  await text('请输入电话号码').waitFor();
  await field('电话').fill('13812345678');
  await field('赊欠限额').fill('500.5');
  await tapTwice(button('保存'));
  await hear(app, '已添加');
  await field('买家姓名').waitFor({ state: 'detached' });
  await button('新增买家').waitFor();

  assert.equal(books().buyers.length, before + 1);
  // New buyers are appended, so the old length is the index of the one just made.
  const { name, phone, creditAlarm, shareBillPermission, categoryId } = books().buyers[before];
  assert.deepEqual([name, phone, creditAlarm, shareBillPermission], ['Zhou', '13812345678', 500.5, true]);
  assert.equal(books().buyerCategories.find(({ id }) => id === categoryId)?.categoryName, '学校');
});

test('categories are dragged, renamed and deleted, and the form hears of it', async () => {
  const { page } = app;
  await openForm();
  await openCategories();
  // This category is chosen first so that its deletion further down touches the form as well.
  await button('超市').tap();
  await button('分类：超市').waitFor();
  await settled(page);
  await openCategories();
  await button('分类管理').tap();
  const handle = page.getByLabel('拖动超市');
  await handle.waitFor();
  await settled(page);

  const [from, to] = [await handle.boundingBox(), await page.getByLabel('拖动饭店食堂').boundingBox()];
  // A box is null when the element is not visible, and the coordinates below need both.
  assert(from && to);
  const x = from.x + from.width / 2;
  await page.mouse.move(x, from.y + 20);
  await page.mouse.down();
  // Moves in small steps by way of the middle, so that the page sees a drag and not a single jump.
  await page.mouse.move(x, (from.y + to.y) / 2, { steps: 4 });
  // Ends 10 pixels below the upper edge of the handle of 饭店食堂, which puts 超市 in front of it.
  await page.mouse.move(x, to.y + 10, { steps: 4 });
  await page.mouse.up();
  // Polled, because the new order reaches the books some time after the mouse is released.
  await untilEqual(async () => categories().slice(0, 3), ['超市', '饭店食堂', '菜铺']);

  await button('修改超市').tap();
  await page.getByPlaceholder('请输入分类名称').fill('大超市');
  await button('确定').tap();
  await hear(app, '修改买家分类成功');
  assert.equal(categories()[0], '大超市');

  await button('删除大超市').tap();
  await page.getByText(/分类中的买家将重置为未分类/).waitFor();
  await button('删除').tap();
  await hear(app, '删除买家分类成功');
  assert.equal(categories()[0], '饭店食堂');
  await button('返回').last().tap();
  await settled(page);
  await button('返回').last().tap();
  // The form still referred to the deleted category and must fall back to asking for one.
  await button('分类：请选择买家分类').waitFor();
});

test('a disabled buyer who is entered anew is taken back, and the cart that asked gets him', async () => {
  const { page } = app;
  // The live record is kept, so the last assertion sees the change made to this very buyer.
  const gone = books().buyers.find(({ enable }) => !enable);
  assert(gone);
  await button('开单').tap();
  await page.getByTestId('goods').first().waitFor();
  await settled(page);
  await page.getByText('临时客户').first().tap();
  await button('新增').tap();
  // Names are compared with those that have come.
  const names = page.waitForResponse('**/getAllCustomerName**');
  // The wait for the names was set up before this tap, so the answer cannot be missed. It has to
  // be complete before saving, or there would be nothing to compare the entered name with.
  await text('添加新买家').tap();
  await (await names).finished();
  await field('买家姓名').waitFor();
  await settled(page);
  await field('买家姓名').fill(gone.name);
  await button('保存').tap();
  await text('系统存在相似买家，请注意是否重复').waitFor();
  // Goes on in spite of the warning. Only then does the offer to enable the old buyer appear.
  await button('新增').last().tap();
  await text(`买家【${gone.name}】已停用，是否启用并选择此买家？`).waitFor();
  await button('启用').tap();
  await field('买家姓名').waitFor({ state: 'detached' });
  await page.getByTestId('goods').first().waitFor();
  // The cart that opened the form must now show him in place of the walk-in customer.
  await page.getByText(gone.name).first().waitFor();
  assert.equal(gone.enable, true);
});
