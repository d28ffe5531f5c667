/*
 * Exercises the counter, where goods are picked into carts: filtering, tabs for several buyers,
 * taps that come too fast, the browser's back key, and a network or backend that fails. The tests
 * in the group get a fresh app each, opened up to the list of goods, so an offline context or a
 * stored cart stays with its test. The last test opens an app of its own with 5,000 goods and
 * measures inside the page, since round trips to the test process would distort the times.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, describe, test } from 'node:test';
import { SECOND_TAP } from '@/common/component/press/lastPress';
import { type AppUnderTest, openApp } from './support/app';
import { hold } from './support/hold';
import { cartLines, countPages } from './support/hook';
import { logIn } from './support/logIn';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { enterFigures } from './support/thumbs';
import { until, untilEqual } from './support/until';

let app: AppUnderTest;

const tapOrder = () => app.page.getByRole('button', { name: '开单', exact: true }).tap();
const tile = (name: string) => app.page.getByTestId('goods').filter({ hasText: name });
const entry = (name: string) => app.page.getByTestId('column').getByText(name, { exact: true }).first();
const tabs = () => app.page.getByRole('tablist').getByRole('tab');
const tab = (name: string) => app.page.getByRole('tablist').getByRole('tab', { name });
const addTab = () => app.page.getByRole('button', { name: '新增买家' });
const total = () => app.page.getByRole('button', { name: /选好了/ });
const search = () => app.page.getByPlaceholder(/^搜货品/);
const namesShown = async () => (await app.page.getByTestId('goods-name').allInnerTexts()).slice(0, 4);

/** Puts goods into the open cart: the first cell is their count. */
async function sell(name: string, count: string): Promise<void> {
  await tile(name).tap();
  await enterFigures(app, ...count);
}

/** Until then the tabs take a tap for the second one of a double tap. */
const settle = () => settled(app.page);

const cart = async () =>
  (await cartLines(app)).map(({ productName, saleNumber }) => `${productName} ${saleNumber}`);

