/*
 * Shares an order through WeChat and has the backend note it. The getOrderSharePic setting decides
 * what is sent: a picture fetched from the backend, or a bill with an image from the caller's
 * capture function. Both ways answer with a boolean, and only true leads on to the note and then
 * to the event for the rest of the app.
 */
import { Toast } from '../../../base/common/components/VRNToast/Toast';
import { Loading } from '../../../common/component/loading.screen/Loading';
import { shareBuyerBill, wxShareImage4Circle } from '../../../common/service/WeChatShare';
import { apiService } from '../../../core/api/apiService';
import { ORDER_STATUS, STATUS_WATER_MARK } from '../../../core/constants';
import { configManager } from '../../../login/config/configManager';
import { UserInfoManager } from '../../../login/UserInfoManager';
import { clipboard } from '../../../platform/clipboard';
import { deviceEvents } from '../../../platform/deviceEvents';
import type { OrderDetailPageData } from './OrderDetailPageData';

const CHAT = 2;
const CHOSEN_ORDERS = 0;

/**
 * An enabled order with one of these statuses can be shared whatever the setting is. A return
 * depends on its watermark and on getOrderSharePic.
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

async function sharePicture({ orderNo }: OrderDetailPageData): Promise<boolean> {
  const picture = await apiService.getOrderShareImg(orderNo, true);
  if (picture.code === 200) return wxShareImage4Circle(CHAT, picture.data);
  if (picture.msg) Toast.show(picture.msg);
  return false;
}

async function shareBill(
  { orderNo, buyerName, buyerUid }: OrderDetailPageData,
  imagePath: string | undefined,
): Promise<boolean> {
  const user = UserInfoManager.getInstance();
  const [stallId, stallName] = [user.getStallId(), user.getStallName()];
  const bill = { stallId, stallName, orderNoList: [orderNo], buyerName, buyerUid, imagePath };
  if (!(await shareBuyerBill(bill, CHOSEN_ORDERS, true))) return false;
  // The buyer is marked only after the bill was shared; a false result returns before this.
  await user.setBuyerShared(buyerUid);
  return true;
}

/**
 * Sends the order to a chat; the buyer's name is at hand for finding him there. True once the backend has noted that it
 * was shared.
 */
export async function shareOrder(
  order: OrderDetailPageData,
  capture: () => Promise<string | undefined>,
): Promise<boolean> {
  const { orderNo, buyerUid, buyerName } = order;
  if (buyerUid > 0) clipboard.setText(buyerName);
  const endLoading = Loading.waiting();
  // capture runs only for a bill, so no image is made when the backend supplies the picture.
  const isHandedOver = configManager.getOrderSharePic()
    ? await sharePicture(order)
    : await shareBill(order, await capture());
  // When nothing was handed over, orderShare isn't called at all. If the call itself fails, the
  // result is false and no event goes out, even though sharing had succeeded.
  const isShared = isHandedOver && (await apiService.orderShare({ orderNo })).code === 200;
  endLoading();
  if (isShared) deviceEvents.emit('shareFlagListener', orderNo);
  return isShared;
}
