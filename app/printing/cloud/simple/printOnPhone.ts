/*
 * Sends a receipt to a printer of the phone: the machine type picks the printer and the set of
 * layouts, the printerType picks the layout. The layout prints as it runs, so the work is handed
 * to the printer when this returns.
 */
import { phonePrinters } from '@/platform/printers';
import { MachineType } from '@/printing/MachineType';
import { PrinterType } from '@/printing/PrinterType';
import type { PrinterData } from '../createPrinterData';
import { printRepaymentOnHandPos, printSaleOnHandPos } from './handPosReceipts';
import { PhoneReceipt } from './PhoneReceipt';
import { printRepaymentOnSprt, printSaleOnSprt } from './sprtReceipts';

/** Printers of the phone print the receipts of the phone minimal edition, and nothing else. */
export function printOnPhone(data: PrinterData, machineType: MachineType.handPos | MachineType.sprt): void {
  const isSprt = machineType === MachineType.sprt;
  const printer = phonePrinters.get(isSprt ? 'sprt' : 'handPos');
  // Without such a printer the call ends quietly, as it does for kinds that have no layout here.
  if (!printer) return;
  const receipt = new PhoneReceipt(printer);
  // These checks also narrow data to the type that the layout takes.
  if (data.printerType === PrinterType.cash || data.printerType === PrinterType.credit) {
    if (isSprt) printSaleOnSprt(receipt, data);
    else printSaleOnHandPos(receipt, data);
  } else if (data.printerType === PrinterType.repayment) {
    if (isSprt) printRepaymentOnSprt(receipt, data);
    else printRepaymentOnHandPos(receipt, data);
  }
}
