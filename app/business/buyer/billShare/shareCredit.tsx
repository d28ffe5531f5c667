/*
 * Sends a buyer a picture of what he owes, either as the whole bill or as a request to sign. Both
 * ways run inside `runShare` and take the same path: fetch the figures, draw a card into an image,
 * ask `isWanted` whether to go on, mark the buyer as shared and start the share. The mark has to
 * come before the share.
 */
import { Toast } from '../../../base/common/components/VRNToast/Toast';
import { drawPicture } from '../../../common/component/display/drawPicture';
import { shareBuyerBill, shareToSignature } from '../../../common/service/WeChatShare';
import { apiService } from '../../../core/api/apiService';
import { RefusalCode } from '../../../core/http/RefusalCode';
import { UserInfoManager } from '../../../login/UserInfoManager';
import { umAnalyticOnEvent } from '../../../platform/analytics';
import { umAnalyticEvent } from '../../../platform/analytics/umAnalyticEvent';
import { BillShareCard } from './BillShareCard';
import type { CreditShareData, SharingPage } from './CreditShareData';
import { hasRestrictedRole } from './hasRestrictedRole';
import { runShare } from './runShare';
import { SignatureShareCard } from './SignatureShareCard';

const WHOLE_BILL = 1;

/** Sends the buyer all that he owes. */
export const shareWholeBill = (
  { buyerId, firstCreditTime }: CreditShareData,
  buyerName: string,
  page: SharingPage,
): Promise<void> =>
  runShare(page, async (isWanted) => {
    const total = await apiService.fetchBuyerCreditTotal(buyerId);
    if (total.code !== 200) {
      Toast.show(total.msg);
      return;
    }
    // The card's period runs from the buyer's first credit up to now. `amount` is undefined if the
    // reply has no data.
    const card = { amount: total.data?.value, startDate: firstCreditTime, endDate: Date.now() };
    const imagePath = await drawPicture(<BillShareCard buyerName={buyerName} {...card} />);
    // Asked after both waits, since the user may have moved on while the total was fetched or the
    // picture drawn. Returning here leaves the buyer unmarked.
    if (!isWanted()) return;
    const user = UserInfoManager.getInstance();
    const buyerUid = Number(buyerId);
    // Before the share, whose event makes lists read the mark. Nobody waits for the backend to note it.
    void user.setBuyerShared(buyerUid);
    const bill = {
      stallId: user.getStallId(),
      stallName: user.getStallName(),
      buyerUid,
      buyerName,
      imagePath,
    };
    // The analytics event below waits for this, so a share that throws isn't counted.
    await shareBuyerBill(bill, WHOLE_BILL, false);
    umAnalyticOnEvent(umAnalyticEvent.buyerCreditChooseShareClick);
  });

/** Asks the buyer to sign for the credit that no signature covers yet. */
export const shareSignature = (
  { buyerId }: CreditShareData,
  buyerName: string,
  page: SharingPage,
): Promise<void> =>
  runShare(page, async (isWanted) => {
    const unsigned = await apiService.getCreditOrders(buyerId);
    if (unsigned.code !== 200) {
      // Other refusals end without a toast from here, while `shareWholeBill` shows the message of
      // any.
      if (unsigned.code === RefusalCode.WITH_REASON) Toast.show(unsigned.msg);
      return;
    }
    const { amount, count, unsignedStartTime, unsignedEndTime } = unsigned.data;
    const card = { amount, startDate: unsignedStartTime, endDate: unsignedEndTime };
    const imagePath = await drawPicture(<SignatureShareCard buyerName={buyerName} {...card} />);
    if (!isWanted()) return;
    const user = UserInfoManager.getInstance();
    void user.setBuyerShared(Number(buyerId));
    // `||` and not `??`: a `buyerUid` of 0 falls back to the id from the caller too. The user's
    // own id goes along for a restricted role alone.
    await shareToSignature({
      stallId: user.getStallId(),
      stallName: user.getStallName(),
      personId: hasRestrictedRole() ? user.getPersonId() : undefined,
      buyerUid: Number(unsigned.data.buyerUid || buyerId),
      buyerName: unsigned.data.buyerName || buyerName,
      amount,
      count,
      imagePath,
    });
  });
