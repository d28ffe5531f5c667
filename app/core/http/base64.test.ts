/*
 * Checks the hand-written Base64 against Node's Buffer; lengths from 0 to 69 meet each remainder
 * of three, and so each padding.
 */
import { randomBytes } from 'node:crypto';
import { fromBase64, toBase64 } from './base64';

test('agrees with the platform on every length and byte', () => {
  for (let length = 0; length < 70; length++) {
    const bytes = randomBytes(length);
    expect(toBase64(bytes)).toBe(bytes.toString('base64'));
    expect([...fromBase64(bytes.toString('base64'))]).toEqual([...bytes]);
  }
});

test('skips white space and refuses everything else', () => {
  expect([...fromBase64('QU\r\nJD ')]).toEqual([65, 66, 67]);
  // Five digits leave one over, '=' stands before a digit, '-' is not in the alphabet, and the
  // last text lies beyond the table.
  for (const text of ['QUJDR', 'QU=D', 'QU-D', '张三啊啊']) expect(() => fromBase64(text)).toThrow();
});
