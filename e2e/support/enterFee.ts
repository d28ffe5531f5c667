import type { Page } from 'playwright-core';

/** Types the amount of a fee, an expense or an income, and waits until the form knows what that may be for. */
export async function enterFee(page: Page, amount: string): Promise<void> {
  await page.getByPlaceholder('请输入金额').fill(amount);
  const items = page.getByRole('button', { name: '管理', exact: true }).last().locator('xpath=../..');
  await items.getByRole('radio', { checked: true }).waitFor();
}
