/*
 * Tells from browser events and `navigator.onLine` whether there is a connection and whether the
 * page is closing. Each subscriber has two window listeners of its own.
 */
import type { Network } from './types';

export type { Network } from './types';

let isClosing = false;
window.addEventListener('pagehide', ({ persisted }) => {
  // A persisted page may come back.
  isClosing = !persisted;
});

export const network: Network = {
  current: () => navigator.onLine,
  subscribe(listener) {
    const online = () => listener(true);
    const offline = () => listener(false);
    window.addEventListener('online', online);
    window.addEventListener('offline', offline);
    // Listeners are removed by identity, so this needs the very functions that were added.
    return () => {
      window.removeEventListener('online', online);
      window.removeEventListener('offline', offline);
    };
  },
  isClosing: () => isClosing,
};
