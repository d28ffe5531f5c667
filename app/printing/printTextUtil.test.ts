/*
 * Pins down how text is measured, padded, broken and shortened when Chinese characters take two
 * columns and big letters double that.
 */
import { FONT_SIZE, PRINT_ALIGN } from '../platform/printers/textStyle';
import { countStrLength, cutOmit, fillingStrWithBlank, spliceStrToArray } from './printTextUtil';

const { big } = FONT_SIZE;

test.each([
  ['abc', undefined, 3],
  ['买家', undefined, 4],
  ['买家', big, 8],
  ['', undefined, 0],
  [null, undefined, 0],
])('%s takes its columns', (text, font, columns) => {
  expect(countStrLength(text, font)).toBe(columns);
});

test('cells are padded to their width', () => {
  // The text takes 6 columns, two for each Chinese character and one for each other sign, which
  // leaves 9 blanks.
  expect(fillingStrWithBlank('单价:5', 15, PRINT_ALIGN.left)).toBe(`单价:5${' '.repeat(9)}`);
  expect(fillingStrWithBlank('单价:5', 15, PRINT_ALIGN.right)).toBe(`${' '.repeat(9)}单价:5`);
  expect(fillingStrWithBlank('abc', 8, PRINT_ALIGN.left, big)).toBe('abc ');
  // Big "ab" takes 4 of 9 columns. The 5 left need 2.5 big blanks, rounded up to 3, so the cell
  // ends one column wider than asked.
  expect(fillingStrWithBlank('ab', 9, PRINT_ALIGN.left, big)).toBe('ab   ');
  expect(fillingStrWithBlank('abcdef', 4)).toBe('abcdef');
});

test('long cells go on in the next row, and no character is torn', () => {
  // Seven characters fill 14 of 15 columns; an eighth would need 16.
  expect(spliceStrToArray('菜'.repeat(15), 15).map(({ length }) => length)).toEqual([7, 7, 1]);
  expect(spliceStrToArray('小计:99.50(包)(补)', 17)).toEqual(['小计:99.50(包)(补', ')']);
  // The emoji doesn't fit beside "ab", so it moves on whole.
  expect(spliceStrToArray('ab🍅', 5)).toEqual(['ab', '🍅']);
  expect(spliceStrToArray('', 5)).toEqual([]);
});

test('long names are shortened', () => {
  expect(cutOmit('ABCDEFG', 3)).toBe('ABC…');
  expect(cutOmit('AB', 3)).toBe('AB');
  // The first character is two UTF-16 units long, so cutting by units would split it.
  expect(cutOmit('𠮷野家', 1)).toBe('𠮷…');
  expect(cutOmit('ABC', 0)).toBe('ABC');
  expect(cutOmit(null, 3)).toBe('');
});
