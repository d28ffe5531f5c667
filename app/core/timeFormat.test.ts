/*
 * Checks the date helpers against fixed moments in local time. The clock is faked before each test
 * and the hour at which the business day begins is mocked where it matters, so results depend
 * neither on the day of the run nor on a login. Tables cover the pure conversions; the tests that
 * read the current time call the helpers inside their bodies, where the fake clock is running.
 */
import { UserInfoManager } from '../login/UserInfoManager';
import { getBusinessToday, getStartAndEndTimeDesc, timeFormat } from './timeFormat';

/** Month counts from 1 here. */
const on = (year: number, month: number, day: number, hour = 0, minute = 0, second = 0) =>
  new Date(year, month - 1, day, hour, minute, second).getTime();

/**
 * Replaces the method on the shared instance that `timeFormat` asks as well. The value stays until
 * the next call, so a test that depends on it sets its own.
 */
const startHour = (hour: number | undefined) =>
  jest.spyOn(UserInfoManager.getInstance(), 'getBusinessHours').mockReturnValue(hour);

beforeEach(() => {
  jest.useFakeTimers();
  // A Thursday.
  jest.setSystemTime(on(2026, 3, 5, 10, 30, 15));
});
afterEach(() => jest.useRealTimers());

// Before the starting hour it is still yesterday, at the same time of day: 03:20 on 1 March with
// hour 5 gives 03:20 on 28 February. At exactly 5 the new day has begun, and with 0 or no hour
// nothing moves.
test.each<[number | undefined, number, number]>([
  [6, on(2026, 3, 9, 23), on(2026, 3, 9, 23)],
  [6, on(2026, 3, 9, 1), on(2026, 3, 8, 1)],
  [5, on(2026, 3, 1, 3, 20), on(2026, 2, 28, 3, 20)],
  [5, on(2026, 3, 9, 5), on(2026, 3, 9, 5)],
  [0, on(2026, 3, 9, 0, 5), on(2026, 3, 9, 0, 5)],
  [undefined, on(2026, 3, 9, 0, 5), on(2026, 3, 9, 0, 5)],
])('business day that begins at %p', (hour, now, expected) => {
  startHour(hour);
  jest.setSystemTime(now);
  expect(getBusinessToday().getTime()).toBe(expected);
});

// Only hour 0 shortens the end: midnight of the 6th reads as 24:00 of the 5th, and an end on the
// same day loses its date. An unknown hour counts as one that isn't midnight.
test.each([
  [0, on(2026, 3, 5, 8), on(2026, 3, 6), '2026-03-05 24:00'],
  [0, on(2026, 3, 5, 8), on(2026, 3, 5, 9, 5), '09:05'],
  [0, on(2026, 3, 5, 8), on(2026, 3, 6, 1), '2026-03-06 01:00'],
  [4, on(2026, 3, 5, 8), on(2026, 3, 6), '2026-03-06 00:00'],
  [4, on(2026, 3, 5, 8), on(2026, 3, 5, 9, 5), '2026-03-05 09:05'],
  [undefined, on(2026, 3, 5, 8), on(2026, 3, 6), '2026-03-06 00:00'],
])('end of a period with business hour %p', (hour, start, end, secondDayDesc) => {
  startHour(hour);
  expect(getStartAndEndTimeDesc(start, end)).toEqual({ firstDayDesc: '2026-03-05 08:00', secondDayDesc });
});

