import { createMMKV } from 'react-native-mmkv';

const entries = createMMKV({ id: 'stall-counter' });

/** Key-value texts on the device. Every call is finished when it returns. */
export const storage = {
  getText(key: string): string | undefined {
    return entries.getString(key);
  },
  setText(key: string, value: string): void {
    entries.set(key, value);
  },
  remove(key: string): void {
    entries.remove(key);
  },
  keys(): string[] {
    return entries.getAllKeys();
  },
};
