/*
 * Shows one of the shop's pages in a web view under a native header, or closes itself when
 * `getShopPage` finds no page for the parameters. What the page sends is looked up by name in
 * `shopMessages`, and the handlers answer through `post`. One ref reloads the page, the other
 * holds the handle that takes the answers.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PageContainer } from '@/common/component/page/PageContainer';
import type { Id, Maybe } from '@/core/api/types';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import type { PageHandle } from '@/platform/webView';
import { ownMember } from '../H5BridgeMessage';
import { type H5PageCall, HybridWebView } from '../HybridWebView';
import { getPageOrigins } from '../pageHosts';
import { getShopPage } from './getShopPage';
import { shopMessages } from './shopMessages';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    MyShop: MyShopParams;
  }
}

export interface MyShopParams {
  /** 1 shows the shop, 2 one of its orders, 3 who has visited it. */
  from: number;
  /** Of a shop order. */
  orderNo?: Maybe<Id>;
}

/** The stall's small online shop. */
export function MyShop({ navigation, route }: ScreenProps<'MyShop'>) {
  // Worked out once per opening, so the address stays the same through later renders.
  const [shown] = useState(() => getShopPage(route.params));
  const page = useRef<H5PageCall>(null);
  const webView = useRef<PageHandle>(null);

  const leave = useEffectEvent(() => {
    Toast.show('请刷新页面重试');
    navigatorTool.close({ navigation });
  });
  // Navigation and toast are side effects and have to wait until rendering is over; until the
  // screen is gone it renders null.
  useEffect(() => {
    if (!shown) leave();
  }, [shown]);
  // Has to stay below the hooks, which React needs in the same order on each render.
  if (!shown) return null;

  const { title, uri, header, changesElsewhere } = shown;
  // Runs on focus. The visit list (`from` 3) is left as it is, the other two pages load again.
  const refresh = () => {
    if (changesElsewhere) page.current?.reload();
  };
  const post = (type: number, data: string) =>
    webView.current?.post(JSON.stringify({ type, data }), getPageOrigins());

  return (
    <PageContainer
      title={title}
      headerTitleColor={header.headerTitleColor}
      ItemsColor={header.ItemsColor}
      colors={header.colors}
      statusBarStyle={header.statusbarStyle}
      leftItem={{ layout: 'back', icon: header.leftIcon, onPress: () => navigatorTool.close({ navigation }) }}
      onDidFocus={refresh}
    >
      <HybridWebView
        ref={page}
        source={{ uri }}
        bounces={false}
        navigation={navigation}
        getRefWebview={(handle) => {
          webView.current = handle;
        }}
        onMessage={(name, data) => ownMember(shopMessages, name)?.(data, { navigation, post })}
      />
    </PageContainer>
  );
}
