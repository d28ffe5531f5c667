/*
 * Follows goods of this edition through the settings pages and through the picker of an order that
 * is being changed. The first test creates, disables and deletes one, and checks the backend's
 * books at the end. The second moves goods to the front after a lost answer, then changes how they
 * are sold and opens them again. Both share one login, so the first must end on the home page,
 * where the second begins.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { hold } from './support/hold';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { goBack } from './support/phoneMoves';
import { settled } from './support/stillness';
import { untilEqual } from './support/until';

// Goods of the phone minimal edition, which have a name, a price and a unit.

const STALL = 101;
const OWNER = '13800000011';

let app: AppUnderTest;

const button = (name: string | RegExp) => app.page.getByRole('button', { name, exact: true });
/**
 * Reads the backend's own state, so a check against it doesn't depend on what the page shows.
 */
const books = () => openBooks(app.backend.state, STALL);

before(async () => {
  app = await openApp({ orders: 20 });
  await logIn(app, OWNER);
  await app.page.getByText('赊欠总额').waitFor();
});
after(() => app.close());

test('goods are created, disabled and deleted on the pages that the settings lead to', async () => {
  await app.page.getByText('我的', { exact: true }).tap();
  await app.page.getByText('设置', { exact: true }).tap();
  await app.page.getByText('账号安全').tap();
  await hosted(app).getByRole('button', { name: '货品管理' }).tap();
  await button('加货品').tap();
  await app.page.getByLabel('货品名称').fill('杨桃');
  await app.page.getByLabel('销售单价').fill('4.5');
  await button('保存').tap();
  await hear(app, '加货成功');
  await button('杨桃').tap();
  // The form may open before its figures are filled in, so the value is polled.
  await untilEqual(() => app.page.getByLabel('销售单价').inputValue(), '4.5');
  await button('停用货品').tap();
  await button('停用').tap();
  await hear(app, '停用成功');
  await app.page.getByText('停用', { exact: true }).first().waitFor();
  // A pattern, since the exact name may no longer match once the button says more than the goods'
  // name.
  await button(/杨桃/).tap();
  await button('删除货品').tap();
  await button('删除').tap();
  await hear(app, '删除成功');
  await button(/杨桃/).waitFor({ state: 'detached' });
  assert(!books().products.some(({ productName }) => productName === '杨桃'));
  // Returns to the page with 全部订单, which the next test taps first.
  await goBack(app, 3);
  await app.page.getByText('首页', { exact: true }).tap();
});

test('the picker keeps the order and the sale rule that somebody has chosen', async () => {
  // The latest order that is paid and not cancelled. The spread is in the map's order of
  // insertion, so findLast takes the newest entry that fits.
  const order = [...books().orders.values()].findLast(({ checkout, cancelTime }) => checkout && !cancelTime);
  assert(order);
  await button('全部订单').tap();
  // Numbers are shown with at least four digits: 7 becomes 0007.
  await app.page
    .getByText(`票号 ${String(order.todayNo).padStart(4, '0')}`)
    .first()
    .tap();
  await hosted(app).getByRole('button', { name: '改单', exact: true }).tap();
  await button('选货录单').tap();
  const firstTile = () => app.page.getByTestId('goods').first();
  const pin = async () => {
    await hold(app, app.page.getByTestId('goods').filter({ hasText: '油麦菜' }));
    await app.page.getByRole('menuitem', { name: '排在最前' }).tap();
  };
  // The first attempt to pin ends in a network message. Trying again must still bring the goods to
  // the front.
  await loseNextAnswer(app, '**/cashier/product/order/update');
  await pin();
  await hear(app, '网络异常,请稍后重试');
  await settled(app.page);
  await pin();
  await firstTile().filter({ hasText: '油麦菜' }).waitFor();

  // The label and its checkbox are found through their common parent element.
  const isChosen = (rule: string) =>
    app.page.getByText(rule, { exact: true }).locator('..').getByRole('checkbox').isChecked();
  await firstTile().tap();
  await app.page.getByText('售卖方式：').waitFor();
  assert(await isChosen('按重量'));
  await app.page.getByText('按件', { exact: true }).tap();
  await settled(app.page);
  await button('关闭').last().tap();
  await app.page.getByText('售卖方式：').waitFor({ state: 'detached' });
  await settled(app.page);
  // Opening the same goods again shows whether the choice of 按件 outlived the closed sheet, where
  // 按重量 was the rule before.
  await firstTile().tap();
  await app.page.getByText('售卖方式：').waitFor();
  assert(await isChosen('按件'));
});
