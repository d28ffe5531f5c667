/*
 * Joins the A4 printer, the Bluetooth devices found and the stall's own printers into one list and
 * marks the one in use. Two hooks supply the devices and the connection state, and the rows are
 * worked out anew from them and the saved printer at each render. A tap dispatches the choice and
 * passes its result to `duringChoice`.
 */
import { img } from '@/common/resources/images';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getBluetoothPrinterId } from '@/login/config/savedPrinter';
import type { BluetoothDevice } from '@/platform/bluetooth';
import { LocalPrintManage } from '@/platform/printers';
import { PrintConfig } from '../PrintConfig';
import { checkBlueToothPrinterStatus } from '../printerConnection';
import { DeviceList } from './DeviceList';
import { isPrinterInUse, listPrinters } from './printerEntries';
import { selectNetPrinter } from './selectNetPrinter';
import { useDeviceStatus } from './useDeviceStatus';
import { useFoundDevices } from './useFoundDevices';

/**
 * Stands outside the component so that the hook gets the same function at each render.
 */
const getStatus = () => checkBlueToothPrinterStatus(true);

/**
 * `id` comes last, so it replaces the one in the saved record. Without an id the result is null,
 * whatever else is saved.
 */
function getSavedDevice(): BluetoothDevice | null {
  const id = getBluetoothPrinterId();
  return id ? { ...PrintConfig.getPrinter()?.printerTarget, id } : null;
}

/** The A4 printer, Bluetooth printers near the phone and the stall's own; a tap prints on that one from now on. */
export function PrinterListView() {
  const dispatch = useAppDispatch();
  // The manager stays the same object when the stall's choice changes.
  const configManager = useAppSelector(({ config }) => config).configManager;
  const { devices, findAgain } = useFoundDevices(LocalPrintManage.findDevices, getSavedDevice);
  const { isConnected, duringChoice } = useDeviceStatus(getStatus);
  const saved = PrintConfig.getPrinter();
  // Until there is a configuration manager, A4 counts as off and the stall's list as empty, which
  // leaves the devices found.
  const printers = listPrinters(
    configManager?.getPrintA4Enable() ?? false,
    devices,
    configManager?.getPrinterList() ?? [],
  );
  // The key joins kind and id, so printers of different kinds may share an id: kind 1 with id 7
  // gives '1 7', kind 2 gives '2 7'.
  return (
    <DeviceList
      rows={printers.map((printer) => ({
        key: `${printer.printerType} ${printer.printerTarget.id}`,
        name: printer.printerTarget.name,
        isConnected: isPrinterInUse(printer, saved, isConnected),
        device: printer,
      }))}
      connectedIcon={img.iconPrinterConnected}
      onSelect={(printer) => duringChoice(dispatch(selectNetPrinter(printer)))}
      onRefresh={findAgain}
    />
  );
}
