import { configManager } from '@/login/config/configManager';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';

// Stalls may have each entry start with the time to which the last one was dated back.

/** No time stands for a choice that was taken back. */
export function setLastCashierSelectTime(key: string, time: string | null): void {
  if (configManager.getBringLastSelectTime()) notes.setText(getLocalStorageKey(key), time ?? '');
}

export const getLastCashierSelectTime = (key: string): string | null =>
  (configManager.getBringLastSelectTime() && notes.getText(getLocalStorageKey(key))) || null;
