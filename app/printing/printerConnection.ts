import { getBluetoothPrinterId } from '../login/config/savedPrinter';
import { LocalPrintManage } from '../platform/printers';
import { takePrinterTurn } from './connectionTurns';
import { printSettings } from './printSettings';

// The Bluetooth receipt printer. It tells nobody when it is lost, so it is asked.

const HEARTBEAT = 60_000;
let lastHeartbeat = Date.now();

/** The printer that was asked for last. */
let askedId: string | undefined;

/** Asks for the connection, unless this person has switched printing off. */
export async function connectBlueToothPrinter(id: string): Promise<void> {
  if (printSettings.getPrinterDisable()) return;
  askedId = id;
  await LocalPrintManage.connect(id);
}

/** Whether the printer of the stall that was left may be connected: this one's receipts would come out there. */
export const mayHoldOtherPrinter = (): boolean =>
  askedId !== undefined && askedId !== getBluetoothPrinterId();

/** Ends every attempt to connect, too. */
export function disconnectBlueToothPrinter(): Promise<void> {
  takePrinterTurn();
  return LocalPrintManage.disconnect();
}

/** Whether a receipt printer is connected. With `reconnect` a lost one is asked back, which takes a while. */
export async function checkBlueToothPrinterStatus(checkFlag = false, reconnect = false): Promise<boolean> {
  const isConnected = await LocalPrintManage.getPrintStatus(checkFlag);
  const id = getBluetoothPrinterId();
  if (!isConnected && reconnect && id) void connectBlueToothPrinter(id);
  return isConnected;
}

/** For every change of the main tabs; at most once a minute it asks a lost printer back. */
export function checkBlueToothPrinterHeartBreak(): void {
  if (Date.now() - lastHeartbeat < HEARTBEAT) return;
  lastHeartbeat = Date.now();
  if (getBluetoothPrinterId()) void checkBlueToothPrinterStatus(true, true);
}
