import { notes } from '../platform/notes';
import { appActionTypes } from './appActionTypes';
import { UserInfoManager } from './UserInfoManager';

const switchKey = (): string => `printerEnable-${UserInfoManager.getInstance().getPersonId()}`;

/** Whether this person has switched printing off on this device: then the entry holds "true", whatever its name says. */
export const isPrinterOff = (): boolean => notes.getRecord<unknown>(switchKey()) === true;

export const storePrinterOff = (isOff: boolean): void => notes.setRecord(switchKey(), isOff);

/** Brings the stored switch into the store. */
export const syncPrinterSwitch = () => ({
  type: appActionTypes.USER_PRINTER_STATUS_CHANGE,
  enable: !isPrinterOff(),
});
