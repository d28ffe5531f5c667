import { type Call, stallRecord } from '../call';
import { startOfDay } from './days';

const HOUR = 3_600_000;

/** How long after midnight the stall's day begins. Whatever it counts by days goes by it. */
export const businessShift = (call: Call): number =>
  stallRecord(call, call.session.stallId).businessHours * HOUR;

/** When the stall's day began in which something has happened. */
export function startOfDayAt(call: Call, time: number): number {
  const shift = businessShift(call);
  return startOfDay(time - shift) + shift;
}

/** When the stall's day has begun, or one of so many days before. */
export function startOfBusinessDay(call: Call, daysBack = 0): number {
  const shift = businessShift(call);
  return startOfDay(call.now - shift, daysBack) + shift;
}

/** The app names a day by any time of its date. */
export const businessDayOf = (call: Call, time: number): { start: number; end: number } => ({
  start: startOfDay(time) + businessShift(call),
  end: startOfDay(time, -1) + businessShift(call),
});

/** The stall's month in which something has happened, or one of the months after it. */
export function startOfBusinessMonth(call: Call, time = call.now, monthsOn = 0): number {
  const shift = businessShift(call);
  const today = new Date(time - shift);
  return new Date(today.getFullYear(), today.getMonth() + monthsOn).getTime() + shift;
}
