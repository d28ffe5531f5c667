/*
 * Reads and writes the clipboard of the browser; a read that fails or finds no clipboard gives an
 * empty text.
 */
import type { ClipboardDoor } from './types';

export const clipboard: ClipboardDoor = {
  async getText() {
    try {
      // Absent in pages that didn't come over a safe connection.
      return (await navigator.clipboard?.readText()) ?? '';
    } catch (error) {
      console.warn('The browser did not let the clipboard be read', error);
      return '';
    }
  },
  setText(text) {
    // Undefined where the page has no clipboard; nothing is written then.
    const written = navigator.clipboard?.writeText(text);
    written?.catch((error) => console.warn('The browser did not let the clipboard be written', error));
  },
};
