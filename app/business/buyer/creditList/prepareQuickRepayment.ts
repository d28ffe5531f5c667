import { CASH_ACTION_TYPES } from '@/business/cashier/actionTypes';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import type { fetchBuyerAccount } from '@/business/cashier/checkout/fetchBuyerAccount';
import { lendCounter } from '@/business/cashier/checkout/lentCounter';
import { CashType } from '@/core/CashType';
import type { AppThunk } from '@/core/store/types';

interface Debtor {
  buyerId: number;
  buyerName: string;
  /** As the list knows it. */
  creditAmount: number;
}

type Account = Awaited<ReturnType<typeof fetchBuyerAccount>>;

/** Gives the pay screen a buyer who pays back all that he owes by now. */
export const prepareQuickRepayment =
  ({ buyerId, buyerName, ...listed }: Debtor, account: Account): AppThunk =>
  (dispatch, getState) => {
    dispatch(lendCounter());
    const { timestamp } = getState().cash.buyer;
    const lookUp = account ? undefined : ('failed' as const);
    const data = { buyerId, buyerName, timestamp, ...listed, ...account, lookUp };
    dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_BUYER, data });
    dispatch(CashAction.createCashData(data, CashType.quickRepayment));
  };
