import type { PrintJob } from '../PrintJob';

/** The Bluetooth receipt printer. No layout exists yet, so nothing comes out. */
export const BlueToothPrinterManager = {
  /** `force` tells that the user asked for the document. */
  preparePrinter(_job: PrintJob, _force: boolean): void {},
};
