/*
 * Types goods into the entry page with simulated thumbs on its number keys and compares the cells,
 * the redraws and the cart. Each test opens the page directly with goods fetched once at the
 * start, and the page is closed again after each. The thumbs belong to the keys of the page that
 * is open, so they are taken anew whenever one opens. The cart is not emptied between tests: the
 * apples added in one are corrected in a later one.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { type AppUnderTest, openApp } from './support/app';
import { cartLines, dispatch, fetchGoods, openLine, openPage } from './support/hook';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { openPageAround } from './support/openPageAround';
import { settled } from './support/stillness';
import { Thumbs } from './support/thumbs';
import { untilEqual } from './support/until';
import { watchRedraws } from './support/watchRedraws';

interface Goods {
  productName: string;
  packKind: number;
  batchItemId: number;
}

let app: AppUnderTest;
let goods: Goods[];
/**
 * Replaced by takeKeys for each page; an older one would aim at keys that are gone.
 */
let thumbs: Thumbs;

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await app.page.getByRole('button', { name: '开单', exact: true }).click();
  await app.page.getByTestId('goods').first().waitFor();
  goods = await fetchGoods<Goods>(app);
  // A page that is opened right after another one is taken for a second tap.
  await settled(app.page);
});
afterEach(async () => {
  const close = app.page.getByLabel('关闭', { exact: true });
  // Many tests close the page themselves by 确定. isVisible() doesn't wait, so the tap is left out
  // then, and the wait below ends at once.
  if (await close.isVisible()) await close.tap();
  await close.waitFor({ state: 'detached' });
});
after(() => app?.close());

const cell = (key: string) => app.page.getByTestId(`cell-${key}`);
/** Waits until the cells hold these numbers. */
const shows = (numbers: Record<string, string>): Promise<void> =>
  untilEqual(async () => {
    const shown = Object.keys(numbers).map(async (key) => [
      key,
      (await cell(key).innerText()).match(/[\d.]+/)?.[0],
    ]);
    return Object.fromEntries(await Promise.all(shown));
  }, numbers);
const keys = () => app.page.getByTestId('keys');

/**
 * The cell for the price tells that the page is drawn; only then can the places of the keys be
 * taken.
 */
async function takeKeys(): Promise<void> {
  await cell('unitPrice').waitFor();
  thumbs = await Thumbs.over(app, keys());
}

/**
 * Passes the goods to the page by way of the app's own navigation, without tapping through the
 * list. enableTruckWeight brings the cells for tare and gross weight that the tests type into.
 */
async function enter(name: string): Promise<void> {
  const found = goods.find(({ productName }) => productName === name);
  assert(found, `There are no goods ${name}`);
  await openPage(app, 'CashGoodsAdd', { goods: found, enableTruckWeight: true });
  await takeKeys();
}

test('figures go where they belong at full speed on a slow phone', async (t) => {
  await enter('大白菜');
  const times = await thumbs.onSlowPhone(app, async () => {
    // Each round goes through the same cells again, so the first digit has to replace the old
    // figure instead of being added to it: 7 must not become 127.
    for (const [saleNumber, tareWeight, grossWeight, unitPrice] of [
      ['12', '300.5', '1500.25', '0.85'],
      ['7', '12', '98.5', '1.2'],
      ['105', '0.5', '6000', '0.7'],
    ]) {
      await thumbs.type(
        ...saleNumber,
        '下一项',
        ...tareWeight,
        '下一项',
        ...grossWeight,
        '下一项',
        ...unitPrice,
      );
      await shows({ saleNumber, tareWeight, grossWeight, unitPrice });
      // Past the two cells behind the price, to the first.
      await thumbs.type('下一项', '下一项', '下一项');
    }
  });
  // Only reported, without a limit that could fail the test. The list is read as going from fast
  // to slow, so its middle is the median and its end the worst.
  t.diagnostic(
    `From touch to paint, CPU slowed four times: median ${times[times.length >> 1]} ms, worst ${times.at(-1)} ms`,
  );
  // From the last round: (6000 - 0.5) kilograms, doubled into 斤.
  await shows({ saleWeight: '11999' });
});

test('a digit redraws its key, its cell and what is computed from it', async () => {
  await enter('大白菜');
  await thumbs.type('3', '下一项', '下一项', '4');
  // The watch must begin after the page has come to rest, or redraws from the earlier keys would
  // be counted too.
  await settled(app.page);
  const redraws = await watchRedraws(
    app,
    '[data-testid]:not([data-testid="keys"]), [aria-label], [aria-hidden]',
  );
  await thumbs.type('7');
  await shows({ grossWeight: '47' });
  // The complete list, so a redraw of any other key or cell that the selector covers fails the
  // test. Average and sale weight are in it because both follow from the gross weight.
  assert.deepEqual(await redraws(), [
    '7',
    'average-weight',
    'cell-grossWeight',
    'cell-saleWeight',
    'hidden field',
  ]);
});