describe('the counter', () => {
  beforeEach(async () => {
    app = await openApp();
    await logIn(app, '13800000001');
    await tapOrder();
    await tile('小白菜').waitFor();
  });
  afterEach(() => app.close());

  test('goods are narrowed by batch, by letters and by keys, and pinned', async () => {
    await entry('张海涛').tap();
    await tile('小白菜').waitFor({ state: 'detached' });
    await tile('白萝卜').waitFor();
    assert.equal(await tile('小白菜').count(), 0);
    await entry('全部货品').tap();
    await tile('小白菜').waitFor();

    // The first letters of the syllables in pinyin: wa wa cai.
    await search().fill('wwc');
    await until('only 娃娃菜', async () => (await namesShown()).join() === '娃娃菜');
    await app.page.getByRole('button', { name: '清空' }).tap();
    await app.page.getByText('推荐关键字搜索').waitFor();
    await app.page.getByRole('button', { name: '菠', exact: true }).tap();
    await until('菠菜', async () => (await namesShown()).join() === '菠菜');
    assert.equal(await search().inputValue(), '菠');
    await app.page.getByText('推荐关键字搜索').waitFor({ state: 'detached' });
    await app.page.getByRole('button', { name: '清空' }).tap();

    await hold(app, tile('油麦菜'));
    await app.page.getByRole('menuitem', { name: '置 顶' }).tap();
    await until('油麦菜 first', async () => (await namesShown())[0] === '油麦菜');

    await hold(app, entry('李国强'), 'touchCancel');
    await app.page.getByRole('menuitem', { name: '置 顶' }).tap();
    await until('李国强 first', async () => {
      const names = await app.page.getByTestId('column').innerText();
      return names.indexOf('李国强') < names.indexOf('王建军');
    });
  });

  test('three buyers keep their carts while the tabs change, and over a restart', async () => {
    await sell('娃娃菜', '3');
    await addTab().tap();
    // Wait for the new buyer's empty cart; goods tapped earlier could still go into the one
    // before.
    await untilEqual(cart, []);
    await sell('胡萝卜', '5');
    await addTab().tap();
    await sell('娃娃菜', '8');
    // Three buyers are the limit, so the button is gone.
    assert.equal(await addTab().count(), 0);
    // The keys stand in the order of the tabs, which the check after the reload relies on.
    const carts = { 临时客户1: '娃娃菜 3', 临时客户2: '胡萝卜 5', 临时客户3: '娃娃菜 8' };

    const names = Object.keys(carts) as (keyof typeof carts)[];
    for (let turn = 0; turn < 12; turn++) {
      // Gives 0, 2, 1, 0, 2, 1 and so on: a tab is never tapped twice in a row, and twelve turns
      // reach each one four times.
      const name = names[(turn * 2) % 3];
      await tab(name).tap();
      await untilEqual(cart, [carts[name]]);
    }
    // Leaves the middle tab open, so the reload must bring back the chosen tab and not simply the
    // first or the last.
    await tab('临时客户2').tap();
    await untilEqual(cart, [carts.临时客户2]);

    await app.page.reload();
    await tapOrder();
    await tile('小白菜').waitFor();
    assert.deepEqual(await tabs().allInnerTexts(), names);
    assert.deepEqual(await cart(), [carts.临时客户2]);
    for (const name of names) {
      await tab(name).tap();
      await untilEqual(cart, [carts[name]]);
    }

    await settle();
    // The loop ended on 临时客户3, so that tab is the one deleted, and the cart of 临时客户2 comes up in
    // its place.
    await app.page.getByRole('button', { name: '删除' }).tap();
    await app.page.getByText('此买家购物车将清空，请确认是否删除').waitFor();
    await app.page.getByText('确定', { exact: true }).tap();
    await until('two tabs', async () => (await tabs().count()) === 2);
    await untilEqual(cart, [carts.临时客户2]);
    await settle();
    await addTab().tap();
    // The number that became free is given out again.
    await tab('临时客户3').waitFor();
  });

  test('double taps do what one tap does', async () => {
    await tapTwice(addTab());
    await until('two tabs', async () => (await tabs().count()) === 2);
    await settle();
    // The second tap would ask for another buyer.
    await tapTwice(tab('临时客户1'));
    await settle();
    assert.equal(await tabs().count(), 2);
    assert.equal(await tab('临时客户1').getAttribute('aria-selected'), 'true');

    await tapTwice(tile('娃娃菜'));
    await app.page.getByTestId('keys').waitFor();
    await settle();
    await app.page.getByLabel('关闭', { exact: true }).tap();
    await app.page.getByTestId('keys').waitFor({ state: 'detached' });

    await tapTwice(total());
    await app.page.getByText('购物车', { exact: true }).waitFor();
    await settle();
    // A cart opened twice would make it three.
    assert.equal(await countPages(app), 2);
  });

  test('a double tap on goods types nothing, and a key that has come up under the finger counts at once', async () => {
    const { page, context } = app;
    const devtools = await context.newCDPSession(page);
    /** The first line, as far as it has been typed. */
    const typed = async () =>
      (
        await page
          .getByTestId(/^cell-/)
          .first()
          .innerText()
      ).match(/\d+/)?.[0];
    const close = async () => {
      await page.getByLabel('关闭', { exact: true }).tap();
      await page.getByTestId('keys').waitFor({ state: 'detached' });
      await settle();
    };
    await tile('娃娃菜').tap();
    const key = page.getByRole('button', { name: '5', exact: true });
    // A trial tap does all the waiting but doesn't touch: the key has stopped moving when its box
    // is measured.
    await key.tap({ trial: true });
    const box = await key.boundingBox();
    assert(box);
    await close();
    // Goods lie there, too.
    const finger = [box.x + box.width / 2, box.y + box.height / 2] as const;
    for (const rate of [1, 4]) {
      await devtools.send('Emulation.setCPUThrottlingRate', { rate });
      // Both taps are sent without waiting for the first one to finish. The first hits the goods
      // and brings up the keys, the second falls on the same spot, where 5 will lie; the count
      // must stay 0.
      await Promise.all([page.touchscreen.tap(...finger), page.touchscreen.tap(...finger)]);
      await page.getByTestId('keys').waitFor();
      await settle();
      assert.equal(await typed(), '0');
      await close();

      await page.touchscreen.tap(...finger);
      // Nobody taps twice so slowly, and the keys have to lie there.
      await page.evaluate(async (secondTap) => {
        const start = performance.now();
        const top = () => document.querySelector('[data-testid=keys]')?.getBoundingClientRect().top;
        // Goes on until secondTap milliseconds have passed and the keyboard has the same top in
        // two successive frames. With tops of 700, 640, 600 and 600 it stops at the last, if the
        // time is up. While there is no keyboard, last is undefined and the loop continues.
        for (
          let last = top();
          performance.now() - start < secondTap || last === undefined || top() !== last;
        ) {
          last = top();
          await new Promise(requestAnimationFrame);
        }
      }, SECOND_TAP);
      await page.touchscreen.tap(...finger);
      await until('the digit', async () => (await typed()) === '5');
      await close();
    }
  });

  test('the second tap of whoever opens the cart finds no button that makes an order', async () => {
    await sell('娃娃菜', '3');
    await total().tap({ trial: true });
    const box = await total().boundingBox();
    assert(box);
    const finger = { x: box.x + box.width * 0.8, y: box.y + box.height / 2 };
    // Nothing is tapped a second time. Instead the page notes, frame by frame for 300 ms after the
    // click, which button lies under the finger and would take a second tap. The handle keeps the
    // Set in the page, where it goes on filling until it is read below.
    const found = await app.page.evaluateHandle(({ x, y }) => {
      const names = new Set<string>();
      const look = (until: number) => {
        names.add(document.elementFromPoint(x, y)?.closest('[role=button]')?.textContent ?? '');
        if (performance.now() < until) requestAnimationFrame(() => look(until));
      };
      document.addEventListener('click', () => look(performance.now() + 300), { capture: true, once: true });
      return names;
    }, finger);
    await app.page.touchscreen.tap(finger.x, finger.y);
    await app.page.getByTestId('cart-line').waitFor();
    await settle();
    const names = await found.evaluate((all) => [...all]);
    // Once the click has come an entry is made in any case, so an empty list would mean that
    // nothing was watched.
    assert(names.length > 0 && !names.includes('下单'), names.join());
  });

  test('the back key of a phone’s browser closes one thing after the other, and the app at last', async () => {
    const { page } = app;
    // The timer lets evaluate answer first; a navigation begun inside it could destroy the context
    // it answers from. void drops the timer's number.
    const goBack = () => page.evaluate(() => void setTimeout(() => history.back()));
    await tile('小白菜').tap();
    await page.getByTestId('keys').waitFor();
    await settle();
    await goBack();
    await page.getByTestId('keys').waitFor({ state: 'detached' });
    await settle();
    await goBack();
    await page.getByTestId('goods').first().waitFor({ state: 'detached' });
    await settle();
    // The first press finds nothing to close.
    await goBack();
    await settle();
    await page.getByRole('button', { name: '开单', exact: true }).waitFor();
    await goBack();
    await page.waitForURL('about:blank');
  });

  test('without a network the goods stay, and a new start waits for it', async () => {
    await sell('娃娃菜', '3');
    await app.context.setOffline(true);
    await entry('张海涛').tap();
    await app.page.getByText('网络未连接，刷新失败！').last().waitFor();
    assert.deepEqual(await cart(), ['娃娃菜 3']);
    await entry('全部货品').tap();

    await app.page.getByRole('button', { name: '退出开单' }).tap();
    await tapOrder();
    await total().waitFor();
    await settle();
    assert.equal(await tile('小白菜').count(), 0);
    await app.context.setOffline(false);
    // No tap in between: the goods come by themselves once the network is back.
    await tile('小白菜').waitFor();
    assert.deepEqual(await cart(), ['娃娃菜 3']);
  });

  test('what the backend refuses is told, and another try brings it', async () => {
    const { page } = app;
    // The refusal is in the body, with code 500, while the HTTP status stays 200. It is used up
    // after one request, so the next try reaches the backend. In the patterns a dot stands for any
    // character, such as a slash.
    const refuse = (path: RegExp, msg: string) =>
      page.route(path, (route) => route.fulfill({ json: { code: 500, msg } }), { times: 1 });
    const tryAgain = () => page.getByRole('button', { name: '重新刷新' }).tap();
    await page.getByRole('button', { name: '退出开单' }).tap();

    await refuse(/batch.cashier.list/, '批次服务维护中');
    await tapOrder();
    await page.getByText('批次服务维护中').waitFor();
    await refuse(/cashier.product.list/, '货品服务维护中');
    await tryAgain();
    await page.getByText('货品服务维护中').waitFor();
    await tryAgain();
    await tile('小白菜').waitFor();

    // Goods that are there stay.
    await refuse(/cashier.product.list/, '');
    await entry('全部货品').tap();
    await page.getByText('刷新失败，数据可能不是最新').waitFor();
    assert.equal((await namesShown())[0], '小白菜');
    await tryAgain();
    await page.getByText('刷新失败，数据可能不是最新').waitFor({ state: 'detached' });
  });
});

