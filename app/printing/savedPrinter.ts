import { UserInfoManager } from '../login/UserInfoManager';
import { storage } from '../platform/storage';

/** The printer that receipts of the current stall go to. */
export interface SavedPrinter {
  /** A `printerTypeConst` code; none when the stall chose a printer of an unknown kind. */
  printerType?: number;
  /** The Bluetooth device or the stall's record of the printer. */
  printerTarget: { id?: number | string; name?: string; [field: string]: unknown };
}

const printerKey = (): string => `printerInfo-${UserInfoManager.getInstance().getStallId()}`;

/**
 * Reads the device's entry each time: whoever asks right after the start or after a stall switch gets the printer of
 * the stall that is open now.
 */
export function getPrinter(): SavedPrinter | null {
  try {
    const text = storage.getText(printerKey());
    return text ? (JSON.parse(text) as SavedPrinter | null) : null;
  } catch (error) {
    console.log('getPrinter error.', error);
    return null;
  }
}

export function updatePrinter(printer: SavedPrinter): void {
  try {
    storage.setText(printerKey(), JSON.stringify(printer));
  } catch (error) {
    console.log('updatePrinter error.', error);
  }
}
