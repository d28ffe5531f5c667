import dayjs, { type Dayjs } from 'dayjs';

export interface TimeRange {
  earliest: Date;
  latest: Date;
  /** Minutes from one choice to the next. */
  step: number;
}

export interface TimeChoices {
  days: Dayjs[];
  hours: number[];
  minutes: number[];
  /** The time nearest to the wished one; its parts are in the lists. */
  chosen: Dayjs;
}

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

/** What the three wheels offer while the wished time is chosen: only times inside the range. */
export function timeChoices(range: TimeRange, wished: Date): TimeChoices {
  const { first, last } = limits(range);
  const { step } = range;
  const wish = dayjs(wished).startOf('minute');
  const rounded = wish.minute(Math.floor(wish.minute() / step) * step);
  const chosen = rounded.isBefore(first) ? first : rounded.isAfter(last) ? last : rounded;

  const days: Dayjs[] = [];
  for (let day = first.startOf('day'); !day.isAfter(last); day = day.add(1, 'day')) days.push(day);
  const hours = numbers(
    chosen.isSame(first, 'day') ? first.hour() : 0,
    chosen.isSame(last, 'day') ? last.hour() : 23,
  );
  const minutes = numbers(
    chosen.isSame(first, 'hour') ? first.minute() : 0,
    chosen.isSame(last, 'hour') ? last.minute() : 59,
    step,
  );
  return { days, hours, minutes, chosen };
}
