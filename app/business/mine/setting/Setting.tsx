import { useEffect, useReducer, useState } from 'react';
import { PageContainer } from '@/common/component/page/PageContainer';
import type { PageProps } from '@/core/navigation/pageProps';
import type { MarkOf } from '@/core/navigation/RefreshMarks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { fetchStallInfo } from '@/login/accountActions';
import { configManager } from '@/login/config/configManager';
import { getBluetoothPrinterId, getPrinter } from '@/login/config/savedPrinter';
import { checkBlueToothPrinterStatus } from '@/printing/printerConnection';
import { ScaleConfig } from '@/printing/ScaleConfig';
import { printsWithoutBluetooth } from './connection';
import { SettingContent } from './SettingContent';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    Setting: object;
  }
}

declare module '@/core/navigation/RefreshMarks' {
  interface RefreshMarks {
    Setting: { stallHasCert?: boolean; refreshBtDevice?: boolean };
  }
}

/** The settings. They show the devices as they are when the page is shown. */
export function Setting(props: PageProps) {
  const dispatch = useAppDispatch();
  const [isBluetoothPrinterConnected, setIsBluetoothPrinterConnected] = useState(false);
  const [, readAnew] = useReducer((times: number) => times + 1, 0);
  // The manager stays the same object when the stall's printers change.
  useAppSelector(({ config }) => config);

  const refreshProBtStatus = async () => {
    if (configManager.getIsShouJiJiJianBan()) return;
    void dispatch(ScaleConfig.refreshScaleStatus());
    if (getBluetoothPrinterId()) setIsBluetoothPrinterConnected(await checkBlueToothPrinterStatus(true));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: later checks are asked for by other pages
  useEffect(() => void refreshProBtStatus(), []);

  const refreshPage = ({ stallHasCert, refreshBtDevice }: MarkOf<'Setting'> = {}) => {
    if (stallHasCert) void dispatch(fetchStallInfo());
    if (refreshBtDevice) void refreshProBtStatus();
    readAnew();
  };

  const saved = getPrinter();
  const stallPrinters = configManager.getPrinterList();
  return (
    <PageContainer<'Setting'>
      title="设置"
      showBottomLine
      leftItem={{ layout: 'back' }}
      refreshPage={refreshPage}
    >
      <SettingContent
        page={props}
        haveNetPrinter={stallPrinters.length > 0}
        printerConnected={
          printsWithoutBluetooth(saved, stallPrinters) || (saved !== null && isBluetoothPrinterConnected)
        }
      />
    </PageContainer>
  );
}
