import dayjs from 'dayjs';
import { TimeHourFormat } from '@/core/constants';
import { readTimeHour } from '@/core/readTime';
import { UserInfoManager } from '@/login/UserInfoManager';
import { notes } from '@/platform/notes';

/** One for all stalls of a person. */
const storageKey = () => `CreditInputTime-680-${UserInfoManager.getInstance().getPersonId()}`;

/** Remembers the time of a credit slip for the next one; without one, nothing. The labels of a wheel will do, too. */
export function saveCreditInputTime(time?: string | readonly string[] | null): void {
  const read = readTimeHour([time ?? ''].flat().join(''));
  if (read) notes.setText(storageKey(), dayjs(read).format(TimeHourFormat));
  else notes.remove(storageKey());
}

/** As `TimeHourFormat` writes it. */
export const getCreditInputTime = (): string | undefined => notes.getText(storageKey());
