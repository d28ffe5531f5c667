import dayjs from 'dayjs';
import { getBusinessToday } from '@/core/timeFormat';

/** In milliseconds. A page may have told of none. */
export interface SharedPeriod {
  startDate?: number;
  endDate?: number;
}

/** The period that a summary opens with; nothing where the page alone knows it. */
export function openedPeriod(time = 'day'): SharedPeriod | undefined {
  if (time === 'day') {
    const today = getBusinessToday().getTime();
    return { startDate: today, endDate: today };
  }
  if (time !== 'month') return undefined;
  return { startDate: dayjs().startOf('month').valueOf(), endDate: dayjs().endOf('month').valueOf() };
}

export function describePeriod({ startDate, endDate }: SharedPeriod): string {
  const [first, last] = [startDate, endDate].map((time) => dayjs(time).format('YYYY-MM-DD'));
  return startDate === endDate ? first : `${first}至${last}`;
}
