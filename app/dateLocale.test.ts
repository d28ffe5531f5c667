/*
 * Checks the Chinese locale through formatted texts, mostly at the edges between parts of the day,
 * where one minute changes the word.
 */
import dayjs from 'dayjs';
import { setChineseDates } from './dateLocale';

beforeAll(() => setChineseDates());

const at = (time: string) => dayjs(`2027-03-05T${time}`);

test.each([
  ['05:59', '凌晨5点59分'],
  ['08:59', '早上8点59分'],
  ['11:29', '上午11点29分'],
  ['12:29', '中午12点29分'],
  ['12:30', '下午12点30分'],
  ['18:00', '晚上6点00分'],
])('%s is %s', (time, text) => {
  expect(at(time).format('LLLL')).toBe(`2027年03月05日星期五${text}`);
});

test('calendar texts and distances', () => {
  const now = at('10:00');
  expect(now.subtract(1, 'day').calendar(now)).toBe('昨天10:00');
  // The fifth of March 2027 is a Friday, so three days on is Monday.
  expect(now.add(3, 'day').calendar(now)).toBe('下星期一10:00');
  expect(now.subtract(2, 'minute').from(now)).toBe('2分钟前');
});
