/*
 * Notices a new build by fetching the current page past the browser's cache and comparing its
 * script names with those of the running document.
 */
import type { OwnFiles } from './types';

const namesOf = ({ scripts }: Document) => [...scripts].map((script) => script.getAttribute('src'));

export const ownFiles: OwnFiles = {
  async areReplaced() {
    try {
      const answer = await fetch(location.href, { cache: 'no-store' });
      if (!answer.ok) return false;
      const page = new DOMParser().parseFromString(await answer.text(), 'text/html');
      const known = new Set(namesOf(document));
      // One unknown name is enough.
      return namesOf(page).some((name) => !known.has(name));
    } catch {
      return false;
    }
  },
  reload: () => location.reload(),
};
