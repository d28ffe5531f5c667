import type { AppUnderTest } from './app';

/**
 * Notes which of the named places of the page change. The returned function gives their test ids or labels, in order,
 * and starts anew.
 */
export async function watchRedraws({ page }: AppUnderTest, places: string): Promise<() => Promise<string[]>> {
  const changed = await page.evaluateHandle((selector) => {
    const names = new Set<string>();
    new MutationObserver((records) => {
      for (const { target } of records) {
        const element = target instanceof Element ? target : target.parentElement;
        const place = element?.closest(selector);
        const name = place?.getAttribute('data-testid') || place?.getAttribute('aria-label');
        names.add(name || (place ? 'hidden field' : 'elsewhere'));
      }
    }).observe(document.body, { subtree: true, childList: true, characterData: true, attributes: true });
    return names;
  }, places);
  return () =>
    changed.evaluate((names) => {
      const sorted = [...names].sort();
      names.clear();
      return sorted;
    });
}
