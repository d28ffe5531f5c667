import { setTimeout } from 'node:timers/promises';
import type { BrowserContext, Locator, Page } from 'playwright-core';
import { installStillness, standStill } from './stillness';

/** As long as the app takes another tap at the same place for the second one of a double tap. */
const SECOND_TAP = 350;
const STRAY = 24;

/** Where and when each page was tapped last. Tests run beside each other. */
const lastTaps = new WeakMap<Page, { x: number; y: number; at: number }>();

async function waitForNextTap(target: Locator): Promise<void> {
  const { x, y, width, height } = (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const next = { x: x + width / 2, y: y + height / 2 };
  const last = lastTaps.get(target.page());
  const isNear = last && Math.hypot(next.x - last.x, next.y - last.y) < STRAY;
  const passed = Date.now() - (last?.at ?? 0);
  if (isNear && passed < SECOND_TAP) await setTimeout(SECOND_TAP - passed);
  lastTaps.set(target.page(), { ...next, at: Date.now() });
}

/**
 * People tap what stands still. The browser driver believes that of whatever has the same place in two frames, as
 * a page that slides in has on a busy machine; the app then takes the tap for the second one of a double tap.
 */
export async function steadyTaps(context: BrowserContext, page: Page): Promise<void> {
  await context.addInitScript(installStillness);
  const locators = Object.getPrototypeOf(page.locator('html')) as Locator & { isSteady?: true };
  if (locators.isSteady) return;
  locators.isSteady = true;
  for (const name of ['tap', 'click'] as const) {
    const press = locators[name];
    locators[name] = async function (this: Locator, options) {
      // The driver keeps to the element that it finds first, even on a hidden page below, until that has gone.
      await this.waitFor();
      await standStill(this);
      await waitForNextTap(this);
      const outcome = await press.call(this, options);
      const last = lastTaps.get(this.page());
      if (last) last.at = Date.now();
      return outcome;
    };
  }
}
