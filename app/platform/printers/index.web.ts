import { standBesidePhone } from '../besidePhone';
import { findPaperPlace } from './paper/findPaperPlace';
import type { PaperRow } from './paper/Paper';
import { PaperPhonePrinter } from './paper/PaperPhonePrinter';
import { PaperReceiptPrinter } from './paper/PaperReceiptPrinter';
import type {
  DisconnectPrinters,
  PhonePrinters,
  PrintDocument,
  ReceiptPrinter,
  ReceiptPrinterConnection,
} from './types';

export { FONT_SIZE, PRINT_ALIGN } from './textStyle';

// One printer stands beside the phone. Stalls connect it as a receipt printer; the phone minimal edition, which has no
// settings for printers, reaches it as an SPRT printer.
const printer = standBesidePhone('printer', { id: 'printer-beside-phone', name: '蓝牙小票打印机' }, true);

const loadPaper = () => import('./paper/showPrinted');

async function showReceipt(rows: readonly PaperRow[]): Promise<void> {
  (await loadPaper()).showReceipt(rows);
}

// The paper of the stall's net printers, which the server reaches without the app.
findPaperPlace()?.addEventListener('print', (event) => {
  void showReceipt((event as CustomEvent<readonly PaperRow[]>).detail);
});

export const LocalPrintManage: ReceiptPrinterConnection = {
  getPrintStatus: async () => printer.isConnected(),
  connect: async (id) => printer.connect(id),
  disconnect: async () => printer.disconnect(),
  findDevices: printer.findDevices,
};

export const disconnectPrinters: DisconnectPrinters = printer.disconnect;

export const LocalPrintControl: ReceiptPrinter | undefined = new PaperReceiptPrinter((rows) => {
  if (printer.isConnected()) void showReceipt(rows);
});

const phonePrinter = new PaperPhonePrinter((rows) => {
  if (printer.isOn()) void showReceipt(rows);
});

export const phonePrinters: PhonePrinters = {
  findReady: async () => (printer.isOn() ? 'sprt' : undefined),
  get: (kind) => (kind === 'sprt' ? phonePrinter : undefined),
  isHandPos: async () => false,
  disconnect: async () => undefined,
};

export const printDocument: PrintDocument = async (printed) => {
  (await loadPaper()).showDocument(printed);
};
