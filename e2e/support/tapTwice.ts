import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';

/**
 * Two taps of one finger, once the target stands still. They come back to back: on a busy machine a pause would grow
 * until they are two taps that are meant.
 */
export async function tapTwice(target: Locator): Promise<void> {
  await target.tap({ trial: true });
  const box = await target.boundingBox();
  assert(box);
  const at = [box.x + box.width / 2, box.y + box.height / 2] as const;
  const { touchscreen } = target.page();
  // A busy page answers the first tap late; the finger doesn't wait for it.
  await Promise.all([touchscreen.tap(...at), touchscreen.tap(...at)]);
}
