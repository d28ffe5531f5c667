import type { Books } from '../books';
import { booksOf, type Call } from '../call';
import type { Shift, ShiftDocument, ShiftEntry } from './Shift';

// Every document is entered in a shift as it is booked. Whatever is told of shifts is read from these entries.

/** Where something is entered. */
type Place = Pick<ShiftEntry, 'isCorrection'> & { shift: Shift };

const numberOf = (document: ShiftDocument): string | number => {
  if ('uuid' in document) return document.uuid;
  return 'orderNo' in document ? document.orderNo : document.id;
};

export const findOpenShift = ({ shifts }: Books, personId: number): Shift | undefined =>
  shifts.find((shift) => shift.personId === personId && shift.handTime === undefined);

/** Somebody has booked something that isn't handed over yet. */
export const isInUse = ({ handTime, entries }: Shift): boolean =>
  handTime === undefined && entries.length > 0;

/** The first document begins a shift. */
function ownShift(call: Call): Shift {
  const books = booksOf(call);
  const { personId } = call.session;
  const open = findOpenShift(books, personId);
  // Whatever was in it may have been undone.
  if (open?.entries.length === 0) open.startTime = call.now;
  if (open) return open;
  const id = books.shifts.length + 1;
  const shift: Shift = { id, personId, startTime: call.now, entries: [], corrected: [] };
  books.shifts.push(shift);
  return shift;
}

/** Enters a document, in the place of another one if `unbook` has told it. Only when nothing can refuse it any more. */
export function book(call: Call, document: ShiftDocument, place?: Place): void {
  const { shift, isCorrection } = place ?? { shift: ownShift(call), isCorrection: false };
  shift.entries.push({ document, sign: 1, isCorrection });
  if ('isReturn' in document && document.isReturn) shift.corrected.push(document.orderNo);
  booksOf(call).shiftsByDocument.set(numberOf(document), shift);
}

/**
 * Takes a document out of its shift. A closed shift stays as it is: the document then counts the other way in that of
 * the caller. So does what is older than all shifts. Tells where to enter what takes its place.
 */
export function unbook(call: Call, document: ShiftDocument): Place {
  const number = numberOf(document);
  const holder = booksOf(call).shiftsByDocument.get(number);
  const entry = holder?.entries.findLast((one) => one.sign === 1 && numberOf(one.document) === number);
  const isOpen = holder !== undefined && holder.handTime === undefined;
  const shift = isOpen ? holder : ownShift(call);
  if (isOpen && entry) shift.entries.splice(shift.entries.indexOf(entry), 1);
  // As it was booked: by now the document may be another one of the same number.
  else shift.entries.push({ document: entry?.document ?? document, sign: -1, isCorrection: true });
  if ('isReturn' in document && !document.isSlip) shift.corrected.push(document.orderNo);
  return { shift, isCorrection: !isOpen || entry?.isCorrection === true };
}

/** The id of the closed shift that a document is in, else 0. */
export function handIdOf({ shiftsByDocument }: Books, number: string | number): number {
  const shift = shiftsByDocument.get(number);
  return shift?.handTime === undefined ? 0 : shift.id;
}
