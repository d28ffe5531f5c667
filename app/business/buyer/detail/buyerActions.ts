/*
 * Answers the messages of a buyer's page: each handler gets the buyer, the page's tools and
 * whatever data the message carried. Repayment first passes through a picker; from there it either
 * opens a page for choosing orders or asks for the present debt, and both ways end in the page's
 * `takeRepayment`. The credit alarm and the edit message share `editBuyer`, which needs no more of
 * the buyer than his id.
 */
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { RepayingBuyer } from '@/business/cashier/cart/cashPayload';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { fetchBuyerAccount } from '@/business/cashier/checkout/fetchBuyerAccount';
import { CreditShareAction } from '@/common/component/business/billShare/CreditShareAction';
import { Loading } from '@/common/component/loading.screen/Loading';
import { CashType } from '@/core/CashType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { AppDispatch } from '@/core/store/types';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { textOf } from '@/web/H5BridgeMessage';
import { showRepaymentTypePicker } from '../creditList/showRepaymentTypePicker';
import type { ModifyBuyerParams } from '../form/AddBuyerFormParams';
import type { BuyerDetailPageData } from './BuyerDetailPageData';

/** The screen on which something is done with a buyer. */
export interface BuyerPage {
  navigation: PageNavigation;
  dispatch: AppDispatch;
  canEditBuyer: boolean;
  /** Shows the buyer as he is by now. */
  reload: () => void;
  takeRepayment: (repayment: RepayingBuyer) => void;
}

/**
 * `data` comes from outside the type system, so a handler that uses it has to check it first.
 */
type BuyerAct = (buyer: BuyerDetailPageData, page: BuyerPage, data: unknown) => void;

/** Opens the buyer's form, if he has a record at all. */
export function editBuyer(
  { buyerId }: Pick<BuyerDetailPageData, 'buyerId'>,
  { navigation, canEditBuyer }: BuyerPage,
  alarmFlag: ModifyBuyerParams['alarmFlag'] = false,
): void {
  if (buyerId === 0) return;
  const params = { tag: 'modifyBuyer', buyerId, alarmFlag, canEditBuyer } as const;
  navigatorTool.setProps({ navigation }).push('AddBuyerFormPage', params);
}

/** Takes back all that he owes by now: another till may have sold to him, or taken his money, since the page came. */
async function repayAll(
  { buyerId, buyerName, creditAmount: shown }: BuyerDetailPageData,
  { navigation, reload, takeRepayment }: BuyerPage,
): Promise<void> {
  const endWait = Loading.waiting();
  const account = await fetchBuyerAccount(buyerId);
  endWait();
  // The user may have opened another page during the wait. Then neither the repayment nor the
  // toast may come up over it.
  if (!navigation.isFocused()) return;
  // Without an account the amount on the page counts, while a 0 from the account is kept. If the
  // page shows 300 and the account says 120, the page reloads and 120 is taken; if it says 0, the
  // page reloads and only the toast appears.
  const creditAmount = account?.creditAmount ?? shown;
  if (creditAmount !== shown) reload();
  if (creditAmount > 0) takeRepayment({ buyerId, buyerName, creditAmount });
  else Toast.show('买家暂无赊欠，不可操作还款');
}

const repay: BuyerAct = (buyer, page) =>
  showRepaymentTypePicker(({ shareType }) => {
    if (shareType !== 'all') {
      umAnalyticOnEvent('buyerDetailOrderRepayment');
      const { buyerId, buyerName } = buyer;
      const params = { buyerId, buyerName, tag: 'repaymentByOrder', onChosen: page.takeRepayment } as const;
      navigatorTool.setProps(page).push('SelectCreditOrderShare', params);
    } else if (checkPermission(Permission.PERMISSION_BUYER_REPAYMENT)) {
      umAnalyticOnEvent('buyerDetailDirectRepayment');
      void repayAll(buyer, page);
    } else {
      Toast.show('暂无权限');
    }
  });

/** What a buyer's page may ask for, by the names of its messages. */
export const buyerActions: Readonly<Record<string, BuyerAct>> = {
  gotoRepay: repay,
  shareBill: (buyer, { navigation }) => CreditShareAction.showAction(buyer, navigation),
  showCreditAlarm: (buyer, page) =>
    Modal.showConfirmModal({
      message: '已超过赊欠限额，请提醒买家及时还款,或提高买家赊欠限额',
      confirmTitle: '设置赊欠限额',
      cancelTitle: '我知道了',
      // The flag '1' puts the form's focus on the credit limit, which is what this button offers
      // to set.
      pressConfirm: () => editBuyer(buyer, page, '1'),
    }),
  goEditBuyer(buyer, page, data) {
    const field = textOf(data);
    // Only '1' and '2' name a field to begin with. Anything else, such as '3', becomes `false`,
    // and the form then begins with the name.
    editBuyer(buyer, page, field === '1' || field === '2' ? field : false);
  },
  returnGood({ buyerId, buyerName }, { navigation, dispatch }) {
    // Handed to the action instead of being called here, so the action decides when the cart
    // opens.
    const openCart = () =>
      navigatorTool.setProps({ navigation }).push('ShopCar', { cashType: CashType.returnGood });
    void dispatch(CashAction.returnGood({ buyerUid: buyerId, buyerName }, openCart));
  },
};
