/*
 * Checks how fields take text: who holds the keyboard, words still being composed, Escape, Tab and
 * pasted numbers. The app is opened and logged in once, and each test begins with a reload that
 * clears away the page or dialog left by the one before. Input comes from the driver's keyboard,
 * from DevTools compositions or from events built in the page, depending on which of them can
 * bring about the case.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { type AppUnderTest, openApp } from './support/app';
import { openPage } from './support/hook';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { openEntry, openMineEntry, openTab } from './support/openEntry';
import { settled } from './support/stillness';
import { untilEqual } from './support/until';

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const field = (name: string) => app.page.getByLabel(name, { exact: true });

/** What a browser tells of the Escape key while an input method is open. */
function dropWord(target: Element): void {
  // This function runs inside the page, so it can use nothing from this module. The first event is
  // marked by isComposing, the second only by key code 229: a handler that knows just one of the
  // marks would act on the other event.
  const drop = { key: 'Escape', bubbles: true, cancelable: true };
  target.dispatchEvent(new KeyboardEvent('keydown', { ...drop, isComposing: true }));
  // Safari ends the composition first.
  target.dispatchEvent(new KeyboardEvent('keydown', { ...drop, keyCode: 229 }));
}

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await button('开单').waitFor();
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
        // Looks again in each frame, so the field gets the focus in the first frame that finds it,
        // while the page may still be sliding in.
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
  // Eleven digits at 40 ms each take over 400 ms, so if another field took the focus late, it
  // would catch some of them and both values would be wrong.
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
  // Too short for a phone number, so leaving the field brings up the message awaited at the end.
  await field('电话号码').fill('138');
  await settled(page);
  // Measured before the field is left. If the message pushed the checkbox down while the button is
  // held for 100 ms, the release would miss it and it would stay unchecked.
  const { x, y } = (await role.boundingBox()) ?? { x: 0, y: 0 };
  // At its upper edge, which goes first.
  await page.mouse.click(x + 20, y + 10, { delay: 100 });
  await untilEqual(() => role.getAttribute('aria-checked'), 'true');
  await page.getByText('您输入电话号码有误，请重新输入').waitFor();
});

test('a word that is still being composed is no fault, and Escape drops it without closing anything', async () => {
  const { context, page } = app;
  await openEntry(page, '管理', '买家管理');
  await button('新增买家').tap();
  await field('买家姓名').focus();
  await settled(page);
  const keyboard = await context.newCDPSession(page);
  const compose = (text: string) =>
    keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  const message = page.getByText('买家姓名不得包含特殊字符');
  // The apostrophe stands in the word only while it is being composed, so it must not raise the
  // message about special characters.
  await compose("zh'ou");
  await settled(page);
  assert.equal(await message.count(), 0);
  await field('买家姓名').evaluate(dropWord);
  // This text is committed, so its $ does count. It also shows that the message can appear at all,
  // which the count of 0 above can't prove.
  await keyboard.send('Input.insertText', { text: '周$' });
  await message.waitFor();
  await field('买家姓名').fill('周');
  await message.waitFor({ state: 'detached' });
});

test('Escape drops a half-typed word on a hosted page, too, and leaves the page open', async () => {
  const { page } = app;
  await openTab(page, '管理');
  // It may be marked as new.
  await page.getByRole('button', { name: /^每日菜价/ }).tap();
  await hosted(app).getByText('大白菜').waitFor();
  await settled(page);
  await hosted(app).locator('body').evaluate(dropWord);
  await settled(page);
  assert.equal(await hosted(app).getByText('大白菜').count(), 1);
});

test('nor does it close the dialog that the word is typed into', async () => {
  const { page } = app;
  await openPage(app, 'InputSpend', {});
  await page.getByText('请输入备注').tap();
  const remark = page.getByPlaceholder('请输入备注');
  await remark.fill('白菜');
  await settled(page);
  await remark.evaluate(dropWord);
  await settled(page);
  // Reading the value proves both things: the text is unchanged, and the dialog that holds the
  // field is still there.
  assert.equal(await remark.inputValue(), '白菜');
});

test('the Tab key leads from field to field, past the button that empties the one before', async () => {
  const { page } = app;
  await openEntry(page, '管理', '买家管理');
  await button('新增买家').tap();
  await field('电话').focus();
  await settled(page);
  await page.keyboard.type('13812345678');
  // The button has to be there before the keys are pressed, or Tab would have nothing to skip.
  await button('清空').waitFor();
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.type('Zhou');
  await page.keyboard.press('Tab');
  // Arriving by Tab may select the whole number, and Backspace would then empty it. End puts the
  // cursor behind the last digit, so 13812345678 becomes 13812345679.
  await page.keyboard.press('End');
  await page.keyboard.press('Backspace');
  await page.keyboard.type('9');
  assert.deepEqual(
    [await field('买家姓名').inputValue(), await field('电话').inputValue()],
    ['Zhou', '13812345679'],
  );
});

test('a phone number is pasted as other apps write it', async () => {
  const { page } = app;
  await openEntry(page, '管理', '买家管理');
  await button('新增买家').tap();
  await field('电话').focus();
  await settled(page);
  // The form keeps what was typed before.
  await field('电话').fill('');
  // The text arrives in one piece, with spaces and between two invisible direction marks. Only the
  // eleven digits may stay.
  await page.keyboard.insertText('\u202d138 1234 5678\u202c');
  await untilEqual(() => field('电话').inputValue(), '13812345678');
  // A digit that is put into the middle stays there, and so does the cursor.
  for (const key of ['Home', 'ArrowRight', 'ArrowRight', 'ArrowRight', '9', '0', 'Delete', 'Delete']) {
    // Three steps right put the cursor behind 138. Then 9 and 0 give 1389012345678, thirteen
    // digits for a moment, and two Deletes take out the 1 and 2 that follow. If the cursor jumped
    // to the end after the 9, the 0 would land there instead.
    await page.keyboard.press(key);
  }
  assert.equal(await field('电话').inputValue(), '13890345678');
});
