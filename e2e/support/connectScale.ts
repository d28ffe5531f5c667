/*
 * Switches on the scale on the page around the phone, then pairs the phone with it through the
 * settings. Both tabs belong to one browser context, so they share the localStorage through which
 * a weight is seen to arrive.
 */
import type { Page } from 'playwright-core';
import type { AppUnderTest } from './app';
import { openMineEntry, openTab } from './openEntry';
import { openPageAround } from './openPageAround';
import { goBack } from './phoneMoves';

/** Connects the scale beside the phone, in the settings, and goes home. The returned function puts goods on it. */
export async function connectScale(phone: AppUnderTest): Promise<(kilograms: string) => Promise<void>> {
  const { page } = phone;
  const around: Page = await openPageAround(phone);
  await around.getByLabel('蓝牙秤', { exact: true }).check();
  await openMineEntry(page, '设置');
  await page.getByRole('button', { name: /^连接打印机/ }).tap();
  await page.getByRole('tab', { name: '蓝牙秤' }).tap();
  await page.getByRole('switch', { name: '蓝牙秤' }).tap();
  const scale = page.getByRole('button', { name: /^ZZB-30/ });
  await scale.tap();
  await scale.getByText('已连接').waitFor();
  await goBack(phone, 2);
  await openTab(page, '首页');
  return async (kilograms) => {
    await around.getByLabel('秤上重量').fill(kilograms);
    // Looks for the text as typed, anywhere in the stored value: "2.5" is also found in "12.5",
    // which would end the wait at once.
    await page.waitForFunction((shown) => localStorage.getItem('scale')?.includes(shown), kilograms);
  };
}
