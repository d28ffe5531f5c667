import type { AppUnderTest } from './app';
import { settled } from './stillness';

/** Starts the app anew and opens the counter, as somebody does who is logged in. */
export async function startAtCounter({ page }: AppUnderTest): Promise<void> {
  await page.reload();
  await page.getByRole('button', { name: '开单', exact: true }).tap();
  await page.getByTestId('goods').first().waitFor();
  await settled(page);
}
