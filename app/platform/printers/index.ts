/*
 * Gathers the phone's printers behind one door and disconnects both kinds together. Neither is
 * awaited, so the caller goes on before they are done.
 */
import { phonePrinters } from './phonePrinters';
import { LocalPrintManage } from './receiptPrinter';
import type { DisconnectPrinters } from './types';

export { phonePrinters } from './phonePrinters';
export { printDocument } from './printDocument';
export { LocalPrintControl, LocalPrintManage } from './receiptPrinter';
export { FONT_SIZE, PRINT_ALIGN } from './textStyle';

export const disconnectPrinters: DisconnectPrinters = () => {
  void LocalPrintManage.disconnect();
  void phonePrinters.disconnect();
};
