import { Toast } from '@/base/common/components/VRNToast/Toast';
import { Loading } from '@/common/component/loading.screen/Loading';
import { printerTypeConst } from '@/core/constants';
import type { AppThunk } from '@/core/store/types';
import { selectPrinter } from '@/login/accountActions';
import { getBluetoothPrinterId, type PrinterEntry } from '@/login/config/savedPrinter';
import { updateSelectDescktopPrinter } from '@/login/configActions';
import { LocalPrintManage } from '@/platform/printers';
import { takePrinterTurn } from '../connectionTurns';
import { PrintConfig } from '../PrintConfig';
import {
  checkBlueToothPrinterStatus,
  connectBlueToothPrinter,
  disconnectBlueToothPrinter,
} from '../printerConnection';
import { connectDevice, type DeviceConnection } from './connectDevice';

const receiptPrinter: DeviceConnection = {
  getStatus: () => checkBlueToothPrinterStatus(true),
  connect: connectBlueToothPrinter,
  disconnect: () => LocalPrintManage.disconnect(),
  takeTurn: takePrinterTurn,
  checks: 4,
};

const saveOwnPrinter =
  (printer: PrinterEntry): AppThunk =>
  (dispatch) => {
    PrintConfig.updatePrinter(printer);
    dispatch(updateSelectDescktopPrinter());
    Toast.show('切换打印机成功');
  };

const selectBluetoothPrinter =
  (printer: PrinterEntry): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const savedId = getBluetoothPrinterId();
    const id = String(printer.printerTarget.id);
    const isConnected = await connectDevice(receiptPrinter, id, savedId);
    if (isConnected) dispatch(saveOwnPrinter(printer));
    else if (isConnected === false) {
      Toast.show('请检查打印机');
      // Nobody should lose a printer that works by trying one that doesn't.
      if (id !== savedId) PrintConfig.init();
    }
  };

/** Makes a printer of the list the one that the stall prints on. */
export const selectNetPrinter =
  (printer: PrinterEntry): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { bluetoothPrinter, desktopPrinter } = printerTypeConst;
    const { printerType, printerTarget } = printer;
    if (printerType !== bluetoothPrinter && getBluetoothPrinterId()) void disconnectBlueToothPrinter();
    if (printerType === desktopPrinter) {
      dispatch(saveOwnPrinter(printer));
      return;
    }
    const hideLoading = Loading.waiting();
    if (printerType === bluetoothPrinter) {
      await dispatch(selectBluetoothPrinter(printer));
    } else {
      // The server prints on the others, so it has to know.
      await dispatch(selectPrinter(printerTarget.id ?? '', () => PrintConfig.updatePrinter(printer)));
      // It doesn't agree: the Bluetooth printer that was let go is still the stall's.
      if (getBluetoothPrinterId()) PrintConfig.init();
    }
    hideLoading();
  };
