import { useEffect, useState } from 'react';
import type { HeaderItem } from '@/common/component/page/Header';
import { PageContainer } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { color } from '@/common/style/color';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { topPage } from '@/core/navigation/pageEntries';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { lockLandscape, lockPortrait } from '@/platform/screen';
import { PrinterType } from '@/printing/PrinterType';
import { startPrinter } from '@/printing/startPrinter';
import { membersOf, textOf } from '../H5BridgeMessage';
import { HybridWebView } from '../HybridWebView';
import { usePageEntry } from '../usePageEntry';
import { getFinanceAddress } from './getFinanceAddress';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    FinanceWeb: FinanceWebParams;
  }
}

export interface FinanceWebParams {
  title: string;
  /** A path on the finance page host. */
  url?: string;
  hideNav?: boolean;
  rightItem?: HeaderItem;
  /** Everything else goes to the page. */
  [param: string]: unknown;
}

/** The page's button doesn't know a double tap. */
const printStatistics = executeOnce((query: object) =>
  startPrinter('', query, PrinterType.memo_statistics, true),
);

/** From one finance page to another the phone stays as it is held. */
function leaveLandscape(): void {
  if (topPage()?.name !== 'FinanceWeb') lockPortrait();
}

/** Shows a finance page, across the phone. */
export function FinanceWeb({ navigation, route }: ScreenProps<'FinanceWeb'>) {
  const { title, hideNav = false, rightItem } = route.params;
  usePageEntry(title, route);
  const [uri] = useState(() => getFinanceAddress(route.params));
  const [hasOwnPage, setHasOwnPage] = useState(true);
  // The page draws its own header then. A foreign one would lock the user in.
  const hideHeader = hideNav && hasOwnPage;
  // A logout takes the page away without covering it first.
  useEffect(() => leaveLandscape, []);

  const answer = (name: string, data: unknown) => {
    if (name === 'goPage') {
      const { path, title: pageTitle } = membersOf(data);
      navigatorTool
        .setProps({ navigation })
        .push('FinanceWeb', { title: textOf(pageTitle), url: textOf(path) });
    } else if (name === 'printMemoStat') {
      printStatistics(membersOf(data));
    }
  };

  return (
    <PageContainer
      title={title}
      hideHeader={hideHeader}
      hideStatusBar
      headerTitleColor={color.text_main_title}
      ItemsColor={color.text_green}
      showBottomLine={!hideHeader}
      leftItem={{
        layout: 'back',
        icon: img.navBackGreen,
        onPress: () => navigatorTool.close({ navigation }),
      }}
      rightItem={rightItem}
      onDidFocus={lockLandscape}
      refreshPage={lockLandscape}
      onWillBlur={leaveLandscape}
    >
      <HybridWebView source={{ uri }} navigation={navigation} onOwnPage={setHasOwnPage} onMessage={answer} />
    </PageContainer>
  );
}
