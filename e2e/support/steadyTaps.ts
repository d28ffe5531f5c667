import type { BrowserContext, Locator, Page } from 'playwright-core';
import { installStillness, standStill } from './stillness';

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
      return press.call(this, options);
    };
  }
}
