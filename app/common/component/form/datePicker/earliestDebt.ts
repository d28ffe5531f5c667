import dayjs from 'dayjs';
import { readTimeHour } from '@/core/readTime';

/** Debts from before are rarely older; a slip that is stays where it is. */
const YEARS_BACK = 5;

/** The first moment that a debt can be dated to. `value` is its present time, as `TimeHourFormat` writes it. */
export function earliestDebt(value: string): Date {
  const usual = dayjs().subtract(YEARS_BACK, 'year').startOf('day').toDate();
  const present = readTimeHour(value);
  return present && present < usual ? present : usual;
}
