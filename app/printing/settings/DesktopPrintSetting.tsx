/*
 * Shows the settings for a saved printer of the A4 or the 佳博 kind, and closes itself for others.
 * The kind decides the title and whether the paper can be chosen. The page size goes straight to
 * `PrintConfig`, while each `ConfigSwitch` sends its own key to the backend and handles a refusal
 * by itself.
 */
import { useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PageContainer } from '@/common/component/page/PageContainer';
import { printerTypeConst } from '@/core/constants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageProps } from '@/core/navigation/pageProps';
import { configManager } from '@/login/config/configManager';
import type { PageTypeKey } from '@/platform/printers/types';
import { PrintConfig } from '../PrintConfig';
import { ConfigSwitch } from './ConfigSwitch';
import { OrderPickerView } from './OrderPickerView';
import { SettingPage } from './SettingPage';
import { SettingRow, SettingSection } from './SettingSection';

/**
 * Adds the route to the shared `RouteParams` by declaration merging, so its name is known to the
 * type checker wherever that interface is used.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    DesktopPrintSetting: object;
  }
}

const pageTypes: readonly PageTypeKey[] = ['A5', 'A6', '4x6'];
const pageTypeOptions = pageTypes.map((value) => ({ label: value, value }));

/** The settings of printers that print whole documents: the paper, and what prints by itself. */
export function DesktopPrintSetting(props: PageProps) {
  // The initializer runs on the first render only, so the kind stays the same while the page is
  // mounted, even if another printer is saved meanwhile.
  const [printerType] = useState(() => PrintConfig.getPrinter()?.printerType);
  const isA4 = printerType === printerTypeConst.desktopPrinter;
  // A missing printer gives undefined, which matches neither kind, so it takes this way out too.
  if (!isA4 && printerType !== printerTypeConst.jiaboPrinter) {
    // Runs once the page has focus and not while rendering, since a render must not show a toast
    // or navigate.
    const leave = () => {
      Toast.show('请重新连接打印机');
      navigatorTool.close(props);
    };
    return <PageContainer hideHeader onDidFocus={leave} />;
  }
  return (
    <SettingPage title="打印设置">
      <SettingSection title={`${isA4 ? 'A4' : '佳博'}打印机设置`}>
        {isA4 && (
          <SettingRow title="单据样式" subTitle="A4打印机的单据默认样式">
            <OrderPickerView
              data={pageTypeOptions}
              defaultValue={PrintConfig.getA4PageTypeKey()}
              onChange={PrintConfig.setA4PageTypeKey}
              fixWidth={152}
              shadow
            />
          </SettingRow>
        )}
        <SettingRow title="码单打印设置" subTitle="开启后开码单时进行打印">
          <ConfigSwitch
            configKey="a4PrintMemo"
            initial={configManager.getPrintA4PrintMemo()}
            accessibilityLabel="码单打印设置"
          />
        </SettingRow>
        <SettingRow title="销售单打印设置" subTitle="开启后下单进行打印">
          <ConfigSwitch
            configKey="a4PrintOrder"
            initial={configManager.getPrintA4PrintOrder()}
            accessibilityLabel="销售单打印设置"
          />
        </SettingRow>
      </SettingSection>
    </SettingPage>
  );
}
