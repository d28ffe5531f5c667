import { CodeMappingCodePermission, Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration } from '../call';
import { permissionsOf } from '../demo/roles';
import { declined } from '../protocol';
import { findOpenShift, isInUse } from './journal';
import type { Shift } from './Shift';

/** How a stall hands over: by itself unless its configuration says one of these. */
const BY_HAND = '1';
const NEVER = '3';

export const handsOverByHand = (call: Call): boolean => configuration(call).config.handAccType === BY_HAND;

/** Somebody else has to hand over for those who may not, or who have left. */
export function handsOverAlone({ state, session }: Call, personId: number): boolean {
  const person = state.people.find((one) => one.personId === personId);
  const place = person?.memberships.find(({ stallId }) => stallId === session.stallId);
  const right = CodeMappingCodePermission[Permission.PERMISSION_HAND_ACCOUNT];
  return place?.enable === true && permissionsOf(place.roles).includes(right);
}

function close(call: Call, shift: Shift, time: number): void {
  const books = booksOf(call);
  shift.handTime = time;
  books.lastHandOver = Math.max(books.lastHandOver, time);
}

/** Closes what a person has booked up to now. Whoever has missed the answer gets it again. */
export function handOver(call: Call, personId: number): number {
  const books = booksOf(call);
  const { idempotentToken, now } = call;
  const known = books.shifts.find(({ handToken }) => idempotentToken !== '' && handToken === idempotentToken);
  if (known) return known.id;
  if (!handsOverByHand(call)) throw declined('商行未开启手动交账');
  const shift = findOpenShift(books, personId);
  if (!shift || !isInUse(shift)) throw declined('当前班次没有账目，无需交账');
  close(call, shift, now);
  shift.handToken = idempotentToken;
  return shift.id;
}

/** Half past nine in the evening, as the app says it. */
function nextClosingTime(time: number): number {
  const day = new Date(time);
  const closing = day.setHours(21, 30, 0, 0);
  return closing > time ? closing : day.setDate(day.getDate() + 1);
}

/** Where shifts end by themselves, those end that should have by now. Call it before anything is booked or told. */
export function closeOverdueShifts(call: Call): void {
  const { state, session, now } = call;
  const books = state.books.get(session.stallId);
  if (!books) return;
  const overdue = books.shifts.filter((shift) => isInUse(shift) && nextClosingTime(shift.startTime) <= now);
  if (overdue.length === 0 || [BY_HAND, NEVER].includes(configuration(call).config.handAccType)) return;
  for (const shift of overdue) close(call, shift, nextClosingTime(shift.startTime));
}