// The helpers in these rows run while the table is built, before `beforeEach` fakes the clock.
// Each row therefore has to pass its own time; one that relied on now would get the real date.
// Mind the two ways of counting weekdays: 7 is Saturday for `getPreviousMonthLastDayWeek` but
// Sunday for `getCurrentWeek`.
test.each<[string, unknown, unknown]>([
  ['Monday before a Sunday', timeFormat.getWeekStartDate(on(2026, 3, 8, 12)), on(2026, 3, 2)],
  ['the same by fixed days', timeFormat.getCurrentWeekFirstDayTimeStamp(on(2026, 3, 8, 12)), on(2026, 3, 2)],
  ['Sunday after a Monday', timeFormat.getWeekEndDate(on(2026, 3, 2, 12)), on(2026, 3, 9) - 1],
  ['next midnight over a month end', timeFormat.getEndDate(on(2026, 2, 28, 9)), on(2026, 3, 1)],
  ['three days back', timeFormat.NDayPrevZeroClock(3, on(2026, 3, 2, 9)), on(2026, 2, 27)],
  ['first of the month', timeFormat.getCurrentMonthFirstDayTimeStamp(on(2026, 2, 28, 9)), on(2026, 2, 1)],
  ['February 2000', timeFormat.getMonthTotalDayByYearAndMonth(2000, 2), 29],
  ['February 1900', timeFormat.getMonthTotalDayByYearAndMonth(1900, 2), 28],
  ['April', timeFormat.getMonthTotalDayByYearAndMonth(2026, 4), 30],
  ['days of the month before March', timeFormat.getPreviousMonthLastDay(on(2026, 3, 31)), 28],
  ['weekday of 28 February, a Saturday', timeFormat.getPreviousMonthLastDayWeek(on(2026, 3, 31)), 7],
  ['weekday of a Sunday', timeFormat.getCurrentWeek(on(2026, 3, 8)), 7],
  ['its word', timeFormat.getCurrentWeekText(on(2026, 3, 8)), '周日'],
  ['365 days on', timeFormat.getNextYearTimeStamp(on(2024, 1, 1, 9)).getTime(), on(2024, 12, 31, 9)],
  ['empty separator', timeFormat.handleFullTimeSpacer(on(2026, 3, 5, 8, 3, 9), ''), '2026-03-05 08:03:09'],
  ['a separator', timeFormat.handleTimeNoYearBySpacer(on(2026, 3, 5, 8, 3), '/'), '03/05 08:03'],
  ['last day of an exclusive end', timeFormat.handleEndTimeNoHourBySpacer(on(2026, 3, 1)), '2026-02-28'],
  ['month and day', timeFormat.handleEndTimeNoYearNoHourBySpacer(on(2026, 3, 5)), '03月05日'],
  ['range', timeFormat.getTimeText(on(2026, 3, 5), on(2026, 11, 9)), '03-05 ~ 11-09'],
  ['half hour', timeFormat.getCurrentMinutesHalf(on(2026, 3, 5, 10, 30)), '30'],
  ['not the half hour', timeFormat.getCurrentMinutesHalf(on(2026, 3, 5, 10, 31)), '0'],
])('%s', (_what, result, expected) => {
  expect(result).toBe(expected);
});

test('months back run on when the day does not exist', () => {
  jest.setSystemTime(on(2026, 3, 31, 10));
  // 31 February runs on by three days to 3 March, so day and month are both 3.
  // `getCurrentDateTimeNMonth` then adds a day, which gives the 4th.
  expect([timeFormat.getDateByPreviousMonth(1), timeFormat.getMonthByPreviousMonth(1)]).toEqual([3, 3]);
  expect(timeFormat.getCurrentDateTimeNMonth(1)).toBe(on(2026, 3, 4));
  expect(timeFormat.getYearByPreviousMonth(3)).toBe(2025);
});

test('words relative to now', () => {
  const { getOrderTitle, isStartDateText, isEndDateText, isOver24OClock } = timeFormat;
  expect(timeFormat.getHowManyDayFromNow(Date.now() - 36 * 3_600_000)).toBe(1);
  // The week began on Monday, 2 March, and the one before on 23 February, so 22 February gets the
  // fallback.
  expect([on(2026, 3, 2), on(2026, 3, 1), on(2026, 2, 22)].map((time) => getOrderTitle(time, '2月'))).toEqual(
    ['本周', '上周', '2月'],
  );
  expect(isStartDateText(on(2026, 3, 5), on(2026, 3, 6))).toBe('今天');
  // The period ended at midnight, before the faked 10:30, so now is no longer inside it.
  expect(isStartDateText(on(2026, 3, 4), on(2026, 3, 5))).toBe('昨天');
  expect(isEndDateText(on(2026, 3, 6), on(2026, 3, 5))).toBe('明天');
  expect(isOver24OClock(on(2026, 3, 5), on(2026, 3, 6))).toBe(false);
  expect(isOver24OClock(on(2026, 3, 3), on(2026, 3, 4))).toBe(false);
  // Ends at 04:00 tomorrow, past the next midnight, so it is neither within today nor over.
  expect(isOver24OClock(on(2026, 3, 5, 4), on(2026, 3, 6, 4))).toBe(true);
});

// Today is 03-05. An end of today is named only if the start was another day, and an end that is
// neither today nor tomorrow stays empty.
test.each([
  [on(2026, 3, 4), on(2026, 3, 5), '昨天', '今天'],
  [on(2026, 3, 5), on(2026, 3, 5, 20), '今天', ''],
  [on(2026, 3, 5), on(2026, 3, 6), '今天', '明天'],
  [on(2026, 3, 1), on(2026, 3, 3), '03-01', ''],
])('batch period', (start, end, startText, endText) => {
  expect(timeFormat.getBatchStartAndEndTimeDescText(start, end)).toEqual({ startText, endText });
});
