/*
 * Tries dialogs and messages in the gallery, which the query opens without a login. Both tests use
 * the same page one after the other, so the first has to close its dialog before the second opens
 * another.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { type AppUnderTest, openApp } from './support/app';
import { hear } from './support/messages';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';

let app: AppUnderTest;
before(async () => {
  app = await openApp({ query: '?gallery' });
});
after(() => app.close());

test('a double tap opens a dialog, and another one answers it without pressing what lies below', async () => {
  const { page } = app;
  await page.getByText('Dialogs, toasts, loading', { exact: true }).click();
  // The second tap of the pair must leave the dialog open that the first has called up.
  await tapTwice(page.getByText('showConfirmModal', { exact: true }));
  await tapTwice(page.getByText('取消', { exact: true }));
  await page.getByText('取消', { exact: true }).waitFor({ state: 'detached' });
  // A message might take a moment to show, and `count` doesn't wait for one.
  await settled(page);
  // Under the button stands one that shows a message.
  assert.equal(await page.getByRole('alert').count(), 0);

  await page.getByText('Toast.show', { exact: true }).tap();
  // Messages can be seen here, so finding none above does mean something.
  await hear(app, '保存成功');
});

test('Escape closes a dialog also while somebody types in it', async () => {
  const { page } = app;
  await page.getByText('Dialogs, toasts, loading', { exact: true }).click();
  await page.getByText('showSquareConfirmModal', { exact: true }).click();
  const name = page.getByPlaceholder('请输入分类名称');
  await name.fill('叶菜');
  // Pressed in the field itself, so the key reaches the input first and still has to close the
  // dialog.
  await name.press('Escape');
  await name.waitFor({ state: 'detached' });
});
