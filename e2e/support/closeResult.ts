import type { AppUnderTest } from './app';
import { settled } from './stillness';

/** Waits for the card that tells how a transaction ended, and goes on from it. */
export async function closeResult({ page }: AppUnderTest, title: string): Promise<void> {
  const heading = page.getByRole('heading', { name: title });
  await heading.waitFor();
  // Nobody can have meant the card sooner.
  await settled(page);
  await page.getByRole('button', { name: /^(继续|完成)/ }).tap();
  await heading.waitFor({ state: 'detached' });
}
