/*
 * Drives the app in a browser page through the completion of memo orders and checks the outcome
 * both on the screen and in the backend's books. One app with one backend serves the whole run, so
 * what a test books is still there for the next; the test that expects 油麦菜 to be 不完善 therefore has
 * to run before the others that fill it in. Each test starts at the counter with the list of memo
 * orders open. From there `open` scrolls to an order and hands back the thumbs that type on its
 * keyboard.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, describe, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import type { Memo } from '../backend/records';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { startAtCounter } from './support/startAtCounter';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { Thumbs } from './support/thumbs';
import { until } from './support/until';
import { watchRedraws } from './support/watchRedraws';

const STALL = 102;
/**
 * The books keep under `takenOutBy` who has a memo order open. 1 is whoever is logged in here, as
 * the last test finds while it has the order open.
 */
const ME = 1;
const SOMEBODY_ELSE = 2;

let app: AppUnderTest;

const text = (words: string) => app.page.getByText(words, { exact: true });
const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const line = (row: number) => app.page.getByTestId(`line-${row}`);
/**
 * Takes the first memo order, in the insertion order of the map, that has a line for these goods.
 * If there is none it fails here with the name of the goods, not later on an undefined value.
 */
const memoNamed = (goods: string): Memo => {
  const { memos } = openBooks(app.backend.state, STALL);
  const found = [...memos.values()].find(({ calculationItemList }) =>
    calculationItemList.some(({ productName }) => productName === goods),
  );
  assert(found, `No memo order has ${goods}`);
  return found;
};
/** As the books have it now. */
const lineNamed = (goods: string) =>
  memoNamed(goods).calculationItemList.find(({ productName }) => productName === goods);
const listRow = (goods: string) => app.page.getByRole('button').filter({ hasText: goods });
/**
 * Takes the last keyboard on the page, because a sheet lays its own over that of the order. After
 * a sheet has opened or closed, call this again.
 */
const thumbs = async () => Thumbs.over(app, app.page.getByTestId('keys').last());

async function open(goods: string): Promise<Thumbs> {
  const link = listRow(goods).getByText('补重补价');
  // The next rows come when the list gets near its end, and those that are far away go.
  await app.page.mouse.move(200, 600);
  // `count` answers at once without waiting, so the loop looks, scrolls, lets the list settle and
  // looks again. Sixty turns of 700 px reach 42,000 px at most; if the row still isn't there, the
  // tap below waits for it and fails.
  for (let tries = 0; tries < 60 && (await link.count()) === 0; tries++) {
    await app.page.mouse.wheel(0, 700);
    await settled(app.page);
  }
  await link.tap();
  await line(0).waitFor();
  return thumbs();
}

/** No other page here has a number keyboard. */
const closed = () => app.page.getByTestId('keys').waitFor({ state: 'detached' });

