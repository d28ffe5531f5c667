/*
 * Works the gallery's lists, search boxes and slides by touch and checks paging, swiping, sorting,
 * row recycling and filtering. The tests share one page: a section is opened first, and its tests
 * run on from where the one before left the page. Gestures go through the drag and tap helpers,
 * while a DevTools session sends single touch events and slows the CPU. Since the page answers
 * with animations and late loads, results are mostly polled for rather than read once.
 */
import assert from 'node:assert/strict';
import { after, before, describe, test } from 'node:test';
import type { CDPSession } from 'playwright-core';
import { SECOND_TAP } from '@/common/component/press/lastPress';
import { type AppUnderTest, openApp } from './support/app';
import { drag } from './support/drag';
import { hear } from './support/messages';
import { tapTwice } from './support/tapTwice';
import { until, untilEqual } from './support/until';

let app: AppUnderTest;
let devTools: CDPSession;

before(async () => {
  app = await openApp({ query: '?gallery' });
  devTools = await app.context.newCDPSession(app.page);
});
after(() => app.close());

const openSection = (title: string) => app.page.getByText(title, { exact: true }).first().click();

describe('lists', () => {
  before(() => openSection('Lists'));

  test('scrolling to the end brings every page once, and pulling down starts again', async () => {
    const list = app.page.getByTestId('paged-list');
    const end = list.getByText('没有更多了');
    await list.getByText('1. 王建国').waitFor();
    // Bringing the last row into view makes the list load its next page, so this goes on until the
    // closing text can be seen.
    while (!(await end.isVisible())) await list.getByTestId('buyer-row').last().scrollIntoViewIfNeeded();
    await list.getByText('25. 陈伟').waitFor();
    // With row 25 present, a count of 25 shows that no page was loaded twice or left out.
    assert.equal(await list.getByTestId('buyer-row').count(), 25);

    // A pull starts the list again only from its top, so the first row is brought back before the
    // drag.
    await list.getByText('1. 王建国').scrollIntoViewIfNeeded();
    await drag(list, 0, 250);
    await end.waitFor({ state: 'detached' });
    // Starting again leaves the first page alone: 10 rows instead of 25.
    await untilEqual(() => list.getByTestId('buyer-row').count(), 10);
  });

  test('a row slides open to a button that deletes at the second tap, and closes the row before it', async () => {
    const rows = app.page.getByTestId('swipe-list');
    // Positions are rounded because a row that slides can rest on a fraction of a pixel, and the
    // comparison is for equality.
    const place = async (name: string) => Math.round((await rows.getByText(name).boundingBox())?.x ?? 0);
    const closed = await place('1. 王建国');
    const restsAt = (name: string, x: number) => untilEqual(() => place(name), x);
    await drag(rows.getByText('1. 王建国'), -120, 0);
    // The finger travels 120 pixels, but the row comes to rest 90 to the left: from 100 it would
    // go to 10.
    await restsAt('1. 王建国', closed - 90);
    await rows.getByText('删除').first().click();
    await rows.getByText('确认删除').waitFor();

    // Opening the second row must both close the first and withdraw the question it was asking.
    await drag(rows.getByText('2. 李秀英'), -120, 0);
    await restsAt('1. 王建国', closed);
    await rows.getByText('确认删除').waitFor({ state: 'detached' });

    // A double tap only asks.
    await tapTwice(rows.getByText('删除').nth(1));
    await rows.getByText('确认删除').waitFor();
    // A click that came sooner would still count as part of the double tap and would not confirm.
    await app.page.waitForTimeout(SECOND_TAP);
    await rows.getByText('确认删除').click();
    await rows.getByText('2. 李秀英').waitFor({ state: 'detached' });
    assert.equal(await rows.getByTestId('buyer-row').count(), 2);
  });

  test('a long press picks a row up, and the list scrolls while it is held at the edge', async () => {
    const list = app.page.getByTestId('long-sorted-list');
    // Touch points are given in viewport coordinates, so the list has to be on the screen before
    // its place is measured.
    await list.evaluate((element) => element.scrollIntoView());
    const first = list.getByText('1. 王建国', { exact: true });
    const top = async () => (await first.boundingBox())?.y ?? 0;
    const atFirst = await top();
    // A quick swipe must scroll and not pick up a row. Half of the 100 pixels is enough as proof,
    // as a gesture may use up some of its way before it is recognised.
    await drag(list, 0, -100);
    await until('a swipe to scroll', async () => (await top()) < atFirst - 50);
    // Pulling back further than the list was moved brings it to its top again, so the first row
    // must be exactly where it was.
    await drag(list, 0, 300);
    await untilEqual(top, atFirst);

    const { x, y, height } = (await list.boundingBox()) ?? assert.fail();
    // Sends one touch event with a point for each height given. An end event takes no points, so
    // it is called without heights; between start and end the finger stays down for as long as the
    // test likes.
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...at: number[]) =>
      devTools.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: at.map((way) => ({ x: x + 200, y: way })),
      });
    await touch('touchStart', y + 30);
    // The row grows once it is held.
    await until('the row to be picked up', async () => (await top()) !== atFirst);
    // Ten even steps lead from 30 pixels below the upper edge to 15 above the lower one. In a list
    // 445 high each step is 40 pixels, and the last is at 430.
    for (let step = 1; step <= 10; step++) await touch('touchMove', y + 30 + ((height - 45) * step) / 10);
    const later = list.getByText('30. 吴丽', { exact: true });
    // No further touch is sent here, so it is the list itself that scrolls towards row 30 while
    // the finger rests at the edge.
    await until('the list to scroll', async () => ((await later.boundingBox())?.y ?? 0) < y + height);
    await touch('touchEnd');
    // The second buyer has moved up to first place, which shows that the row was really carried
    // away and dropped elsewhere.
    await hear(app, '第一位 李秀英');
    await first.waitFor();
  });

  test('5,000 rows: only those near the visible ones are kept while the list scrolls', async (context) => {
    const list = app.page.getByTestId('long-list');
    await list.scrollIntoViewIfNeeded();
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const { longest, most } = await list.evaluate(async (element) => {
      // The element with the test id need not scroll itself; the first div inside it with
      // automatic vertical overflow is the one to move.
      const scroller = [...element.querySelectorAll('div')].find(
        (part) => getComputedStyle(part).overflowY === 'auto',
      );
      if (!scroller) throw new Error('The list does not scroll');
      // The browser reports tasks of 50 ms or more as long tasks. They go into the diagnostic line
      // and decide nothing.
      const tasks: number[] = [];
      const observer = new PerformanceObserver((found) => {
        for (const { duration } of found.getEntries()) tasks.push(duration);
      });
      observer.observe({ entryTypes: ['longtask'] });
      let most = 0;
      // Scrolls 180 times 60 pixels, 10,800 in all, and counts the mounted rows after a frame each
      // time, so the peak during movement is caught and not just the final number.
      for (let step = 0; step < 180; step++) {
        scroller.scrollTop += 60;
        await new Promise(requestAnimationFrame);
        most = Math.max(most, element.querySelectorAll('[data-testid=buyer-row]').length);
      }
      // After the jump to the end the list gets 60 frames to catch up, with long tasks still being
      // recorded.
      scroller.scrollTop = scroller.scrollHeight;
      for (let step = 0; step < 60; step++) await new Promise(requestAnimationFrame);
      observer.disconnect();
      // The 0 keeps the result finite when there was no long task, as the maximum of nothing is
      // minus infinity.
      return { longest: Math.max(0, ...tasks), most };
    });
    // The page is shared, so the tests that follow would otherwise run at a quarter of the speed.
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    context.diagnostic(`longest task ${Math.round(longest)} ms, at most ${most} rows mounted`);
    await until('the last row', async () =>
      (await list.getByTestId('buyer-row').last().innerText()).startsWith('5000.'),
    );
    assert(most < 60, `${most} rows were mounted`);
  });
});

