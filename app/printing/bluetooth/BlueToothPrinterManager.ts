import { Toast } from '@/base/common/components/VRNToast/Toast';
import { wait } from '@/core/wait';
import { getBluetoothPrinterId } from '@/login/config/savedPrinter';
import { takeLoginTicket } from '@/login/loginTicket';
import { LocalPrintControl } from '@/platform/printers';
import type { PrintJob } from '../PrintJob';
import { checkBlueToothPrinterStatus, connectBlueToothPrinter } from '../printerConnection';
import { printReceipt, type Receipt } from '../Receipt';
import { layOutReceipts } from './layOutReceipts';

const CONNECT_TIME = 5000;

/** The one attempt to get a lost printer back. It's made again once a document has found the printer. */
let reconnect: Promise<void> | undefined;

/** The receipts that were handed over, up to the last. */
let printing: Promise<void> = Promise.resolve();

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

/** One after the other, also across documents: the rows of two receipts never mix. */
function printInTurn(receipts: readonly Receipt[]): Promise<void> {
  const turn = printing.then(async () => {
    for (const receipt of receipts) {
      if (LocalPrintControl) await printReceipt(receipt, LocalPrintControl);
    }
  });
  // Whoever comes next prints whatever became of this one.
  printing = turn.catch(() => undefined);
  return turn;
}

/** The Bluetooth receipt printer. */
export const BlueToothPrinterManager = {
  /** `force` tells that the user asked for the document. */
  async preparePrinter(job: PrintJob, force: boolean): Promise<void> {
    // Laid out first: the stall that is open now heads it, and a document without copies needs no printer.
    const receipts = layOutReceipts(job, force);
    if (!receipts.length) return;
    const isCurrent = takeLoginTicket();
    const isFound = await findPrinter(force);
    // By now it may be the printer of another stall.
    if (!isCurrent()) return;
    if (isFound) await printInTurn(receipts);
    else Toast.show('请检查蓝牙连接');
  },
};