test('another way of weighing or selling keeps what was entered', async () => {
  const { page } = app;
  await enter('大白菜');
  // Twelve packs at first; the count is typed anew below, once the switch has changed the cells.
  await thumbs.type('1', '2');
  await page.getByRole('switch', { name: '地磅' }).tap();
  await cell('grossWeight').waitFor({ state: 'detached' });
  // One pack weighs 60, until the cashier knows better.
  await thumbs.type('1', '0');
  await shows({ saleWeight: '600' });
  await thumbs.type('下一项', '5', '8', '8');
  await page.getByRole('button', { name: '选择售卖方式' }).tap();
  await page.getByRole('radio', { name: '按件' }).tap();
  // Which cell 下一项 leads to depends on the cells that are there, so the old set has to be gone
  // before typing goes on.
  await cell('ice_exclude').waitFor({ state: 'detached' });
  await thumbs.type('下一项', '下一项', '4', '0');
  // The count 10 and the weight 588 were entered before the change to selling by piece, and only
  // the price of 40 after it.
  await shows({ saleNumber: '10', saleWeight: '588', unitPrice: '40' });
});

test('parts are added up at full speed while the sheet for them still rises', async () => {
  await enter('大白菜');
  await thumbs.type('2', '累加');
  const sheet = app.page.getByTestId('keys').last();
  // Attached and not visible: waiting for the sheet to stand still would defeat the test, so the
  // thumbs have to follow it while it moves.
  await app.page.getByText('填入备注').waitFor({ state: 'attached' });
  const adding = await Thumbs.overMoving(app, sheet);
  await adding.type('+', '7', '3', '确定');
  await sheet.getByRole('button', { name: '+' }).waitFor({ state: 'detached' });
  // The 2 typed before opening the sheet is the first part, and 2 + 73 = 75.
  await shows({ saleNumber: '75' });
});

/** Adds three boxes of apples; the cart is empty else. */
async function addApples(): Promise<void> {
  await enter('苹果');
  await thumbs.type('3', '确定');
  await cell('saleNumber').waitFor({ state: 'detached' });
}

test('a lost network costs no figure, and two taps on 确定 add one line', async () => {
  const { page } = app;
  await enter('苹果');
  await thumbs.type('3');
  // Only the request that calculates the line is cut off, so the page itself goes on working.
  await page.route('**/cashier/calculate', (route) => route.abort());
  await thumbs.type('确定');
  await hear(app, '网络异常,请稍后重试');
  // The key takes a press right after another one for a bounce.
  await page.waitForTimeout(1300);
  // The page has to stay open with its figure after the failure, so that the second try needs no
  // typing.
  await shows({ saleNumber: '3' });
  await page.unroute('**/cashier/calculate');
  await thumbs.type('确定', '确定');
  await cell('saleNumber').waitFor({ state: 'detached' });
  assert.deepEqual(await cartLines(app), [
    { productName: '苹果', saleNumber: 3, saleWeight: 60, goodsAmount: 256.5 },
  ]);
});

test('a line of the cart can be corrected, and stays as it is when the page is closed', async () => {
  // Lets the test run by itself too; after the one before, the apples are in the cart already.
  if ((await cartLines(app)).length === 0) await addApples();
  await openLine(app, '苹果');
  await takeKeys();
  await shows({ basketCount: '3' });
  await thumbs.type('8');
  await app.page.getByLabel('关闭', { exact: true }).tap();
  await cell('saleNumber').waitFor({ state: 'detached' });
  // The 8 was typed but not confirmed, so the cart must still say three.
  assert.equal((await cartLines(app))[0].saleNumber, 3);

  await openLine(app, '苹果');
  await takeKeys();
  await thumbs.type('5', '下一项', '8', '0', '确定');
  await cell('saleNumber').waitFor({ state: 'detached' });
  const [line, ...others] = await cartLines(app);
  // Five boxes at 80 make 400, and the line was replaced, not added a second time.
  assert.deepEqual([line.saleNumber, line.goodsAmount, others.length], [5, 400, 0]);
});

test('the weight of the scale beside the phone lands in the cell', async () => {
  const beside = await openPageAround(app);
  await beside.getByLabel('蓝牙秤', { exact: true }).check();
  await beside.getByLabel('秤上重量').fill('23.45');
  // The weight travels through the localStorage that both pages share. It must have arrived before
  // the page beside is closed.
  await app.page.waitForFunction(() => localStorage.getItem('scale')?.includes('23.45'));
  await beside.close();
  // As the settings of the scale leave it.
  await app.page.evaluate(() => localStorage.setItem('scaleConnection', 'scale-beside-phone'));
  // Tells the running app that the scale is there, before the entry page opens.
  await dispatch(app, { type: 'USER_SCALE_STATUS_CHANGE', enable: true, isDeviceConnected: true });
  await enter('小白菜');
  await thumbs.type('下一项');
  await app.page.getByText('读磅').tap();
  // The reading lands in kilograms, and the sale weight shows it doubled into 斤.
  await shows({ grossWeight: '23.45', saleWeight: '46.9' });
});
