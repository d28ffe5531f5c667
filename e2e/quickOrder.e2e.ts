import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, test } from 'node:test';
import type { CDPSession, Route } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { cartLines } from './support/hook';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { settled } from './support/stillness';
import { Thumbs } from './support/thumbs';
import { untilEqual } from './support/until';

/** Stands in for the browser's speech recognition, and hears what the test has put into `speechToHear`. */
const recognition = `window.SpeechRecognition = class {
  start() {
    window.speech = this;
    if (window.speechToHear) this.onresult({ results: [[{ transcript: speechToHear }]] });
  }
  stop() { setTimeout(() => this.onend(), 300); }
  fail(error) { this.onerror({ error }); this.onend(); }
};`;

/** Each test begins without lines and without a cart. */
function dropCarts(): void {
  // The pages that the app shows have the same storage.
  if (window !== parent) return;
  // The keys are copied into an array first, so removing entries doesn't make the loop skip any.
  for (const key of Object.keys(localStorage)) {
    if (key.includes('ShopSchema')) localStorage.removeItem(key);
  }
}

let app: AppUnderTest;
let devTools: CDPSession;

before(async () => {
  app = await openApp();
  await app.context.grantPermissions(['microphone', 'clipboard-read', 'clipboard-write']);
  await app.context.addInitScript({ content: recognition });
  await app.context.addInitScript(dropCarts);
  // Init scripts run only when a page loads, so the page that is already open needs a reload to
  // get them.
  await app.page.reload();
  devTools = await app.context.newCDPSession(app.page);
  await logIn(app, '13800000001');
});
after(() => app?.close());
beforeEach(async () => {
  await app.page.getByRole('button', { name: '开单', exact: true }).tap();
  await app.page.getByTestId('goods').first().waitFor();
  await openSheet();
});
// Routes go first, so that none of them touches the reload or the next test. The reload also
// brings back the speech recognition that one test deletes.
afterEach(async () => {
  await app.page.unrouteAll();
  await app.page.reload();
});

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const line = (row: number) => app.page.getByTestId(`line-${row}`);
/**
 * Runs of white space become one space, so a row reads like "1.小白菜 -- 5 斤 0.9" however its cells
 * are laid out.
 */
const lines = async () =>
  (await app.page.getByTestId(/^line-/).allInnerTexts()).map((text) => text.split(/\s+/).join(' ').trim());
const message = (text: string) => app.page.getByRole('alert').filter({ hasText: text });

async function openSheet(): Promise<void> {
  await button('语音开单').tap();
  await app.page.getByRole('heading', { name: '快速开单' }).waitFor();
  await settled(app.page);
}

async function order(text: string): Promise<void> {
  await app.page.getByPlaceholder(/^您可以/).fill(text);
  await button('确定').tap();
  await line(0).waitFor();
}

async function confirmLines(): Promise<void> {
  // As long as it takes to read them, at the least.
  await app.page.waitForTimeout(600);
  await button('确定').tap();
}

/**
 * Gives name, count and weight. Goods sold by weight have the count 0, as in "小白菜 0 5".
 */
const cart = async () =>
  (await cartLines(app)).map(
    ({ productName, saleNumber, saleWeight }) => `${productName} ${saleNumber} ${saleWeight}`,
  );

/**
 * An element that isn't visible has no box, and the assertion then stops the test before a touch
 * goes astray.
 */
const centreOf = async (name: string) => {
  const box = await app.page.getByLabel(name, { exact: true }).boundingBox();
  assert(box);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
};

/**
 * The protocol wants no points with touchEnd, so a finger is lifted wherever it was last put or
 * moved.
 */
const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
  devTools.send('Input.dispatchTouchEvent', { type, touchPoints });

interface Speech {
  say?: string;
  /** The finger moves to this before it is lifted. */
  releaseOver?: string;
}

