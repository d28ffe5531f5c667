import { pinyin } from 'pinyin-pro';

/** The first letter of each character's pinyin, by which the app sorts and finds names. */
export const firstLetters = (name: string): string =>
  pinyin(name, { pattern: 'first', toneType: 'none', type: 'array' }).join('').toLowerCase();
