import type { Id, Maybe } from '@/core/api/types';
import { readTime } from '@/core/readTime';

const DAY = 'YYYY.MM.DD';

/** The days that a bill covers; a time that is missing is left out. */
export function billPeriod(startTime: Maybe<Id>, endTime: Maybe<Id>): string {
  const start = readTime(startTime);
  const end = readTime(endTime);
  if (!start || !end || start.isSame(end, 'day')) return (start ?? end)?.format(DAY) ?? '';
  return `${start.format(DAY)}-${end.format(start.isSame(end, 'year') ? 'MM.DD' : DAY)}`;
}
