import { UserInfoManager } from '../../../login/UserInfoManager';
import { notes } from '../../../platform/notes';

// The memo order that is being paid. When the app ends before the payment does, the next start gives it back.

const memoCashNoKey = (): string => `MemoCashNo${UserInfoManager.getInstance().getPersonId()}`;

export const saveMemoCashNo = (memoNo: string | number): void =>
  notes.setText(memoCashNoKey(), String(memoNo));

export const getLocalMemoCashNo = async (): Promise<string | null> => notes.getText(memoCashNoKey()) ?? null;

/** Once it was given back. By then another one may be noted. */
export function removeLocalMemoCashNo(memoNo: string | number): void {
  if (notes.getText(memoCashNoKey()) === String(memoNo)) notes.remove(memoCashNoKey());
}
