import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { type AppUnderTest, openApp } from './support/app';
import { tapTwice } from './support/tapTwice';

let app: AppUnderTest;
before(async () => {
  app = await openApp({ query: '?gallery' });
});
after(() => app.close());

test('a double tap opens a dialog, and another one answers it without pressing what lies below', async () => {
  const { page } = app;
  await page.getByText('Dialogs, toasts, loading', { exact: true }).click();
  await tapTwice(page.getByText('showConfirmModal', { exact: true }));
  await tapTwice(page.getByText('取消', { exact: true }));
  await page.getByText('取消', { exact: true }).waitFor({ state: 'detached' });
  await page.waitForTimeout(400);
  // Under the button stands one that shows a message.
  assert.equal(await page.getByRole('alert').count(), 0);

  await page.getByText('Toast.show', { exact: true }).tap();
  await page.getByRole('alert').waitFor();
});