describe('search', () => {
  before(() => openSection('Search'));

  test('the keyword overlay gives a picked or a typed keyword back', async () => {
    const box = app.page.getByRole('search', { name: '搜索' }).first();
    await box.click();
    await app.page.getByText('推荐关键字搜索').waitFor();
    await app.page.getByRole('button', { name: '菠' }).click();
    await box.getByText('菠').waitFor();
    await box.click();
    await app.page.getByPlaceholder('搜货主...').fill('老周');
    await app.page.keyboard.press('Enter');
    await box.getByText('老周').waitFor();
    await app.page.getByText('推荐关键字搜索').waitFor({ state: 'detached' });
    await box.getByRole('button', { name: '清空' }).click();
    await box.getByText('搜货主...').waitFor();
    // Clearing the box must not open the overlay. A count does not wait, so the placeholder is
    // awaited first to be sure that the click has been dealt with.
    assert.equal(await app.page.getByText('推荐关键字搜索').count(), 0);
  });

  test('one buyer among 20,000 is found while the text is typed', async (context) => {
    await app.page.getByText('20,000 buyers').click();
    // The script below takes whatever element has the focus, so the input must have received it by
    // then.
    await app.page.locator('input:focus').waitFor();
    // The time is taken inside the page, which keeps the round trips between test and browser out
    // of it.
    const time = await app.page.evaluate(async () => {
      const input = document.activeElement as HTMLInputElement;
      const start = performance.now();
      // What the browser does for a pasted text; React listens to the value's own setter.
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(input, '13958372081');
      // React listens at the root of its tree, so an event that does not bubble would not reach
      // it.
      input.dispatchEvent(new Event('input', { bubbles: true }));
      // The value of an input is no part of textContent, so the number can only be found here once
      // the buyer's row is drawn.
      while (!document.body.textContent?.includes('13958372081')) await new Promise(requestAnimationFrame);
      return performance.now() - start;
    });
    context.diagnostic(`found after ${Math.round(time)} ms`);
    // The x in place of the last digit turns the number just found into one that matches nobody.
    await app.page.locator('input:focus').fill('1395837208x');
    await app.page.getByText('未搜索到相关结果').waitFor();
    await app.page.getByText('取消', { exact: true }).last().click();
    await app.page.getByText('未搜索到相关结果').waitFor({ state: 'detached' });
  });

  test('scrolling the contacts closes an open row and takes its question back', async () => {
    await app.page.getByText('Contacts, with delete buttons').click();
    await drag(app.page.getByText('张伟', { exact: true }), -120, 0);
    await app.page.getByRole('button', { name: '删除', exact: true }).click();
    await app.page.getByText('确认删除').waitFor();
    // The drag is on another buyer's row and goes upwards, so it is the scrolling that withdraws
    // the question, not a touch on the open row.
    await drag(app.page.getByText('杨敏', { exact: true }), 0, -200);
    await app.page.getByText('确认删除').waitFor({ state: 'detached' });
    await app.page.getByText('取消', { exact: true }).last().click();
  });
});

