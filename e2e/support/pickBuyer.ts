import type { Page } from 'playwright-core';

/** The row of a buyer in the open picker; his sub-buyers have rows of their own. */
export const buyerRow = (page: Page, name: string) =>
  page.getByTestId('buyer').filter({ hasText: new RegExp(`^${name}(展开|收起)?选择$`) });

/** Finds a buyer in the open picker by some text, picks him and waits until the picker has gone. */
export async function pickBuyer(page: Page, { name, searched = name }: { name: string; searched?: string }) {
  await page.getByPlaceholder('搜买家...').fill(searched);
  // The toggle of the sub-buyers lies in the middle of the row.
  await buyerRow(page, name).getByText('选择', { exact: true }).tap();
  await page.getByPlaceholder('搜买家...').waitFor({ state: 'detached' });
}
