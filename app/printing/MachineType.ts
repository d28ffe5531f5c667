/** What a receipt goes to. */
export enum MachineType {
  /** The printer built into a hand POS. */
  handPos = 1,
  /** A net printer of the stall. */
  vrn = 2,
  /** An SPRT printer that the phone drives over Bluetooth. */
  sprt = 3,
}
