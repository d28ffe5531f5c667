import dayjs, { type Dayjs } from 'dayjs';

export interface TimeRange {
  earliest: Date;
  latest: Date;
  /** Minutes from one choice to the next. */
  step: number;
}

export interface DayChoices {
  first: Dayjs;
  names: string[];
}

export interface TimeChoices {
  hours: number[];
  minutes: number[];
  /** The time nearest to the wished one; its parts are in the lists. */
  chosen: Dayjs;
}

export const twoDigits = (value: number) => String(value).padStart(2, '0');

const numbers = (from: number, to: number, step = 1): number[] => {
  const list: number[] = [];
  for (let value = from; value <= to; value += step) list.push(value);
  return list;
};

function limits({ earliest, latest, step }: TimeRange): { first: Dayjs; last: Dayjs } {
  const start = dayjs(earliest);
  const end = dayjs(latest);
  const first = start.startOf('minute').minute(Math.ceil(start.minute() / step) * step);
  const last = end.startOf('minute').minute(Math.floor(end.minute() / step) * step);
  return { first: first.isBefore(start) ? first.add(step, 'minute') : first, last };
}

export function canChoose(range: TimeRange): boolean {
  const { first, last } = limits(range);
  return !first.isAfter(last);
}

export const hasDay = ({ earliest, latest }: TimeRange, time: Date): boolean =>
  !dayjs(time).isBefore(earliest, 'day') && !dayjs(time).isAfter(latest, 'day');

/** The days of the range. In some years there are so many that the date library would take too long to name them. */
export function dayChoices(range: TimeRange): DayChoices {
  const { first, last } = limits(range);
  const names: string[] = [];
  const day = first.startOf('day').toDate();
  for (; last.valueOf() >= day.getTime(); day.setDate(day.getDate() + 1)) {
    names.push(`${day.getFullYear()}年${twoDigits(day.getMonth() + 1)}月${twoDigits(day.getDate())}日`);
  }
  return { first: first.startOf('day'), names };
}

/** What the wheels beside the days offer while the wished time is chosen: only times inside the range. */
export function timeChoices(range: TimeRange, wished: Date): TimeChoices {
  const { first, last } = limits(range);
  const { step } = range;
  const wish = dayjs(wished).startOf('minute');
  const rounded = wish.minute(Math.floor(wish.minute() / step) * step);
  const chosen = rounded.isBefore(first) ? first : rounded.isAfter(last) ? last : rounded;

  const hours = numbers(
    chosen.isSame(first, 'day') ? first.hour() : 0,
    chosen.isSame(last, 'day') ? last.hour() : 23,
  );
  const minutes = numbers(
    chosen.isSame(first, 'hour') ? first.minute() : 0,
    chosen.isSame(last, 'hour') ? last.minute() : 59,
    step,
  );
  return { hours, minutes, chosen };
}
