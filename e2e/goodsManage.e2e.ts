/*
 * These tests work on the list of goods: finding them, deleting them and managing their
 * categories. They share one app and one login and run in order on the same list, so the category
 * chosen in one test is still chosen when the next begins. What the page shows is compared with
 * the books in the backend's state where the number of goods matters.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { SECOND_TAP } from '@/common/component/press/lastPress';
import { type AppUnderTest, openApp } from './support/app';
import { drag } from './support/drag';
import { waitForHook } from './support/hook';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { openMineEntry } from './support/openEntry';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';

const STALL = 102;
let app: AppUnderTest;

/**
 * Matches part of the row's text, so a name that is contained in another would find both rows.
 */
const row = (name: string) => app.page.getByTestId('goods-row').filter({ hasText: name });
const category = (name: string) => app.page.getByRole('tab', { name, exact: true });
const button = (name: string) => app.page.getByRole('button', { name, exact: true }).last();
const gone = { state: 'detached' } as const;
/**
 * Hands out the stall's own books and not a snapshot, so a number to be compared later has to be
 * read beforehand.
 */
const books = () => {
  const found = app.backend.state.books.get(STALL);
  assert(found);
  return found;
};

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await waitForHook(app);
  await openMineEntry(app.page, '货品管理');
  await row('小白菜').waitFor();
});
after(() => app.close());

test('goods are found by category and by the first character of their names', async () => {
  await category('水果').tap();
  await row('苹果').waitFor();
  // count() looks once without waiting, which is enough because 苹果 has already appeared in the new
  // category.
  assert.equal(await row('小白菜').count(), 0);
  // 取消 lies where the icon did.
  await tapTwice(app.page.getByRole('search'));
  // Tapping the character narrows the list to names that begin with it: 草莓 stays and 苹果 goes.
  await app.page.getByText('草', { exact: true }).tap();
  await row('苹果').waitFor(gone);
  await row('草莓').waitFor();
  await button('取消').tap();
  await row('苹果').waitFor();
});

test('goods that nobody has bought are deleted with a second tap', async () => {
  const before = books().products.length;
  await category('未分类').tap();
  await drag(row('鲜百合'), -150, 0);
  // No thumb is on the button before the row has come to rest.
  await settled(app.page);
  await button('删除').tap();
  // Waits until a tap no longer counts as the second one of 删除, or the confirmation would be
  // swallowed.
  await app.page.waitForTimeout(SECOND_TAP);
  await tapTwice(button('确认删除'));
  await row('鲜百合').waitFor(gone);
  // One less, although the confirmation was tapped twice: the second tap must not delete a
  // neighbour.
  assert.equal(books().products.length, before - 1);
});

test('categories are created, renamed and deleted, and the list follows', async () => {
  await button('分类管理').tap();
  await button('新增分类').tap();
  // 水果 exists already. The refusal leaves the dialog open, so the next name goes into the same
  // field.
  await app.page.getByPlaceholder('请输入分类名称').fill('水果');
  await button('确定').tap();
  await hear(app, '分类名称已存在');
  await app.page.getByPlaceholder('请输入分类名称').fill('干货');
  await tapTwice(button('确定'));
  await button('修改干货').tap();
  await app.page.getByPlaceholder('请输入分类名称').fill('南北干货');
  await button('确定').tap();
  await button('删除南北干货').waitFor();
  // Empty ones go without a question.
  await button('删除南北干货').tap();
  await settled(app.page);
  // A backend that leaves out what it may doesn't always say that there are none.
  if (process.env.ROUGH && (await button('删除').isVisible())) await button('删除').tap();
  await button('删除南北干货').waitFor(gone);
  // So long the next row takes no second tap of the last one.
  await app.page.waitForTimeout(400);
  // 豆类 still has goods, so this one asks first, and the second tap answers the question.
  await button('删除豆类').tap();
  await button('删除').tap();
  await button('删除豆类').waitFor(gone);
  await button('返回').tap();
  // The list was left on another category by the test before, and starts again with all goods once
  // the categories have changed.
  await app.page.getByRole('tab', { name: '全部货品', selected: true }).waitFor();
  await category('豆类').waitFor(gone);
  await category('未分类').tap();
  // Goods outlive their category: 毛豆 has moved to 未分类.
  await row('毛豆').waitFor();
});
