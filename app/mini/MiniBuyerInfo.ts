/** The buyer of an order or a credit slip; `personId` 0 is the temporary buyer. */
export interface MiniBuyerInfo {
  personId?: number;
  name?: string;
  /** What the buyer owes, once it is known. */
  creditAmount?: number;
}
