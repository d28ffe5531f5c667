import assert from 'node:assert/strict';
import { after, afterEach, before, test } from 'node:test';
import { type AppUnderTest, openApp } from './support/app';
import { cartLines, dispatch, fetchGoods, openLine, openPage } from './support/hook';
import { logIn } from './support/logIn';
import { settled } from './support/stillness';
import { Thumbs } from './support/thumbs';
import { watchRedraws } from './support/watchRedraws';

interface Goods {
  productName: string;
  packKind: number;
  batchItemId: number;
}

let app: AppUnderTest;
let goods: Goods[];
let thumbs: Thumbs;

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await app.page.getByRole('button', { name: '开单', exact: true }).click();
  goods = await fetchGoods<Goods>(app);
  // A page that is opened right after another one is taken for a second tap.
  await settled(app.page);
});
afterEach(async () => {
  const close = app.page.getByLabel('关闭', { exact: true });
  if (await close.isVisible()) await close.tap();
  await close.waitFor({ state: 'detached' });
});
after(() => app?.close());

const cell = (key: string) => app.page.getByTestId(`cell-${key}`);
const number = async (key: string) => (await cell(key).innerText()).match(/[\d.]+/)?.[0];
const keys = () => app.page.getByTestId('keys');

async function takeKeys(): Promise<void> {
  await cell('unitPrice').waitFor();
  thumbs = await Thumbs.over(app, keys());
}

async function enter(name: string): Promise<void> {
  const found = goods.find(({ productName }) => productName === name);
  assert(found, `There are no goods ${name}`);
  await openPage(app, 'CashGoodsAdd', { goods: found, enableTruckWeight: true });
  await takeKeys();
}

test('figures go where they belong at full speed on a slow phone', async (t) => {
  await enter('大白菜');
  const times = await thumbs.onSlowPhone(app, async () => {
    for (const [count, tare, gross, price] of [
      ['12', '300.5', '1500.25', '0.85'],
      ['7', '12', '98.5', '1.2'],
      ['105', '0.5', '6000', '0.7'],
    ]) {
      await thumbs.type(...count, '下一项', ...tare, '下一项', ...gross, '下一项', ...price);
      assert.deepEqual(
        await Promise.all(['saleNumber', 'tareWeight', 'grossWeight', 'unitPrice'].map(number)),
        [count, tare, gross, price],
      );
      // Past the two cells behind the price, to the first.
      await thumbs.type('下一项', '下一项', '下一项');
    }
  });
  t.diagnostic(
    `From touch to paint, CPU slowed four times: median ${times[times.length >> 1]} ms, worst ${times.at(-1)} ms`,
  );
  assert.equal(await number('saleWeight'), '11999');
});

test('a digit redraws its key, its cell and what is computed from it', async () => {
  await enter('大白菜');
  await thumbs.type('3', '下一项', '下一项', '4');
  await settled(app.page);
  const redraws = await watchRedraws(
    app,
    '[data-testid]:not([data-testid="keys"]), [aria-label], [aria-hidden]',
  );
  await thumbs.type('7');
  assert.equal(await number('grossWeight'), '47');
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
  await thumbs.type('1', '2');
  await page.getByRole('switch', { name: '地磅' }).tap();
  await cell('grossWeight').waitFor({ state: 'detached' });
  // One pack weighs 60, until the cashier knows better.
  await thumbs.type('1', '0');
  assert.equal(await number('saleWeight'), '600');
  await thumbs.type('下一项', '5', '8', '8');
  await page.getByRole('button', { name: '选择售卖方式' }).tap();
  await page.getByRole('radio', { name: '按件' }).tap();
  await cell('saleWeight').waitFor({ state: 'detached' });
  await thumbs.type('下一项', '4', '0');
  assert.deepEqual([await number('saleNumber'), await number('unitPrice')], ['10', '40']);
});

test('parts are added up at full speed while the sheet for them still rises', async () => {
  await enter('大白菜');
  await thumbs.type('2', '累加');
  const sheet = app.page.getByTestId('keys').last();
  await app.page.getByText('填入备注').waitFor({ state: 'attached' });
  const adding = await Thumbs.overMoving(app, sheet);
  await adding.type('+', '7', '3', '确定');
  await sheet.getByRole('button', { name: '+' }).waitFor({ state: 'detached' });
  assert.equal(await number('saleNumber'), '75');
});

test('a lost network costs no figure, and two taps on 确定 add one line', async () => {
  const { page } = app;
  await enter('苹果');
  await thumbs.type('3');
  await page.route('**/cashier/calculate', (route) => route.abort());
  await thumbs.type('确定');
  await page.waitForTimeout(1300);
  assert.equal(await number('saleNumber'), '3');
  await page.unroute('**/cashier/calculate');
  await thumbs.type('确定', '确定');
  await cell('saleNumber').waitFor({ state: 'detached' });
  assert.deepEqual(await cartLines(app), [
    { productName: '苹果', saleNumber: 3, saleWeight: 60, goodsAmount: 256.5 },
  ]);
});

test('a line of the cart can be corrected, and stays as it is when the page is closed', async () => {
  await openLine(app, '苹果');
  await takeKeys();
  assert.equal(await number('basketCount'), '3');
  await thumbs.type('8');
  await app.page.getByLabel('关闭', { exact: true }).tap();
  await cell('saleNumber').waitFor({ state: 'detached' });
  assert.equal((await cartLines(app))[0].saleNumber, 3);

  await openLine(app, '苹果');
  await takeKeys();
  await thumbs.type('5', '下一项', '8', '0', '确定');
  await cell('saleNumber').waitFor({ state: 'detached' });
  const [line, ...others] = await cartLines(app);
  assert.deepEqual([line.saleNumber, line.goodsAmount, others.length], [5, 400, 0]);
});

test('the weight of the scale beside the phone lands in the cell', async () => {
  const beside = await app.context.newPage();
  await beside.setViewportSize({ width: 1280, height: 900 });
  // The phone stays empty there: a second app would take over the session of this one.
  await beside.route('**/index.html', (route) => route.abort());
  await beside.goto(app.address);
  await beside.getByLabel('蓝牙秤', { exact: true }).check();
  await beside.getByLabel('秤上重量').fill('23.45');
  await beside.close();
  await app.page.bringToFront();
  // As the settings of the scale leave it.
  await app.page.evaluate(() => localStorage.setItem('scaleConnection', 'scale-beside-phone'));
  await dispatch(app, { type: 'USER_SCALE_STATUS_CHANGE', enable: true, isDeviceConnected: true });
  await enter('小白菜');
  await thumbs.type('下一项');
  await app.page.getByText('读磅').tap();
  assert.deepEqual([await number('grossWeight'), await number('saleWeight')], ['23.45', '46.9']);
});
