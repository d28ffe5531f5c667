import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';

/** Two taps of one finger, as fast as a finger is, once the target stands still. */
export async function tapTwice(target: Locator): Promise<void> {
  await target.tap({ trial: true });
  const box = await target.boundingBox();
  assert(box);
  const at = [box.x + box.width / 2, box.y + box.height / 2] as const;
  const page = target.page();
  await page.touchscreen.tap(...at);
  await page.waitForTimeout(60);
  await page.touchscreen.tap(...at);
}
