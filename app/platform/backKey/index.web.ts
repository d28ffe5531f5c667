import type { BackKeyHandler, OnBackKey } from './types';

export type { BackKeyHandler } from './types';

interface Entry {
  handler: BackKeyHandler;
}

const entries: Entry[] = [];

function pressed(event: KeyboardEvent): void {
  // While a Chinese input method composes a word, Escape belongs to it.
  if (event.key !== 'Escape' || event.isComposing) return;
  for (const entry of [...entries].reverse()) {
    if (entry.handler()) {
      event.preventDefault();
      return;
    }
  }
}

/** In the browser the Escape key is the back key. */
export const onBackKey: OnBackKey = (handler) => {
  const entry = { handler };
  if (entries.length === 0) window.addEventListener('keydown', pressed);
  entries.push(entry);
  return () => {
    const place = entries.indexOf(entry);
    if (place === -1) return;
    entries.splice(place, 1);
    if (entries.length === 0) window.removeEventListener('keydown', pressed);
  };
};
