import { useRef, useState } from 'react';
import { PageContainer } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { membersOf, ownMember, textOf } from '../H5BridgeMessage';
import { type H5PageCall, HybridWebView } from '../HybridWebView';
import { usePageEntry } from '../usePageEntry';
import { getPublicWebAddress } from './getPublicWebAddress';
import type { HeaderConfig } from './headerPresets';
import { publicWebMessages } from './publicWebMessages';
import { getRightItem, type PageButton, type RightItem } from './rightItem';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    PublicWeb: PublicWebParams;
  }
}

export interface PublicWebParams {
  title: string;
  /** A path on the statistics page host, or a whole web address. */
  url: string;
  sn?: string | number;
  /** Calls the page's `refresh` whenever the screen is shown. */
  needRefresh?: boolean;
  headerConfig?: HeaderConfig;
  rightItem?: RightItem;
  hideNav?: boolean;
  /** Gets what the page hands back with "setData". */
  setData?: (data: unknown) => void;
}

/** Shows any hosted page under a header of its own choice. */
export function PublicWeb({ navigation, route }: ScreenProps<'PublicWeb'>) {
  const {
    title,
    url,
    sn,
    needRefresh,
    headerConfig = {},
    rightItem,
    hideNav = false,
    setData,
  } = route.params;
  const { headerTitleColor, colors, statusbarStyle = 'dark', leftIcon, showBottomLine = true } = headerConfig;
  usePageEntry(title, route);
  const page = useRef<H5PageCall>(null);
  const [uri] = useState(() => getPublicWebAddress(url, sn));
  const [rightBtn, setRightBtn] = useState<PageButton>();
  const [hasOwnPage, setHasOwnPage] = useState(true);
  // The page draws its own header then. A foreign one would lock the user in.
  const hideHeader = hideNav && hasOwnPage;

  const refreshShown = () => {
    if (needRefresh) page.current?.reload();
  };
  /** Another page names parts of the addresses that it has changed. */
  const refreshMarked = (mark: unknown) => {
    const paths = textOf(membersOf(mark).path).split(',');
    if (paths.some((path) => path !== '' && uri.includes(path))) page.current?.refresh(mark);
    else refreshShown();
  };

  return (
    <PageContainer
      title={title}
      hideHeader={hideHeader}
      headerTitleColor={headerTitleColor ?? color.text_main_title}
      ItemsColor={headerTitleColor ?? color.text_green}
      colors={colors}
      statusBarStyle={statusbarStyle}
      showBottomLine={!hideHeader && showBottomLine}
      leftItem={{
        layout: 'back',
        icon: leftIcon ?? img.navBackGreen,
        onPress: () => navigatorTool.close({ navigation }),
      }}
      rightItem={getRightItem(rightItem, rightBtn, (name) => page.current?.runFunc(name))}
      onDidFocus={refreshShown}
      refreshPage={refreshMarked}
    >
      <HybridWebView
        ref={page}
        source={{ uri }}
        navigation={navigation}
        onOwnPage={setHasOwnPage}
        onMessage={(name, data) =>
          ownMember(publicWebMessages, name)?.(data, { navigation, setData, setRightBtn })
        }
      />
    </PageContainer>
  );
}
