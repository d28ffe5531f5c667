import { createMMKV } from 'react-native-mmkv';

const entries = createMMKV({ id: 'stall-counter' });

/**
 * Begins the keys of texts that pile up for ever and that the app can do without. A browser's storage is full of them
 * after some months; then they make room for what matters.
 */
export const spareKeyPrefix = 'PRICE_CACHE_';

/** Drops a tenth of them: hardly one is missed, and the tap that needs the room doesn't wait long for it. */
function makeRoom(): boolean {
  const spare = storage.keys().filter((key) => key.startsWith(spareKeyPrefix));
  for (const key of spare.slice(0, Math.ceil(spare.length / 10))) {
    entries.remove(key);
  }
  return spare.length > 0;
}

/** Key-value texts on the device. Every call is finished when it returns. */
export const storage = {
  getText(key: string): string | undefined {
    return entries.getString(key);
  },
  setText(key: string, value: string): void {
    try {
      entries.set(key, value);
    } catch (error) {
      if (!makeRoom()) throw error;
      entries.set(key, value);
    }
  },
  remove(key: string): void {
    entries.remove(key);
  },
  keys(): string[] {
    return entries.getAllKeys();
  },
};
