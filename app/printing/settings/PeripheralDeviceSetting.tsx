import { useState } from 'react';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { PrinterSettingView } from './PrinterSettingView';
import { ScaleSettingView } from './ScaleSettingView';
import { SettingPage } from './SettingPage';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    PeripheralDeviceSetting: object;
  }
}

const tabs = [
  { key: 'printer', value: '小票打印机', View: PrinterSettingView },
  { key: 'scale', value: '蓝牙秤', View: ScaleSettingView },
] as const;

type Tab = (typeof tabs)[number];

/** The settings then ask for both connections anew. */
const refreshSettings = () =>
  navigatorTool.setPageNeedRefreshWithRouteName('Setting', { refreshBtDevice: true });

/** Where the stall's receipt printer and scale are connected. */
export function PeripheralDeviceSetting() {
  const [tab, setTab] = useState<Tab>(tabs[0]);
  return (
    <SettingPage title="连接打印机/蓝牙秤" onLeave={refreshSettings}>
      <TabBar
        dataSource={tabs}
        defaultIndex={tabs.indexOf(tab)}
        onValueChange={(_value, _index, chosen) => setTab(chosen)}
      />
      <tab.View />
    </SettingPage>
  );
}
