import type { FrameLocator, Page } from 'playwright-core';
import { noonZone } from '../../scripts/lib/noonZone';
import { type AppUnderTest, newPage } from './app';

export interface Counter {
  page: Page;
  phone: FrameLocator;
  close: () => Promise<void>;
}

/** Opens the app as it stands in a wide window: a phone between a printer and a scale. It has a profile of its own. */
export async function openBesidePhone({ context, address }: AppUnderTest, query = ''): Promise<Counter> {
  const browser = context.browser();
  if (!browser) throw new Error('The browser is closed');
  const wide = await browser.newContext({
    viewport: { width: 1280, height: 900 },
    reducedMotion: 'reduce',
    locale: 'zh-CN',
    timezoneId: noonZone,
  });
  const page = await newPage(wide);
  await page.goto(`${address}/${query}`);
  return { page, phone: page.frameLocator('iframe[title=Varno]'), close: () => wide.close() };
}
