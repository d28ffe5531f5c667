import type { MachineType } from '../MachineType';
import type { PrinterMachine } from '../PrinterMachine';
import type { PrinterData } from './createPrinterData';

/** Prints on the stall's net printer or on one of the phone. No layout exists yet, so nothing comes out. */
export function printer(_data: PrinterData, _machineType: MachineType, _machine: PrinterMachine): void {}
