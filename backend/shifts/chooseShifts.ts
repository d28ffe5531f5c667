import { booksOf, type Call } from '../call';
import { badInput, type JsonRecord } from '../protocol';
import { findOpenShift } from './journal';
import { requireShiftRight } from './requireShiftRight';
import type { Shift } from './Shift';

/** The closed shifts that a request names in one of the app's ways; none if it names a person. */
function readIds({ handIdList, dutyOperateList, handId }: JsonRecord): number[] | undefined {
  if (Array.isArray(handIdList)) return handIdList.map(Number);
  if (Array.isArray(dutyOperateList)) return dutyOperateList.map((shift: JsonRecord) => Number(shift.handId));
  return Number(handId) > 0 ? [Number(handId)] : undefined;
}

/** What a request is about: closed shifts, or the open one of a person, which is missing until something is booked. */
export function chooseShifts(call: Call, body: JsonRecord = call.body): Shift[] {
  const books = booksOf(call);
  const ids = readIds(body);
  if (!ids) {
    requireShiftRight(call, body.employUid);
    return [findOpenShift(books, Number(body.employUid)) ?? []].flat();
  }
  return [...new Set(ids)].map((id) => {
    const shift = books.shifts.find((one) => one.id === id);
    if (!shift) throw badInput('交账记录不存在');
    requireShiftRight(call, shift.personId);
    return shift;
  });
}

/** From the first document to the last hand-over; an open shift goes on until now. */
export const periodOf = ({ now }: Call, shifts: readonly Shift[]) => ({
  startTime: shifts.length > 0 ? Math.min(...shifts.map(({ startTime }) => startTime)) : 0,
  endTime: shifts.length > 0 ? Math.max(...shifts.map(({ handTime = now }) => handTime)) : now,
});
