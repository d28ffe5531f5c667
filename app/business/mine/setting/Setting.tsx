/*
 * Feeds the settings content with the state of printers and scale. Each focus runs `showDevices`,
 * which draws again and then asks the devices, while the stall's information is fetched by the
 * page load callback. A printer counts as connected if it needs no Bluetooth, or if one is saved
 * and the last Bluetooth check succeeded.
 */
import { useEffect, useReducer, useState } from 'react';
import { PageContainer } from '@/common/component/page/PageContainer';
import { usePageLoad } from '@/core/navigation/OpenPage';
import type { PageProps } from '@/core/navigation/pageProps';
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

/** The settings. They show the devices as they are when the page is shown. */
export function Setting(props: PageProps) {
  const dispatch = useAppDispatch();
  const [isBluetoothPrinterConnected, setIsBluetoothPrinterConnected] = useState(false);
  // The saved printer lives outside React state, so counting up is what makes the page read it
  // again.
  const [, readAnew] = useReducer((times: number) => times + 1, 0);
  // The manager stays the same object when the stall's printers change.
  useAppSelector(({ config }) => config);

  const showDevices = async () => {
    readAnew();
    // In this edition neither the scale nor the printer is asked.
    if (configManager.getIsShouJiJiJianBan()) return;
    void dispatch(ScaleConfig.refreshScaleStatus());
    // Without a Bluetooth printer the old result stays in state; the test for `saved` below keeps
    // it from counting once no printer is saved.
    if (getBluetoothPrinterId()) setIsBluetoothPrinterConnected(await checkBlueToothPrinterStatus(true));
  };

  // A hosted page certifies the stall.
  const onPage = usePageLoad(() => {
    onPage.begin();
    void dispatch(fetchStallInfo());
  });
  useEffect(() => onPage.begin(), [onPage]);

  const saved = getPrinter();
  const stallPrinters = configManager.getPrinterList();
  return (
    <PageContainer title="设置" showBottomLine leftItem={{ layout: 'back' }} onDidFocus={showDevices}>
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
