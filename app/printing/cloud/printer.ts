import { MachineType } from '../MachineType';
import type { PrinterMachine } from '../PrinterMachine';
import { createCloudPrintJobs } from './createCloudPrintJobs';
import type { PrinterData } from './createPrinterData';
import { sendCloudPrintJobs } from './sendCloudPrintJobs';
import { printOnPhone } from './simple/printOnPhone';

/** Prints on the stall's net printer or on one of the phone; done when the printer has answered. */
export async function printer(
  data: PrinterData,
  machineType: MachineType,
  { machineCode }: PrinterMachine,
): Promise<void> {
  if (machineType === MachineType.vrn)
    await sendCloudPrintJobs(createCloudPrintJobs(data), machineCode ?? '', data);
  else printOnPhone(data, machineType);
}
