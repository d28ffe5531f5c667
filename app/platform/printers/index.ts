import { Platform } from 'react-native';
import { nativeModule } from '../nativeModule';
import type { DisconnectPrinters } from './types';

export { LocalPrintControl, LocalPrintManage, phonePrinters, printDocument } from './noPrinters';
export { FONT_SIZE, PRINT_ALIGN } from './textStyle';

interface PrinterModule {
  disconnect(): unknown;
}

const moduleNames = ['LocalPrintManage', Platform.OS === 'ios' ? 'SPRTPrinterModule' : 'PrintModule'];

async function disconnect(name: string): Promise<void> {
  try {
    await nativeModule<PrinterModule>(name)?.disconnect?.();
  } catch (error) {
    console.warn(`${name} did not disconnect`, error);
  }
}

export const disconnectPrinters: DisconnectPrinters = () => {
  for (const name of moduleNames) void disconnect(name);
};
