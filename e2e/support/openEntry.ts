import type { Page } from 'playwright-core';

/** Opens what an entry of another tab than the home page's leads to. */
export async function openEntry(page: Page, tab: '管理' | '我的', entry: string): Promise<void> {
  // A red dot before it belongs to its name.
  await page.getByRole('tab', { name: new RegExp(`${tab}$`) }).tap();
  await page.getByRole('button', { name: entry, exact: true }).tap();
}
