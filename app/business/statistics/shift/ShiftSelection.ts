import type { Id } from '@/core/api/types';
import type { CommonParams } from '@/core/navigation/RouteParams';

/** The shift that somebody is working, until he hands over. */
export interface OpenShift {
  type: 'classesOnDutyEmploy';
  employUid: Id;
}

/** A shift that was handed over. */
export interface ClosedShift {
  handId: Id;
  employUid?: Id;
}

/** Several shifts that were handed over, as one. */
export interface MergedShifts {
  handIdList: Id[];
}

/** Which shifts a page is about. It is opened with them, and hands them on to the pages behind its figures. */
export type ShiftSelection = OpenShift | ClosedShift | MergedShifts;

/** The same with each part by name. An open shift wins over all ids, and `handIdList` over `handId`. */
export type ShiftParts = Partial<OpenShift & ClosedShift & MergedShifts>;

/** What a route holds of it: the rest is about the page that was opened, not about the next one. */
export function readSelection(params: ShiftSelection & CommonParams): ShiftSelection {
  const { type, employUid, handId, handIdList }: ShiftParts = params;
  // Pages take a parameter that is there for a given one.
  const parts = Object.entries({ type, employUid, handId, handIdList }).filter(([, part]) => part != null);
  return Object.fromEntries(parts) as unknown as ShiftSelection;
}

export const isOpenShift = (selection: ShiftSelection): selection is OpenShift =>
  'type' in selection && selection.type === 'classesOnDutyEmploy';

/** The ids of the shifts that were handed over; none for an open one. */
export function closedIds(selection: ShiftSelection): Id[] {
  const { handIdList, handId }: ShiftParts = selection;
  if (isOpenShift(selection)) return [];
  return handIdList ?? (handId === undefined ? [] : [handId]);
}

/** Names the shifts to hosted pages, as a part of their address. */
export const shiftScope = (selection: ShiftSelection): string =>
  isOpenShift(selection)
    ? `employUid=${selection.employUid}`
    : `handIdList=${closedIds(selection).join(',')}`;