test('slides follow the finger and each other round and round, and a swipe is no tap', async () => {
  await openSection('Display pieces');
  const { page } = app;
  const tapped = (name: string) => page.getByText(`已点击 ${name}`, { exact: true });
  /** Between its neighbours, except while they move. */
  const shown = page.getByText(/^(苹果|香蕉|草莓)$/).nth(1);
  // Gives the slide's name and a point to tap, but only while its centre is within 30 pixels of x
  // = 195. A slide 300 wide at x = 45 qualifies; at x = 100 its centre is at 250 and the result is
  // undefined. Without a box the defaults fail the check, too.
  const findShown = async () => {
    const { x = -1, y = 0, width = 0, height = 0 } = (await shown.boundingBox()) ?? {};
    if (Math.abs(x + width / 2 - 195) > 30) return undefined;
    return { name: await shown.innerText(), at: [x, y + height / 2] };
  };
  /** They go on by themselves: a late finger meets the next one. */
  const tapSlide = (name: string) =>
    until(`a tap on ${name}`, async () => {
      // The slide may have changed since the last look, so each try finds it anew and taps only if
      // it has the right name.
      const slide = await findShown();
      if (slide?.name !== name) return false;
      await page.touchscreen.tap(slide.at[0], slide.at[1]);
      const hasAnswered = tapped(name).waitFor({ timeout: 1000 });
      // An answer that does not come within a second counts as a miss, and the whole attempt is
      // repeated.
      return hasAnswered.then(() => true).catch(() => false);
    });

  // Dragging to the right from the first slide must lead to the last. If the slides moved on by
  // themselves in the meantime, another name turns up and the attempt starts over at the next 苹果.
  await until('草莓 before 苹果', async () => {
    if ((await findShown())?.name !== '苹果') return false;
    await drag(shown, 200, 0);
    let next: string | undefined;
    await until('another slide', async () => {
      next = (await findShown())?.name;
      return next !== undefined && next !== '苹果';
    });
    return next === '草莓';
  });
  await tapped('').waitFor();
  await tapSlide('草莓');
  // By itself it goes on to the first one.
  await tapSlide('苹果');
});