/** What a page watches itself. */
interface Watch {
  /** Resolves when the condition holds and its picture has been drawn; gives the milliseconds until then. */
  drawn: (isTrue: () => boolean) => Promise<number>;
  /** When the last long reply had been read. */
  dataRead: number;
  /** The tiles that changed. */
  changed: Set<Element>;
}
type Watching = typeof globalThis & Watch;

/**
 * Has to run after the app's page has loaded and before the step to be measured; a reload would
 * drop all it installs.
 */
const watch = () =>
  app.page.evaluate(() => {
    const page = globalThis as Watching;
    // The condition is tested once at the start, as it may hold already, and again after changes
    // to the DOM. When it holds, the promise resolves with the time passed; the rejection after 30
    // seconds then has no effect on a settled promise.
    page.drawn = (isTrue) =>
      new Promise((resolve, reject) => {
        const start = performance.now();
        setTimeout(() => reject(new Error('Nothing was drawn')), 30_000);
        const look = () => {
          if (!isTrue()) return;
          observer.disconnect();
          // A frame callback runs before the frame is painted, so the timer inside it fires when
          // that is behind.
          requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
        };
        const observer = new MutationObserver(look);
        observer.observe(document.body, { subtree: true, childList: true, characterData: true });
        look();
      });
    const read = Response.prototype.text;
    // A function and not an arrow, because read needs the response as this. Replies of up to a
    // million characters leave dataRead alone, so small ones don't shift the start of the
    // measurement.
    Response.prototype.text = async function () {
      const text = await read.call(this);
      if (text.length > 1_000_000) page.dataRead = performance.now();
      return text;
    };
    page.changed = new Set();
    new MutationObserver((records) => {
      for (const { target } of records) {
        // A changed text is a text node, which has no closest, so its parent is asked. A tile
        // merely added to the list isn't counted, as the target is then the element around it.
        const element = target instanceof Element ? target : target.parentElement;
        const changed = element?.closest('[data-testid=goods]');
        if (changed) page.changed.add(changed);
      }
    }).observe(document.body, { subtree: true, childList: true, characterData: true, attributes: true });
  });

