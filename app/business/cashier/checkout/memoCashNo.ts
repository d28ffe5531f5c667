import { UserInfoManager } from '@/login/UserInfoManager';
import { notes } from '@/platform/notes';

// The memo orders that this person has taken out. When the app ends before they are given back, the next start does it.

const memoCashNoKey = (): string => `MemoCashNo${UserInfoManager.getInstance().getPersonId()}`;

/** Mostly there is one. More have a comma between them. */
export const getLocalMemoCashNo = async (): Promise<string | null> => notes.getText(memoCashNoKey()) ?? null;

const read = (): string[] => notes.getText(memoCashNoKey())?.split(',') ?? [];

export const isMemoNoted = (memoNo: string | number): boolean => read().includes(String(memoNo));

export function saveMemoCashNo(memoNo: string | number): void {
  if (!isMemoNoted(memoNo)) notes.setText(memoCashNoKey(), [...read(), memoNo].join());
}

export function removeLocalMemoCashNo(memoNo: string | number): void {
  const others = read().filter((other) => other !== String(memoNo));
  if (others.length > 0) notes.setText(memoCashNoKey(), others.join());
  else notes.remove(memoCashNoKey());
}
