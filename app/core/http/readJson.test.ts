/*
 * Checks that nulls leave lists, nested ones too, while records and texts keep theirs.
 */
import { readJson } from './readJson';

test.each([
  ['[null, 1,\nnull]', [1]],
  ['{"a":null,"b":[{"c":null},null]}', { a: null, b: [{ c: null }] }],
  ['{"remark":"白菜,null [null]"}', { remark: '白菜,null [null]' }],
])('%s', (text, expected) => {
  expect(readJson(text)).toEqual(expected);
});
