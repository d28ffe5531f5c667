import { wait } from '../core/wait';
import { clearPrinter, getBluetoothPrinterId, getPrinter, updatePrinter } from '../login/config/savedPrinter';
import { storePrinterOff } from '../login/printerSwitch';
import { LocalPrintManage } from '../platform/printers';
import { takePrinterTurn } from './connectionTurns';
import {
  checkBlueToothPrinterStatus,
  connectBlueToothPrinter,
  disconnectBlueToothPrinter,
  mayHoldOtherPrinter,
} from './printerConnection';
import { printSettings } from './printSettings';

const CONNECT_ATTEMPTS = 4;
const CONNECT_TIME = 5000;

/** Asks the saved Bluetooth printer back a few times. */
async function connectBlutTooth(): Promise<void> {
  const isMyTurn = takePrinterTurn();
  if (mayHoldOtherPrinter()) await LocalPrintManage.disconnect();
  for (let attempt = 0; attempt < CONNECT_ATTEMPTS; attempt += 1) {
    const id = getBluetoothPrinterId();
    if (!id || printSettings.getPrinterDisable()) return;
    await connectBlueToothPrinter(id);
    await wait(CONNECT_TIME);
    if (!isMyTurn() || (await checkBlueToothPrinterStatus(true))) return;
  }
}

/** The print settings of this device: the stall's printer, the person's switch and the copies. */
export const PrintConfig = {
  ...printSettings,
  getPrinter,
  updatePrinter,
  clearPrinter,

  /** After the login and after each change of stall. */
  init(): void {
    void connectBlutTooth();
  },

  setPrinterDisable(isOff: boolean): void {
    // First, since nothing is connected while printing is off.
    storePrinterOff(isOff);
    void (isOff ? disconnectBlueToothPrinter() : connectBlutTooth());
  },
};
