import type { Page } from 'playwright-core';

const BANNER_TIME = 3000;

/** From now on banners wait for the finger, however long it takes on this machine. */
export const keepBanners = (page: Page): Promise<void> =>
  page.evaluate((bannerTime) => {
    const start = globalThis.setTimeout;
    const startLonger = (run: TimerHandler, ms?: number, ...rest: unknown[]) =>
      start(run, ms === bannerTime ? 60_000 : ms, ...rest);
    Object.assign(globalThis, { setTimeout: startLonger });
  }, BANNER_TIME);
