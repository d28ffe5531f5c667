import type { FrameLocator } from 'playwright-core';
import type { AppUnderTest } from './app';
import { untilEqual } from './until';

/** The hosted page on show; a hidden one may lie behind the home page. */
export const hosted = ({ page }: AppUnderTest): FrameLocator => page.frameLocator('iframe').last();

/** Waits until a hosted page says all this, and tells what it lacks if it never does. */
export const hostedTells = (phone: AppUnderTest, ...texts: string[]): Promise<void> =>
  untilEqual(async () => {
    const shown = ` ${(await hosted(phone).locator('main').innerText()).replace(/\s+/g, ' ')} `;
    return texts.filter((text) => !shown.includes(` ${text} `));
  }, []);
