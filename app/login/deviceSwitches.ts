import type { AppThunk } from '../core/store/types';
import { appActionTypes } from './appActionTypes';

/** The printing feature stands above the session and fills these in; until then no device is switched. */
export const deviceSwitches = {
  /** Whether this person has switched printing off. */
  getPrinterDisable: async (): Promise<boolean> => false,
  setPrinterDisable: (_off: boolean): unknown => undefined,
  updateScaleStatus: (_enable: boolean): unknown => undefined,
};

const printerStatus = (enable: boolean) => ({
  type: appActionTypes.USER_PRINTER_STATUS_CHANGE,
  enable,
});

export function changePrinterOpenStatus(enable: boolean) {
  deviceSwitches.setPrinterDisable(!enable);
  return printerStatus(enable);
}

export function changeScaleOpenStatus(enable: boolean, isDeviceConnected: boolean) {
  deviceSwitches.updateScaleStatus(enable);
  return { type: appActionTypes.USER_SCALE_STATUS_CHANGE, enable, isDeviceConnected };
}

/** Brings the person's stored print switch into the store. */
export const syncPrinterStatus = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(printerStatus(!(await deviceSwitches.getPrinterDisable())));
};
