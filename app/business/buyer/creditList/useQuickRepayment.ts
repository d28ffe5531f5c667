import { useCallback, useRef } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { fetchBuyerAccount } from '@/business/cashier/checkout/fetchBuyerAccount';
import type { ShowResult } from '@/common/component/business/share/PicShareParams';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { Loading } from '@/common/component/loading.screen/Loading';
import { goBuyerDetail } from '@/common/service/goBuyerDetail';
import { CashType } from '@/core/CashType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useAppDispatch } from '@/core/store/hooks';
import { useLatest } from '@/core/useLatest';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { BuyerAction } from '../actions/BuyerAction';
import type { DebtorRow } from './DebtorItem';
import { prepareQuickRepayment } from './prepareQuickRepayment';
import { showRepaymentTypePicker } from './showRepaymentTypePicker';

/** Takes what a buyer pays back, without opening his page. `reload` shows the debts as they are by now. */
export function useQuickRepayment(navigation: PageNavigation, reload: () => void) {
  const dispatch = useAppDispatch();
  const lookups = useRef(0);
  const tool = () => navigatorTool.setProps({ navigation });

  const callback: ShowResult = (type, result) =>
    showToastOrPicShare(type, result, () => goBuyerDetail({ buyerId: result.buyerUid }, { navigation }));

  const payDirectly = async (debtor: DebtorRow) => {
    if (!checkPermission(Permission.PERMISSION_BUYER_REPAYMENT)) {
      Toast.show('暂无权限');
      return;
    }
    lookups.current += 1;
    const own = lookups.current;
    const endWait = Loading.waiting();
    // Another till may have taken the money since the list was loaded.
    const account = await fetchBuyerAccount(debtor.buyerId);
    endWait();
    if (own !== lookups.current || !navigation.isFocused()) return;
    if (account && account.creditAmount <= 0) {
      Toast.show('买家暂无赊欠，不可操作还款');
      reload();
      return;
    }
    dispatch(prepareQuickRepayment(debtor, account));
    tool().push('Gathering', { type: CashType.quickRepayment, callback });
  };

  const payByOrders = ({ buyerId, buyerName }: DebtorRow) =>
    tool().push('SelectCreditOrderShare', {
      buyerId,
      buyerName,
      tag: 'repaymentByOrder',
      onChosen: (repayment) => {
        dispatch(BuyerAction.cashRepaymentOnPress(repayment));
        tool().push('Gathering', { tag: 'assignOrder', type: CashType.quickRepayment, callback });
      },
    });

  const repay = useLatest((debtor: DebtorRow) => {
    const start = (isDirect: boolean) => {
      umAnalyticOnEvent(isDirect ? 'buyerDetailDirectRepayment' : 'buyerDetailOrderRepayment');
      if (isDirect) void payDirectly(debtor);
      else payByOrders(debtor);
    };
    if (UserInfoManager.getInstance().isStallSellGoods()) start(false);
    else showRepaymentTypePicker(({ shareType }) => start(shareType === 'all'));
  });
  // The rows aren't drawn anew for it.
  return useCallback((debtor: DebtorRow) => repay.current(debtor), []);
}
