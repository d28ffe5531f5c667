/*
 * Runs the helpers on small inputs with results written out by hand: grouping by pinyin letter,
 * sums typed with operators, display of numbers, and a few helpers for times, lists and
 * identifiers. The conversion and the storage are the real modules, so what one test loads or
 * stores is there for the next.
 */
import { storage } from '../platform/storage';
import {
  calculateWithCustomOperators,
  isJson,
  math,
  splitAtLastOccurrence,
  splitWithOperators,
} from './math';
import { loadPinyin } from './pinyin';

/**
 * The last two have no text under `name` and must appear in no section.
 */
const staff = [
  { name: '王五' },
  { name: 'apple' },
  { name: '3号' },
  { name: '%xx' },
  { name: '李', stallManager: true },
  { name: '吴' },
  { name: '' },
  { phone: '138' },
];
const titles = (sections: { title: string; data: object[] }[]) =>
  sections.map(({ title, data }) => [title, ...data.map((item) => ('name' in item ? item.name : '?'))]);

/**
 * The manager's title is a space, which sorts before digits and letters.
 */
const grouped = [
  [' ', '李'],
  ['3', '3号'],
  ['A', 'apple'],
  ['W', '王五', '吴'],
  ['#', '%xx'],
];

// Has to run before any other test loads the conversion, or its first half would no longer show
// the state without it.
test('sections are the same before and after the conversion has been fetched', async () => {
  expect(titles(math.transformDataToArray(staff, 'name'))).toEqual(grouped);
  await loadPinyin();
  expect(titles(math.transformDataToArray(staff, 'name'))).toEqual(grouped);
});

// The percent sign sorts before the digits, and the manager stands under the letter of his name.
test('the variant without places of their own for managers and symbols', async () => {
  expect(titles(await math.asynTransformDataToArray(staff, 'name'))).toEqual([
    ['%', '%xx'],
    ['3', '3号'],
    ['A', 'apple'],
    ['L', '李'],
    ['W', '王五', '吴'],
  ]);
});

// An operator at the end is dropped, so "12+" gives 12. Equal ranks go from left to right:
// 12/3/2*5 is 4, then 2, then 10. A sign in front is refused.
test.each<[string | number | undefined, number | null]>([
  [undefined, 0],
  ['  ', 0],
  [5, 5],
  ['2+3×5', 17],
  ['12+', 12],
  ['2.5×3', 7.5],
  ['10-4-3', 3],
  ['2-3×4', -10],
  ['12/3/2*5', 10],
  ['05 + .5 + 1.', 6.5],
  ['-', null],
  ['×3', null],
  ['1+×2', null],
  ['1++', null],
  ['-3+5', null],
  ['1.2.3', null],
  ['(1+2)×3', null],
  ['alert(1)', null],
])('%p comes to %p', (typed, value) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(calculateWithCustomOperators(typed)).toBe(value);
});

test('cuts at operators', () => {
  expect(splitAtLastOccurrence('12+3×4.5', ['+', '×'])).toEqual(['12+3×', '4.5']);
  expect(splitAtLastOccurrence('45', ['+', '×'])).toEqual(['', '45']);
  expect(splitWithOperators('12+3×4', ['+', '×'])).toEqual(['12', '+', '3', '×', '4']);
  expect(splitWithOperators('3××', ['+', '×'])).toEqual(['3', '×', '×']);
});

test.each([
  [1234567, '1,234,567'],
  [999, '999'],
  [0, '0'],
  [null, ''],
  [{}, ''],
  ['-1234567.8901', '-1,234,567.8901'],
  [-123456, '-123,456'],
  ['0.00', '0.00'],
  ['0.5', '0.5'],
  ['abc', '0'],
])('%p shows as "%s"', (value, text) => {
  expect(math.digitalThreePointDisplay(value)).toBe(text);
});

test('times, lists and identifiers', () => {
  // Months count from 0, so 2 is March.
  const time = new Date(2026, 2, 5, 8, 3, 9).getTime();
  // There is no form for mode 9, hence undefined.
  expect([0, 3, 5, 9].map((mode) => math.handleTime(time, mode))).toEqual([
    '2026-03-05 08:03:09',
    '03-05',
    '03-05 08:03',
    undefined,
  ]);
  // The number 1 and the text "1" are the same value here, and the first item stays.
  expect(math.uniqueObject([{ id: 1, n: 'a' }, { id: '1', n: 'b' }, { id: 2 }], 'id')).toEqual([
    { id: 1, n: 'a' },
    { id: 2 },
  ]);
  expect(math.sum([0.1, 0.2, 5])).toBe(5.3);
  expect(math.arrSort([{ n: 10 }, { n: 9 }], 'n')).toEqual([{ n: 9 }, { n: 10 }]);
  const list = [1];
  // Zero is a value and goes in, giving the new length 2; null leaves the list alone.
  expect([math.arrPushNotNull(list, 0), math.arrPushNotNull(list, null), list]).toEqual([2, null, [1, 0]]);
  expect(math.fixedZeroTo4Bit(7, 4)).toBe('0007');
  expect(math.fixedZeroTo4Bit('', 4)).toBe('0000');
  expect(math.fetchUUID()).toMatch(/^[0-9A-F]{8}(-[0-9A-F]{4}){3}-[0-9A-F]{12}$/);
  expect(['{"a":1}', '[]', 'null', '5', '{a', 5].map(isJson)).toEqual([
    true,
    true,
    false,
    false,
    false,
    false,
  ]);
});

test('one installation keeps its identifier', async () => {
  // Without a stored identifier the first call has to make one, and the second must find it.
  storage.remove('mac');
  const mac = await math.getMac();
  expect(mac).toMatch(/^[0-9A-F]{2}(:[0-9A-F]{2}){5}$/);
  expect(await math.getMac()).toBe(mac);
  expect(storage.getText('mac')).toBe(mac);
});
