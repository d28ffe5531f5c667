import type { StallOpening } from '../StallOpening';

/** The demo stalls have closed their accounts after yesterday's market. */
const HAND_OVER_AGO = 12 * 3_600_000;

export interface ShiftBooks {
  /** When the last shift's accounts were closed: nothing can be booked before. */
  lastHandOver: number;
}

export const createShiftBooks = ({ now }: StallOpening): ShiftBooks => ({
  lastHandOver: now - HAND_OVER_AGO,
});
