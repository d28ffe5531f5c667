import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import type { AppUnderTest } from './app';
import { standStill } from './stillness';

/** Holds something until its menu shows. The browser cancels the touch of a finger that slides away. */
export async function hold(
  { context, page }: AppUnderTest,
  target: Locator,
  end: 'touchEnd' | 'touchCancel' = 'touchEnd',
): Promise<void> {
  await page.getByRole('menu').waitFor({ state: 'detached' });
  await standStill(target);
  const box = await target.boundingBox();
  assert(box);
  const devTools = await context.newCDPSession(page);
  const finger = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [finger] });
  await page.getByRole('menuitem').first().waitFor();
  await devTools.send('Input.dispatchTouchEvent', { type: end, touchPoints: [] });
}
