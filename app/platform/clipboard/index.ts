import { nativeModule } from '../nativeModule';
import type { ClipboardDoor } from './types';

/** Part of the app platform itself. */
const native = nativeModule<{ getString(): Promise<string> }>('Clipboard');

export const clipboard: ClipboardDoor = {
  getText: async () => (await native?.getString?.()) ?? '',
};
