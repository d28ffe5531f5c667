/*
 * Takes the request to share a buyer's bill and sends it one of three ways: to the page where
 * orders are chosen, to the whole bill, or to the request for a signature. Both entry points copy
 * the buyer's name and end in `share`; one lets the user pick the way in a sheet, the other is
 * told. `share` turns away buyers known to owe nothing before any request is made.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { TemporaryBuyerName } from '@/core/constants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { num } from '@/core/num';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { umAnalyticEvent } from '@/platform/analytics/umAnalyticEvent';
import { clipboard } from '@/platform/clipboard';
import type { CreditShareData, CreditShareType, SharingPage } from './CreditShareData';
import { CreditShareSheet } from './CreditShareSheet';
import { ALL_SIGNED, shareSignature, shareWholeBill } from './shareCredit';
import '@/business/buyer/orderChoice/SelectCreditOrderShareParams';

/** Why a buyer without debts gets nothing sent. He may well want to look through his whole bill. */
const nothingToShare = ({ buyerId }: CreditShareData): Partial<Record<CreditShareType, string>> => ({
  choose: '买家暂无赊欠，无需分享',
  signature: ALL_SIGNED,
  all: Number(buyerId) === 0 ? '买家暂无账单，无需分享' : undefined,
});

/**
 * An amount that is undefined or null means the page doesn't know the debt. That isn't zero, and
 * the sharing goes on.
 */
const owesNothing = ({ creditAmount }: CreditShareData): boolean =>
  creditAmount !== undefined && creditAmount !== null && num.isEqual(creditAmount, 0);

function share(type: CreditShareType, buyer: CreditShareData, page: SharingPage): void {
  // For a debt of 0, 'all' gives a text for buyer 0 and undefined for buyer 7, so buyer 7 passes
  // on to the whole bill. With a debt or an unknown one `reason` is false.
  const reason = owesNothing(buyer) && nothingToShare(buyer)[type];
  if (reason) {
    Toast.show(reason);
    return;
  }
  const { buyerId } = buyer;
  // A missing name becomes ''. The choice of orders opens even so, while the other two ways need a
  // name and do nothing without one.
  const buyerName = buyer.buyerName ?? '';
  if (type === 'choose') {
    umAnalyticOnEvent(umAnalyticEvent.buyerCreditAllShareClick);
    const params = { buyerId, buyerName, tag: 'shareByOrder' } as const;
    navigatorTool.setProps({ navigation: page }).push('SelectCreditOrderShare', params);
  } else if (buyerName) void (type === 'all' ? shareWholeBill : shareSignature)(buyer, buyerName, page);
}

/** At hand for the search for the buyer's chat. */
function copyName({ buyerName }: CreditShareData): void {
  // The placeholder name is left out, so that it doesn't overwrite what the user has on the
  // clipboard.
  if (buyerName && buyerName !== TemporaryBuyerName) clipboard.setText(buyerName);
}

/** Tells a buyer what he owes. Pages call it with their own navigation. */
export const CreditShareAction = {
  /** Lets the user choose how. */
  showAction(buyer: CreditShareData, page: SharingPage): void {
    copyName(buyer);
    showPopupWithContent(
      <PopupContainer hideHeadView>
        <CreditShareSheet onChoose={(type) => share(type, buyer, page)} />
      </PopupContainer>,
    );
  },

  showActionWithShareType(type: CreditShareType, buyer: CreditShareData, page: SharingPage): void {
    // Copied first, so the name is at hand even if `share` then stops with a toast.
    copyName(buyer);
    share(type, buyer, page);
  },
};
