import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import type { PageNavigation } from '@/core/navigation/pageProps';
import type { AppThunk } from '@/core/store/types';
import { BuyerAction } from '../actions/BuyerAction';
import type { SelectCreditOrderShareParams } from './SelectCreditOrderShareParams';

/**
 * Makes the repayment of these orders ready, for what they owe by now. The page that has opened the choice then opens
 * the pay screen. Who has left meanwhile has something else at the counter. `reload` shows what is left when another till
 * has taken the money.
 */
export const repayOrders =
  (
    { buyerId, buyerName }: SelectCreditOrderShareParams,
    orderNos: readonly Id[],
    { isFocused }: Pick<PageNavigation, 'isFocused'>,
    reload: () => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const orderNoList = orderNos.map(String);
    const owed = await apiService.getCreditByOrderNoList(orderNoList);
    if (!isFocused() || owed.code !== 200) return;
    const creditAmount = Number(owed.data);
    if (creditAmount > 0) {
      dispatch(
        BuyerAction.cashRepaymentOnPress({ creditAmount, buyerId: Number(buyerId), buyerName, orderNoList }),
      );
    } else reload();
  };
