/*
 * Looks for a ready printer of the phone and combines it with the net printer that the caller
 * hands in. The outcome is returned as a status, with a machine only on success.
 */
import { phonePrinters } from '@/platform/printers';
import { MachineType } from '../MachineType';
import type { PrinterMachine } from '../PrinterMachine';
import { type PrinterError, PrinterStatus } from '../printerErrors';

/**
 * Checking the status narrows the type, so the machine needs no null check after success.
 */
export type PrinterCheck =
  | { status: PrinterStatus.CONNECT_SUCCESS; machine: PrinterMachine; error: null }
  | {
      status: PrinterStatus.CONNECT_FAILED | PrinterStatus.CONNECT_DISSUPPORTED;
      machine: null;
      error: PrinterError | null;
    };

/** Finds what takes a receipt: the stall's net printer, a printer of the phone, or both. */
export async function checkPrinterStatus(netPrinter: PrinterMachine | null): Promise<PrinterCheck> {
  const kind = await phonePrinters.findReady();
  const phonePrinter = kind && MachineType[kind];
  // The net printer comes first; the phone's printer is then kept as secondType. Alone, it is both
  // type and secondType, with id 0 and no name.
  const machine = netPrinter ?? (phonePrinter && { type: phonePrinter, id: 0, name: '' });
  return machine
    ? {
        status: PrinterStatus.CONNECT_SUCCESS,
        machine: { ...machine, secondType: phonePrinter },
        error: null,
      }
    : { status: PrinterStatus.CONNECT_FAILED, machine: null, error: null };
}
