import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';
import type { Locator } from 'playwright-core';

/** In milliseconds. */
const FINGER_RESTS = 60;

/** A finger on the middle of the target that moves this far. */
export async function drag(target: Locator, dx: number, dy: number): Promise<void> {
  // A list that still scrolls closes the row that the finger opens, and one that loads takes no touch.
  await target.tap({ trial: true });
  const box = await target.boundingBox();
  assert(box);
  const from = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const devTools = await target.page().context().newCDPSession(target.page());
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', [from]);
  for (let step = 1; step <= 10; step++) {
    await touch('touchMove', [{ x: from.x + (dx * step) / 10, y: from.y + (dy * step) / 10 }]);
  }
  // A finger that lifts while it moves throws the page, and a browser takes the next tap for the one that stops it.
  await wait(FINGER_RESTS);
  await touch('touchEnd', []);
  await devTools.detach();
}
