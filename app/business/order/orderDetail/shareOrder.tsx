/*
 * Shares an order through WeChat, either as a picture from the backend or as a bill whose card is
 * drawn here. shareOrder chooses by the getOrderSharePic setting, keeps the waiting sign up
 * through the whole exchange, and asks the backend to note the order only after a successful
 * handover. The event that follows tells listeners which order was shared.
 */
import { CreditBillCard } from '@/common/component/business/share/CreditBillCard';
import { drawPicture } from '@/common/component/display/drawPicture';
import { Loading } from '@/common/component/loading.screen/Loading';
import { shareBuyerBill, wxShareImage4Circle } from '@/common/service/WeChatShare';
import { apiService } from '@/core/api/apiService';
import { ORDER_STATUS, STATUS_WATER_MARK } from '@/core/constants';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { clipboard } from '@/platform/clipboard';
import { deviceEvents } from '@/platform/deviceEvents';
import type { OrderDetailPageData } from './OrderDetailPageData';

type SharingPage = Pick<PageNavigation, 'isFocused'>;

const CHAT = 2;
const CHOSEN_ORDERS = 0;

/**
 * These statuses count only while the order is enabled. A return is let through by its watermark
 * instead, whatever enable says, but only with getOrderSharePic on.
 */
const sold: readonly number[] = [
  ORDER_STATUS.ORDER_STATUS_WAIT_PAYMENT,
  ORDER_STATUS.ORDER_STATUS_PORTION_PAYMENT,
  ORDER_STATUS.ORDER_STATUS_ALL_PAYMENT,
];

/** A return has a picture to share, but no bill. */
export const canShare = ({ enable, orderStatus, statusWatermark }: OrderDetailPageData): boolean =>
  (enable && sold.includes(orderStatus)) ||
  (statusWatermark === STATUS_WATER_MARK.ORDER_RETURN && configManager.getOrderSharePic());

async function sharePicture({ orderNo }: OrderDetailPageData, page: SharingPage): Promise<boolean> {
  // If the page has lost focus, the result is false just as for a failed fetch, so shareOrder
  // neither notes the order nor emits the event.
  const picture = await apiService.getOrderShareImg(orderNo, true);
  // On a slow line the user may have left: WeChat must not open over the next sale.
  return picture.code === 200 && page.isFocused() && wxShareImage4Circle(CHAT, picture.data);
}

/**
 * The temporary buyer has buyerUid 0 and gets a general form of address in place of a name. The
 * amount depends on the watermark: with creditAmount 80 and needPaymentAmount 50, a credit order
 * shows 80 and any other shows 50.
 */
const cardOf = (order: OrderDetailPageData) => (
  <CreditBillCard
    buyerName={order.buyerUid ? order.buyerName : '贵宾客户'}
    orderSaleAmount={
      order.statusWatermark === STATUS_WATER_MARK.ORDER_CREDIT ? order.creditAmount : order.needPaymentAmount
    }
    orderCreateTime={order.orderCreateTime}
  />
);

async function shareBill(order: OrderDetailPageData): Promise<boolean> {
  const { orderNo, buyerName, buyerUid } = order;
  // The card has to be drawn first, because the bill carries the path of the finished image.
  const imagePath = await drawPicture(cardOf(order), { format: 'png' });
  const user = UserInfoManager.getInstance();
  const [stallId, stallName] = [user.getStallId(), user.getStallName()];
  const bill = { stallId, stallName, orderNoList: [orderNo], buyerName, buyerUid, imagePath };
  if (!(await shareBuyerBill(bill, CHOSEN_ORDERS, true))) return false;
  await user.setBuyerShared(buyerUid);
  return true;
}

/**
 * Sends the order to a chat; the buyer's name is at hand for finding him there. True once the backend has noted that it
 * was shared.
 */
export async function shareOrder(order: OrderDetailPageData, page: SharingPage): Promise<boolean> {
  const { orderNo, buyerUid, buyerName } = order;
  // For the temporary buyer the clipboard keeps what it holds: there is no one to look up in the
  // chats.
  if (buyerUid > 0) clipboard.setText(buyerName);
  const endLoading = Loading.waiting();
  const isHandedOver = configManager.getOrderSharePic()
    ? await sharePicture(order, page)
    : await shareBill(order);
  // The order of the operands matters: without a handover the backend is never told of one.
  const isShared = isHandedOver && (await apiService.orderShare({ orderNo })).code === 200;
  endLoading();
  if (isShared) deviceEvents.emit('shareFlagListener', orderNo);
  return isShared;
}
