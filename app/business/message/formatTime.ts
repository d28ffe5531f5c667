import dayjs from 'dayjs';
import type { Id, Maybe } from '@/core/api/types';

/** Times come as milliseconds, as their digits or as a written date. */
const read = (time: Id) => dayjs(Number(time) || time);

export function formatTime(time: Maybe<Id>, pattern: string): string {
  return time ? read(time).format(pattern) : '';
}

/** Names the year only when it is another one. */
export function formatMessageTime(time: Maybe<Id>): string {
  const isThisYear = time && read(time).isSame(dayjs(), 'year');
  return formatTime(time, isThisYear ? 'MM-DD HH:mm' : 'YYYY-MM-DD HH:mm');
}
