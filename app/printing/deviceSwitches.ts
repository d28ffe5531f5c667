/*
 * Stores the switch of a printer or scale, then returns what passes the change on; the scale's
 * action takes effect only once the caller dispatches it.
 */
import { appActionTypes } from '../login/appActionTypes';
import { syncPrinterSwitch } from '../login/printerSwitch';
import { PrintConfig } from './PrintConfig';
import { scaleSettings } from './scaleSettings';

export function changePrinterOpenStatus(enable: boolean) {
  // The setting is kept the other way round, so enabling stores false.
  PrintConfig.setPrinterDisable(!enable);
  return syncPrinterSwitch();
}

export function changeScaleOpenStatus(enable: boolean, isDeviceConnected: boolean) {
  scaleSettings.updateDeviceStatus(enable);
  return { type: appActionTypes.USER_SCALE_STATUS_CHANGE, enable, isDeviceConnected };
}
