/*
 * Ties the printer switch to the store: user.printerEnable sets its state, a tap dispatches
 * changePrinterOpenStatus, and the printer list is its child. Only a strict true reads as on, so
 * an unset value shows as off.
 */
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { changePrinterOpenStatus } from '../deviceSwitches';
import { DeviceSwitch } from './DeviceSwitch';
import { PrinterListView } from './PrinterListView';

export function PrinterSettingView() {
  const dispatch = useAppDispatch();
  return (
    <DeviceSwitch
      name="打印机"
      isOn={useAppSelector(({ user }) => user.printerEnable === true)}
      onSwitch={(isOn) => dispatch(changePrinterOpenStatus(isOn))}
      hint="请开启打印机，系统将自动搜索设备"
    >
      <PrinterListView />
    </DeviceSwitch>
  );
}
