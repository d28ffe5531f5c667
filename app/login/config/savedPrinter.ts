import { printerTypeConst } from '@/core/constants';
import { notes } from '@/platform/notes';
import { UserInfoManager } from '../UserInfoManager';
import type { StallPrinter } from './roleGroup';

/** A printer in the lists of devices, and the one that is saved for the stall. */
export interface PrinterEntry {
  /** A `printerTypeConst` code; none when the stall chose a printer of an unknown kind. */
  printerType?: number;
  /** The Bluetooth device or the stall's record of the printer. */
  printerTarget: Partial<StallPrinter> & { pageType?: string };
}

/** Which kind the type of a stall's printer stands for. */
const kindByStallType: Readonly<Record<number, number | undefined>> = {
  3: printerTypeConst.cloudPrinter,
  7: printerTypeConst.huangshengPrinter,
  8: printerTypeConst.jiaboPrinter,
};

export const toPrinterEntry = (stallPrinter: StallPrinter): PrinterEntry => ({
  printerType: kindByStallType[Number(stallPrinter.type)],
  printerTarget: stallPrinter,
});

const printerKey = (): string => `printerInfo-${UserInfoManager.getInstance().getStallId()}`;

/**
 * Reads the device's entry each time: whoever asks right after the start or after a stall switch gets the printer of
 * the stall that is open now.
 */
export const getPrinter = (): PrinterEntry | null => notes.getRecord<PrinterEntry>(printerKey()) ?? null;

export const updatePrinter = (printer: PrinterEntry): void => notes.setRecord(printerKey(), printer);

export const clearPrinter = (): void => notes.remove(printerKey());

/** The key to connect the saved printer, if it is a Bluetooth printer. */
export function getBluetoothPrinterId(): string | undefined {
  const { printerType, printerTarget } = getPrinter() ?? {};
  return printerType === printerTypeConst.bluetoothPrinter && printerTarget?.id
    ? String(printerTarget.id)
    : undefined;
}