before(async () => {
  app = await openApp({ orders: 14 });
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());
beforeEach(async () => {
  await startAtCounter(app);
  await text('码单').tap();
  await listRow('圣女果').first().waitFor();
});

describe('a memo order is completed', () => {
  test('by two thumbs on a slow phone, and its row in the list follows', async (t) => {
    const { orderNo } = memoNamed('油麦菜');
    await listRow('油麦菜').getByText('不完善').waitFor();
    const keys = await open('油麦菜');
    const times = await keys.onSlowPhone(app, () =>
      // The weights from top to bottom, and back to the first.
      keys.type(...'80.5', '下一项', ...'160', '下一项', ...'79.25', '下一项', ...'81'),
    );
    // Relies on times in ascending order: the middle one is the median and the last one the worst.
    // Of 17 times, index 8 is taken.
    const middle = times[times.length >> 1];
    t.diagnostic(`From touch to paint, CPU slowed four times: median ${middle} ms, worst ${times.at(-1)} ms`);

    // What has slid in or waited before is gone by then.
    await settled(app.page);
    const redraws = await watchRedraws(app, '[data-testid^=line-], [aria-label]');
    await keys.type('2');
    await settled(app.page);
    // A keystroke may redraw its key and its own line. Other lines drawn along with them would add
    // their names here.
    assert.deepEqual(await redraws(), ['2', 'line-0']);

    await line(0).getByText('0', { exact: true }).tap();
    await keys.type(...'2.5');
    // The first 确定 gets no answer, so the app can't know whether the order was completed. Sending
    // it a second time has to succeed and leave the same weights and order number.
    await loseNextAnswer(app, '**/cartMemo/app/replenish');
    await keys.type('确定');
    await hear(app, '网络异常,请稍后重试');
    // 确定 rests for 2 s after each tap.
    await app.page.waitForTimeout(2000);
    await keys.type('确定');
    await hear(app, '操作成功！');
    await closed();
    const weights = memoNamed('油麦菜').calculationItemList.map(({ saleWeight }) => saleWeight);
    assert.deepEqual(weights.slice(0, 3), [812, 160, 79.25]);
    await listRow('油麦菜').getByText('不完善').waitFor({ state: 'detached' });
    assert.equal(memoNamed('油麦菜').orderNo, orderNo);
    await until('the memo order is given back', () => memoNamed('油麦菜').takenOutBy === undefined);
  });

  test('from its page, which then shows it anew', async () => {
    await listRow('油麦菜').getByText('油麦菜').tap();
    await text('货品明细').waitFor();
    await text('更多').tap();
    await text('补重补价').last().tap();
    await line(0).waitFor();
    await settled(app.page);
    const keys = await thumbs();
    // 333 takes the place of the weight that was there and doesn't extend it.
    await keys.type(...'333', '确定');
    await closed();
    await app.page.getByText(/333斤/).first().waitFor();
    assert.equal(lineNamed('油麦菜')?.saleWeight, 333);
  });

  test('with gross, tare and ice in a sheet, and with the batch of a booking', async () => {
    await open('西红柿');
    await app.page.getByRole('switch', { name: '地磅' }).tap();
    await line(2).getByText('斤', { exact: true }).tap();
    await text('毛重').waitFor();
    let keys = await thumbs();
    // More tare than gross is a slip.
    await keys.type(...'150', '下一项', ...'160', '确定');
    await hear(app, '皮重不能大于毛重');
    // The focus is still on the tare. Three steps lead over ice and gross back to it, where 10
    // replaces 160; one more step leads to the ice.
    await app.page.waitForTimeout(1300);
    // Round to the tare again.
    await keys.type('下一项', '下一项', '下一项', ...'10', '下一项', ...'0.5', '确定');
    await text('毛重').waitFor({ state: 'detached' });
    // The scale shows 公斤.
    await line(2).getByText('毛150公斤 皮10公斤 去皮3.5斤').waitFor();

    keys = await thumbs();
    // The goods without a batch are not those just weighed: 确定 looks at the other lines of the
    // order too.
    await keys.type('确定');
    await text('订单中【豇豆】未选择 批次，请选择后操作').waitFor();
    await button('我知道了').tap();
    await text('选择批次').tap();
    await text('选择').tap();
    await text('选择批次').waitFor({ state: 'detached' });
    // The last line's own box first: the others follow with one tap.
    await line(3).getByRole('checkbox').tap();
    await app.page.getByRole('checkbox').last().tap();
    // 确定 rests for 2 s after each tap.
    await app.page.waitForTimeout(2000);
    await keys.type('确定');
    await closed();
    // 150 less 10 is 140 公斤, which is 280 斤; less 3.5 斤 that leaves 276.5.
    assert.equal(lineNamed('西红柿')?.saleWeight, 276.5);
    assert.ok(Number(lineNamed('豇豆')?.batchId) > 0);
    assert.equal(memoNamed('豇豆').isPacked, true);
  });

  test('by one person at a time', async () => {
    memoNamed('油麦菜').takenOutBy = SOMEBODY_ELSE;
    await listRow('油麦菜').getByText('补重补价').first().tap();
    await hear(app, '该码单正在被其他人处理');
    await closed();
    assert.equal(memoNamed('油麦菜').takenOutBy, SOMEBODY_ELSE);
    // The books outlive this test and the next one opens the same order, so the hold has to go.
    memoNamed('油麦菜').takenOutBy = undefined;
  });

  test('or left, after a question when something was typed', async () => {
    // Hides the imported hook of the same name within this test. The weight is read and not
    // written out, because earlier tests have changed it.
    const before = lineNamed('油麦菜')?.saleWeight;
    const keys = await open('油麦菜');
    assert.equal(memoNamed('油麦菜').takenOutBy, ME);
    await keys.type('9');
    await text('返回').last().tap();
    await text('您有内容未提交，是否保存？').waitFor();
    await tapTwice(button('不保存'));
    await closed();
    await listRow('油麦菜').first().waitFor();
    await until('the memo order is given back', () => memoNamed('油麦菜').takenOutBy === undefined);
    assert.equal(lineNamed('油麦菜')?.saleWeight, before);
  });
});
