import { Toast } from '@/base/common/components/VRNToast/Toast';
import { printerTypeConst } from '@/core/constants';
import { BlueToothPrinterManager } from '../bluetooth/BlueToothPrinterManager';
import { PrintConfig } from '../PrintConfig';
import { PrinterType } from '../PrinterType';
import type { PrintJob } from '../PrintJob';
import type { PrintRequest } from '../PrintRequest';
import { tellOfReceipt } from '../tellOfReceipt';
import { getMachineDataWithConfig } from './getMachineDataWithConfig';
import { printFromRecord } from './printFromRecord';
import { printOnDesktop } from './printOnDesktop';
import { printOnHuangSheng } from './printOnHuangSheng';
import { printOnJiaBo } from './printOnJiaBo';
import { printOnMachine } from './printOnMachine';
import { saleCopies } from './saleCopies';

/** Has the server print, if the stall has selected a printer that it can reach. */
async function printByServer(
  request: PrintRequest,
  print: (request: PrintRequest, machineCode: string) => Promise<void>,
): Promise<void> {
  const machineCode = getMachineDataWithConfig()?.machineCode;
  if (machineCode) await print(request, machineCode);
  else if (request.force) Toast.show('请连接打印机');
}

/** While the record was on its way, the other kind of printer may have been chosen. */
async function printOnChosen(job: PrintJob, force: boolean): Promise<void> {
  const printer = PrintConfig.getPrinter()?.printerType;
  if (printer === printerTypeConst.bluetoothPrinter) await BlueToothPrinterManager.preparePrinter(job, force);
  else if (printer === printerTypeConst.cloudPrinter) await printOnMachine(job, force);
  else tellOfReceipt(job.printerType, job.data, '未打印：打印机已更换，请重新打印');
}

/** Takes a document to the printer that is saved for the stall. */
export async function printDocument(request: PrintRequest): Promise<void> {
  const { printerType, force } = request;
  const isSale = printerType === PrinterType.major_cash || printerType === PrinterType.major_credit;
  if (isSale) {
    const { hasReceipt, hasSlips } = saleCopies(request);
    if (!hasReceipt && !hasSlips) return;
  }
  // Receipts of the phone minimal edition come out of the phone's own printer, whether or not one is saved.
  const isSimple = printerType === PrinterType.cash || printerType === PrinterType.credit;
  const printer = PrintConfig.getPrinter()?.printerType;
  switch (printer) {
    case printerTypeConst.cloudPrinter:
    case printerTypeConst.bluetoothPrinter:
      return printFromRecord(request, isSimple ? printOnMachine : printOnChosen);
    case printerTypeConst.desktopPrinter:
      return printOnDesktop(request);
    case printerTypeConst.huangshengPrinter:
    case printerTypeConst.jiaboPrinter:
      if (isSimple && PrintConfig.getPrinterDisable()) return;
      return printByServer(
        request,
        printer === printerTypeConst.jiaboPrinter ? printOnJiaBo : printOnHuangSheng,
      );
    default:
      if (isSimple) await printFromRecord(request, printOnMachine);
      else if (force) Toast.show('请连接打印机');
  }
}