test('a stall of 5,000 goods and 20,000 buyers, on a phone a quarter as fast', async (t) => {
  app = await openApp({ goods: 5000, buyers: 20_000 });
  t.after(() => app.close());
  await logIn(app, '13800000001');
  await app.page.getByRole('button', { name: '开单', exact: true }).waitFor();
  // The code of later pages comes while nothing else is going on.
  await app.page.waitForTimeout(1500);
  const devTools = await app.context.newCDPSession(app.page);
  const slowDown = (rate: number) => devTools.send('Emulation.setCPUThrottlingRate', { rate });
  await watch();
  await slowDown(4);

  // Started but not awaited, so that the page is watching before the tap; the result is awaited
  // below. It counts from the moment the large reply was read, leaving out the network.
  const opened = app.page.evaluate(async () => {
    const page = globalThis as Watching;
    await page.drawn(() => document.querySelector('[data-testid=goods]') !== null);
    return performance.now() - page.dataRead;
  });
  await tapOrder();
  t.diagnostic(`Goods on show ${Math.round(await opened)} ms after their data`);
  await app.page.waitForTimeout(1000);

  await search().tap();
  await app.page.locator('input:focus').waitFor();
  const times: number[] = [];
  for (const text of ['bc', '黄瓜', 'sd', '白', '云南']) {
    const time = await app.page.evaluate(async (typed) => {
      const page = globalThis as Watching;
      const input = document.activeElement as HTMLInputElement;
      const names = () => document.querySelector('[data-testid=goods-list]')?.textContent;
      // Taken before typing. A search must change the text of the list, or drawn rejects after its
      // 30 seconds.
      const before = names();
      const found = page.drawn(() => names() !== before);
      // What the browser does for a typed text; React listens to the value's own setter.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(input, typed);
      input.dispatchEvent(new Event('input', { bubbles: true }));
      return found;
    }, text);
    times.push(Math.round(time));
    await app.page.waitForTimeout(300);
  }
  t.diagnostic(`Searches answered after ${times.join(', ')} ms`);
  await search().fill('');
  await app.page.evaluate(() => (document.activeElement as HTMLElement).blur());

  const { most, last } = await app.page.getByTestId('goods-list').evaluate(async (list) => {
    const scroller = [...list.querySelectorAll('div')].find(
      (part) => getComputedStyle(part).overflowY === 'auto',
    );
    if (!scroller) throw new Error('The list does not scroll');
    const tiles = () => list.querySelectorAll('[data-testid=goods]');
    let most = 0;
    // 120 steps of 60 pixels, a frame each, cover 7,200 pixels, and the highest number of tiles on
    // the way is kept.
    for (let step = 0; step < 120; step++) {
      scroller.scrollTop += 60;
      await new Promise(requestAnimationFrame);
      most = Math.max(most, tiles().length);
    }
    scroller.scrollTop = scroller.scrollHeight;
    for (let step = 0; step < 60; step++) await new Promise(requestAnimationFrame);
    const last = tiles().length;
    scroller.scrollTop = 0;
    return { most, last };
  });
  t.diagnostic(`At most ${most} tiles are kept while the list scrolls`);
  // Fewer than 80 of the 5,000 goods may be in the list at a time, and its end must not be blank.
  assert(most < 80 && last > 0, `${most} tiles while scrolling, ${last} at the end`);
  await slowDown(1);
  await settle();

  await sell('娃娃菜', '3');
  await settle();
  // The sale's own changes have settled and are forgotten here; from now on only those of the new
  // tab count.
  await app.page.evaluate(() => (globalThis as Watching).changed.clear());
  await addTab().tap();
  await settle();
  const redrawn = await app.page.evaluate(() =>
    [...(globalThis as Watching).changed].map((tile) => tile.textContent?.slice(0, 3)),
  );
  // The new buyer's cart is empty, so the count on 娃娃菜 goes, and no other tile has a reason to
  // change. Texts are cut to three characters, the length of this name.
  assert.deepEqual(redrawn, ['娃娃菜']);
});
