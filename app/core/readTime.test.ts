/*
 * Checks how stamps, texts and missing times are shown, with and without the year.
 */
import { showShortTime, showTime } from './readTime';

/**
 * Local parts, with month 2 for March, so the expected text doesn't hang on the time zone.
 */
const march = new Date(2020, 2, 4, 5, 6).getTime();

test.each([
  [march, '2020-03-04 05:06'],
  [String(march), '2020-03-04 05:06'],
  ['2020-03-04 05:06:07', '2020-03-04 05:06'],
  // Nothing comes in all kinds of forms, and never means now.
  [0, ''],
  ['0', ''],
  ['', ''],
  [null, ''],
  [undefined, ''],
])('%p is told as %p', (time, text) => {
  expect(showTime(time)).toBe(text);
  expect(showShortTime(time)).toBe(text);
});

test('names the year only when it is another one', () => {
  expect(showShortTime(`${new Date().getFullYear()}-03-04 05:06:07`)).toBe('03-04 05:06');
});
