/*
 * Follows the cart from the counter to an order, a memo order or an emptied cart, and checks the
 * outcome in the backend's books as well as on the page. The app is opened once with 20,000 buyers
 * and its books are shared, so the counts of one order and one memo order hold because only one
 * test makes each. Answers are lost on purpose to show that a repeated press doesn't book the same
 * cart twice.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, describe, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { endInBanners } from './support/endInBanners';
import { keepBanners } from './support/keepBanners';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { pickBuyer } from './support/pickBuyer';
import { startAtCounter } from './support/startAtCounter';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { enterFigures } from './support/thumbs';

const STALL = 102;

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const total = () => app.page.getByRole('button', { name: /选好了/ });
const lines = () => app.page.getByTestId('cart-line');
const books = () => openBooks(app.backend.state, STALL);

/** Puts goods into the cart. */
async function sell(name: string, figures: string[]): Promise<void> {
  await app.page.getByTestId('goods').filter({ hasText: name }).tap();
  await enterFigures(app, ...figures);
}

/** The lines have a button of that name, too. */
async function confirmRemoval(): Promise<void> {
  await app.page.getByText('从购物车中移除?').waitFor();
  await button('移除').last().tap();
}

before(async () => {
  app = await openApp({ buyers: 20_000 });
  endInBanners(app, STALL);
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());
beforeEach(() => startAtCounter(app));

describe('the cart', () => {
  test('becomes one order, though the answer was lost and every button is tapped twice', async () => {
    await sell('小白菜', ['1', '0', '0']);
    await total().tap();
    await lines().filter({ hasText: '小白菜' }).waitFor();
    await loseNextAnswer(app, '**/order/add');
    await tapTwice(button('下单'));
    await hear(app, '网络异常,请稍后重试');
    // The backend has booked the order although the page reports a network error.
    assert.equal(books().orders.size, 1);

    // The button waits two seconds for the next tap.
    await app.page.waitForTimeout(2000);
    await tapTwice(button('下单'));
    await app.page.getByText('收银台').waitFor();
    // Still one order after two double taps and a lost answer.
    assert.equal(books().orders.size, 1);

    // Making the order doesn't empty the cart: its line is still there on the way back from the
    // unpaid sale.
    await button('返回').last().tap();
    await app.page.getByText('收银台').waitFor({ state: 'detached' });
    assert.equal(await lines().count(), 1);
  });

  test('stays when Escape closes the dialog in which somebody types', async () => {
    await total().tap();
    await app.page.getByText('备注', { exact: true }).tap();
    const remark = app.page.getByPlaceholder(/备注/);
    await remark.press('Escape');
    await remark.waitFor({ state: 'detached' });
    // A page that closed along with the dialog would need a moment to go; only after that does 下单
    // tell anything.
    await settled(app.page);
    assert.equal(await button('下单').isVisible(), true);
  });

  test('becomes one memo order, whose banner leads to it', async () => {
    await sell('菠菜', ['8']);
    await total().tap();
    await loseNextAnswer(app, '**/order/memo/add');
    await tapTwice(button('开码单'));
    await hear(app, '网络异常,请稍后重试');
    await app.page.waitForTimeout(2000);
    await keepBanners(app.page);
    await tapTwice(button('开码单'));
    await app.page.getByText('开码单成功').tap();
    await app.page.getByText('码单详情').waitFor();
    assert.equal(books().memos.size, 1);
    await button('返回').last().tap();
    // Unlike an unpaid order, a memo order empties the cart.
    await total().filter({ hasText: '0种' }).waitFor();
  });

  test('is corrected line by line', async () => {
    await sell('小白菜', ['5']);
    await sell('菠菜', ['8']);
    await total().tap();
    await lines().filter({ hasText: '8斤' }).tap();
    // The new figures replace the old ones: 1 and 2 typed on a line of 8 give 12, not 812.
    await enterFigures(app, '1', '2');
    await lines().filter({ hasText: '12斤' }).waitFor();
    await lines().filter({ hasText: '小白菜' }).getByLabel('移除').tap();
    await confirmRemoval();
    await lines().filter({ hasText: '小白菜' }).waitFor({ state: 'detached' });
    // One line is left, so the locator needs no name; with two it would match twice and fail.
    await lines().getByLabel('移除').tap();
    await confirmRemoval();
    await app.page.getByText('您还未添加任何货品进购物车').waitFor();
    await button('下单').tap();
    await hear(app, '购物车未添加任何货品，请添加后再操作');
    await button('添加货品').tap();
    await app.page.getByTestId('goods').first().waitFor();
  });

  test('goes to one of 20,000 buyers, who is remembered with it', async () => {
    await total().tap();
    await app.page.getByText('买家', { exact: true }).tap();
    // He is the 19,999th in the books and is looked up by his phone.
    const { name, phone } = books().buyers[19_998];
    await pickBuyer(app.page, { name, searched: phone });
    await app.page.getByText(/^下欠 [\d.]+元$/).waitFor();
    // The reload drops what the page held in memory, so the debt shown afterwards proves that the
    // choice was stored.
    await app.page.reload();
    await button('开单').tap();
    await total().tap();
    await app.page.getByText(/^下欠 [\d.]+元$/).waitFor();
  });
});
