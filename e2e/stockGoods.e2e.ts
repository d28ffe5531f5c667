/*
 * Works on the form for a new batch when it holds a hundred goods. The setup opens the form and
 * chooses a supplier, and both tests go on in this same form. The first types figures and checks
 * how little is redrawn for a key; the second adds goods to the list, counting on from the number
 * already picked.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { settled } from './support/stillness';
import { Thumbs } from './support/thumbs';
import { untilEqual } from './support/until';
import { watchRedraws } from './support/watchRedraws';

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true }).last();
/**
 * Places count from 1 and test ids from 0, so place 100 is `goods-99`.
 */
const card = (place: number) => app.page.getByTestId(`goods-${place - 1}`);
const choice = (name: string) => app.page.getByTestId('goods-choice').filter({ hasText: name });
const firstGoods = () => app.page.getByText(/^1\./).last();

/** Opens the number keyboard for the goods that are tapped on in the form. */
async function enterFrom(place: number): Promise<Thumbs> {
  // The row is found by its number at the start of the text; the escaped dot keeps 1 from matching
  // 10 or 100.
  await app.page
    .getByText(new RegExp(`^${place}\\.`))
    .last()
    .tap();
  await card(place).waitFor();
  await settled(app.page);
  return Thumbs.over(app, app.page.getByTestId('keys').last());
}

before(async () => {
  // A truck brings a hundred of them.
  app = await openApp({ goods: 8000 });
  await logIn(app, '13800000017');
  await button('开单').tap();
  await button('新增批次').tap();
  await app.page.getByText('请选择货主').tap();
  await app.page.getByTestId('supplier-choice').filter({ hasText: '李国强' }).tap();
  await firstGoods().waitFor();
  await settled(app.page);
});
after(() => app.close());

test('of a hundred goods a key redraws one, and 下一项 goes from the last to the first', async (t) => {
  const thumbs = await enterFrom(100);
  // The first card only has to exist; it may be far out of sight while card 100 is open.
  await card(1).waitFor({ state: 'attached' });
  const times = await thumbs.onSlowPhone(app, () => thumbs.type(...'12.0'));
  // Takes the middle entry, at index 2 of four, which is a median only if the times come sorted.
  // It is reported and does not decide the test.
  t.diagnostic(`From touch to paint, CPU slowed four times: median ${times[times.length >> 1]} ms`);
  // Redraws from the earlier keys must be over before the watch begins.
  await settled(app.page);
  const redraws = await watchRedraws(app, '[data-testid^=goods-], [aria-label]');
  await thumbs.type('5');
  await card(100).getByText('12.05', { exact: true }).waitFor();
  // One key turns 12.0 into 12.05, and just two elements may change: the key "5" itself and the
  // card at place 100.
  assert.deepEqual(await redraws(), ['5', 'goods-99']);

  const levels = await card(100)
    .getByText(/^(进货|采购)/)
    .count();
  // 下一项 is pressed once for each level of the last card. With two levels the first press reaches
  // the second level and the second press wraps round to card 1, where the 7 lands.
  await thumbs.type(...Array.from({ length: levels }, () => '下一项'), ...'7');
  await card(1).getByText('7', { exact: true }).waitFor();
  await thumbs.type('完成入库');
  await app.page.getByTestId('keys').waitFor({ state: 'detached' });
  // The 7 must be followed by something other than a digit, so 70 does not pass.
  await app.page.getByText(/^7\D/).first().waitFor();
});

test('goods that the catalogue lacks are created on the way, and come in with those that were picked', async () => {
  const { page } = app;
  await button('添加货品').tap();
  await choice('小白菜').first().waitFor();
  const picked = Number(await page.getByTestId('picked-count').innerText());
  await button('新增货品').tap();
  await page.getByLabel('货品名称', { exact: true }).fill('金瓜');
  await page.getByRole('radio', { name: '散装', exact: true }).last().tap();
  await button('保存').tap();
  // Nobody taps on 金瓜 in the list: what was just created must come back already picked.
  await untilEqual(() => choice('金瓜').getAttribute('aria-checked'), 'true');
  assert.equal(await page.getByTestId('picked-count').innerText(), String(picked + 1));
  await button('选好了').tap();
  // With 100 picked before, the new goods stand at place 101, perhaps out of sight, so being in
  // the document is enough.
  await page.getByText(`${picked + 1}.金瓜`, { exact: true }).waitFor({ state: 'attached' });
});
