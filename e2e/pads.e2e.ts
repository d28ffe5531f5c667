/*
 * Checks on screens of various sizes that what matters can be seen without scrolling and isn't cut
 * off. Each test opens an app in the size it needs and leaves it in `app`, where the hook finds it
 * and closes it afterwards. Sight is judged by what the browser finds at the middle of an element,
 * so that something covered or outside the screen doesn't count. As layouts take time to settle,
 * these questions are repeated until the answer is yes.
 */
import { afterEach, test } from 'node:test';
import type { Locator } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { fetchGoods, openPage } from './support/hook';
import { logIn } from './support/logIn';
import { settled } from './support/stillness';
import { enterFigures, typeOnNewPage } from './support/thumbs';
import { until } from './support/until';

/**
 * In CSS pixels. A name whose upper edge lies above this counts as standing in the header.
 */
const HEADER_HEIGHT = 40;

let app: AppUnderTest;
afterEach(() => app.close());

/** Whether somebody sees it without scrolling. */
const isInSight = (target: Locator): Promise<boolean> =>
  target.evaluate((element) => {
    const { left, top, width, height } = element.getBoundingClientRect();
    // Gives null outside the screen. An element 20 high that starts at 700 has its middle at 710,
    // which a screen of 667 doesn't reach.
    const met = document.elementFromPoint(left + width / 2, top + height / 2);
    // What is met may be a part of the element or lie around it. Anything else covers it.
    return met !== null && (met.contains(element) || element.contains(met));
  });

// The label of the due depends on the width: only the pad has the unit behind it.
for (const [device, width, height, due] of [
  ['a pad', 768, 1024, '应收(元)'],
  ['a small phone', 375, 667, '应收'],
  ['the smallest phone', 360, 640, '应收'],
] as const) {
  test(`on ${device} the pay screen opens with the buyer, the due and the discount in sight`, async () => {
    app = await openApp({ width, height });
    const { page } = app;
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
    await logIn(app, '13800000001');
    await button('开单').tap();
    await page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
    await enterFigures(app, '1', '0', '0');
    await button(/选好了/).tap();
    await button('下单').tap();
    await page.getByText('下欠(元)').waitFor();
    await settled(page);
    // His row goes out of sight when there is more to type, the header doesn't.
    await until('the buyer in the header', async () => {
      // The name may stand on the page more than once. `all` takes those that are there now
      // without waiting, hence the repetition around it.
      const names = await page.getByText('临时客户', { exact: true }).all();
      // An element that isn't drawn has no box; Infinity then keeps it out of the header.
      const inHeader = async (name: Locator) =>
        ((await name.boundingBox())?.y ?? Infinity) < HEADER_HEIGHT && isInSight(name);
      return (await Promise.all(names.map(inHeader))).includes(true);
    });
    for (const text of ['临时客户', due, '优惠', '- 0', '现金', '银行卡']) {
      await until(`${text} in sight`, async () => {
        const shown = await page.getByText(text, { exact: true }).all();
        // One of several equal texts in sight is enough.
        return (await Promise.all(shown.map(isInSight))).includes(true);
      });
    }
  });
}

test('a pad that lies on its side gets the app upright', async () => {
  app = await openApp({ width: 1024, height: 768 });
  // On its side the app runs within a frame, so its fields have to be looked for in there.
  const phone = app.page.frameLocator('iframe');
  await phone.getByPlaceholder('请输入手机号').fill('13800000001');
  await phone.getByRole('button', { name: '获取验证码' }).tap();
  // The countdown to the next code shows that the tap has reached the app in its frame.
  await phone.getByText(/^\(\d+\)重新发送$/).waitFor();
});

test('a pad shows how a count differs from the stock', async () => {
  app = await openApp({ width: 768, height: 1024 });
  await logIn(app, '13800000001');
  await app.page.getByRole('button', { name: '开单', exact: true }).waitFor();
  const [goods] = (await fetchGoods(app)).filter(({ productName }) => productName === '大白菜');
  // The page is opened directly and handed the goods as the backend has them, stock included.
  await openPage(app, 'EditStock', { type: 'takeStock', goods });
  await typeOnNewPage(app, '5');
  // Nothing parts the word at the end of a line.
  const difference = app.page.getByText(/^库存：.*盘.点.差.额：-114袋/);
  await until('the difference', () => isInSight(difference));
});

test('of the goods that a shift has sold no column is cut, neither before they are scrolled nor at their end', async () => {
  app = await openApp({ orders: 60 });
  const { page } = app;
  await logIn(app, '13800000002');
  await page.getByRole('button', { name: /票面总额/ }).tap();
  await page.getByRole('tab', { name: '货品' }).tap();
  // Only the left and right edges matter: a title from 300 to 360 is cut in an area that ends at
  // 350.
  const isWhole = (column: string) =>
    page.getByText(column, { exact: true }).evaluate((title) => {
      const scroller = title.closest('[data-testid="figures"]');
      const [own, area] = [title, scroller].map((element) => element?.getBoundingClientRect());
      return own !== undefined && area !== undefined && own.left >= area.left && own.right <= area.right;
    });
  await until('the first columns', async () => (await isWhole('销量')) && (await isWhole('优惠')));
  // The browser stops at the furthest position it can reach, so the full width is sure to lead to
  // the end.
  await page.getByTestId('figures').evaluate((scroller) => {
    scroller.scrollLeft = scroller.scrollWidth;
  });
  // The first column has to be out of the area by now, which proves that the table did scroll.
  await until('the last columns', async () => (await isWhole('均价')) && !(await isWhole('销量')));
});
