import { UserInfoManager } from '../login/UserInfoManager';
import type { BluetoothDevice } from '../platform/bluetooth';
import { notes } from '../platform/notes';

const scaleKey = (): string => `scaleInfo-${UserInfoManager.getInstance().getStallId()}`;
const switchKey = (): string => `scaleEnable-${UserInfoManager.getInstance().getPersonId()}`;

/** The scale that is saved for the stall, and the person's switch. Each call reads or writes the device's entry. */
export const scaleSettings = {
  getDevice: (): BluetoothDevice | null => notes.getRecord<BluetoothDevice>(scaleKey()) ?? null,
  updateDevice: (device: BluetoothDevice): void => notes.setRecord(scaleKey(), device),
  clearDevice: (): void => notes.remove(scaleKey()),

  isScaleEnabled: (): boolean => Boolean(notes.getRecord<unknown>(switchKey())),
  updateDeviceStatus: (enable: boolean): void => notes.setRecord(switchKey(), enable),
};
