/*
 * Drives the credit pages in a browser and checks each outcome against the books of the backend.
 * One app and one login serve the three tests, which have to run in the order in which they stand:
 * the second adds the buyer 新来的 and ends on his page, and the third goes back one step from there
 * to the list of buyers. Taps and typing go through the page, while sums are also read from the
 * state of the backend, so that a figure has to be right on both sides.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { countPages } from './support/hook';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { goBack } from './support/phoneMoves';
import { settled } from './support/stillness';
import { typeOnNewPage } from './support/thumbs';
import { until } from './support/until';

const STALL = 101;

let app: AppUnderTest;

/**
 * With a regular expression `exact` has no effect; with a string the whole name has to match.
 */
const button = (name: string | RegExp) => app.page.getByRole('button', { name, exact: true });
/**
 * Read again at each call, so that a check after a tap doesn't rest on a list taken before it.
 */
const buyers = () => openBooks(app.backend.state, STALL).buyers;

before(async () => {
  app = await openApp();
  await logIn(app, '13800000011');
  await button('记赊欠').waitFor();
});
after(() => app.close());

/** The last two come once the page stands. */
const firstCode = [
  '__expo-metro-runtime',
  'index',
  '__common',
  'MiniTabsView',
  'testHook',
  'MiniHomeServices',
  'MinePage',
];

test('the figures of the first page come without the code of another edition', async () => {
  const { page } = app;
  const fetched: string[] = [];
  // Until then the page before may still ask for something.
  let isReloaded = false;
  page.on('framenavigated', (frame) => {
    // Frames within the page navigate, too, so only the main one counts. Once set, the mark stays.
    isReloaded ||= frame === page.mainFrame();
  });
  // What follows the figures may come before them, as it is fetched whenever the app has nothing else to do.
  let isAsked = false;
  page.on('request', (request) => {
    if (!isReloaded) return;
    // The request for the figures sets the mark before the scripts are looked at, so from then on
    // nothing is collected.
    isAsked ||= /saas-api\/index$/.test(request.url());
    const [, name] = /([^/]+)-[0-9a-f]{32}\.js$/.exec(request.url()) ?? [];
    if (name && !isAsked) fetched.push(name);
  });
  // Set up before the reload, as the answer may come while the reload is still being waited for.
  const answered = page.waitForResponse((response) => isReloaded && /saas-api\/index$/.test(response.url()));
  await page.reload();
  const { data } = await (await answered).json();
  await page.getByText(String(data.totalCreditAmount), { exact: true }).waitFor();
  // Shows that the listener has seen scripts at all. With an empty list the comparison below would
  // hold, too.
  assert(fetched.includes('MiniTabsView'));
  assert.deepEqual(
    fetched.filter((name) => !firstCode.includes(name)),
    [],
  );
});

test('a buyer is added for a slip, which is changed from its page and repaid from his', async () => {
  const { page } = app;
  await settled(page);
  await button('记赊欠').tap();
  await page.getByText('请选择买家').tap();
  await button('加买家').tap();
  await page.getByLabel('姓名').fill('新来的');
  await settled(page);
  await button('保存').tap();
  await page.getByLabel('赊欠金额').fill('88.5');
  await settled(page);
  await button('确定').tap();
  await closeResult(app, '录入成功');
  const buyer = () => buyers().find(({ name }) => name === '新来的');
  assert.equal(buyer()?.creditAmount, 88.5);

  await settled(page);
  await button('全部订单').tap();
  await page.getByText('新来的').first().tap();
  await hosted(app).getByText('改单', { exact: true }).tap();
  await page.getByText('修改订单').waitFor();
  await settled(page);
  await page.getByLabel('赊欠金额').fill('90');
  await button('确定').tap();
  await closeResult(app, '录入成功');
  assert.equal(buyer()?.creditAmount, 90);
  await hosted(app).getByText('90元').first().waitFor();

  // Two pages lie above the start: the list of orders and the order itself.
  await goBack(app, 2);
  await button('买家还款').tap();
  await page.getByRole('search').tap();
  await page.getByPlaceholder('请输入买家姓名或电话').fill('新来');
  // The changed slip counts once, with 90, and not beside its former 88.5.
  await page.getByText('总赊欠(元)：90').waitFor();
  await button(/新来的/).tap();
  await page.getByText('赊欠白条').waitFor();
  await settled(page);
  await button('还款').last().tap();
  await typeOnNewPage(app, '还款');
  // The books are asked again and again, because the last key is up before the backend has dealt
  // with the repayment.
  await until('the repayment', () => buyer()?.creditAmount === 0);
  await closeResult(app, '还款成功');
  await page.getByText('该买家没有赊欠哦').waitFor();
});

test('a search that finds somebody else under a resting finger opens nobody', async () => {
  const { page, context } = app;
  await goBack(app, 1);
  const rows = page.getByRole('button', { name: /下欠：/ });
  const found = rows.filter({ hasText: buyers()[3].name });
  await page.getByRole('search').tap();
  await page.getByPlaceholder('请输入买家姓名或电话').fill('');
  await found.waitFor();
  await settled(page);
  const pages = await countPages(app);
  const { x = 0, y = 0 } = (await rows.first().boundingBox()) ?? {};
  // A tap of Playwright's puts the finger down and lifts it at once. The raw protocol keeps it
  // down while the list changes below it.
  const devTools = await context.newCDPSession(page);
  await devTools.send('Input.dispatchTouchEvent', {
    type: 'touchStart',
    touchPoints: [{ x: x + 9, y: y + 9 }],
  });
  await page.getByPlaceholder('请输入买家姓名或电话').fill(buyers()[3].name);
  // One row is left, and it has moved to the first place, where the finger still rests.
  await until('the search', async () => (await rows.count()) === 1);
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await settled(page);
  // Had lifting the finger counted as a tap on the new row, there would be one page more.
  assert.equal(await countPages(app), pages);
  // An ordinary tap does open him, so the row was not just dead.
  await found.tap();
  await page.getByText('当前赊欠(元)：').waitFor();
});
