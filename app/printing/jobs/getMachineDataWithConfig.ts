/*
 * Describes the selected net printer as a machine to print on, or gives null if none is selected
 * or the saved printer is a Bluetooth one, which takes precedence. A missing machine code becomes
 * empty text.
 */
import { printerTypeConst } from '@/core/constants';
import { configManager } from '@/login/config/configManager';
import { MachineType } from '../MachineType';
import { PrintConfig } from '../PrintConfig';
import type { PrinterMachine } from '../PrinterMachine';

/** The net printer that the stall has selected. */
export function getMachineDataWithConfig(): PrinterMachine | null {
  const selected = configManager.getCurrentNetPrinter();
  if (!selected || PrintConfig.getPrinter()?.printerType === printerTypeConst.bluetoothPrinter) return null;
  const { id, name = '', machineCode } = selected;
  return { type: MachineType.vrn, id, name, machineCode: String(machineCode ?? '') };
}
