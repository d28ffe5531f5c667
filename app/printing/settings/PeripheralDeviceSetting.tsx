/*
 * Shows two tabs, one for the printer and one for the scale, each with a switch above a list of
 * devices. The switches read their state from the store and dispatch each turn, so the page itself
 * holds only the chosen tab. Just the view of that tab is mounted; changing tabs drops the other
 * list and its state.
 */
import { useState } from 'react';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { changePrinterOpenStatus } from '../deviceSwitches';
import { DeviceSwitch } from './DeviceSwitch';
import { PrinterListView } from './PrinterListView';
import { ScaleListView } from './ScaleListView';
import { SettingPage } from './SettingPage';
import { switchScale } from './selectScale';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    PeripheralDeviceSetting: object;
  }
}

/**
 * The comparison with true makes a state that is not set yet count as off, and the list is then
 * not mounted.
 */
function PrinterSettingView() {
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

function ScaleSettingView() {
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

/**
 * Each entry brings its own component, which the page renders as `<tab.View />`.
 */
const tabs = [
  { key: 'printer', value: '小票打印机', View: PrinterSettingView },
  { key: 'scale', value: '蓝牙秤', View: ScaleSettingView },
] as const;

type Tab = (typeof tabs)[number];

/** Where the stall's receipt printer and scale are connected. */
export function PeripheralDeviceSetting() {
  // Holds the entry itself and not a copy, because `indexOf` compares by identity and would give
  // -1 for a copy.
  const [tab, setTab] = useState<Tab>(tabs[0]);
  return (
    <SettingPage title="连接打印机/蓝牙秤">
      <TabBar
        dataSource={tabs}
        defaultIndex={tabs.indexOf(tab)}
        onValueChange={(_value, _index, chosen) => setTab(chosen)}
      />
      <tab.View />
    </SettingPage>
  );
}
