import type { StallOpening } from '../StallOpening';
import type { MoneyEntry } from './MoneyEntry';
import type { Shift } from './Shift';

/** The demo stalls have closed their accounts after yesterday's market. */
const HAND_OVER_AGO = 12 * 3_600_000;

export interface ShiftBooks {
  /** When somebody last handed over: nothing can be booked before. */
  lastHandOver: number;
  /** In the order in which they began. */
  shifts: Shift[];
  /** The shift of each document that is or was in one, by its number. */
  shiftsByDocument: Map<string | number, Shift>;
  moneyEntries: Map<number, MoneyEntry>;
}

export const createShiftBooks = ({ now }: StallOpening): ShiftBooks => ({
  lastHandOver: now - HAND_OVER_AGO,
  shifts: [],
  shiftsByDocument: new Map(),
  moneyEntries: new Map(),
});
