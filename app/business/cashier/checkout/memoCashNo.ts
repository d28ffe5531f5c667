import { UserInfoManager } from '@/login/UserInfoManager';
import { notes } from '@/platform/notes';

// The memo orders that this person has taken out. When the app ends before they are given back, the next start does it.

const memoCashNoKey = (): string => `MemoCashNo${UserInfoManager.getInstance().getPersonId()}`;

/** Stands behind a number: in another stall nothing can be given back. Older notes have none. */
const stallMark = (): string => `@${UserInfoManager.getInstance().getStallId()}`;

const isOfStall = (note: string): boolean => !note.includes('@') || note.endsWith(stallMark());
const numberOf = (note: string): string => note.split('@')[0];

/** Of all stalls. Mostly there is one. More have a comma between them. */
const readAll = (): string[] => notes.getText(memoCashNoKey())?.split(',') ?? [];

const read = (): string[] => readAll().filter(isOfStall).map(numberOf);

export const getLocalMemoCashNo = async (): Promise<string | null> => read().join() || null;

export const isMemoNoted = (memoNo: string | number): boolean => read().includes(String(memoNo));

export function saveMemoCashNo(memoNo: string | number): void {
  if (!isMemoNoted(memoNo)) notes.setText(memoCashNoKey(), [...readAll(), `${memoNo}${stallMark()}`].join());
}

export function removeLocalMemoCashNo(memoNo: string | number): void {
  const others = readAll().filter((note) => !isOfStall(note) || numberOf(note) !== String(memoNo));
  if (others.length > 0) notes.setText(memoCashNoKey(), others.join());
  else notes.remove(memoCashNoKey());
}
