/*
 * Shows the result panel for entered credit and decides at the tap which picture goes to the chat.
 * With order pictures switched on, `sharePicture` gets the one from the server; otherwise
 * CreditBillCard is drawn here and its path is sent with the details of the bill. PicShareUI lays
 * out the panel and calls `share` once its own checks have passed.
 */
import { drawPicture } from '@/common/component/display/drawPicture';
import { shareBuyerBill } from '@/common/service/WeChatShare';
import { apiService } from '@/core/api/apiService';
import { analyticEvent } from '@/core/api/serviceAnalytics';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { CreditBillCard } from './CreditBillCard';
import { PicShareUI } from './PicShareUI';
import type { ResultCardProps } from './resultCards';
import { useSharePicture } from './useSharePicture';

/** Of historical credit that was entered. There is nothing to print for it. */
export function HistortCreditShare({ params }: ResultCardProps) {
  const { orderNo = '', amount = 0, buyerUid = 0, buyerName = '', orderCreateTime, dispatch } = params;
  const sharePicture = useSharePicture();

  const shareBill = async () => {
    const user = UserInfoManager.getInstance();
    // Read before the drawing is awaited, so the bill names the stall that was current at the tap.
    const [stallId, stallName] = [user.getStallId(), user.getStallName()];
    const imagePath = await drawPicture(
      <CreditBillCard {...{ buyerName, orderSaleAmount: amount, orderCreateTime }} />,
      { format: 'png' },
    );
    const bill = { stallId, stallName, orderNoList: [orderNo], buyerName, buyerUid, imagePath };
    await shareBuyerBill(bill, 0, true);
  };
  const share = () => {
    // PicShareUI shows its share button in the minimal edition too, which is how a tap can get
    // here with order pictures switched off.
    if (!configManager.getOrderSharePic()) return shareBill();
    return sharePicture({
      fetchPicture: () => apiService.getOrderShareImg(orderNo, false),
      event: analyticEvent.OrderImageShare,
      orderNo,
    });
  };

  return (
    <PicShareUI
      title="录入成功"
      amountTitle="赊欠"
      continueTitle="继续录入"
      orderSaleAmount={amount}
      buyerName={buyerName}
      dispatch={dispatch}
      wxShare={share}
    />
  );
}
