import type { Page } from 'playwright-core';

// A red dot before the tab belongs to its name.
export const openTab = (page: Page, tab: string) =>
  page.getByRole('tab', { name: new RegExp(`${tab}$`) }).tap();

/** Opens what an entry of the tab 管理 leads to. */
export async function openEntry(page: Page, tab: '管理', entry: string): Promise<void> {
  await openTab(page, tab);
  await page.getByRole('button', { name: entry, exact: true }).tap();
}

/** The same in the tab 我的, where notes belong to the names of the entries. */
export async function openMineEntry(page: Page, entry: string): Promise<void> {
  await openTab(page, '我的');
  await page.getByRole('button', { name: new RegExp(`^${entry}`) }).tap();
}
