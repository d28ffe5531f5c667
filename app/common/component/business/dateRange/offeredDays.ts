import dayjs from 'dayjs';
import type { CalendarRequest } from '@/platform/rangeCalendar';

/** Days are written as their first moment, in milliseconds. */
export type Day = number;

/** What the user has chosen so far. */
export type Picked = readonly [] | readonly [first: Day] | readonly [first: Day, last: Day];

const startOf = (time: dayjs.ConfigType): Day => dayjs(time).startOf('day').valueOf();

/** The first and the last day that can be chosen; without other limits the last one is today. */
export function offeredDays({ maxDate, maxMonth, limitMonth }: CalendarRequest): [first: Day, last: Day] {
  const today = dayjs();
  const limits = [
    ...(maxDate ? [startOf(maxDate)] : []),
    ...(maxMonth ? [startOf(today.add(maxMonth, 'month').endOf('month'))] : []),
  ];
  return [
    limitMonth > 0 ? startOf(today.subtract(limitMonth, 'month')) : Number.NEGATIVE_INFINITY,
    limits.length > 0 ? Math.min(...limits) : startOf(today),
  ];
}

/** The ends can be tapped in any order. After both a further tap begins anew. */
export function pickDay(picked: Picked, day: Day): Picked {
  if (picked.length !== 1) return [day];
  return picked[0] <= day ? [picked[0], day] : [day, picked[0]];
}

export const countDays = ([first, last = first]: readonly Day[]): number =>
  dayjs(last).diff(first, 'day') + 1;

/** The weeks that show a month, each from Monday to Sunday. Days of other months are missing. */
export function weeksOf(month: dayjs.Dayjs): (Day | undefined)[][] {
  const before = (month.startOf('month').day() + 6) % 7;
  return Array.from({ length: 6 }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const date = week * 7 + weekday - before + 1;
      return date >= 1 && date <= month.daysInMonth() ? startOf(month.date(date)) : undefined;
    }),
  );
}
