import { UserInfoManager } from '../../../login/UserInfoManager';
import { storage } from '../../../platform/storage';

// The memo order that is being paid. When the app ends before the payment does, the next start gives it back.

const memoCashNoKey = (): string => `MemoCashNo${UserInfoManager.getInstance().getPersonId()}`;

/** The payment goes on without the note; the memo order then has to be given back by hand. */
const warn = (error: unknown): void => console.warn('The number of the memo order was not kept', error);

export function saveMemoCashNo(memoNo: string | number): void {
  try {
    storage.setText(memoCashNoKey(), String(memoNo));
  } catch (error) {
    warn(error);
  }
}

export async function getLocalMemoCashNo(): Promise<string | null> {
  try {
    return storage.getText(memoCashNoKey()) ?? null;
  } catch (error) {
    warn(error);
    return null;
  }
}

export function removeLocalMemoCashNo(): void {
  try {
    storage.remove(memoCashNoKey());
  } catch (error) {
    warn(error);
  }
}
