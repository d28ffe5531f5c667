import type { Stall } from './demo/people';

/** What the parts of a stall's books are made from. */
export interface StallOpening {
  stall: Stall;
  now: number;
  /** How many goods and buyers the stall begins with. */
  goods: number;
  buyers: number;
}
