/*
 * Shows one hosted statistics page in a web view and keeps in state which page that is. The
 * route's params become a shown page once, and its address with the login added is what the web
 * view loads. Messages from the page are looked up in `saleCountMessages`; a refresh mark from
 * another screen comes in through `PageContainer`. Either way may swap a sold-out batch for its
 * settlement sheet or back, which changes path, title and header button together.
 */
import { useMemo, useRef, useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { HeaderItem } from '@/common/component/page/Header';
import { PageContainer } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { BatchSaleStatusType } from '../BatchSaleStatusType';
import { ownMember } from '../H5BridgeMessage';
import { type H5PageCall, HybridWebView } from '../HybridWebView';
import { usePageEntry } from '../usePageEntry';
import { batchSaleDetailWebPath, settlementCostRuleWebPath, settleSaleDetailWebPath } from './pagePaths';
import { saleCountMessages } from './saleCountMessages';
import {
  cancelSettlement,
  getLoadedAddress,
  getShownPage,
  type SaleCountWebParams,
  settle,
} from './shownPage';

/**
 * Ties the route name to its params, so that `push('SaleCountWeb', ...)` and `ScreenProps` are
 * checked against them.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    SaleCountWeb: SaleCountWebParams;
  }
}

/** Shows the pages of batches, their settlement and the shifts' income. */
export function SaleCountWeb({ navigation, route }: ScreenProps<'SaleCountWeb'>) {
  const { sn, hiddenShareButton, autoRefresh = false } = route.params;
  const page = useRef<H5PageCall>(null);
  // The params are read on the first render only. Afterwards just `settle` and `cancelSettlement`
  // replace the page.
  const [shown, setShown] = useState(() => getShownPage(route.params));
  // Becomes true only with `autoRefresh`: losing focus then unmounts the web view, and coming back
  // mounts a new one that loads again.
  const [isCovered, setCovered] = useState(false);
  usePageEntry(shown.title, route);
  // Made once for each page: a new login in it would load the page anew.
  const uri = useMemo(() => getLoadedAddress(shown, hiddenShareButton), [shown, hiddenShareButton]);

  /** The path of the settlement sheet says that the batch was settled. Everything else goes to the page. */
  const refreshMarked = (mark: unknown) => {
    // `settle` gives nothing unless the address holds the sold-out path, so the same mark on
    // another page falls through to that page's own refresh.
    const settled = mark === settleSaleDetailWebPath ? settle(shown) : undefined;
    if (settled) {
      Toast.show('结算成功');
      setShown(settled);
    } else page.current?.refresh(mark);
  };
  // The way back from `refreshMarked`, called when the page itself reports the cancelling. The
  // path changes, and with it the web view's key.
  const showSoldOut = () => {
    Toast.show('取消结算成功');
    setShown(cancelSettlement(shown));
  };

  const back = () => navigatorTool.close({ navigation });
  // Hands on the type, so a list opened from a settlement sheet gets the header button that leads
  // back to it.
  const openSales = () =>
    navigatorTool.setProps({ navigation }).push('SaleCountWeb', {
      title: '批次销售详情',
      url: batchSaleDetailWebPath,
      sn,
      autoRefresh: false,
      type: shown.type,
    });
  const getRightItem = (): HeaderItem | undefined => {
    // Comes before the type, since the rule form needs its save button whatever type it was opened
    // with. The form lives in the page, so saving runs a function there.
    if (shown.url === settlementCostRuleWebPath) {
      return { layout: 'confirm', title: '保存', onPress: () => page.current?.runFunc('handleSubmit') };
    }
    if (shown.type !== BatchSaleStatusType.settlement) return undefined;
    return shown.url === settleSaleDetailWebPath
      ? { layout: 'border', title: '查看销售详情', onPress: openSales }
      : { layout: 'border', title: '查看结算单', onPress: back };
  };

  return (
    <PageContainer
      title={shown.title}
      headerTitleColor={color.text_main_title}
      ItemsColor={color.text_green}
      showBottomLine
      leftItem={{ layout: 'back', icon: img.navBackGreen, onPress: back }}
      rightItem={getRightItem()}
      refreshPage={refreshMarked}
      onWillFocus={() => setCovered(false)}
      onDidBlur={() => setCovered(autoRefresh)}
    >
      {!isCovered && (
        <HybridWebView
          key={shown.url}
          ref={page}
          source={{ uri }}
          // Somebody types on it.
          followsBooks={shown.url !== settlementCostRuleWebPath}
          navigation={navigation}
          onMessage={(name, data) =>
            ownMember(saleCountMessages, name)?.(data, { navigation, cancelSettlement: showSoldOut })
          }
        />
      )}
    </PageContainer>
  );
}
