import { afterEach, test } from 'node:test';
import type { Locator } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { settled } from './support/stillness';
import { enterFigures } from './support/thumbs';
import { until } from './support/until';

let app: AppUnderTest;
afterEach(() => app.close());

/** Whether somebody sees it without scrolling. */
const isInSight = (target: Locator): Promise<boolean> =>
  target.evaluate((element) => {
    const { left, top, width, height } = element.getBoundingClientRect();
    const met = document.elementFromPoint(left + width / 2, top + height / 2);
    return met !== null && (met.contains(element) || element.contains(met));
  });

test('the pay screen opens with the buyer, the due and the discount in sight', async () => {
  app = await openApp({ width: 768, height: 1024 });
  const { page } = app;
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await logIn(app, '13800000001');
  await button('开单').tap();
  await page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await button(/选好了/).tap();
  await button('下单').tap();
  await page.getByText('应收(元)').waitFor();
  await settled(page);
  for (const text of ['临时客户', '应收(元)', '优惠', '- 0', '现金', '银行卡']) {
    await until(`${text} in sight`, async () => {
      const shown = await page.getByText(text, { exact: true }).all();
      return (await Promise.all(shown.map(isInSight))).includes(true);
    });
  }
});

test('a pad that lies on its side gets the app upright', async () => {
  app = await openApp({ width: 1024, height: 768 });
  const phone = app.page.frameLocator('iframe');
  await phone.getByPlaceholder('请输入手机号').fill('13800000001');
  await phone.getByRole('button', { name: '获取验证码' }).tap();
  await phone.getByText(/^\(\d+\)重新发送$/).waitFor();
});
