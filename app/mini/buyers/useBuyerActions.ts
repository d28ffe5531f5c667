import { periodOf, sumOfCredit } from '@/business/buyer/orderChoice/creditOrders';
import type { OrderChoice } from '@/business/buyer/orderChoice/useOrderChoice';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { fetchBuyerAccount } from '@/business/cashier/checkout/fetchBuyerAccount';
import { fetchDebtOfOrders } from '@/business/cashier/gathering/fetchDebtOfOrders';
import { shareChosenOrders, shareWholeBill } from '@/common/component/business/billShare/shareCredit';
import { checkStallNameShare } from '@/common/component/business/share/checkStallNameShare';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import { useSending } from '@/common/component/loading.screen/useSending';
import type { BuyerRecord } from '@/core/api/buyerApi';
import { CashType } from '@/core/CashType';
import { quietly } from '@/core/http/tellOfFailure';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useAppDispatch } from '@/core/store/hooks';

interface ChosenDebts {
  buyer: BuyerRecord;
  choice: OrderChoice;
  /** Only orders of some days are shown. */
  isFiltered: boolean;
  navigation: PageNavigation;
  /** Shows what he owes by now. */
  reload: () => void;
}

/** What can be done with the ticked orders of a buyer. */
export function useBuyerActions({ buyer, choice, isFiltered, navigation, reload }: ChosenDebts) {
  const dispatch = useAppDispatch();
  const { send } = useSending();
  const [buyerId, buyerName] = [Number(buyer.buyerId), buyer.buyerName ?? ''];
  const getChosen = () => choice.listed.filter(({ orderNo }) => choice.get().has(orderNo));

  const repay = () =>
    void send(async () => {
      const chosen = getChosen();
      const orderNoList = chosen.map(({ orderNo }) => String(orderNo));
      const listed = sumOfCredit(chosen);
      // Somebody else may have taken the money since the page came.
      const owed = await quietly(() => fetchDebtOfOrders(orderNoList));
      if (!navigation.isFocused()) return;
      const isUnchecked = owed === undefined;
      const creditAmount = owed ?? listed;
      if (creditAmount !== listed) reload();
      if (creditAmount <= 0) return;
      void dispatch(CashAction.changeBuyer(buyerName, buyerId, CashType.repayment));
      dispatch(
        CashAction.createCashData(
          { creditAmount, buyerId, buyerName, orderNoList, isUnchecked },
          CashType.repayment,
        ),
      );
      navigatorTool.setProps({ navigation }).push('Gathering', {
        type: CashType.repayment,
        callback: (type, result) => showToastOrPicShare(type, { ...result, dispatch }),
      });
    });

  const shareAll = async () => {
    const account = await fetchBuyerAccount(buyerId);
    const firstCreditTime = account?.firstCreditTime ?? periodOf(choice.listed).startDate;
    await shareWholeBill({ buyerId, firstCreditTime }, buyerName, navigation);
  };
  const shareChosen = () => {
    const chosen = getChosen();
    const orderNoList = chosen.map(({ orderNo }) => orderNo);
    const bill = { orderNoList, amount: sumOfCredit(chosen), ...periodOf(chosen) };
    return shareChosenOrders({ buyerId, buyerName }, bill, navigation);
  };
  const share = () =>
    checkStallNameShare(dispatch, () => {
      const isWhole = !isFiltered && choice.get().size === choice.listed.length;
      void (isWhole ? shareAll() : shareChosen());
    });

  return { repay, share };
}
