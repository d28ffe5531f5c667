import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { leaveMemo } from '@/business/cashier/checkout/memoLocks';
import { LabelledIcon } from '@/common/component/page/LabelledIcon';
import { PageContainer } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { color } from '@/common/style/color';
import type { MemoDetailData } from '@/core/api/memoApi';
import type { Id } from '@/core/api/types';
import { executeOnce } from '@/core/executeOnce';
import type { ApiFailure } from '@/core/http/ApiResult';
import { noteBooksChange } from '@/core/http/booksRevision';
import { isAnswer } from '@/core/http/isAnswer';
import { tellOfFailure } from '@/core/http/tellOfFailure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { usePageLoad } from '@/core/navigation/OpenPage';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { askToCheck } from '@/core/once/askToCheck';
import { openTries } from '@/core/once/openTries';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useReconnection } from '@/core/useReconnection';
import { configManager } from '@/login/config/configManager';
import { MemoAmountView } from './MemoAmountView';
import { MemoDetailBottomBar } from './MemoDetailBottomBar';
import { MemoDetailHeader } from './MemoDetailHeader';
import { MemoGoodsList } from './MemoGoodsList';
import { MemoOrderLifeView } from './MemoOrderLifeView';
import { MemoRemarkImages } from './MemoRemarkImages';
import { MemoRemarkView } from './MemoRemarkView';
import { OrderDetailForCodeAction } from './OrderDetailForCodeAction';
import { shareMemo } from './shareMemo';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    OrderDetailForCode: {
      /** The memo order's number. */
      p: Id;
      /** Who opens the page; on "buyerDetail" it doesn't lead back to the buyer. */
      tag?: string;
    };
  }
}

const notLoaded: MemoDetailData = {};
const PAID_UNHEARD = '这张码单的收银未收到回复，可能已入账，请到订单列表核对，以免重复收款';

/** The page of a memo order: what was written down, and what can be made of it. */
export function OrderDetailForCode({ navigation, route }: ScreenProps<'OrderDetailForCode'>) {
  const { p, tag } = route.params;
  const dispatch = useAppDispatch();
  // The store may hold the memo order of another such page, which lies above this one or has just been left.
  const orderDetail = useAppSelector(({ orderDetailForCode: { orderNo, orderDetailForCodeData } }) =>
    orderNo === String(p) ? orderDetailForCodeData : notLoaded,
  );
  const [shareOnce] = useState(() => executeOnce(shareMemo));

  const resetOrderDetailData = () => dispatch(OrderDetailForCodeAction.resetOrderDetailForCodeData());
  const goBack = () => {
    navigatorTool.close({ navigation });
  };
  /** Somebody else has paid for the memo order or deleted it, or it was paid here and the answer is missing. */
  const leaveMissing = (failure: ApiFailure) => {
    noteBooksChange();
    // Under another page, such as a cart, it loads again when it is uncovered.
    if (!navigation.isFocused()) return;
    goBack();
    if (openTries().find({ kind: 'payment', id: p })) askToCheck(PAID_UNHEARD);
    else tellOfFailure(failure);
  };
  const load = (fail: (failure: ApiFailure) => void) => {
    // Under another page there is nobody to see it, and a cart would read it. It loads when it is uncovered.
    if (!navigation.isFocused()) return;
    onPage.begin();
    onPage.end(false);
    void dispatch(OrderDetailForCodeAction.fetchOrderDetailForCodeByOrderNo(p, fail));
  };
  /** It may have become old while it was on show: without an answer it stays, and says so. */
  const reload = () =>
    load((failure) => {
      if (isAnswer(failure)) leaveMissing(failure);
      else onPage.end(true);
    });
  const onPage = usePageLoad(reload);
  useReconnection(() => {
    if (onPage.isOutdated) reload();
  });
  useEffect(
    () => () => {
      // A page of this kind that is uncovered has loaded its own memo order by now.
      if (navigatorTool.currentPageRouteNameIsEqualTo('OrderDetailForCode')) return;
      dispatch(OrderDetailForCodeAction.resetOrderDetailForCodeData());
    },
    [dispatch],
  );
  useEffect(() => () => void leaveMemo(p), [p]);

  return (
    <PageContainer
      title="码单详情"
      showBottomLine
      leftItem={{ layout: 'back', onPress: goBack }}
      rightItem={
        configManager.getOrderSharePic()
          ? {
              title: '分享',
              customContent: <LabelledIcon icon={img.share_icon2} label="分享" />,
              onPress: () => void shareOnce(orderDetail, navigation),
            }
          : null
      }
      loading={orderDetail === notLoaded}
      onWillFocus={() => load(leaveMissing)}
    >
      <ScrollView style={styles.page}>
        <MemoDetailHeader {...{ navigation, tag, orderDetail, resetOrderDetailData }} />
        <MemoAmountView orderDetail={orderDetail} />
        <MemoGoodsList />
        <MemoRemarkImages orderDetail={orderDetail} />
        <MemoRemarkView orderDetail={orderDetail} />
        <MemoOrderLifeView orderDetail={orderDetail} navigation={navigation} />
      </ScrollView>
      <MemoDetailBottomBar navigation={navigation} orderDetail={orderDetail} />
    </PageContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.background_page_common } });
