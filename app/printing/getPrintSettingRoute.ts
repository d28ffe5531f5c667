import { printerTypeConst } from '../core/constants';
import { getPrinter } from '../login/config/savedPrinter';

const { desktopPrinter, jiaboPrinter } = printerTypeConst;

/** Printers of whole documents have settings of their own; everything else prints receipts and slips in copies. */
export function getPrintSettingRoute(): 'DesktopPrintSetting' | 'MemoPrintSetting' {
  const printerType = getPrinter()?.printerType;
  return printerType === desktopPrinter || printerType === jiaboPrinter
    ? 'DesktopPrintSetting'
    : 'MemoPrintSetting';
}