/** Holds the button for as long as it takes to say something. */
async function holdToTalk({ say = '', releaseOver }: Speech): Promise<void> {
  await app.page.evaluate(`speechToHear = '${say}'`);
  await touch('touchStart', await centreOf('按住说话'));
  await message('Varno正在听…').waitFor();
  // Long enough not to be turned away as too short, which the quick press in the speech test is.
  await app.page.waitForTimeout(1200);
  if (releaseOver) await touch('touchMove', await centreOf(releaseOver));
  await touch('touchEnd');
}

test('a pasted order is corrected and goes into the cart at once', async () => {
  const { page } = app;
  await page.evaluate(() =>
    navigator.clipboard.writeText('小白菜5斤，娃娃菜10包\n黄心土豆十斤半；白菜一百二十斤'),
  );
  await button('粘贴文字').tap();
  // The clipboard is read asynchronously, and confirming before the text is there would give no
  // lines.
  await page.waitForFunction(() => document.querySelector('textarea')?.value !== '');
  await button('确定').tap();
  await line(3).waitFor();
  // Numbers in words are understood: 十斤半 is 10.5 斤 and 一百二十斤 is 120 斤. 白菜 matches no goods
  // clearly, so it stands there without a price until somebody chooses.
  await untilEqual(lines, [
    '1.小白菜 -- 5 斤 0.9',
    '2.娃娃菜 10 包 -- 12',
    '3.黄心土豆 -- 10.5 斤 1.35',
    '4.白菜 0 件 120 斤 0',
  ]);

  await confirmLines();
  await hear(app, '请先点击标红货品，重新选择');
  await line(3).getByText('4.白菜').tap();
  await page.getByText('选择货品', { exact: true }).waitFor();
  await settled(page);
  // The picker behind the sheet has tiles with the same test id, so only visible ones count and
  // the last is taken.
  await page.getByTestId('goods').filter({ hasText: '大白菜', visible: true }).last().tap();
  await line(3).getByText('4.大白菜').waitFor();
  await settled(page);

  await line(3).getByText('0', { exact: true }).tap();
  const thumbs = await Thumbs.over(app, page.getByTestId('keys'));
  await thumbs.type('2');
  // Beyond the limit of a count the last digit isn't taken, and the cell says so.
  await line(1).getByText('10', { exact: true }).tap();
  // The first 9 replaces the 10 and four more make 99999. The sixth is refused.
  await thumbs.type('9', '9', '9', '9', '9', '9');
  await line(1).getByText('99999', { exact: true }).waitFor();
  await line(1).getByText('包').tap();
  // Four steps back leave 9 of 99999, and the point and the 5 make it 9.5.
  await thumbs.type('回退', '回退', '回退', '回退', '.', '5');
  await thumbs.type('继续加货');
  await page.getByTestId('keys').waitFor({ state: 'detached' });
  await untilEqual(lines, [
    '1.小白菜 -- 5 斤 0.9',
    '2.娃娃菜 9.5 包 -- 12',
    '3.黄心土豆 -- 10.5 斤 1.35',
    '4.大白菜 2 袋 120 斤 0.65',
  ]);

  await confirmLines();
  await page.getByText('购物车', { exact: true }).waitFor();
  // The weight of packed goods is worked out from the count: 9.5 包 of 10 斤 are 95. For 大白菜 the 120
  // 斤 that were entered stay beside the 2 袋.
  await untilEqual(cart, ['小白菜 0 5', '娃娃菜 9.5 95', '黄心土豆 0 10.5', '大白菜 2 120']);
});

test('spoken goods are added to those that are there, unless the speech is dropped', async () => {
  await app.page.evaluate("speechToHear = '小白菜5斤'");
  // At once: a busy machine would stretch a pause to a real speech.
  await Promise.all([touch('touchStart', await centreOf('按住说话')), touch('touchEnd')]);
  await hear(app, '说话时间太短，请重试!');
  await holdToTalk({});
  await hear(app, '未识别到语音内容，请重说!');
  // 三斤二两 is 3.2 斤, as ten 两 make one 斤. In 两包 further down the same character is the number 2.
  await holdToTalk({ say: '小白菜三斤二两' });
  await line(0).waitFor();
  // Lifting the finger over 松手取消 drops what was heard, so no potatoes may appear in the final
  // list.
  await holdToTalk({ say: '黄心土豆5斤', releaseOver: '松手取消' });
  await holdToTalk({ say: '娃娃菜两包' });
  await line(1).waitFor();
  await untilEqual(lines, ['1.小白菜 -- 3.2 斤 0.9', '2.娃娃菜 2 包 -- 12']);
});

