import { timeFormat } from '@/core/timeFormat';

const clockTime = (time: number): string => (time ? timeFormat.handleTimeNoYearNoMonthBySpacer(time) : '');

/** A business period, which may begin and end in the middle of a day; both ends in milliseconds, 0 for none. */
export function describePeriod(start: number, end: number): string {
  const today = timeFormat.currentDayZeroClock();
  if (start === today && end === timeFormat.tomorrowDayZeroClock()) return '今天';
  let firstDay = '';
  let lastDay = '';
  if (start && end) {
    const isBeyondToday = timeFormat.isOver24OClock(start, end);
    if (isBeyondToday) {
      firstDay = timeFormat.isStartDateText(start, end);
      lastDay = timeFormat.isEndDateText(end, start);
    } else firstDay = end < today ? '昨天' : '今天';
  }
  return [firstDay, clockTime(start), '至', lastDay, clockTime(end)].filter((part) => part !== '').join(' ');
}
