import { Toast } from '@/base/common/components/VRNToast/Toast';
import { drawPicture } from '@/common/component/display/drawPicture';
import { shareBuyerBill, shareToSignature } from '@/common/service/WeChatShare';
import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import { num } from '@/core/num';
import { UserInfoManager } from '@/login/UserInfoManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { umAnalyticEvent } from '@/platform/analytics/umAnalyticEvent';
import { BillShareCard, type BillShareCardProps } from './BillShareCard';
import type { CreditShareData, SharingPage } from './CreditShareData';
import { hasRestrictedRole } from './hasRestrictedRole';
import { runShare } from './runShare';
import { SignatureShareCard } from './SignatureShareCard';

const WHOLE_BILL = 1;
const CHOSEN_ORDERS = 0;

export const ALL_SIGNED = '买家已签完，无需签字';

type IsWanted = () => boolean;

/** `bill` is what its card shows; without `orderNoList` it is the buyer's whole bill. True once it was handed over. */
async function sendBill(
  buyerId: Id,
  bill: BillShareCardProps,
  isWanted: IsWanted,
  orderNoList?: readonly Id[],
): Promise<boolean> {
  const imagePath = await drawPicture(<BillShareCard {...bill} />);
  if (!isWanted()) return false;
  const user = UserInfoManager.getInstance();
  const [stallId, stallName] = [user.getStallId(), user.getStallName()];
  const [buyerUid, buyerName] = [Number(buyerId), bill.buyerName];
  // Before the share, whose event makes lists read the mark. Nobody waits for the backend to note it.
  void user.setBuyerShared(buyerUid);
  const kind = orderNoList ? CHOSEN_ORDERS : WHOLE_BILL;
  return shareBuyerBill({ stallId, stallName, buyerUid, buyerName, orderNoList, imagePath }, kind, false);
}

/** Sends the buyer all that he owes. */
export const shareWholeBill = (
  { buyerId, firstCreditTime }: CreditShareData,
  buyerName: string,
  page: SharingPage,
): Promise<void> =>
  runShare(page, async (isWanted) => {
    const total = await apiService.fetchBuyerCreditTotal(buyerId);
    if (total.code !== 200) return;
    const figures = { amount: total.data?.value, startDate: firstCreditTime, endDate: Date.now() };
    const isSent = await sendBill(buyerId, { buyerName, ...figures }, isWanted);
    if (isSent) umAnalyticOnEvent(umAnalyticEvent.buyerCreditChooseShareClick);
  });

/** What is owed for some orders, and when the first and the last of them were made. */
interface ChosenOrders {
  orderNoList: readonly Id[];
  amount: number;
  startDate?: number;
  endDate?: number;
}

export const shareChosenOrders = (
  { buyerId, buyerName }: { buyerId: Id; buyerName: string },
  { orderNoList, ...figures }: ChosenOrders,
  page: SharingPage,
): Promise<void> =>
  runShare(page, async (isWanted) => {
    const bill = { buyerName, ...figures, selectOrder: true, count: orderNoList.length };
    await sendBill(buyerId, bill, isWanted, orderNoList);
  });

/** Asks the buyer to sign for the credit that no signature covers yet. */
export const shareSignature = (
  { buyerId }: CreditShareData,
  buyerName: string,
  page: SharingPage,
): Promise<void> =>
  runShare(page, async (isWanted) => {
    const unsigned = await apiService.getCreditOrders(buyerId);
    if (unsigned.code !== 200) return;
    const { amount, count, unsignedStartTime, unsignedEndTime, ...buyer } = unsigned.data ?? {};
    if (num.isEqual(amount, 0)) {
      Toast.show(ALL_SIGNED);
      return;
    }
    const card = { amount, startDate: unsignedStartTime, endDate: unsignedEndTime };
    const imagePath = await drawPicture(<SignatureShareCard buyerName={buyerName} {...card} />);
    if (!isWanted()) return;
    const user = UserInfoManager.getInstance();
    void user.setBuyerShared(Number(buyerId));
    await shareToSignature({
      stallId: user.getStallId(),
      stallName: user.getStallName(),
      personId: hasRestrictedRole() ? user.getPersonId() : undefined,
      buyerUid: Number(buyer.buyerUid || buyerId),
      buyerName: buyer.buyerName || buyerName,
      amount,
      count,
      imagePath,
    });
  });
