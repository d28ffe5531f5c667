import { useEffect, useRef, useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { PageContainer } from '@/common/component/page/PageContainer';
import { analyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import { CashType } from '@/core/CashType';
import { executeOnce } from '@/core/executeOnce';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { MarkOf } from '@/core/navigation/RefreshMarks';
import { useAppDispatch } from '@/core/store/hooks';
import { ToastType } from '@/core/ToastType';
import { useReconnection } from '@/core/useReconnection';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { ownMember } from '@/web/H5BridgeMessage';
import { type H5PageCall, HybridWebView } from '@/web/HybridWebView';
import { BuyerAction } from '../actions/BuyerAction';
import { useRepaymentReady } from '../actions/useRepaymentReady';
import { type BuyerDetailPageData, readBuyer } from './BuyerDetailPageData';
import type { BuyerDetailPage } from './BuyerDetailParams';
import { buyerActions, editBuyer } from './buyerActions';
import { getBuyerPageAddress } from './getBuyerPageAddress';

/** The page's buttons don't know a double tap. */
const TAP_PAUSE = 500;

/** A buyer. His page shows him and asks for what is to be done; the app does that. */
export function BuyerDetail({ navigation, route }: BuyerDetailPage) {
  const { buyerId, canEditBuyer = false, callback } = route.params;
  const dispatch = useAppDispatch();
  const webPage = useRef<H5PageCall>(null);
  const buyer = useRef<BuyerDetailPageData>(undefined);
  /** The page was to tell the buyer anew and hasn't yet. */
  const isOutdated = useRef(false);
  const [canModify] = useState(
    () => Number(buyerId) !== 0 && checkPermission(Permission.PERMISSION_BUYER_MODIFY),
  );
  const [actOnce] = useState(() => executeOnce((act: () => void) => act(), TAP_PAUSE));

  useEffect(() => serviceAnalytics(analyticEvent.CustomerDetail), []);
  useRepaymentReady(() =>
    navigatorTool.setProps({ navigation }).push('Gathering', {
      type: CashType.repayment,
      callback: (type, result) => showToastOrPicShare(type, result),
    }),
  );

  /** Until the page has told the buyer anew nobody gets the old record. */
  const reload = () => {
    buyer.current = undefined;
    isOutdated.current = true;
    webPage.current?.refresh();
  };
  /** The page keeps what it shows when its refresh fails, and has no button for another. */
  const catchUp = () => {
    if (isOutdated.current) webPage.current?.refresh();
  };
  useReconnection(catchUp);
  const refreshPage = (data: MarkOf<'BuyerDetail'>) => {
    const buyerName = buyer.current?.buyerName;
    reload();
    if (data?.type !== 'buyerCollectBasket') return;
    const amount = data.totalBasketAmount ?? 0;
    showToastOrPicShare(ToastType.collectBasket, { data, amount, buyerName });
  };
  const page = { navigation, dispatch, canEditBuyer, reload };
  const withBuyer = (act: (record: BuyerDetailPageData) => void) => {
    if (!navigation.isFocused()) return;
    // A form that has changed him may still be sliding away.
    const isAskedNow = navigatorTool.currentPageRefreshBlock((mark) =>
      refreshPage(mark as MarkOf<'BuyerDetail'>),
    );
    if (buyer.current) {
      act(buyer.current);
      return;
    }
    Toast.show('请刷新重试');
    if (!isAskedNow) catchUp();
  };
  const receive = (name: string, data: unknown) => {
    if (name === 'sendBuyerDetailData') {
      buyer.current = readBuyer(data);
      isOutdated.current = false;
      return;
    }
    const act = ownMember(buyerActions, name);
    if (act) withBuyer((record) => actOnce(() => act(record, page, data)));
  };

  const leave = () => {
    callback?.();
    navigatorTool.close({ navigation });
    dispatch(BuyerAction.updateBuyerList());
  };
  return (
    <PageContainer<'BuyerDetail'>
      title="买家详情"
      leftItem={{ layout: 'back', onPress: leave }}
      rightItem={
        canModify ? { title: '修改', onPress: () => editBuyer({ buyerId: Number(buyerId) }, page) } : null
      }
      blockSideslipBack={() => {
        dispatch(BuyerAction.updateBuyerList());
        return false;
      }}
      refreshPage={refreshPage}
    >
      <HybridWebView
        ref={webPage}
        bounces={false}
        source={{ uri: getBuyerPageAddress(buyerId) }}
        navigation={navigation}
        onMessage={receive}
      />
    </PageContainer>
  );
}
