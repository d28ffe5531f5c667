import type { BrowserContext, Locator, Page } from 'playwright-core';

/** What every page of a test gets before its own scripts run. */
interface Steady {
  standsStill: (element: Element) => Promise<void>;
}

/** With the page's own timers: a test may put others in their place. */
function installStandsStill(): void {
  const nextFrame = requestAnimationFrame.bind(globalThis);
  const now = performance.now.bind(performance);
  const placeOf = (element: Element) => {
    const { left, top, right, bottom } = element.getBoundingClientRect();
    const isInWindow = right > 0 && bottom > 0 && left < innerWidth && top < innerHeight;
    return { isInWindow, text: [left, top, right, bottom].join() };
  };
  (globalThis as unknown as Steady).standsStill = async (element) => {
    const start = now();
    let since = start;
    let frames = 0;
    let last = '';
    // Pages wait beside the window before they slide in; what has to be scrolled to stays outside.
    let isReady = false;
    while (!isReady && element.isConnected) {
      const { isInWindow, text } = placeOf(element);
      if (text !== last) {
        last = text;
        since = now();
        frames = 0;
      }
      frames += 1;
      isReady = frames > 3 && now() - since > 100 && (isInWindow || now() - start > 500);
      await new Promise(nextFrame);
    }
  };
}

/** Waits until something has slid in, however long that takes on this machine. */
export async function standStill(target: Locator): Promise<void> {
  try {
    await target.evaluate((element) => (globalThis as unknown as Steady).standsStill(element));
  } catch (error) {
    // It was still in the page that is being loaded again; the new one will have it, too.
    if (!String(error).includes('Execution context was destroyed')) throw error;
    await standStill(target);
  }
}

/**
 * People tap what stands still. The browser driver believes that of whatever has the same place in two frames, as
 * a page that slides in has on a busy machine; the app then takes the tap for the second one of a double tap.
 */
export async function steadyTaps(context: BrowserContext, page: Page): Promise<void> {
  await context.addInitScript(installStandsStill);
  const locators = Object.getPrototypeOf(page.locator('html')) as Locator & { isSteady?: true };
  if (locators.isSteady) return;
  locators.isSteady = true;
  for (const name of ['tap', 'click'] as const) {
    const press = locators[name];
    locators[name] = async function (this: Locator, options) {
      await standStill(this);
      return press.call(this, options);
    };
  }
}
