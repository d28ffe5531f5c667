import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { openEntry, openMineEntry } from './support/openEntry';
import { settled } from './support/stillness';
import { untilEqual } from './support/until';

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const field = (name: string) => app.page.getByLabel(name, { exact: true });

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
});
after(() => app.close());
beforeEach(async () => {
  await app.page.reload();
  await button('开单').waitFor();
});

test('a field that takes the keyboard when its page opens leaves it to whoever has tapped another one', async () => {
  const { page } = app;
  await openEntry(page, '管理', '买家管理');
  // Quicker than any tap of a test, which waits until the page stands.
  const isInPhone = page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        const look = () => {
          const phone = document.querySelector<HTMLElement>('input[aria-label="电话"]');
          phone?.focus();
          if (phone) resolve();
          else requestAnimationFrame(look);
        };
        look();
      }),
  );
  await button('新增买家').tap();
  await isInPhone;
  await page.keyboard.type('13812345678', { delay: 40 });
  assert.deepEqual(
    [await field('电话').inputValue(), await field('买家姓名').inputValue()],
    ['13812345678', ''],
  );
});

test('what a field has to say when it is left moves no button away from under the finger', async () => {
  const { page } = app;
  await openMineEntry(page, '人员管理');
  await button('添加人员').tap();
  const role = page.getByRole('checkbox', { name: '卖货员', exact: true });
  await field('电话号码').fill('138');
  await settled(page);
  const { x, y } = (await role.boundingBox()) ?? { x: 0, y: 0 };
  // At its upper edge, which goes first.
  await page.mouse.click(x + 20, y + 10, { delay: 100 });
  await untilEqual(() => role.getAttribute('aria-checked'), 'true');
  await page.getByText('您输入电话号码有误，请重新输入').waitFor();
});
