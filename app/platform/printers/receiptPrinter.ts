/*
 * Wraps two native modules, one that holds the connection and one that prints. Questions and
 * connection calls go through `askNative`, each with the message for its failure, while print
 * calls are passed straight on without an answer. What differs on iOS is settled here, so callers
 * use the same calls on either platform: the answer to `connect`, feeding several rows, and pauses
 * in long receipts.
 */
import { Platform } from 'react-native';
import { wait } from '@/core/wait';
import { findNativeDevices } from '../findNativeDevices';
import { askNative, nativeModule } from '../nativeModule';
import type { ReceiptPrinter, ReceiptPrinterConnection } from './types';

interface NativeConnection {
  getPrintStatus(checkFlag: boolean): Promise<unknown>;
  connect(id: string): Promise<void>;
  disconnect(): Promise<void>;
  getPrintDevice(): Promise<unknown>;
  startDiscovery(): unknown;
  stopDiscovery(): unknown;
}

/**
 * `catchUp` is left out because it is made here and not by the module.
 */
interface NativePrinter extends Omit<ReceiptPrinter, 'catchUp'> {
  gotoNextLineWithCmd(rows: number): void;
}

declare module '../deviceEvents' {
  interface DeviceEvents {
    onDeviceDiscovery: unknown;
  }
}

const isIos = Platform.OS === 'ios';
/** Long receipts overrun the printer on iOS, which sends without waiting for it. */
const PAUSE = 1000;

const connection = nativeModule<NativeConnection>('LocalPrintManage');
const printer = nativeModule<NativePrinter>('LocalPrintControl');

export const LocalPrintManage: ReceiptPrinterConnection = {
  // Without an answer the printer counts as not connected.
  getPrintStatus: async (checkFlag) =>
    Boolean(
      await askNative('The receipt printer did not tell whether it is connected', () =>
        connection?.getPrintStatus?.(checkFlag),
      ),
    ),

  connect: (id) =>
    askNative('The receipt printer was not connected', () => {
      // The call is made on both platforms; on iOS its result is dropped, as waiting for it could
      // hold the caller up.
      const answer = connection?.connect?.(id);
      // Only Android answers.
      return isIos ? undefined : answer;
    }),

  disconnect: () => askNative('The receipt printer was not disconnected', () => connection?.disconnect?.()),

  findDevices: findNativeDevices({
    // Wrapped in functions, so the module is touched only when a search runs.
    list: () => connection?.getPrintDevice?.(),
    startDiscovery: () => connection?.startDiscovery?.(),
    stopDiscovery: () => connection?.stopDiscovery?.(),
    emitterName: 'PrinterMessageEmitter',
    event: 'onDeviceDiscovery',
  }),
};

/** Absent where receipts can't be printed text by text. */
export const LocalPrintControl: ReceiptPrinter | undefined = printer && {
  // A method that the module lacks is skipped instead of ending the receipt with an error.
  setBold: (isBold) => printer.setBold?.(isBold),
  setAlign: (align) => printer.setAlign?.(align),
  setFont: (font) => printer.setFont?.(font),
  printText: (text) => printer.printText?.(text),
  gotoNextLine(rows) {
    // On iOS 3 rows go by the command, but 1 row takes the plain call as on Android.
    if (isIos && rows > 1) printer.gotoNextLineWithCmd?.(rows);
    else printer.gotoNextLine?.(rows);
  },
  printQrCode: (align, content) => printer.printQrCode?.(align, content),
  printBarCode: (align, content) => printer.printBarCode?.(align, content),
  cutPager: () => printer.cutPager?.(),
  catchUp: async () => {
    // Helps only if the sender awaits it between parts of a receipt; elsewhere than on iOS it
    // resolves at once.
    if (isIos) await wait(PAUSE);
  },
};
