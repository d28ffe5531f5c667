import type { AppThunk } from '../core/store/types';
import { PrintConfig } from '../printing/PrintConfig';
import { scaleSettings } from '../printing/scaleSettings';
import { appActionTypes } from './appActionTypes';

const printerStatus = (enable: boolean) => ({
  type: appActionTypes.USER_PRINTER_STATUS_CHANGE,
  enable,
});

export function changePrinterOpenStatus(enable: boolean) {
  PrintConfig.setPrinterDisable(!enable);
  return printerStatus(enable);
}

export function changeScaleOpenStatus(enable: boolean, isDeviceConnected: boolean) {
  scaleSettings.updateDeviceStatus(enable);
  return { type: appActionTypes.USER_SCALE_STATUS_CHANGE, enable, isDeviceConnected };
}

/** Brings the person's stored print switch into the store. */
export const syncPrinterStatus = (): AppThunk => (dispatch) => {
  dispatch(printerStatus(!PrintConfig.getPrinterDisable()));
};
