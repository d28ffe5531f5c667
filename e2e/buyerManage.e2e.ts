/*
 * Drives the buyer list in a browser and compares what it shows with the books of stall 102, which
 * the backend keeps where the test can read them directly. One app is opened and logged in for the
 * whole run; startAtBuyers is called before each test, while page and books stay shared. Expected
 * counts and sums are computed from the books when they are needed, so a deleted buyer or a route
 * left in place by one test would matter to the next.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { SECOND_TAP } from '@/common/component/press/lastPress';
import { sumOf } from '../backend/common/sumOf';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { drag } from './support/drag';
import { countPages, openPage } from './support/hook';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { openEntry } from './support/openEntry';
import { startAtBuyers } from './support/startAtBuyers';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';

const STALL = 102;

let app: AppUnderTest;

/**
 * A function, because app gets its value only in the before hook.
 */
const books = () => openBooks(app.backend.state, STALL);
const rows = () => app.page.getByTestId('buyer-row');
const row = (name: string) => rows().filter({ hasText: name });
const button = (name: string) => app.page.getByRole('button', { name, exact: true });
/**
 * Playwright refuses to wait on a locator with several matches, so the last one is taken.
 */
const shows = (text: string) => app.page.getByText(text, { exact: true }).last().waitFor();
const showsCount = (count: number) => shows(`共${count}个买家`);

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());
beforeEach(() => startAtBuyers(app));

const type = (text: string) => app.page.locator('input:focus').pressSequentially(text);

async function search(text: string): Promise<void> {
  await app.page.getByRole('search').last().tap();
  await type(text);
}

test('the list tells what the buyers owe, and finds them by letters and phone', async () => {
  const { buyers } = books();
  // The list holds one row more than the books have buyers. A category or a search can take that
  // row away, hence the counts without the 1 further down.
  await showsCount(buyers.length + 1);
  await shows(`${sumOf(buyers, ({ creditAmount }) => creditAmount)}元`);
  const [first, second] = buyers;
  await search('WJJ');
  // His row has to go first: the first buyer was on show before the search, so finding him at once
  // would prove nothing.
  await row(second.name).waitFor({ state: 'detached' });
  // A rough backend may leave the letters out.
  if (!process.env.ROUGH) await row(first.name).waitFor();
  await button('清空').tap();
  await row(second.name).waitFor();
  await type(first.phone);
  await showsCount(1);
  await shows(`${first.creditAmount}元`);
});

test('disabled buyers are hidden for the whole stall, and a category filters without asking the backend', async () => {
  const { buyers } = books();
  const enabled = buyers.filter(({ enable }) => enable);
  assert(enabled.length < buyers.length);
  // areShown is the state before the tap, not the one wanted after it: the locator matches the
  // switch only while it stands so, and the tap waits for that.
  const toggleDisabled = async (areShown: boolean) => {
    await button('筛选').tap();
    // Off until the backend has told what the stall has chosen.
    await app.page.getByRole('switch', { name: '显示停用买家', checked: areShown }).tap();
    await button('确定').tap();
  };
  await toggleDisabled(true);
  await showsCount(enabled.length + 1);
  await app.page.reload();
  await openEntry(app.page, '管理', '买家管理');
  await showsCount(enabled.length + 1);
  await toggleDisabled(false);
  await showsCount(buyers.length + 1);

  await button('筛选').tap();
  await button('请选择买家分类').tap();
  await app.page.getByRole('radio', { name: '超市' }).tap();
  // From here requests to the backend fail, so the filtered count can only come from what the page
  // already holds.
  await app.page.route('**/vrn-saas-api/**', (route) => route.abort());
  await button('确定').tap();
  await showsCount(buyers.filter(({ categoryId }) => categoryId === 2).length);
  await app.page.unroute('**/vrn-saas-api/**');
});

test('what is changed elsewhere shows when the list is open again', async () => {
  const [first] = books().buyers;
  const openSubBuyers = async () => {
    // Two pages don't open at once.
    await settled(app.page);
    await openPage(app, 'RelevancyBuyer', { buyerId: first.personId, buyerName: first.name });
  };
  await openSubBuyers();
  await button('关联子买家').tap();
  const { name } = books().buyers[2];
  await app.page.getByText(name, { exact: true }).last().tap();
  await shows('已选1人');
  // One page less is right; a second tap that closed another page would make it two less.
  const pages = await countPages(app);
  await tapTwice(button('确定'));
  await button('解绑').waitFor();
  assert.equal(await countPages(app), pages - 1);
  assert.deepEqual(
    first.alias.map((buyer) => buyer.name),
    [name],
  );

  // Nobody knows whether a lost answer has done it: the buyer stays until the list says otherwise.
  await loseNextAnswer(app, '**/buyerMerge/remove');
  await button('解绑').tap();
  await button('返回').last().tap();
  await showsCount(books().buyers.length + 1);
  await openSubBuyers();
  // Nothing is left, so the removal was done although its answer was lost.
  await shows('暂无数据');
});

test('buyers are deleted with a second tap, the temporary one never', async () => {
  // The drag to the left uncovers the button, whose text turns from 删除 to 确认删除 at the first tap.
  // The second tap waits for SECOND_TAP to pass, so that it isn't taken for a double tap.
  const remove = async (name: string) => {
    await drag(row(name), -120, 0);
    // No thumb is on the button before the row has come to rest.
    await settled(app.page);
    const frame = row(name).locator('xpath=../..');
    await frame.getByText('删除', { exact: true }).tap();
    await app.page.waitForTimeout(SECOND_TAP);
    await frame.getByText('确认删除').tap();
  };
  const gone = books().buyers.find(
    ({ creditAmount, prestoreAmount, baskets }) =>
      creditAmount === 0 && prestoreAmount === 0 && Object.keys(baskets).length === 0,
  );
  assert(gone);
  await remove(gone.name);
  await row(gone.name).waitFor({ state: 'detached' });
  assert(!books().buyers.includes(gone));
  await remove('临时客户');
  await hear(app, '临时客户不可删除');
});
