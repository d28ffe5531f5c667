import { printerTypeConst } from '@/core/constants';
import type { StallPrinter } from '@/login/config/roleGroup';
import type { PrinterEntry } from '@/login/config/savedPrinter';

/** Whether documents go to a printer that needs no connection of this phone. */
export const printsWithoutBluetooth = (
  saved: PrinterEntry | null,
  stallPrinters: readonly StallPrinter[],
): boolean =>
  saved?.printerTarget
    ? saved.printerType !== printerTypeConst.bluetoothPrinter
    : stallPrinters.some(({ selected }) => selected);

/** What is connected, in words. */
export function getConnectDisplay(isPrinterReady: boolean, isScaleReady: boolean): string {
  const devices = [isPrinterReady && '小票打印机', isScaleReady && '蓝牙秤'].filter(Boolean);
  return devices.length > 0 ? `已连接${devices.join('/')}` : '未连接';
}
