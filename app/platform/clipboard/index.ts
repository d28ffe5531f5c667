/*
 * Reads and writes the clipboard through expo-clipboard; a failed write leaves only a warning.
 */
import { getStringAsync, setStringAsync } from 'expo-clipboard';
import type { ClipboardDoor } from './types';

export const clipboard: ClipboardDoor = {
  getText: () => getStringAsync(),
  setText(text) {
    setStringAsync(text).catch((error) => console.warn('The text is not on the clipboard', error));
  },
};
