/** A buyer as picker and form hand him to the editor that has asked; the id 0 is the temporary buyer. */
export interface ChosenBuyer {
  personId: number;
  name: string;
}

/** The buyer of an order or a credit slip; `personId` 0 is the temporary buyer. */
export interface MiniBuyerInfo {
  personId?: number;
  name?: string;
}
