/** What a pinyin keyboard puts between letters that aren't a word yet: `b'c`, or on iPhones `b c` with a narrow blank. */
const betweenLetters = /[\s'’]/g;

/**
 * Looks for a text in others that are in small letters already: names as they were typed, and initials also while a pinyin
 * keyboard still writes them, as no initials hold such signs.
 */
export function createSearch(typed: string): (searched: string) => boolean {
  const wanted = typed.toLowerCase();
  const letters = wanted.replace(betweenLetters, '');
  const isPinyin = letters !== wanted && /^[a-z]+$/.test(letters);
  return (searched) => searched.includes(wanted) || (isPinyin && searched.includes(letters));
}
