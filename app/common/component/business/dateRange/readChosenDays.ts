import type { ChosenDays } from '@/platform/rangeCalendar';

/** What a calendar answers as JSON text; nothing when that isn't two days. */
export function readChosenDays(answer: unknown): ChosenDays | undefined {
  try {
    const days: unknown = JSON.parse(String(answer));
    if (!Array.isArray(days)) return undefined;
    const [first, last] = days.map(Number);
    return first > 0 && last > 0 ? [first, last] : undefined;
  } catch (error) {
    console.warn('A calendar has answered with something else than days', error);
    return undefined;
  }
}