test('without a microphone the sheet says so at once, and typing still works', async () => {
  await touch('touchStart', await centreOf('按住说话'));
  await message('Varno正在听…').waitFor();
  await app.page.evaluate("speech.fail('not-allowed')");
  await hear(app, '没有麦克风权限');
  await touch('touchEnd');

  // Both names have to go, or the app could still find a recognition under the prefixed one.
  await app.page.evaluate('delete window.SpeechRecognition; delete window.webkitSpeechRecognition');
  await button('按住说话').tap();
  await hear(app, '此设备不支持语音识别，请输入文字');
  await order('小白菜5斤');
  assert.deepEqual(await lines(), ['1.小白菜 -- 5 斤 0.9']);
});

test('a lost network and a refusal leave the lines; goods that are refused can be left out', async () => {
  const { page } = app;
  await order('小白菜5斤，娃娃菜10包');
  await page.route('**/cashier/calculate', (route) => route.abort());
  await confirmLines();
  await hear(app, '网络异常');
  assert.equal((await lines()).length, 2);

  // The refusal below answers one request only. With the aborting route still in place, the next
  // request would fall through to it and fail.
  await page.unrouteAll();
  const refuse = (route: Route) => {
    // Refuses the first line of the request, which is 小白菜, by naming its batch item in the answer.
    // After 继续下单 the rest is calculated by the backend, and only 娃娃菜 reaches the cart.
    const [{ batchItemId }] = route.request().postDataJSON().calculationItemList;
    return route.fulfill({ json: { code: 4002, msg: '小白菜库存不足', data: [batchItemId] } });
  };
  await page.route('**/cashier/calculate', refuse, { times: 1 });
  await confirmLines();
  await button('返回检查').waitFor();
  await button('继续下单').tap();
  await page.getByText('购物车', { exact: true }).waitFor();
  await untilEqual(cart, ['娃娃菜 10 100']);
});

test('the back key closes what lies on top, and the lines stay until they are dropped', async () => {
  const { page } = app;
  const heading = page.getByRole('heading', { name: '快速开单' });
  // A hasty thumb makes lines of the text, and doesn't sell them.
  await page.getByPlaceholder(/^您可以/).fill('小白菜5斤');
  const confirm = await button('确定').boundingBox();
  assert(confirm);
  // Near the lower edge of the button, where both taps land together. The first turns the text
  // into lines; the second must not confirm them.
  const at = [confirm.x + confirm.width / 2, confirm.y + confirm.height - 4] as const;
  await Promise.all([page.touchscreen.tap(...at), page.touchscreen.tap(...at)]);
  await line(0).waitFor();
  // Gives a wrong confirmation time to show itself. The line still being there means that the
  // sheet has stayed open.
  await page.waitForTimeout(1000);
  assert.deepEqual(await lines(), ['1.小白菜 -- 5 斤 0.9']);

  await button('取消').tap();
  await button('不保留').waitFor();
  // Escape stands for the back key. The first press closes only the question, and the second
  // closes the sheet and keeps the lines, as opening it again shows.
  await page.keyboard.press('Escape');
  await button('不保留').waitFor({ state: 'detached' });
  await page.keyboard.press('Escape');
  await heading.waitFor({ state: 'detached' });
  await openSheet();
  assert.deepEqual(await lines(), ['1.小白菜 -- 5 斤 0.9']);
  await button('取消').tap();
  // Only this answer drops the lines, so the sheet is empty when it opens next.
  await button('不保留').tap();
  await heading.waitFor({ state: 'detached' });
  await openSheet();
  assert.deepEqual(await lines(), []);
});
