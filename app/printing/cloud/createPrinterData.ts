import type { PrinterType } from '../PrinterType';
import type { PrintJob } from '../PrintJob';

/** What receipts of the cloud path are laid out from. */
export type PrinterData = PrintJob['data'] & { printerType: PrinterType };

export const createPrinterData = ({ printerType, data }: PrintJob): PrinterData => ({ ...data, printerType });
