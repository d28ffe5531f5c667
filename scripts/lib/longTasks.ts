/*
 * Measures how smoothly a long list of orders scrolls on a slow phone. The app is opened with
 * 5,000 orders, an observer in the page starts collecting long tasks, and the CPU is slowed before
 * twenty swipes are sent. The number collected is the result.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { CDPSession } from 'playwright-core';
import { openApp } from '../../e2e/support/app';
import { logIn } from '../../e2e/support/logIn';
import { openEntry } from '../../e2e/support/openEntry';
import { slowDown } from './timing';

/** A finger that throws the page upwards. */
async function swipe(finger: CDPSession): Promise<void> {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  // From y = 750 up to 750 - 19 × 25 = 275: the first point puts the finger down, the other 19
  // move it.
  const points = Array.from({ length: 20 }, (_, step) => ({ x: 200, y: 750 - step * 25 }));
  await touch('touchStart', points.slice(0, 1));
  for (const point of points.slice(1)) await touch('touchMove', [point]);
  await touch('touchEnd', []);
  await wait(300);
}

/** How many tasks of more than 50 ms there are while a finger goes through the orders of a large stall. */
export async function longTasks(): Promise<number> {
  const app = await openApp({ orders: 5000 });
  const { page } = app;
  await logIn(app, '13800000001');
  await openEntry(page, '管理', '订单管理');
  const first = page.getByTestId('order-row').first();
  await first.waitFor();
  await page.waitForTimeout(1000);
  // A handle keeps the array in the page, where the observer goes on filling it until its length
  // is read after the swipes.
  const tasks = await page.evaluateHandle(() => {
    const durations: number[] = [];
    new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) durations.push(duration);
    }).observe({ type: 'longtask' });
    return durations;
  });
  // Only now, so that logging in and opening the list run at full speed.
  await slowDown(app, page, 4);
  const finger = await app.context.newCDPSession(page);
  const top = (await first.boundingBox())?.y;
  for (let swipes = 0; swipes < 20; swipes += 1) await swipe(finger);
  // A list that stood still would have few long tasks and pass for a smooth one.
  if ((await first.boundingBox())?.y === top) throw new Error('The list of orders doesn’t scroll.');
  const count = await tasks.evaluate(({ length }) => length);
  await app.close();
  return count;
}
