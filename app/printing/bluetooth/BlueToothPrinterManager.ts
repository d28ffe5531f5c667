import { wait } from '@/core/wait';
import { getBluetoothPrinterId } from '@/login/config/savedPrinter';
import { takeLoginTicket } from '@/login/loginTicket';
import { LocalPrintControl } from '@/platform/printers';
import type { PrintJob } from '../PrintJob';
import { checkBlueToothPrinterStatus, connectBlueToothPrinter } from '../printerConnection';
import { printReceipt, type Receipt } from '../Receipt';
import { tellOfReceipt } from '../tellOfReceipt';
import { layOutReceipts } from './layOutReceipts';

const CONNECT_TIME = 5000;

/** The one attempt to get a lost printer back. It's made again once a document has found the printer. */
let reconnect: Promise<void> | undefined;

/** The receipts that were handed over, up to the last. */
let printing: Promise<unknown> = Promise.resolve();

/** The paper still holds the beginning of a receipt, which nobody else must get with his own. */
let isBrokenOff = false;

async function connectSavedPrinter(): Promise<void> {
  const id = getBluetoothPrinterId();
  if (!id) return;
  await connectBlueToothPrinter(id);
  await wait(CONNECT_TIME);
}

/** Documents that come while a lost printer is asked back wait for the same attempt. */
async function findPrinter(force: boolean): Promise<boolean> {
  if (!(await checkBlueToothPrinterStatus(force && !reconnect))) {
    reconnect ??= connectSavedPrinter();
    await reconnect;
    if (!(await checkBlueToothPrinterStatus())) return false;
  }
  reconnect = undefined;
  return true;
}

/** Prints a document once it is its turn. Gives what the cashier has to know of it if it didn't come out. */
async function print(receipts: readonly Receipt[], force: boolean, isCurrent: () => boolean) {
  const isFound = await findPrinter(force);
  // By now it may be the printer of another stall.
  if (!isCurrent() || !LocalPrintControl) return undefined;
  if (!isFound) return '未打印：请检查蓝牙连接';
  if (isBrokenOff) LocalPrintControl.cutPager();
  isBrokenOff = false;
  for (const receipt of receipts) {
    const isPrinted = await printReceipt(receipt, LocalPrintControl, () => checkBlueToothPrinterStatus());
    if (!isPrinted) {
      isBrokenOff = true;
      return '可能未打完，请检查蓝牙连接';
    }
  }
  return undefined;
}

/** The Bluetooth receipt printer. */
export const BlueToothPrinterManager = {
  /** `force` tells that the user asked for the document. */
  async preparePrinter(job: PrintJob, force: boolean): Promise<void> {
    // Laid out first: the stall that is open now heads it, and a document without copies needs no printer.
    const receipts = layOutReceipts(job, force);
    if (!receipts.length) return;
    const isCurrent = takeLoginTicket();
    // One after the other: the rows of two receipts never mix, and a printer that was lost with one is looked for again.
    const turn = printing.then(() => print(receipts, force, isCurrent));
    // Whoever comes next prints whatever became of this one.
    printing = turn.catch(() => undefined);
    const fault = await turn;
    if (fault) tellOfReceipt(job.printerType, job.data, fault);
  },
};
