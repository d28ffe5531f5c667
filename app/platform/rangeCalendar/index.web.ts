/*
 * Passes requests on to `draw`, and does nothing until that is set.
 */
import type { RangeCalendar } from './types';

export type { CalendarRequest, ChosenDays } from './types';

export const rangeCalendar: RangeCalendar = {
  open: (request) => rangeCalendar.draw?.(request),
};
