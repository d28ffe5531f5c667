import { useEffect, useRef, useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { RepayingBuyer } from '@/business/cashier/cart/cashPayload';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { Loading } from '@/common/component/loading.screen/Loading';
import { PageContainer } from '@/common/component/page/PageContainer';
import { analyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import { CashType } from '@/core/CashType';
import { executeOnce } from '@/core/executeOnce';
import { booksRevision } from '@/core/http/booksRevision';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppDispatch } from '@/core/store/hooks';
import { useReconnection } from '@/core/useReconnection';
import { waitAtMost } from '@/core/waitAtMost';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { ownMember } from '@/web/H5BridgeMessage';
import { type H5PageCall, HybridWebView } from '@/web/HybridWebView';
import { BuyerAction } from '../actions/BuyerAction';
import { type BuyerDetailPageData, readBuyer } from './BuyerDetailPageData';
import type { BuyerDetailPage } from './BuyerDetailParams';
import { buyerActions, editBuyer } from './buyerActions';
import { getBuyerPageAddress } from './getBuyerPageAddress';

/** The page's buttons don't know a double tap. */
const TAP_PAUSE = 500;
/** For the page to tell of the buyer as he is by now, in ms. */
const LONGEST_WAIT = 3000;

/** A buyer. His page shows him and asks for what is to be done; the app does that. */
export function BuyerDetail({ navigation, route }: BuyerDetailPage) {
  const { buyerId, canEditBuyer = false } = route.params;
  const dispatch = useAppDispatch();
  const webPage = useRef<H5PageCall>(null);
  /** The buyer as his page has told him last, and how far the books had come by then. */
  const told = useRef<{ buyer?: BuyerDetailPageData; revision: number }>(undefined);
  const onTold = useRef(() => {});
  const [canModify] = useState(
    () => Number(buyerId) !== 0 && checkPermission(Permission.PERMISSION_BUYER_MODIFY),
  );
  const [actOnce] = useState(() => executeOnce((act: () => void) => act(), TAP_PAUSE));

  useEffect(() => serviceAnalytics(analyticEvent.CustomerDetail), []);

  const reload = () => {
    told.current = undefined;
    webPage.current?.refresh();
  };
  const isOld = () => told.current?.revision !== booksRevision();
  // The page keeps what it shows when its refresh fails, and has no button for another.
  useReconnection(() => {
    if (isOld()) reload();
  });
  const takeRepayment = (repayment: RepayingBuyer) => {
    dispatch(BuyerAction.cashRepaymentOnPress(repayment));
    navigatorTool.setProps({ navigation }).push('Gathering', {
      type: CashType.repayment,
      callback: (type, result) => showToastOrPicShare(type, result),
    });
  };
  const page = { navigation, dispatch, canEditBuyer, reload, takeRepayment };
  const withBuyer = async (act: (record: BuyerDetailPageData) => void) => {
    if (!navigation.isFocused()) return;
    // Saving an old record would undo what has changed. The form that did it may still be sliding away, or the app has just
    // come back to the front.
    if (told.current && isOld()) {
      const endWait = Loading.waiting(LONGEST_WAIT);
      const isTold = new Promise<void>((resolve) => {
        onTold.current = resolve;
      });
      reload();
      await waitAtMost(LONGEST_WAIT, isTold);
      endWait();
      if (!navigation.isFocused()) return;
    }
    if (told.current?.buyer && !isOld()) {
      act(told.current.buyer);
      return;
    }
    Toast.show('请刷新重试');
    reload();
  };
  const receive = (name: string, data: unknown) => {
    if (name === 'sendBuyerDetailData') {
      told.current = { buyer: readBuyer(data), revision: booksRevision() };
      onTold.current();
      return;
    }
    const act = ownMember(buyerActions, name);
    if (act) void withBuyer((record) => actOnce(() => act(record, page, data)));
  };

  return (
    <PageContainer
      title="买家详情"
      leftItem={{ layout: 'back' }}
      rightItem={
        canModify ? { title: '修改', onPress: () => editBuyer({ buyerId: Number(buyerId) }, page) } : null
      }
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
