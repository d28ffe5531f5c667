// Numbers as market people say and write them: 12, 十二, 1百2, 三点五.

const CHINESE_DIGITS = '零一二三四五六七八九';

/** Characters of a whole number, for use in a pattern. */
export const NUMERALS = `0-9${CHINESE_DIGITS}两十百千万`;

/** Characters behind a decimal point, for use in a pattern. */
export const DIGITS = `0-9${CHINESE_DIGITS}`;

/** The first of each column applies first, and leaves nothing for the later ones of its kind. */
const multipliers: readonly [when: RegExp, change: (text: string) => string][] = [
  // 一百十五 is said for 一百一十五.
  [/百十/, (text) => text.replaceAll('百十', '百1十')],
  [/\d百\d十\d/, (text) => text.replace(/[百十]/g, '')],
  [/\d百\d十/, (text) => text.replaceAll('百', '').replaceAll('十', '0')],
  [/\d百0\d/, (text) => text.replaceAll('百', '')],
  // 一百五 is 150.
  [/\d百\d(?!\d)/, (text) => text.replace(/(\d)百(\d)(?!\d)/g, (_, hundreds, tens) => `${hundreds}${tens}0`)],
  [/\d百/, (text) => text.replaceAll('百', '00')],
  [/\d十\d/, (text) => text.replaceAll('十', '')],
  [/\d十/, (text) => text.replaceAll('十', '0')],
  [/十\d/, (text) => text.replaceAll('十', '1')],
  [/十/, (text) => text.replaceAll('十', '10')],
];

/** 0 for what isn't a plain number in the end: 千 and 万 are never converted. */
export function readSpokenNumber(spoken: string): number {
  let text = spoken
    .replace(/[零一二三四五六七八九]/g, (digit) => String(CHINESE_DIGITS.indexOf(digit)))
    .replaceAll('两', '2')
    .replace(/点儿?/g, '.');
  for (const [when, change] of multipliers) if (when.test(text)) text = change(text);
  return /^(0|[1-9]\d*)(\.\d{0,2})?$/.test(text) ? Number(text) : 0;
}
