import type { Repayment, SettledOrder } from '../records';
import type { MoneyEntry } from './MoneyEntry';

/** What moves money or makes credit. Collections of baskets are repayments, credit slips are orders. */
export type ShiftDocument = SettledOrder | Repayment | MoneyEntry;

export interface ShiftEntry {
  document: ShiftDocument;
  /** -1 for a document of a closed shift that was undone since. */
  sign: 1 | -1;
  /** It stands for one of a closed shift, which has counted the sale. */
  isCorrection: boolean;
}

/** What one person has booked, up to the hand-over. */
export interface Shift {
  /** Above 0. */
  id: number;
  personId: number;
  startTime: number;
  /** Missing while the shift is open. Then nothing of it changes any more. */
  handTime?: number;
  /** The token that it was handed over under. */
  handToken?: string;
  entries: ShiftEntry[];
  /** The numbers of orders that were returned, changed or made void in it, as they were then. */
  corrected: string[];
}
