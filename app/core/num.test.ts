/*
 * Checks the helpers of `num` one call per row. The calls run while the table is built, so the
 * tests themselves only compare finished results.
 */
import { num } from './num';

// The long sum takes both ways through `num.sum`: 0.1, 0.2 and -0.05 are counted as 25 cents,
// while the text, the null, 0.005 and the two huge numbers go through `Big`, which gives 0.305.
// Together that is 0.555.
test.each<[string, unknown, unknown]>([
  ['0.1 + 0.2', num.plus(0.1, 0.2), 0.3],
  ['a long sum', num.sum([0.1, 0.2, '0.30', null, -0.05, 0.005, 1e21, -1e21]), 0.555],
  ['1,000 times 1.15', num.sum(Array(1000).fill(1.15)), 1150],
  ['10.1 - 5', num.minus(10.1, 5), 5.1],
  ['10 - 1 - 2 - 3.3', num.minus('10', 1, 2, 3.3), 3.7],
  ['1.1 × 3', num.times(1.1, 3), 3.3],
  ['an absent operand counts as 0', num.plus(undefined, 5), 5],
  ['so does a text that one is still typing', num.times('-', 5), 0],
  ['a trailing point is fine', num.plus('12.', 1), 13],
  ['1 ÷ 8', num.divide(1, 8), 0.125],
  ['a third, rounded', num.round(num.divide(10, 3), 2), 3.33],
  ['a half that binary numbers miss', num.round(1.005, 2), 1.01],
  ['a half below zero', num.round(-2.345, 2), -2.35],
  ['10.00 and 10', num.isEqual('10.00', 10), true],
  ['nothing is not positive', num.lessOrEqualZero(''), true],
  ['0.01 is', num.lessOrEqualZero('0.01'), false],
  ['12.5 has a fraction', num.isFloat(12.5), true],
  ['12 has none', num.isFloat(12), false],
  ['zeros behind', num.removeZero('12.50'), '12.5'],
  ['only zeros behind', num.removeZero('12.00'), '12'],
  ['zeros before the point', num.removeZero(100), '100'],
  ['no value', num.removeZero(undefined), ''],
  ['thousands', num.thousands(1234567), '1,234,567'],
  ['thousands of 0', num.thousands(0), '0'],
  ['decimals stay whole', num.thousands(-1234.5678), '-1,234.5678'],
  ['sign and unit stay', num.thousands('+12345.5元'), '+12,345.5元'],
  ['short number', num.fillAtLeast4Number(7), '0007'],
  ['long number', num.fillAtLeast4Number('12345'), '12345'],
])('%s', (_what, result, expected) => {
  // `toBe` allows no tolerance: plain binary addition of 0.1 and 0.2 would fail here.
  expect(result).toBe(expected);
});
