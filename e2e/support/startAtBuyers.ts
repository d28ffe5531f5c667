import type { AppUnderTest } from './app';
import { openEntry } from './openEntry';
import { settled } from './stillness';

/** Starts the app anew and opens the list of buyers, as somebody does who is logged in. */
export async function startAtBuyers({ page }: AppUnderTest): Promise<void> {
  await page.reload();
  await openEntry(page, '管理', '买家管理');
  await page.getByTestId('buyer-row').first().waitFor();
  await settled(page);
}
