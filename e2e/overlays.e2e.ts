import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Locator } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';

let app: AppUnderTest;
before(async () => {
  app = await openApp({ query: '?gallery' });
});
after(() => app.close());

async function doubleTap(target: Locator): Promise<void> {
  const box = await target.boundingBox();
  assert(box);
  const { touchscreen } = app.page;
  await touchscreen.tap(box.x + 10, box.y + 10);
  await app.page.waitForTimeout(60);
  await touchscreen.tap(box.x + 10, box.y + 10);
}

test('a double tap opens a dialog, and another one answers it without pressing what lies below', async () => {
  const { page } = app;
  await page.getByText('Dialogs, toasts, loading', { exact: true }).click();
  await doubleTap(page.getByText('showConfirmModal', { exact: true }));
  await page.waitForTimeout(400);
  await doubleTap(page.getByText('取消', { exact: true }));
  await page.getByText('取消', { exact: true }).waitFor({ state: 'detached' });
  await page.waitForTimeout(400);
  // Under the button stands one that shows a message.
  assert.equal(await page.getByRole('alert').count(), 0);

  await page.getByText('Toast.show', { exact: true }).tap();
  await page.getByRole('alert').waitFor();
});
