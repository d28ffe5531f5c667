import type { Page } from 'playwright-core';
import type { AppUnderTest } from './app';

/** The page around the phone, with what stands beside it, in a tab of its own. */
export async function openPageAround({ context, address, page }: AppUnderTest): Promise<Page> {
  const around = await context.newPage();
  await around.setViewportSize({ width: 1280, height: 900 });
  // The phone stays empty there: a second app would take over the session of the first.
  await around.route('**/index.html', (route) => route.abort());
  await around.goto(address);
  // Its script comes after the page. Until then the devices are as they stand in the file.
  await around.locator('.scale output').getByText(/./).waitFor();
  await page.bringToFront();
  return around;
}
