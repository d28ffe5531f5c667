import type { MachineType } from './MachineType';

/** The printer that a document of the cloud path goes to. */
export interface PrinterMachine {
  /** `vrn` for the stall's net printer; else there is only the phone's own. */
  type: MachineType;
  /** The stall's record of it; 0 for a printer of the phone. */
  id: number | string;
  name: string;
  /** Its code on the cloud service; the server asks for it too. */
  machineCode?: string;
  /** A printer of the phone that prints the same beside a net printer. */
  secondType?: MachineType.handPos | MachineType.sprt;
}
