/*
 * Tries the form fields and the date and hour wheels in the gallery of the app, without a login.
 * The page is loaded anew and the list of forms opened before each test, so none sees what another
 * has typed. Inside a test the same form is opened again on purpose, to see that nothing of the
 * last entry or record is left in it.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { type AppUnderTest, openApp } from './support/app';
import { hear } from './support/messages';
import { settled } from './support/stillness';

let app: AppUnderTest;

/**
 * The first match is taken, as a label may occur more than once on the page.
 */
const field = (name: string) => app.page.getByLabel(name, { exact: true }).first();
const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const text = (words: string) => app.page.getByText(words, { exact: true });
const values = (...names: string[]) => Promise.all(names.map((name) => field(name).inputValue()));

before(async () => {
  app = await openApp({ query: '?gallery' });
});
after(() => app?.close());

beforeEach(async () => {
  await app.page.reload();
  await text('Forms').click();
});

test('a form filled at full speed, with Enter from field to field, holds every letter', async () => {
  const { page } = app;
  await button('新增买家').click();
  await field('买家姓名').click();
  // The keys go to whatever has the focus. If Enter moved it too late, the first letters of one
  // value would end up in the field before.
  for (const typed of ['Wang5', '13812345678', '5000', '30']) {
    await page.keyboard.type(typed);
    await page.keyboard.press('Enter');
  }
  await page.keyboard.type('Before six');
  // Five fields for four Enters: the remark is typed after the loop and keeps the focus.
  assert.deepEqual(await values('买家姓名', '电话', '赊欠额度', '赊欠账期', '备注'), [
    'Wang5',
    '13812345678',
    '5000',
    '30',
    'Before six',
  ]);
  await button('保存').click();
  await hear(app, '已保存Wang5');
  await button('新增买家').click();
  // The saved buyer must not turn up in the next new form.
  assert.deepEqual(await values('买家姓名', '电话'), ['', '']);
});

test('leaving with unsaved content asks; a form with faults stays and tells them', async () => {
  await button('新增买家').click();
  // A number too short and no name at all, so that saving has two faults to tell.
  await field('电话').fill('138');
  await button('返回').click();
  await text('您有内容未提交，是否保存？').waitFor();
  // The last one belongs to the question. Saving from there has to lead back to the form, as the
  // faults keep it from closing.
  await button('保存').last().click();
  await text('请输入买家姓名').waitFor();
  await text('您输入电话号码有误，请重新输入').first().waitFor();

  await field('买家姓名').fill('王五');
  await field('电话').click();
  await button('清空').first().click();
  // Only the telephone number was cleared; the name beside it has to survive.
  assert.deepEqual(await values('买家姓名', '电话'), ['王五', '']);
  // The back item takes no second tap for a while.
  await app.page.waitForTimeout(2000);
  await button('返回').click();
  await button('不保存').click();
  await button('新增买家').click();
  // What was given up with 不保存 must not come back.
  assert.deepEqual(await values('买家姓名', '电话'), ['', '']);
});

test('清空 stays inside its field, clear of the message below', async () => {
  await button('新增买家').click();
  // The emoji is what brings up the message about the format.
  await field('备注').fill('请早到😀');
  const message = text('您输入格式可能不正确，请重新输入');
  const clear = app.page.getByRole('button', { name: /^清空/ }).first();
  await message.waitFor();
  // Both places are measured one after the other, so nothing may move any more.
  await settled(app.page);
  const [words, tap] = [await message.boundingBox(), await clear.boundingBox()];
  // A box is null for something that isn't visible. The lower edge of the button may touch the
  // upper edge of the message but not reach into it.
  assert(words && tap && tap.y + tap.height <= words.y);
});

/**
 * Leads from the list of forms to the two wheels, days first and hours last, and waits until they
 * have stopped, as a tap on a turning wheel could meet another row.
 */
async function openTimeWheels() {
  const { page } = app;
  await text('Paying').click();
  await text('showCashDatePicker').tap();
  const [days, hours] = [page.getByTestId('wheel').first(), page.getByTestId('wheel').last()];
  await days.waitFor();
  await settled(page);
  return { page, days, hours };
}

test('an hour that the chosen day lacks gives way to the next one, on a slow phone too', async () => {
  const { page, days, hours } = await openTimeWheels();
  // A session of the Chromium devtools, which is the way to slow down the CPU six times.
  const devtools = await app.context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  const oldest = await days.getByRole('radio').first().innerText();
  await days.getByText(oldest).tap();
  await days.getByRole('radio', { checked: true }).getByText(oldest).waitFor();
  // Has to come while the phone is still slow, because the change from day to hour is what the
  // slowness puts to the test.
  await settled(page);
  await devtools.detach();
  // The oldest day starts somewhere in its course, so the hour chosen before may be missing. The
  // first hour left must then be the chosen one.
  assert.equal(
    await hours.getByRole('radio', { checked: true }).innerText(),
    await hours.getByRole('radio').first().innerText(),
  );
});

test('a wheel turns to the row that is tapped, and the hours follow the day', async () => {
  const { days, hours } = await openTimeWheels();
  // The wheel starts on its last day, so the last row that isn't chosen is the day before.
  const yesterday = days.getByRole('radio', { checked: false }).last();
  const day = await yesterday.innerText();
  await yesterday.tap();
  // The day must be chosen first: the hours of the current day may end before 23时, while a past
  // day has it.
  await days.getByRole('radio', { checked: true }).getByText(day).waitFor();
  await hours.getByText('23时').tap();
  await hours.getByRole('radio', { checked: true }).getByText('23时').waitFor();
  await button('确定').tap();
  await text(`${day}23时`).waitFor();
});

test('each record shows its own values only, and leaves without a question when nothing was changed', async () => {
  const names = ['买家姓名', '电话', '地址'];
  await button('修改王五').click();
  await settled(app.page);
  assert.deepEqual(await values(...names), ['王五', '13812345678', '三号棚 12 档']);
  await button('返回').click();
  await button('修改赵六').click();
  await settled(app.page);
  // The second record has neither telephone number nor address. Empty fields show that nothing of
  // the first one has stayed.
  assert.deepEqual(await values(...names), ['赵六', '', '']);
  await button('返回').click();
  // A question about unsaved content would stand in the way of the next form or of this button.
  await button('新增买家').waitFor();
});
