import type { Maybe } from '@/core/api/types';

interface ReceiptTitle {
  /** Found parts of the name stand apart. */
  parts: { text: string; isFound: boolean }[];
  /** How many suppliers there are. */
  count: number;
}

/** The supplier that was searched for, else the first one. The search minds no letter case, the marks do. */
export function getReceiptTitle(names: Maybe<readonly Maybe<string>[]>, searched: string): ReceiptTitle {
  const all = (names ?? []).map((name) => name ?? '');
  const found =
    searched === '' ? undefined : all.find((name) => name.toLowerCase().includes(searched.toLowerCase()));
  const name = found ?? all[0] ?? '';
  const texts = found === undefined ? [name] : name.split(searched);
  const parts = texts.flatMap((text, index) => [
    ...(index > 0 ? [{ text: searched, isFound: true }] : []),
    ...(text === '' ? [] : [{ text, isFound: false }]),
  ]);
  return { parts, count: all.length };
}
