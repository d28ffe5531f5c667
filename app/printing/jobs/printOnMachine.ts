/*
 * Checks the printer before building any print data, then sends that data to one or two printers,
 * or tells why nothing was printed.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { configManager } from '@/login/config/configManager';
import { createPrinterData } from '../cloud/createPrinterData';
import { printer } from '../cloud/printer';
import { MachineType } from '../MachineType';
import type { PrintJob } from '../PrintJob';
import { PrinterStatus } from '../printerErrors';
import { tellOfReceipt } from '../tellOfReceipt';
import { checkPrinterStatus } from './checkPrinterStatus';
import { getMachineDataWithConfig } from './getMachineDataWithConfig';

/** Prints on the stall's net printer and, in the phone minimal edition, on a printer of the phone. */
export async function printOnMachine(job: PrintJob, force: boolean): Promise<void> {
  const netPrinter = getMachineDataWithConfig();
  // The phone minimal edition goes on without a saved net printer and leaves it to
  // `checkPrinterStatus` to name a machine. Elsewhere the job ends here, with a message only if
  // forced.
  if (!netPrinter && !configManager.getIsShouJiJiJianBan()) {
    if (force) Toast.show('请连接打印机');
    return;
  }
  const { status, machine, error } = await checkPrinterStatus(netPrinter);
  if (status === PrinterStatus.CONNECT_SUCCESS) {
    const data = createPrinterData(job);
    const prints = [printer(data, machine.type, machine)];
    // A second type gets the same data. Both prints start before either is awaited, and if one
    // fails the other isn't stopped.
    if (machine.type === MachineType.vrn && machine.secondType) {
      prints.push(printer(data, machine.secondType, machine));
    }
    await Promise.all(prints);
  } else if (status === PrinterStatus.CONNECT_DISSUPPORTED) {
    tellOfReceipt(job.printerType, job.data, '未打印：不支持打印');
  } else if (error) {
    tellOfReceipt(job.printerType, job.data, `未打印：${error.desc}`);
  }
}
