/*
 * Fills a faked store of ten entries with prices, then writes ten carts, to show that spare keys
 * give way and that a write fails once none is left.
 */
import { spareKeyPrefix, storage } from './storage';

const ROOM = 10;

jest.mock('react-native-mmkv', () => {
  const texts = new Map<string, string>();
  return {
    createMMKV: () => ({
      getString: (key: string) => texts.get(key),
      getAllKeys: () => [...texts.keys()],
      remove: (key: string) => texts.delete(key),
      set: (key: string, text: string) => {
        // As in a full browser storage, a new key throws while a known one can still be
        // overwritten.
        if (!texts.has(key) && texts.size === ROOM) throw new Error('QuotaExceededError');
        texts.set(key, text);
      },
    }),
  };
});

it('a full device gives up old prices for what matters, and nothing else', () => {
  for (let batch = 101; batch < 101 + ROOM; batch++) {
    storage.setText(`${spareKeyPrefix}12_${batch}`, '2.5');
  }
  for (let cart = 1; cart <= ROOM; cart++) {
    // The store is full at each of these writes. A tenth of the ten to one prices left, rounded
    // up, is one, so each cart pushes out one price.
    storage.setText(`cart${cart}`, 'goods');
  }
  expect(storage.keys()).toHaveLength(ROOM);
  expect(storage.getText(`cart${ROOM}`)).toBe('goods');
  expect(() => storage.setText('one more', 'goods')).toThrow('QuotaExceededError');
});
