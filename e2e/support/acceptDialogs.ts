import type { Page } from 'playwright-core';

/** Agrees to all that hosted pages ask from now on. The result grows by what they have said. */
export function acceptDialogs(page: Page): readonly string[] {
  const said: string[] = [];
  page.on('dialog', (dialog) => {
    said.push(dialog.message());
    void dialog.accept();
  });
  return said;
}
