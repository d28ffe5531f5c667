import NetInfo from '@react-native-community/netinfo';
import type { Network } from './types';

export type { Network } from './types';

const listeners = new Set<(connected: boolean) => void>();
let connected = true;
let watching = false;

function watch(): void {
  if (watching) return;
  watching = true;
  NetInfo.addEventListener((state) => {
    // null stands for "not known yet", which must not look like a lost connection.
    const next = state.isConnected !== false;
    if (next === connected) return;
    connected = next;
    for (const listener of [...listeners]) listener(next);
  });
}

export const network: Network = {
  current() {
    watch();
    return connected;
  },
  subscribe(listener) {
    watch();
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  // A phone ends the app with all that it waits for.
  isClosing: () => false,
};
