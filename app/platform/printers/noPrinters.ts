import type { PhonePrinters, PrintDocument, ReceiptPrinter, ReceiptPrinterConnection } from './types';

// A device that no printer can be connected to. The doors' own forms take the place of this one.

export const LocalPrintManage: ReceiptPrinterConnection = {
  getPrintStatus: async () => false,
  connect: async () => undefined,
  disconnect: async () => undefined,
  findDevices: () => () => undefined,
};

/** Absent where receipts can't be printed text by text. */
export const LocalPrintControl: ReceiptPrinter | undefined = undefined;

export const phonePrinters: PhonePrinters = {
  findReady: async () => undefined,
  get: () => undefined,
  isHandPos: async () => false,
};

export const printDocument: PrintDocument = async () => undefined;
