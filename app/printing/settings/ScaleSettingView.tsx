/*
 * Ties the scale switch to user.scaleEnable in the store and leaves a tap to switchScale, which
 * connects the saved scale again or hangs up. The scale list is its child.
 */
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { DeviceSwitch } from './DeviceSwitch';
import { ScaleListView } from './ScaleListView';
import { switchScale } from './selectScale';

export function ScaleSettingView() {
  const dispatch = useAppDispatch();
  return (
    <DeviceSwitch
      name="蓝牙秤"
      isOn={useAppSelector(({ user }) => user.scaleEnable === true)}
      onSwitch={(isOn) => dispatch(switchScale(isOn))}
      hint="请开启蓝牙秤，系统将自动搜索设备"
    >
      <ScaleListView />
    </DeviceSwitch>
  );
}
