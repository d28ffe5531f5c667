import dayjs, { type Dayjs } from 'dayjs';
import type { Id, Maybe } from './api/types';

/** A time as replies hold it: milliseconds, these as text, or a date as text. Nothing when there is none. */
export function readTime(time: Maybe<Id>): Dayjs | undefined {
  const stamp = /^\d+$/.test(String(time)) ? Number(time) : time;
  const read = dayjs(stamp);
  return stamp && read.isValid() ? read : undefined;
}

/** The same in milliseconds; 0 when there is none. Quick for what mostly comes, since long lists need it, too. */
export const readStamp = (time: Maybe<Id>): number =>
  typeof time === 'number' ? time : (readTime(time)?.valueOf() ?? 0);

/** As pages tell it; empty when there is none. */
export const showTime = (time: Maybe<Id>, pattern = 'YYYY-MM-DD HH:mm'): string =>
  readTime(time)?.format(pattern) ?? '';

/** The same; the year only when it is another one. */
export const showShortTime = (time: Maybe<Id>): string =>
  showTime(time, readTime(time)?.isSame(dayjs(), 'year') ? 'MM-DD HH:mm' : undefined);

/** The time that a text in `TimeHourFormat` stands for. The date library can't read its own Chinese. */
export function readTimeHour(text: string): Date | undefined {
  const [year, month, day, hour, minute] = (text.match(/\d+/g) ?? []).map(Number);
  return minute === undefined ? undefined : new Date(year, month - 1, day, hour, minute);
}
