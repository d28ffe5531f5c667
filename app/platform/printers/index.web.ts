import type { DisconnectPrinters } from './types';

export { LocalPrintControl, LocalPrintManage, phonePrinters, printDocument } from './noPrinters';
export { FONT_SIZE, PRINT_ALIGN } from './textStyle';

// No printer is ever connected to the browser yet.
export const disconnectPrinters: DisconnectPrinters = () => undefined;
