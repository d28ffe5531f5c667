import { useReducer, useRef, useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { LabelledIcon } from '@/common/component/page/LabelledIcon';
import { PageContainer } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { ORDER_STATUS } from '@/core/constants';
import { executeOnce } from '@/core/executeOnce';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { membersOf, ownMember, textOf } from '@/web/H5BridgeMessage';
import { ReloadedWebView } from '@/web/ReloadedWebView';
import { getOrderPageAddress } from './getOrderPageAddress';
import { type OrderDetailPageData, readOrder } from './OrderDetailPageData';
import type { OrderPage } from './OrderPage';
import { type OrderAction, orderActions } from './orderActions';
import { canShare, shareOrder } from './shareOrder';
import './OrderDetailParams';

const SHARE_PAUSE = 2000;
/** The page's buttons don't know a double tap; two taps on 打印 must not be two receipts. */
const TAP_PAUSE = 500;

const run = (act: OrderAction, order: OrderDetailPageData, page: OrderPage) => act(order, page);

/** An order after the sale. Its page shows it and asks for what is to be done with it; the app does that. */
export function OrderDetail({ navigation, route }: ScreenProps<'OrderDetail'>) {
  const { params } = route;
  const dispatch = useAppDispatch();
  const [shown, setShown] = useState({ refreshId: 1, orderNo: textOf(params.p) });
  const [edition, dropPage] = useReducer((count: number) => count + 1, 0);
  // What the next load asks for. The page on show isn't loaded anew when it changes.
  const requestOrderNo = useRef(shown.orderNo);
  const [orderDetailData, setOrderDetailData] = useState<OrderDetailPageData>();
  const [actOnce] = useState(() => executeOnce(run, TAP_PAUSE));
  const [shareOnce] = useState(() => executeOnce(shareOrder, SHARE_PAUSE));

  /** What is on show stays until the page is there. */
  const renew = () =>
    setShown(({ refreshId }) => ({ refreshId: refreshId + 1, orderNo: requestOrderNo.current }));
  /** For an order that isn't any more what is on show. */
  const reload = (orderNo?: string) => {
    if (orderNo && orderNo !== requestOrderNo.current) {
      requestOrderNo.current = orderNo;
      // Nothing must be done any more with the order that this one has replaced.
      setOrderDetailData(undefined);
    }
    dropPage();
    renew();
  };
  useDeviceEvent('orderRenumbered', ({ from, to }) => {
    if (textOf(from) === requestOrderNo.current) reload(textOf(to));
  });

  const receive = (name: string, data: unknown) => {
    if (name === 'sendOrderNo') {
      reload(textOf(membersOf(data).orderNo));
      return;
    }
    if (name === 'sendOrderDetailData') {
      const order = readOrder(data);
      if (order) requestOrderNo.current = order.orderNo;
      setOrderDetailData(order);
      return;
    }
    const act = ownMember(orderActions, name);
    if (!act || !navigation.isFocused()) return;
    if (!orderDetailData) Toast.show('请刷新重试');
    else {
      const page = { navigation, dispatch, tag: params.tag, reload: () => reload(), lookAgain: renew };
      actOnce(act, orderDetailData, page);
    }
  };

  const share = async (order: OrderDetailPageData) => {
    if (!(await shareOnce(order, navigation))) return;
    setOrderDetailData((now) => (now?.orderNo === order.orderNo ? { ...now, sharedFlag: true } : now));
  };
  const shared = orderDetailData && canShare(orderDetailData) ? orderDetailData : undefined;
  const shareLabel = shared?.sharedFlag ? '已分享' : '分享';

  return (
    <PageContainer
      title={orderDetailData?.orderStatus === ORDER_STATUS.ORDER_STATUS_RETURN ? '退货详情' : '订单详情'}
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={
        shared && {
          title: shareLabel,
          customContent: <LabelledIcon icon={img.share_icon2} label={shareLabel} />,
          onPress: () => void share(shared),
        }
      }
    >
      <ReloadedWebView
        key={edition}
        source={{ uri: getOrderPageAddress(shown.refreshId, shown.orderNo, params) }}
        renew={renew}
        navigation={navigation}
        onMessage={receive}
      />
    </PageContainer>
  );
}
