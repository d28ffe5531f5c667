import { printerTypeConst } from '@/core/constants';
import { isSameKey, type StallPrinter } from '@/login/config/roleGroup';
import { type PrinterEntry, toPrinterEntry } from '@/login/config/savedPrinter';
import type { BluetoothDevice } from '@/platform/bluetooth';

const a4Printer: PrinterEntry = {
  printerType: printerTypeConst.desktopPrinter,
  printerTarget: { id: 1, name: 'A4打印机', pageType: 'A5' },
};

/** What the stall can print on. Printers of the stall that this app can't reach are left out. */
export const listPrinters = (
  hasA4Printer: boolean,
  foundDevices: readonly BluetoothDevice[],
  stallPrinters: readonly StallPrinter[],
): PrinterEntry[] => [
  ...(hasA4Printer ? [a4Printer] : []),
  ...foundDevices.map((device) => ({
    printerType: printerTypeConst.bluetoothPrinter,
    printerTarget: device,
  })),
  ...stallPrinters.map(toPrinterEntry).filter(({ printerType }) => printerType),
];

/** Whether documents go to this printer now. */
export function isPrinterInUse(
  { printerType, printerTarget }: PrinterEntry,
  saved: PrinterEntry | null,
  isBluetoothConnected: boolean,
): boolean {
  // Before this device has chosen any, the stall's own choice counts.
  if (!saved) return printerTarget.selected === true && Number(printerTarget.id) > 0;
  return (
    printerType === saved.printerType &&
    isSameKey(printerTarget.id, saved.printerTarget.id) &&
    (printerType !== printerTypeConst.bluetoothPrinter || isBluetoothConnected)
  );
}
